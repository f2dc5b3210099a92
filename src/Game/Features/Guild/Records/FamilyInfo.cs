namespace Lantern.Game.Features.Guild;

/// <summary>The player's own guild.</summary>
public class FamilyInfo
{
    public const string PulsesPerSecond = "FamilyInfoPulsesPerSecond";

    private const string NoticeStart = ",guildNotice=\"", NoticeEnd = "\",guildLevel";

    /// <summary>Who wants to join.</summary>
    public readonly OrderedDictionary<int, GuildApplyInfo> ApplyList = [];

    public int ID, Flag, Level, Wealth, Rank;

    /// <summary>The rank of the player's post.</summary>
    public int post;
    public string Name = "", Chairman = "", Heir = "", Notice = "", postName = "";

    /// <summary>The members, and how many there can be; both together as the screens show them.</summary>
    public int Curren, Max;
    public string Curren2 = "";

    /// <summary>The contribution of the whole guild, and the player's own.</summary>
    public int TotalMembers, MyMembers;

    /// <summary>By how much the guild's level raises the daily reward of a post, such as "+5%".</summary>
    public string Tax = "";

    /// <summary>When the war opens and closes.</summary>
    public double time1, time2;
    public bool isOpen, isClose;

    /// <summary>Seconds until then.</summary>
    public int CoolDown0, CoolDown1;

    /// <summary>Takes over what the text names. The notice is a member's free text, so it is cut out before the rest is decoded.</summary>
    public void Resolve(string text)
    {
        var (start, end) = (text.IndexOf(NoticeStart, StringComparison.Ordinal), text.LastIndexOf(NoticeEnd, StringComparison.Ordinal));
        if (start >= 0 && end >= start + NoticeStart.Length)
        {
            Notice = text[(start + NoticeStart.Length)..end];
            text = text[..start] + text[(end + 1)..];
        }
        foreach (var (key, value) in ReplyTable.Read(text).Fields) Take(key, value);
        postName = GuildPosts.GetPostName(post);
        RefreshCurren2();
        ReadClock();
        if (!LoopListener.getInstance.HasSecondLooplistener(PulsesPerSecond))
            LoopListener.getInstance.addSecondLooplistener(PulsesPerSecond, _ => FamilyVo.Instance.m_familyInfo.CountDownFun());
    }

    /// <summary>Updates what depends on the guild's level.</summary>
    public void RefreshCurren2()
    {
        if (ConfigManager.Instance.GetGuildNode(Level) is not { } level) return;
        (Max, Curren2, Tax) = (level.people, $"{Curren} / {level.people}", FamilyUpgrade.BonusOf(level));
    }

    /// <summary>Tells the screens when the war opens and when it closes.</summary>
    public void CountDownFun()
    {
        var before = (isOpen, isClose);
        ReadClock();
        if (ID == 0 || before == (isOpen, isClose)) return;
        GuildScreens.Raise(GuildEvents.FamilyWarWairingLock);
        if (isClose) GuildScreens.Raise(GuildEvents.CS_Requset_GuildData, 0);        // it tells when the next one opens
    }

    /// <summary>Reads id, level and name of each applicant. Those in the list already stay as they are.</summary>
    /// <param name="areFirst">The applicants are new, and are put before all others.</param>
    public void ResolveApplyList(List<string> pieces, bool areFirst = false)
    {
        foreach (var piece in pieces.Chunk(3).Where(piece => piece.Length == 3))
        {
            var id = ColumnText.IntOrZero(piece[0]);
            if (!ApplyList.ContainsKey(id))
                ApplyList.Insert(areFirst ? 0 : ApplyList.Count, id, new GuildApplyInfo(id, ColumnText.IntOrZero(piece[1]), piece[2]));
        }
    }

    private void ReadClock()
    {
        (CoolDown0, CoolDown1) = ((int)(time1 - SystemTime.time), (int)(time2 - SystemTime.time));

        // A second late, so that it is over by the server's clock, too.
        (isOpen, isClose) = (CoolDown0 <= 0, CoolDown1 < 0);
    }

    private void Take(string key, string value)
    {
        var number = ColumnText.IntOrZero(value);
        switch (key)
        {
            case "guildID": ID = number; break;
            case "guildIcon": Flag = number; break;
            case "guildLevel": Level = number; break;
            case "guildMoney": Wealth = number; break;
            case "guildName": Name = DisplayLanguage.NameOf(value); break;
            case "guildPresidentName": Chairman = Contenders.Name(value); break;
            case "heir": Heir = Contenders.Name(value); break;
            case "rank": Rank = number; break;
            case "position": post = number; break;
            case "guildContribution": TotalMembers = number; break;
            case "guildNumber": Curren = number; break;
            case "playerGuildContribution": MyMembers = number; break;
            case "beginWarTime": time1 = number; break;
            case "endWarTime": time2 = number; break;
        }
    }
}

/// <summary>Somebody who wants to join.</summary>
public record GuildApplyInfo(int ID, int level, string PlayerName);
