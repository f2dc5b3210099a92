namespace Lantern.Game.Features.Economy;

/// <summary>Hears which features have opened, reports their announcement and claims their rewards.</summary>
public class ActiveSystemModule : EconomyModule
{
    private static ActiveSystemVo Store => ActiveSystemVo.Instance;

    public override void addEvents()
    {
        Forward(EconomyEvents.CS_OPENFUNCTION_INFO);
        Listen(EconomyEvents.CC_OPENFUNCTION, ReportShown);
        Listen(EconomyEvents.CC_GIVE_OPENFUNCTION_REWARD, id => RoleManager.Request(EconomyEvents.CS_GIVE_OPENFUNCTION_REWARD, id!));
        Listen(EconomyEvents.SC_OPENFUNCTION_INFO, payload => Apply(payload, OnInfo));
        Listen(EconomyEvents.SC_OPENFUNCTION, payload => Apply(payload, null));
        Listen(EconomyEvents.SC_GIVE_OPENFUNCTION_REWARD, payload => Apply(payload, OnReward));
    }

    public override void revert() => Store.Revert();

    private static void Apply(object? payload, Action<TableReply>? change)
    {
        if (TableReply.Of(payload) is not { RetCode: 0 } reply) return;
        change?.Invoke(reply);
        DispatchMethod.dispatchEvent(EconomyEvents.CC_OPENFUNCTION_INFO);
    }

    private static void ReportShown(object? id)
    {
        Store.SetInfoAnimatorState((int)id!, 1);
        RoleManager.Request(EconomyEvents.CS_OPENFUNCTION, id);
    }

    private static void OnInfo(TableReply reply)
    {
        foreach (var entry in reply["openInfo"].Split(',', '^'))
        {
            if (ColumnText.Ints(entry, "|") is not [var id, var shown, var taken]) continue;
            Store.SetInfoAnimatorState(id, shown);
            Store.SetInfoOss(id, taken == 1 ? OpenSystemState.Claimed
                : LockFunction.Instance.IsLock(id) ? OpenSystemState.NotOpen : OpenSystemState.CanClaim);
        }
    }

    private static void OnReward(TableReply reply)
    {
        RewardList.Announce(reply.Records("reward"));
        Store.SetInfoOss(reply.Int("id"), OpenSystemState.Claimed);
    }
}
