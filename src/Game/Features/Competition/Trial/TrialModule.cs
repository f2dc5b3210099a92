namespace Lantern.Game.Features.Competition;

/// <summary>The trial's requests and replies: records, handicaps, score rewards, sweeps and the line-ups of the board.</summary>
public class TrialModule : ModuleBase
{
    private const int NotListedText = 11522018;

    // The floor whose rewards were claimed last. By the answer, another one may be open.
    [Lasts(One.Login)] private static int _claimedFloor;

    private static TrialManager Store => TrialManager.Instance;

    public override void addEvents()
    {
        Badge(RedPointType.TrialIntegral, floor => floor is TrialLevelInfo level
            ? TrialManager.TrialIntegralReceivedForTrialInfo(level) : TrialManager.Instance.TrialIntegralReceived);
        Badge(RedPointType.TrialSweepTimes, floor => floor is TrialLevelInfo level
            ? TrialManager.TrialCanSweepForTrialInfo(level) : TrialManager.Instance.TrialCanSweep);
        Badge(RedPointType.TrialMainBtn, _ => TrialManager.Instance.TrialIntegralReceived); // no sweeps: a won floor can always be swept
        Listen(PropIDType.ROLE_SYNC_INFO_SWITCH_0, _ =>
        {
            if (RoleManager.Instance.GetSyncSwitch(SyncSwitchIDType.TRIAL)) RoleManager.Request(CompetitionEvents.CS_DIVINE_TRIAL_INFO);
        });
        Serve(CompetitionEvents.CS_DIVINE_TRIAL_INFO, CompetitionEvents.SC_DIVINE_TRIAL_INFO, OnInfo,
            then: CompetitionEvents.CC_Divine_Trial_Info);
        ListenFor<TrialLevelInfo>(CompetitionEvents.CS_SET_TRIAL_SKILL, level => RoleManager.Request(
            CompetitionEvents.CS_SET_TRIAL_SKILL, level.levelID, level.SelectedSkill));
        Listen(CompetitionEvents.CS_GET_TRIAL_REWARD,
            _ => RoleManager.Request(CompetitionEvents.CS_GET_TRIAL_REWARD, _claimedFloor = Store.curTrailLevel));
        OnReply(CompetitionEvents.SC_GET_TRIAL_REWARD, OnRewards);
        Listen(CompetitionEvents.CS_ReqRankDetailedInfo,
            role => RoleManager.Request(CompetitionEvents.CS_ReqRankDetailedInfo, (int)RankType.Trail, Reply.IntOf(role),
                Store.curTrailLevel));
        OnReply(CompetitionEvents.SC_ReqRankDetailedInfoRet, IfAwaited(CompetitionEvents.CS_ReqRankDetailedInfo, OnLineUp));
        Listen(CompetitionEvents.CS_DIVINE_PURGE,
            times => RoleManager.Request(CompetitionEvents.CS_DIVINE_PURGE, Store.curTrailLevel, Reply.IntOf(times)));
        OnReply(CompetitionEvents.SC_DIVINE_PURGE, OnSwept);
        Listen(CompetitionEvents.CS_SET_LAST_TRIAL_LEVEL,
            _ => RoleManager.Request(CompetitionEvents.CS_SET_LAST_TRIAL_LEVEL, Store.curTrailLevel));
    }

    protected override bool Accepts(string name, Reply reply) => RewardList.IsPaid(reply);

    private static List<GoodsVO> ResolveRewards(Reply reply) => reply.Items("rewardItem").ConvertAll(item => GoodsVO.Of(item.id, item.num));

    private static void OnInfo(Reply reply)
    {
        if (reply.Has("chapterId")) Store.ExistChapter.Add(reply.Int("chapterId"));
        if (reply.Has("levelID")) Store.curTrailLevel = reply.Int("levelID");
        foreach (var record in reply.Table("data").Rows) Store.TrialLevelInfos.GetValueOrDefault(record.Int("levelID"))?.Resolve(record);
    }

    private static void OnRewards(Reply reply)
    {
        if (ResolveRewards(reply) is not { Count: > 0 } goods) return;
        foreach (var place in TrialLevelInfo.Numbers(reply["indexList"]))
            Store.GetTrialInfo(_claimedFloor)?.IntegralRewards.ElementAtOrDefault(place - 1)?.state = ReceiveState.Received;
        BagReceive.OpenPanel(goods);
        DispatchMethod.dispatchEvent(CompetitionEvents.CC_Refresh_Integral);
        DispatchMethod.dispatchEvent(CompetitionEvents.CC_Divine_Trial_Info);
    }

    private static void OnSwept(Reply reply)
    {
        if (ResolveRewards(reply) is not { Count: > 0 } goods) return;
        SweepResultPanel.OpenPanel(goods);
        SDKDataManager.battle_sweep(reply.Int("levelID"));
        DispatchMethod.dispatchEvent(CompetitionEvents.CC_Divine_Trial_Info);
    }

    private void OnLineUp(Reply reply)
    {
        var detail = CommonFunction.GetGetUnserializeFormDicPack(reply.Text(2), isResolveComma: true);
        if (RankingVo.Instance.GetTrialInfo(reply.Int(1), ColumnText.IntOrZero(detail.GetValueOrDefault("userID"))) is not { } row)
        {
            this.CreateTipsText(NotListedText);
            return;
        }
        (row.selectSkill, row.battleInfo) = (detail.GetValueOrDefault("selectSkill", ""), detail.GetValueOrDefault("battleInfo", ""));
        UIManager.Instance.OpenPanel(UIConfig.TrialLineupPanel, row);
    }
}
