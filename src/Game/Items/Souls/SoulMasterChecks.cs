/*
 * Answers whether a rank-up, a partner link or a change of a skill slot may go ahead, reading
 * SoulMasterVo, the bag and the config tables. Each method tests its conditions in a fixed order
 * and returns the first obstacle, so the order decides which reason is reported when several
 * apply. SoulMasterVo.OperateSkill does not repeat the tests for locks, ownership or duplicates,
 * so CanOperateSoulMasterSkill has to be asked first.
 */
namespace Lantern.Game.Items;

public enum SoulMasterStarUpResult { Success, LevelNotEnough, ItemNotEnough, MaxStar, Error }

public enum SoulMasterLinkPartnerResult { Success, Locked, Linked, Error }

public enum SoulMasterSkillOperationResult { Success, Locked, Duplicated, NotFound, Error, NotEnoughPos }

/// <summary>The checks that line-up, screens and badges make before they act. They change nothing.</summary>
public abstract class SoulMasterChecks : ModuleBase
{
    private static SoulMasterVo Vo => SoulMasterVo.Instance;

    public static SoulMasterStarUpResult CanSoulMasterStarUp()
    {
        // The rank is 0 until the server's first reply, when no next rank can be judged.
        if (Vo.rank == 0) return SoulMasterStarUpResult.Error;
        if (ConfigManager.Instance.GetSoulMasterRankDBNode(Vo.rank + 1) is not { } next) return SoulMasterStarUpResult.MaxStar;
        if (Vo.level < next.needLevel) return SoulMasterStarUpResult.LevelNotEnough;
        // A rank without any cost passes, since TrueForAll holds for an empty list.
        return next.GetConsumeConfigs().TrueForAll(cost => cost.isEnough)
            ? SoulMasterStarUpResult.Success
            : SoulMasterStarUpResult.ItemNotEnough;
    }

    /// <summary>
    /// Judges the slot alone and does not read the UUID, so freeing a slot passes like filling one.
    /// </summary>
    public static SoulMasterLinkPartnerResult CanSoulMasterLinkPartner(SoulMasterLinkPartnerParam param) =>
        Vo.GetSoulMasterLinkedPartnerInfo(param.slotID) switch
        {
            null => SoulMasterLinkPartnerResult.Error,
            { isLocked: true } => SoulMasterLinkPartnerResult.Locked,
            _ => SoulMasterLinkPartnerResult.Success,
        };

    /// <summary>The slot of the same row that holds the skill already.</summary>
    public static SoulMasterSkillInfo? GetDuplicatedSoulMasterSkill(SoulMasterSkillOperationParam param) =>
        Vo.GetSoulMasterSkillInfo(param.slotID, param.isMainSkill) is { isLocked: true }
            ? null
            : Vo.Row(param.isMainSkill).Find(slot => slot.UUID == param.UUID && slot.skillIndex == param.skillIndex);

    /// <summary>
    /// Uninstall has no case of its own: it passes once the slot exists and is open.
    /// </summary>
    public static SoulMasterSkillOperationResult CanOperateSoulMasterSkill(SoulMasterSkillOperationParam param)
    {
        if (Vo.GetSoulMasterSkillInfo(param.slotID, param.isMainSkill) is not { } slot) return SoulMasterSkillOperationResult.Error;
        if (slot.isLocked) return SoulMasterSkillOperationResult.Locked;
        switch (param.operation)
        {
            case SoulMasterSkillOperationType.Exchange:
                // An empty slot has nothing to exchange, except the soul weapon's, which counts as
                // filled without a UUID. The target may be empty.
                if (slot is { UUID: "", sourceType: not SoulMasterSkillSourceType.WeaponSoul }) return SoulMasterSkillOperationResult.Error;
                if (Vo.GetSoulMasterSkillInfo(param.targetPos, param.isMainSkill) is not { } target)
                    return SoulMasterSkillOperationResult.Error;
                if (target.isLocked) return SoulMasterSkillOperationResult.Locked;
                break;
            case SoulMasterSkillOperationType.Equip:
                if (!BagVo.Instance.HasGoodsVO(param.UUID)) return SoulMasterSkillOperationResult.Error;
                // The search includes the slot itself, so equipping the skill it already holds is
                // a duplicate too.
                if (GetDuplicatedSoulMasterSkill(param) != null) return SoulMasterSkillOperationResult.Duplicated;
                // A free partner slot finds at least itself here. The test stops a skill aimed at
                // the soul weapon's slot when the row has no free slot for the weapon to move to;
                // a filled slot is simply overwritten.
                if (slot.UUID == "" && Vo.GetEmptyPartnerSkillSlotID(param.isMainSkill) == 0)
                    return SoulMasterSkillOperationResult.NotEnoughPos;
                break;
        }
        return SoulMasterSkillOperationResult.Success;
    }
}
