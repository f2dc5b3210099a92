namespace Lantern.Game.Features.Guild;

public enum GuildWarListType { Captain, Center, Forward }

public enum GuildWarResult { win = 1, pingju, fail }

/// <summary>A seat of a war team: in the lobby, in an invitation, or on a card before and after the fight.</summary>
public class GuildWarListInfo : ReplyTable
{
    public const int CaptainsPosition = 3;

    private const int SeatTexts = 610113;

    public int sId => Int("sId");
    public string name => Contenders.Name(this["name"]);
    public int position => Int("position");
    public int level => Int("levelObg");
    public int icon => Int("icon");
    public int vip => Int("vip");
    public int totalBattle => Int("totalBattle");
    public int teamID => Int("teamID");
    public int state => Int("state");
    public bool isReady => state == 1;

    public static string SeatName(int position) => typeof(GuildWarListInfo).GetText(SeatTexts - position);
}

/// <summary>One of the two teams of a fight.</summary>
public record WarSide(List<GuildWarListInfo> Team, string GuildName, int Flag)
{
    /// <param name="first">The place of the team in the reply; its guild's name and flag have places of their own.</param>
    public static WarSide Of(Reply reply, int first, int name, int flag) =>
        new(reply.Table(first).RowsAs<GuildWarListInfo>(), DisplayLanguage.NameOf(reply.Text(name)), reply.Int(flag));
}

/// <summary>The settlement of a fight, from the player's side.</summary>
public record FamilyBattleResultInfo(WarSide Own, WarSide Enemy, GuildWarResult Result, int GuildWinTimer, int TeanWinTimer,
    int m_OverTime);
