using static Lantern.Game.BattleUi.BattleViewUtility;

namespace Lantern.Game.BattleUi;

/// <summary>The settlement of an arena fight: who won and why, both armies, and the change of score and coins.</summary>
public class UIPVPBattleResultProc : UIBaseView
{
    public const string Template = "UI_PVPBattleResult@01";

    public static readonly Color winScoreColor = Bytes(255, 210, 0), failScoreColor = Bytes(178, 178, 178);
    private static readonly Color Lost = Bytes(242, 5, 24), Gained = Bytes(53, 211, 20);

    [Bound] public Node ArenaScore = null!, ArenaCoin = null!, mPingju = null!, mWin = null!, mFail = null!;

    /// <summary>The reasons of a win and of a loss, by the settlement's number.</summary>
    [Bound] public List<Node> mWinDes = [], mFailDes = [];

    [Bound] public Label mMyName = null!, mEnemyName = null!, mMyScore = null!, mEnemyScore = null!;
    [Bound] public Label advice = null!, mOldJingjiScore = null!, mCurrentJingjiScore = null!, mChangeJingjiScore = null!;
    [Bound] public Label mOldJingjiCoin = null!, mCurrentJingjiCoin = null!, mChangeJingjiCoin = null!;
    [Bound] public List<ChatHeroItem> mMyIcon = [], mEnemyIcon = [];

    /// <summary>Runs when the screen is filled.</summary>
    public Action? PVPBattleViewPopDelegateProc;

    /// <summary>Goes back to the city, unless a rise in rank has yet to be shown.</summary>
    [Op]
    public void back()
    {
        if (ArenaModelVo.Instance.isRankUpgrade) return;
        DispatchMethod.dispatchEvent(AppEvents.Loading_View_View, LoadingType.Chapter);
        DispatchMethod.dispatchEvent(BattleUiEvents.ENTER_MAIN_SCENE);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BattleResultView;

    protected override void OnInit()
    {
        if (_data is not (List<object> and [_, var own, var enemy, var tierChange, ..])) return;
        PVPBattleViewPopDelegateProc?.Invoke();
        var head = PVPBattleResultBaseInfo.Of(_data);
        ShowOutcome(head);
        ShowFigures(head);
        var (ownArmy, rivals) = (QueueInfo.ListOf($"{own}", isOwn: true), QueueInfo.ListOf($"{enemy}"));
        ShowArmy(mMyIcon, ownArmy);
        ShowArmy(mEnemyIcon, rivals);
        if (head.result != PVPBattleResultBaseInfo.Draw)
            FightReview.Explain(advice, isWon: head.result == PVPBattleResultBaseInfo.Win, ownArmy, rivals);

        var change = CommonTool.GetServerTables($"{tierChange}");
        if (Paragraph.Of(change) == null) return;
        ArenaModelVo.Instance.isRankUpgrade = true;
        DispatchMethod.dispatchEvent(BattleUiEvents.PVP_SHOW_RANK_UPGRADE_VIEW, change);
    }

    private static void ShowArmy(List<ChatHeroItem> slots, List<QueueInfo> units)
    {
        foreach (var (slot, unit) in slots.Zip(units.Where(unit => unit.Row != null))) slot.Init(unit);
        slots[0].Node.Parent?.Get<Grid>()?.LayOut();
    }

    private void ShowOutcome(PVPBattleResultBaseInfo head)
    {
        var (banner, reasons, sound, count, lineUpCount) = head.result switch
        {
            PVPBattleResultBaseInfo.Win =>
                (mWin, mWinDes, StageEvents.FIGHT_SUCCESS_AUDIO, TriggerType.PVP胜利总次数, TriggerFormIdType.此角色PVP战斗胜利次数),
            PVPBattleResultBaseInfo.Draw => (mPingju, null, null, TriggerType.PVP平局总次数, TriggerFormIdType.此角色PVP战斗平局次数),
            _ => (mFail, mFailDes, BattleUiEvents.FIGHT_FAILURE_AUDIO, TriggerType.PVP失败总次数, TriggerFormIdType.此角色PVP战斗失败次数),
        };
        banner.Shown = true;
        banner.Get<BattlePvpPage>()?.SetDate(head.oldmark, head.mark);
        reasons?.ElementAtOrDefault(head.endtype - 1)?.Shown = true;
        DispatchMethod.dispatchEvent(sound);

        var usage = DataEyeInfo.Current;
        usage.TriggerTimes(TriggerType.PVP结算总次数);
        usage.TriggerTimesFromMyTeam(TriggerFormIdType.此角色进入PVP战斗次数);
        usage.OutCurrent();
        usage.TriggerTimes(count);
        usage.TriggerTimesFromMyTeam(lineUpCount);
    }

    private void ShowFigures(PVPBattleResultBaseInfo head)
    {
        (mMyName.Text, mEnemyName.Text) = (ArenaModelVo.Instance.RivalName(head.mname), ArenaModelVo.Instance.RivalName(head.tname));
        (mMyScore.Text, mEnemyScore.Text) = ($"{head.mscore}", $"{head.tscore}");
        var (winner, loser) = head.result == PVPBattleResultBaseInfo.Loss ? (mEnemyScore, mMyScore) : (mMyScore, mEnemyScore);
        (winner.Upper, winner.Lower, loser.Upper, loser.Lower) = (winScoreColor, winScoreColor, Color.White, failScoreColor);

        (mOldJingjiScore.Text, mCurrentJingjiScore.Text) = ($"{head.oldmark}", $"{head.mark}");
        (mOldJingjiCoin.Text, mCurrentJingjiCoin.Text) = ($"{head.oldmoney}", $"{head.money}");
        (mChangeJingjiScore.Text, mChangeJingjiCoin.Text) = ($"{head.mark - head.oldmark:+0;-0}", $"{head.money - head.oldmoney:+0;-0}");
        mChangeJingjiScore.Color = head.mark < head.oldmark ? Lost : Gained;
        ArenaScore.Shown = ArenaCoin.Shown = !BattleQueueVo.Instance.isFriendPVP;
    }
}
