namespace Lantern.Game.Features.Economy;

/// <summary>Receives which features have opened, reports that they were announced, and claims their rewards.</summary>
public class ActiveSystemModule : ModuleBase
{
    private const float GiftDelay = 0.3f;

    private readonly OrderedDictionary<int, int> _gifts = [];

    private static ActiveSystemVo Store => ActiveSystemVo.Instance;

    public override void addEvents()
    {
        Badge(RedPointType.OpenFunctionEntry, _ => ActiveSystemVo.Instance.HasWaitingReward());
        Badge(RedPointType.OpenFunctionItemEntry, gift => gift is ActiveSystemInfo { infoState: OpenSystemState.CanClaim });
        Serve(EconomyEvents.CS_OPENFUNCTION_INFO, EconomyEvents.SC_OPENFUNCTION_INFO, OnInfo, then: EconomyEvents.CC_OPENFUNCTION_INFO);
        Listen(EconomyEvents.CC_OPENFUNCTION, ReportShown);
        OnReply(EconomyEvents.SC_OPENFUNCTION, null, then: EconomyEvents.CC_OPENFUNCTION_INFO);
        Listen(EconomyEvents.CC_GIVE_OPENFUNCTION_REWARD, id => RoleManager.Request(EconomyEvents.CS_GIVE_OPENFUNCTION_REWARD, id!));
        OnReply(EconomyEvents.SC_GIVE_OPENFUNCTION_REWARD, OnReward, then: EconomyEvents.CC_OPENFUNCTION_INFO);
    }

    private static void ReportShown(object? id)
    {
        Store.SetInfoAnimatorState((int)id!, 1);
        RoleManager.Request(EconomyEvents.CS_OPENFUNCTION, id);
    }

    private static void OnInfo(Reply reply)
    {
        foreach (var entry in reply["openInfo"].Split(',', '^'))
        {
            if (ColumnText.Ints(entry, "|") is not [var id, var shown, var taken]) continue;
            Store.SetInfoAnimatorState(id, shown);
            Store.DicActiveSystemInfos.GetValueOrDefault(id)?.wasOpen = shown == 1;

            // The feature was open before, but now needs a higher level: when the player gets there, it is not introduced again.
            var isAhead = IsAheadOfItsRow(id);
            if (shown == 1 && isAhead) ModulesManager.Visited.Add(id);
            Store.SetInfoOss(id, taken == 1 ? OpenSystemState.Claimed
                : shown == 0 && isAhead ? OpenSystemState.NotOpen : OpenSystemState.CanClaim);
        }
    }

    // Whether the player has yet to meet the row's conditions. For developers the feature may be open, but its gift still has to be earned.
    private static bool IsAheadOfItsRow(int id) =>
        LockFunction.Instance.Analysis(ConfigManager.Instance.GetOpenFuncitonByID(id), tips: false, isPlaySound: false);

    private void OnReward(Reply reply)
    {
        foreach (var gift in reply.Items("reward")) _gifts[gift.id] = _gifts.GetValueOrDefault(gift.id) + gift.num;
        Store.SetInfoOss(reply.Int("id"), OpenSystemState.Claimed);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(TellOfGifts, UIManager.Instance.UIRoot, GiftDelay);
    }

    // The gifts come by themselves, so a line that fades is enough; several at once share it.
    private void TellOfGifts()
    {
        Tips.CreateTipsText(string.Join("   ", _gifts.Select(gift => $"{GoodsLook.Name(GoodsVO.Of(gift.Key, 1))} +{gift.Value}")));
        _gifts.Clear();
    }
}
