namespace Lantern.Game.Features.SoulMaster;

public enum SoulMasterSkillOperationType { Equip = 1, Uninstall = 2, Exchange = 3 }

/// <summary>One change of a row of slots, which count from 1; <paramref name="targetPos"/> is the other side of an exchange.</summary>
public readonly record struct SoulMasterSkillOperationParam(
    SoulMasterSkillOperationType operation, int slotID, bool isMainSkill, string UUID = "", int skillIndex = 0, int targetPos = 0);

/// <summary>The player's line-up. It is edited here, kept on the device at once, and sent to the server when it is needed there.</summary>
public class SoulMasterVo : Singleton<SoulMasterVo>
{
    private SoulMasterBuild _build = new();
    private bool _isDirty;

    public int level => RoleManager.Instance.GetLevel();
    public List<SoulMasterLinkedPartnerInfo> linkedPartnerInfos => _build.links;
    public List<SoulMasterSkillInfo> mainSkills => _build.main;
    public List<SoulMasterSkillInfo> passiveSkills => _build.passive;

    public override void Revert() => (_build, _isDirty) = (new SoulMasterBuild(), false);

    public bool IsPartnerLinked(string UUID) => linkedPartnerInfos.Exists(link => link.UUID == UUID);

    public List<SoulMasterSkillInfo> Row(bool isMainSkill) => isMainSkill ? mainSkills : passiveSkills;

    public SoulMasterSkillInfo? GetSoulMasterSkillInfo(int slotPos, bool isMainSkill) =>
        Row(isMainSkill).Find(slot => slot.slotID == slotPos);

    /// <summary>The slot that holds the same skill; 0 for none.</summary>
    public int GetSkillEquipSlotID(SoulMasterSkillInfo skill) => mainSkills.Concat(passiveSkills)
        .FirstOrDefault(slot => slot.UUID == skill.UUID && slot.skillIndex == skill.skillIndex)?.slotID ?? 0;

    public int GetEmptyPartnerSkillSlotID(bool isMainSkill) =>
        Row(isMainSkill).Find(slot => slot is { UUID: "", isLocked: false, sourceType: SoulMasterSkillSourceType.Partner })?.slotID ?? 0;

    /// <summary>Links one of every kind of partner and soldier that the player owns, and lets go of those that are gone.</summary>
    public void LinkOwnedPartners()
    {
        var before = _build.Serialize();
        var owned = BagVo.Instance.GetGoodsVOList(GoodsType.Partner);
        if (owned.Count == 0) return;
        foreach (var link in linkedPartnerInfos.Where(link => !owned.Exists(unit => unit.UUID == link.UUID))) link.UUID = "";
        foreach (var kind in owned.GroupBy(unit => unit.goodsID).Where(kind => !kind.Any(unit => IsPartnerLinked(unit.UUID))))
            linkedPartnerInfos.Find(link => link.UUID == "")?.UUID = kind.First().UUID;
        foreach (var slot in mainSkills.Concat(passiveSkills).Where(slot => !slot.isValid)) (slot.UUID, slot.skillIndex) = ("", 0);
        if (_build.Serialize() != before) SetDirty();
    }

    /// <summary>Applies a change that <see cref="SoulMasterModule.CanOperateSoulMasterSkill"/> has allowed.</summary>
    public void OperateSkill(SoulMasterSkillOperationParam param)
    {
        var slot = GetSoulMasterSkillInfo(param.slotID, param.isMainSkill)!;
        switch (param.operation)
        {
            case SoulMasterSkillOperationType.Exchange:
                var target = GetSoulMasterSkillInfo(param.targetPos, param.isMainSkill)!;
                (slot.UUID, target.UUID) = (target.UUID, slot.UUID);
                (slot.skillIndex, target.skillIndex) = (target.skillIndex, slot.skillIndex);
                (slot.sourceType, target.sourceType) = (target.sourceType, slot.sourceType);
                break;
            case SoulMasterSkillOperationType.Uninstall when slot.sourceType == SoulMasterSkillSourceType.Partner:
                (slot.UUID, slot.skillIndex) = ("", 0);
                break;
            case SoulMasterSkillOperationType.Equip when slot.sourceType == SoulMasterSkillSourceType.Partner:
                (slot.UUID, slot.skillIndex) = (param.UUID, param.skillIndex);
                break;
        }
        SetDirty();
    }

    /// <summary>Takes the server's copy, unless the device holds changes that were never sent.</summary>
    public void OnGetData(string content, bool forceMode)
    {
        (_build, _isDirty) = (SoulMasterBuild.ResolveFromServerData(content), false);
        var stored = SoulMasterBuild.ResolveFromLocalData(DataSyncModule.Instance.GetFromLocal(DataSyncSource.SoulMaster));
        if (!forceMode && stored != null && stored.Serialize() != _build.Serialize()) (_build, _isDirty) = (stored, true);
        SaveToLocal();
        SyncToServer();
    }

    /// <summary>Sends the line-up if it has changed.</summary>
    public void SyncToServer()
    {
        if (!_isDirty) return;
        _isDirty = false;
        DataSyncModule.Instance.SyncToServer(DataSyncSource.SoulMaster, _build.Serialize());
    }

    private void SetDirty()
    {
        _isDirty = true;
        SaveToLocal();
    }

    private void SaveToLocal() => DataSyncModule.Instance.SaveToLocal(DataSyncSource.SoulMaster, _build.Serialize());
}
