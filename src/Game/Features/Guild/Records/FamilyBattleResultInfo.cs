namespace Lantern.Game.Features.Guild;

/// <summary>How a fight of the war ended: with all lanterns out, by the clock, or because a side gave up.</summary>
public enum BattleOvetType { error, mark_3, timeover, quit, mark_2, mark_1 }

/// <summary>The settlement of a fight of the war. The player's team comes first.</summary>
public class FamilyBattleResultInfo
{
    public enum BattleResultType { win = 1, pingju, fail }

    private const int GuildWinsText = 610124, OwnWinsText = 610125, RewardText = 610126, MeansText = 610185;

    public List<FamilyBattleResultItemInfo> LeftTean = [], RightTean = [];

    /// <summary>The first team's guild, and the second's.</summary>
    public string RightGuildName = "", LeftGuildName = "";
    public BattleResultType LeftResult, RightResult;
    public string LeftFlag = "", RightFlag = "";

    /// <summary>How many fights the guild has won this season, and how many the player has.</summary>
    public int GuildWinTimer, TeanWinTimer;
    public BattleOvetType m_OverTime;
    public string myGuildName = "";

    /// <summary>The player's own result.</summary>
    public BattleResultType Sgin;

    /// <summary>How the first team has won, and the second; empty for who has not.</summary>
    public string RightMeans = "", LeftMeans = "";
    public string GuildWinTimerDes = "", TeanWinTimerDes = "";

    public static FamilyBattleResultInfo ReSolve(Reply push)
    {
        var info = new FamilyBattleResultInfo
        {
            LeftTean = ReSolveTeam(push.Table(0), "frame_blue"), RightTean = ReSolveTeam(push.Table(4), "frame_red"),
            RightGuildName = DisplayLanguage.NameOf(push.Text(1)), LeftGuildName = DisplayLanguage.NameOf(push.Text(5)),
            LeftResult = (BattleResultType)push.Int(2), RightResult = (BattleResultType)push.Int(6),
            LeftFlag = push.Text(3), RightFlag = push.Text(7), GuildWinTimer = push.Int(8), TeanWinTimer = push.Int(9),
            m_OverTime = (BattleOvetType)push.Int(10), myGuildName = DisplayLanguage.NameOf(push.Text(11)),
        };
        info.PutIntoWords();
        return info;
    }

    public static List<FamilyBattleResultItemInfo> ReSolveTeam(ReplyTable Data, string frame) =>
        Data.Rows.ConvertAll(member => FamilyBattleResultItemInfo.ReSolve(member, frame));

    /// <summary>The next number of wins that is rewarded.</summary>
    public TaskDBNode? CurTaskDBNode() =>
        ConfigManager.Instance.GetAllTaskDBNode4().Values.Where(row => row.q_time >= TeanWinTimer).MinBy(row => row.q_time);

    private void PutIntoWords()
    {
        Sgin = RightGuildName == myGuildName ? LeftResult : RightResult;
        var means = this.GetText(MeansText, (int)m_OverTime);
        if (LeftResult == BattleResultType.win) RightMeans = means;
        if (RightResult == BattleResultType.win) LeftMeans = means;
        var gained = Sgin == BattleResultType.win ? 1 : 0;
        GuildWinTimerDes = $"{this.GetText(GuildWinsText)}  {GuildWinTimer - gained} [3FBF8A]+ {gained}[-] → {GuildWinTimer}";
        if (CurTaskDBNode() is not { } task) return;
        var reward = task.q_rewards_goods.Split('_').Select(ColumnText.IntOrZero).ToList();
        TeanWinTimerDes = $"{this.GetText(OwnWinsText)}  {TeanWinTimer} / {task.q_time}    "
            + $"{this.GetText(RewardText)}{GuildScreens.Name(reward[0], reward[1])}";
    }
}

/// <summary>Somebody who fights in the war, as the cards before and after a fight show it.</summary>
public record FamilyBattleResultItemInfo(string name, int totalBattle, int icon, int position, string frame)
{
    public string postName => GuildWarListInfo.SeatName(position);
    public string postIconName => $"{(GuildWarListType)(GuildWarListInfo.CaptainsPosition - position)}";

    public static FamilyBattleResultItemInfo ReSolve(ReplyTable member, string frame) =>
        new(Contenders.Name(member["name"]), member.Int("totalBattle"), member.Int("icon"), member.Int("position"), frame);
}
