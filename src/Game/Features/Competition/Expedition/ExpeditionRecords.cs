namespace Lantern.Game.Features.Competition;

/// <summary>Somebody who can be challenged.</summary>
public class ExpeditionItemInfo
{
    public string name { get; set; } = "";
    public int ownerID { get; set; }
    public int power { get; set; }
    public int level { get; set; }
    public int icon { get; set; }
    public int rank { get; set; }
}

/// <summary>The player's own standing, and whom to challenge.</summary>
public class ExpeditionBasicInfo
{
    public List<ExpeditionItemInfo> enemyList = [];

    /// <summary>The challenges used today.</summary>
    public int challengeTimes { get; set; }

    public int rank { get; set; }

    /// <summary>From when the next pay can be taken; Unix seconds.</summary>
    public int rewardTime { get; set; }

    public int Battle { get; set; }

    public static int challengeTimesMax => ExpeditionVo.Constant("expeditionChallengeTimes");
    public int challengeTimesResidue => Math.Max(challengeTimesMax - challengeTimes, 0);
    public bool ischallengeTimesMax => challengeTimesResidue == 0;
    public string challengeTimesDes => $"{challengeTimesResidue}/{challengeTimesMax}";
    public string rankDes => ExpeditionVo.PlaceText(rank);
    public int CoolDown0 => rewardTime - SystemTime.Seconds;
    public bool isCDOver => CoolDown0 <= 0;
}

/// <summary>The card of a player on the ladder.</summary>
public class ExpeditionPersonalInfo
{
    public List<QueueInfo> m_queuelist = [];

    public string name { get; set; } = "";
    public int power { get; set; }
    public int curRank { get; set; }
    public int levelObg { get; set; }
    public int icon { get; set; }
    public int sId { get; set; }

    /// <summary>The guild; empty without one.</summary>
    public string facName { get; set; } = "";

    public int bigSkill { get; set; }
}

/// <summary>One past fight; name, level, portrait and power are the other side's.</summary>
public class ExpeditionBattleRecordInfo
{
    public const int WonText = 9975, LostText = 9977;

    private const int HeldText = 1020, VisitedText = 1022, MinutesText = 1023, HoursText = 1024, DaysText = 1025;
    private const int ChallengedText = 1028, ChallengeWonText = 1029;

    public int win { get; set; }
    public int id { get; set; }
    public int fightTime { get; set; }
    public string name { get; set; } = "";
    public string isChallenger { get; set; } = "";
    public int levelObg { get; set; }
    public int icon { get; set; }
    public int rank { get; set; }
    public int battle { get; set; }
    public int changeRank { get; set; }

    public bool isWin => win == 1;

    /// <summary>The player was the one who challenged.</summary>
    public bool Challenger => isChallenger is "true" or "1";

    public string FlagName => isWin ? "tag_jade" : "tag_grey";
    public string State => this.GetText(isWin ? WonText : LostText);
    public string StateDes => this.GetText((Challenger ? ChallengeWonText : HeldText) + (isWin ? 0 : 1));
    public string timeDes => this.GetText(Challenger ? ChallengedText : VisitedText, 0, Age, Contenders.Name(name));
    public string RankDes => $"NO.{ExpeditionVo.PlaceText(rank)}";
    public string ChangeRankDes => changeRank == 0 ? "" : $"{(isWin ? '↑' : '↓')}{changeRank}";

    private string Age => (SystemTime.Seconds - fightTime) switch
    {
        > 86400 and var seconds => seconds / 86400 + this.GetText(DaysText),
        > 3600 and var seconds => seconds / 3600 + this.GetText(HoursText),
        var seconds => Math.Max(seconds / 60, 1) + this.GetText(MinutesText),
    };
}

/// <summary>The settlement of a fight. Names with m are the player's, those with t the rival's.</summary>
public class ExpeditionResultInfo
{
    public List<QueueInfo> myQueue = [], enemyQueue = [];

    public string mname { get; set; } = "";
    public string tname { get; set; } = "";
    public int oldrank { get; set; }
    public int rank { get; set; }
    public int mPic { get; set; }
    public int tPic { get; set; }
    public int mLevel { get; set; }
    public int tLevel { get; set; }
    public int result { get; set; }

    public bool isWin => result == 1;

    /// <summary>Shown if the player has risen to a better place.</summary>
    public string OneselfArrow => rank < oldrank ? "up_arrow" : "";

    // The flags that the two sides carry, and what stands on them.
    public string OneselfFlag => FlagOf(isWin);
    public string enemyFalg => FlagOf(!isWin);
    public string OneselfFlagLabel => WordOf(isWin);
    public string enemyFalgLabel => WordOf(!isWin);

    private static string FlagOf(bool hasWon) => hasWon ? "tag_jade" : "tag_grey";

    private string WordOf(bool hasWon) =>
        this.GetText(hasWon ? ExpeditionBattleRecordInfo.WonText : ExpeditionBattleRecordInfo.LostText);
}

/// <summary>The player's present and best place, and the band of the present one.</summary>
public record RuleDescribeInfo(int CurrentRanking, int MaxRanking)
{
    private const int OnePlaceText = 700009, PlacesText = 700010, PayText = 700013;

    public string CurrentRankingDes => ExpeditionVo.PlaceText(CurrentRanking);
    public string MaxRankingDes => ExpeditionVo.PlaceText(MaxRanking);

    public ExpeditionRewardDBNode Tier => ExpeditionVo.ScanExpeditionRewardDBNodeByRanking(CurrentRanking);

    /// <summary>The places of the band.</summary>
    public string des => this.GetText(Tier.hightrank == Tier.lowrank ? OnePlaceText : PlacesText, 0, Tier.hightrank, Tier.lowrank);

    /// <summary>The text about the band's pay. There is another one for players who have never been on the board.</summary>
    public int LanguageID => PayText + (MaxRanking > ExpeditionVo.BoardLength ? 1 : 0);
}
