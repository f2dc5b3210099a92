namespace Lantern.Game.Features.Economy;

/// <summary>Hears which features have opened, reports their announcement and claims their rewards.</summary>
public class ActiveSystemModule : EconomyModule
{
    private static ActiveSystemVo Store => ActiveSystemVo.Instance;

    public override void addEvents()
    {
        Forward(Ev.CS_OPENFUNCTION_INFO);
        Listen(Ev.CC_OPENFUNCTION, ReportShown);
        Listen(Ev.CC_GIVE_OPENFUNCTION_REWARD, id => RoleManager.Request(Ev.CS_GIVE_OPENFUNCTION_REWARD, id!));
        Listen(Ev.SC_OPENFUNCTION_INFO, payload => Apply(payload, OnInfo));
        Listen(Ev.SC_OPENFUNCTION, payload => Apply(payload, null));
        Listen(Ev.SC_GIVE_OPENFUNCTION_REWARD, payload => Apply(payload, OnReward));
    }

    public override void revert() => Store.Revert();

    private static void Apply(object? payload, Action<TableReply>? change)
    {
        if (TableReply.Of(payload) is not { RetCode: 0 } reply) return;
        change?.Invoke(reply);
        DispatchMethod.dispatchEvent(Ev.CC_OPENFUNCTION_INFO);
    }

    private static void ReportShown(object? id)
    {
        Store.SetInfoAnimatorState((int)id!, 1);
        RoleManager.Request(Ev.CS_OPENFUNCTION, id);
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
