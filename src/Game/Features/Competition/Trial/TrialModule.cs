namespace Lantern.Game.Features.Competition;

/// <summary>The trial's requests and replies: records, handicaps, score rewards, sweeps and the line-ups of the board.</summary>
public class TrialModule : EconomyModule
{
    private const int BagFull = 2, PartnerBag = 8, BagFullText = 11522000, NotListedText = 11522018;

    private static TrialManager Store => TrialManager.Instance;

    public override void addEvents()
    {
        Listen(PropIDType.ROLE_SYNC_INFO_SWITCH_0, _ =>
        {
            if (RoleManager.Instance.GetSyncSwitch(SyncSwitchIDType.TRIAL)) RoleManager.Request(CompetitionEvents.CS_DIVINE_TRIAL_INFO);
        });
        Forward(CompetitionEvents.CS_DIVINE_TRIAL_INFO);
        Listen(CompetitionEvents.SC_DIVINE_TRIAL_INFO, OnInfo);
        Listen(CompetitionEvents.CS_SET_TRIAL_SKILL, SendSelection);
        Listen(CompetitionEvents.CS_GET_TRIAL_REWARD, _ => RoleManager.Request(CompetitionEvents.CS_GET_TRIAL_REWARD, Store.curTrailLevel));
        Listen(CompetitionEvents.SC_GET_TRIAL_REWARD, OnRewards);
        Listen(CompetitionEvents.CS_ReqRankDetailedInfo,
            role => RoleManager.Request(CompetitionEvents.CS_ReqRankDetailedInfo, (int)RankType.Trail, LoginReply.IntOf(role),
                Store.curTrailLevel));
        OnReply(CompetitionEvents.SC_ReqRankDetailedInfoRet, OnLineUp);
        Listen(CompetitionEvents.CS_DIVINE_PURGE,
            times => RoleManager.Request(CompetitionEvents.CS_DIVINE_PURGE, Store.curTrailLevel, LoginReply.IntOf(times)));
        Listen(CompetitionEvents.SC_DIVINE_PURGE, OnSwept);
        Listen(CompetitionEvents.CS_SET_LAST_TRIAL_LEVEL,
            _ => RoleManager.Request(CompetitionEvents.CS_SET_LAST_TRIAL_LEVEL, Store.curTrailLevel));
    }

    public override void revert() => Store.Revert();

    private static List<GoodsVO> Goods(TableReply reply) => reply.Items("rewardItem").ConvertAll(item => GoodsVO.Of(item.id, item.num));

    private static void SendSelection(object? payload)
    {
        if (payload is TrialLevelInfo level)
            RoleManager.Request(CompetitionEvents.CS_SET_TRIAL_SKILL, level.levelID, string.Join(',', level.currentPassiveSkill));
    }

    private static void OnInfo(object? payload)
    {
        if (TableReply.Of(payload) is not { RetCode: 0 } reply) return;
        if (reply["chapterId"] != "") Store.ExistChapter.Add(reply.Int("chapterId"));
        if (reply["levelID"] != "") Store.curTrailLevel = reply.Int("levelID");
        foreach (var record in reply.Records("data"))
            Store.TrialLevelInfos.GetValueOrDefault(ColumnText.IntOrZero(record.GetValueOrDefault("levelID")))?.Resolve(record);
        DispatchMethod.dispatchEvent(CompetitionEvents.CC_Divine_Trial_Info);
    }

    private void OnRewards(object? payload)
    {
        var reply = TableReply.Of(payload);
        if (reply?.RetCode == BagFull) this.CreateTipsText(BagFullText, reply.Int("fullBagIndex") == PartnerBag ? 1 : 0);
        if (reply?.RetCode != 0 || Goods(reply) is not { Count: > 0 } goods) return;
        foreach (var place in TrialLevelInfo.Numbers(reply["indexList"]))
            Store.GetTrialInfo(-1)?.IntegralRewards.ElementAtOrDefault(place - 1)?.state = ReceiveState.Received;
        BagReceive.OpenPanel(goods);
        DispatchMethod.dispatchEvent(CompetitionEvents.CC_Divine_Trial_Info);
    }

    private static void OnSwept(object? payload)
    {
        if (TableReply.Of(payload) is not { RetCode: 0 } reply || Goods(reply) is not { Count: > 0 } goods) return;
        SweepResultPanel.OpenPanel(goods);
        SDKDataManager.battle_sweep(reply.Int("levelID"));
        DispatchMethod.dispatchEvent(CompetitionEvents.CC_Divine_Trial_Info);
    }

    private void OnLineUp(LoginReply reply)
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
