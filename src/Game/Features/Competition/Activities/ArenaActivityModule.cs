namespace Lantern.Game.Features.Competition;

/// <summary>Keeps the arena's activities up to date, and asks for their details and prizes.</summary>
public class ArenaActivityModule : ModuleBase
{
    private static ArenaActivityVo Store => ArenaActivityVo.Instance;

    public override void addEvents()
    {
        Screen("ArenaActivityView@01", CompetitionEvents.ArenaActivityModule_MODEL_ADD, CompetitionEvents.ArenaActivityModule_REMOVE);
        OnReply(CompetitionEvents.SC_Act_OperateRet, reply => Store.ResolveChange((ActivityOperationType)reply.Int(0), reply.Text(1)));
        OnReply(CompetitionEvents.SC_ActConf_ListRet, OnList);
        Forward(CompetitionEvents.CS_ActConf_Req);
        OnReply(CompetitionEvents.SC_ActConf_ReqRet, OnDetail);
        Listen(CompetitionEvents.CS_ActConf_Reward,
            _ => DataEyeInfo.Current.Count(DataEyeReasonType.竞技活动奖励领取, TriggerType.竞技活动奖励领取次数));
        Forward(CompetitionEvents.CS_ActConf_Reward);
        OnReply(CompetitionEvents.SC_ActConf_RewardRet, OnPrize);
    }

    private static void OnList(Reply reply)
    {
        Store.ResolveList(reply.Text(0));
        DispatchMethod.dispatchEvent(CompetitionEvents.ArenaActivityPanel_CreateTilte);
    }

    private static void OnDetail(Reply reply)
    {
        Store.GetArenaActivityInfo(reply.Int(0))?.content.Resolve(reply);
        DispatchMethod.dispatchEvent(CompetitionEvents.ArenaActivityPanel_Update, reply.Int(0));
    }

    private static void OnPrize(Reply reply)
    {
        if (reply.Int(0) != 1 || Store.GetArenaActivityInfo(reply.Int(1))?.content is not { } activity) return;
        activity.isGet = false;
        Tips.CreateTipsGoods(activity.rewardGoods);
        DispatchMethod.dispatchEvent(CompetitionEvents.ArenaActivityPanel_GetReward);
    }
}
