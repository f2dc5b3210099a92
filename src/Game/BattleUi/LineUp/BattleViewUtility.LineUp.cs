using static Lantern.Game.Items.SoulMasterSkillOperationType;

namespace Lantern.Game.BattleUi;

// The three moves of the line-up. One that the soul master's rules refuse does nothing.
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

    private static void Operate(SoulMasterSkillOperationParam param)
    {
        if (SoulMasterChecks.CanOperateSoulMasterSkill(param) == SoulMasterSkillOperationResult.Success)
            DispatchMethod.dispatchEvent(SoulMasterEvents.CS_GO_INTO_BATTLE, param);
    }
}
