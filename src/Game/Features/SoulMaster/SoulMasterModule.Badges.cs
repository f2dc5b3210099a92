namespace Lantern.Game.Features.SoulMaster;

// When badges light up.
public partial class SoulMasterModule
{
    private static bool IsOpen => !LockFunction.Instance.IsLock(ModuleType.SoulMasterModule);

    private static void AddBadges()
    {
        Badge(RedPointType.SoulMasterStarUpEntry, _ => IsOpen && CanSoulMasterStarUp() == SoulMasterStarUpResult.Success);
        Badge(RedPointType.SoulMasterAttrPointEntry, _ => IsOpen ? SoulMasterVo.Instance.availabelPoint : 0);
        Badge(RedPointType.SoulMasterLinkPartnerEntry, slot => CouldLink(slot as int?) && IsOpen);
    }

    // Whether the given link slot (null: any) is open and free, and the links' page lists a partner for it.
    private static bool CouldLink(int? slotId)
    {
        var (master, roster) = (SoulMasterVo.Instance, PartnerBagVo.Instance);
        return master.linkedPartnerInfos.Exists(link => link is { UUID: "", isLocked: false } && link.slotID == (slotId ?? link.slotID))
            && roster.FilterPartnerList(roster.CurRace, roster.CurVocation)
                .Exists(partner => !master.IsPartnerLinked(partner.UUID) && !master.IsRepeatLinked(partner.UUID));
    }
}
