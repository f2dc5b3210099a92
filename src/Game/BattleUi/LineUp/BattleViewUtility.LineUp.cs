using static Lantern.Game.Items.SoulMasterSkillOperationType;

namespace Lantern.Game.BattleUi;

// The moves of the line-up. One that the soul master's rules refuse does nothing.
public static partial class BattleViewUtility
{
    /// <summary>Swaps what two slots of one row hold.</summary>
    public static void Exchange(SoulMasterSkillInfo slot, SoulMasterSkillInfo target) =>
        Operate(new(SoulMasterSkillOperationType.Exchange, slot.slotID, slot.isMainSkill, slot.UUID, slot.skillIndex, target.slotID));

    /// <summary>Empties a slot.</summary>
    public static void Downarray(SoulMasterSkillInfo slot) => Operate(new(Uninstall, slot.slotID, slot.isMainSkill));

    /// <summary>Puts a skill into a slot, in place of what was there; a slot that held it before is emptied.</summary>
    public static void UpBattle(SoulMasterSkillInfo skill, SoulMasterSkillInfo slot)
    {
        var equip = new SoulMasterSkillOperationParam(Equip, slot.slotID, slot.isMainSkill, skill.UUID, skill.skillIndex);
        if (SoulMasterChecks.GetDuplicatedSoulMasterSkill(equip) is { } former) Downarray(former);
        Operate(equip);
    }

    /// <summary>
    /// Links a partner, and puts it into the line-up if there is room, or else into the slot on which it was dropped. While no link is
    /// free, another partner goes to the bench, and a passive skill of the newcomer takes the place of the other's.
    /// </summary>
    public static void BringAlong(string uuid, SoulMasterSkillInfo? target = null)
    {
        var build = SoulMasterVo.Instance;
        var link = build.NextLink(target);
        var former = build.GetSoulMasterLinkedPartnerInfo(link)?.UUID ?? "";
        var passive = former == "" ? null : build.passiveSkills.Find(slot => slot.UUID == former);
        DispatchMethod.dispatchEvent(SoulMasterEvents.CS_LINK_PARTNER, new SoulMasterLinkPartnerParam(link, uuid));
        var seat = build.GetSoulMasterSkillInfo(build.GetEmptyPartnerSkillSlotID(isMainSkill: true), isMainSkill: true) ?? target;
        if (seat != null) UpBattle(new SoulMasterSkillInfo { UUID = uuid, isMainSkill = true }, seat);
        if (passive != null) UpBattle(new SoulMasterSkillInfo { UUID = uuid, skillIndex = 1 }, passive);
        build.SyncToServer();
        if (seat == null) TellThatTheStageIsFull(uuid, former);
        else if (former != "") Tips.CreateTipsText(PartnerBagVo.Instance.TextOfSwap(uuid, former));
    }

    private static void TellThatTheStageIsFull(string newcomer, string former)
    {
        var name = PartnerBagVo.Instance.GetPartnerInfo(newcomer).Name;
        if (former == "")
        {
            DisplayLanguage.Tip($"{name}链接好了，可台上没有空位。", $"{name} is linked, but the line-up is full.");
            return;
        }
        var other = PartnerBagVo.Instance.GetPartnerInfo(former).Name;
        DisplayLanguage.Tip($"{name}换下{other}，链接好了，可台上没有空位。", $"{name} takes {other}'s link, but the line-up is full.");
    }

    private static void Operate(SoulMasterSkillOperationParam param)
    {
        if (SoulMasterChecks.CanOperateSoulMasterSkill(param) == SoulMasterSkillOperationResult.Success)
            DispatchMethod.dispatchEvent(SoulMasterEvents.CS_GO_INTO_BATTLE, param);
    }
}
