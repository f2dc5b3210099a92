namespace Lantern.Game.Ui;

// The checks of the soul master and the soul weapons.
public partial class RedPointManager
{
    private void RegistSoulChecks()
    {
        When(RedPointType.SoulMasterStarUpEntry,
            _ => MasterIsOpen() && SoulMasterModule.CanSoulMasterStarUp() == SoulMasterStarUpResult.Success);
        When(RedPointType.SoulMasterAttrPointEntry, _ => SoulMasterVo.Instance.availabelPoint > 0 && MasterIsOpen());
        When(RedPointType.SoulMasterLinkPartnerEntry, slot => CouldLink(slot as int?) && MasterIsOpen());
        When(RedPointType.WeaponSoulItemEntry, soul => soul is SoulVo { CanBeCast: true } && WeaponsAreOpen());
        When(RedPointType.WeaponSoulCastOrAttachEntry, soul => WeaponsAreOpen() && (soul is SoulVo one ? one.CanBeCast : CouldCastAny()));
        When(RedPointType.WeaponSoulStarUpEntry, _ => WeaponsAreOpen() && WeaponSoulVo.Instance.CanStarUp);
        When(RedPointType.WeaponSoulEntry, _ => WeaponsAreOpen() && (CouldCastAny() || WeaponSoulVo.Instance.CanStarUp));

        static bool MasterIsOpen() => !LockFunction.Instance.IsLock(ModuleType.SoulMasterModule);
        static bool WeaponsAreOpen() => !LockFunction.Instance.IsLock(ModuleType.WeaponSoulModule);
        static bool CouldCastAny() => WeaponSoulVo.Instance.SoulBuild.Values.Any(souls => souls.Exists(soul => soul.CanBeCast));
    }

    // That link slot, or any, is open and free, and somebody could take it.
    private static bool CouldLink(int? slotId)
    {
        var master = SoulMasterVo.Instance;
        return master.linkedPartnerInfos.Exists(link => link is { UUID: "", isLocked: false } && link.slotID == (slotId ?? link.slotID))
            && PartnerBagVo.Instance.PartnerList.Keys.Any(uuid => !master.IsPartnerLinked(uuid) && !master.IsRepeatLinked(uuid));
    }
}
