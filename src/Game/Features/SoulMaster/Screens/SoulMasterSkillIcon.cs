namespace Lantern.Game.Features.SoulMaster;

/// <summary>A passive slot, or one skill of a linked partner.</summary>
public class SoulMasterSkillIcon : Component
{
    /// <summary>At every tap, this node is sent the operation <see cref="ClickEvent"/> with the slot or skill.</summary>
    public Node? ClickReceiver;
    public string ClickEvent = "";

    [Bound] public Node spriteEmpty = null!, nodeLocked = null!;
    [Bound] public Node? nodeEquip, nodeInUse;
    [Bound] public SkillIcon skillIcon = null!;

    private SoulMasterSkillInfo? _skillInfo;

    /// <param name="skillId">0 is empty, -1 locked.</param>
    public void Init(int skillId, string UUID, int skillIndex, SoulMasterLinkedPartnerInfo? partnerInfo)
    {
        _skillInfo = new SoulMasterSkillInfo { UUID = UUID, skillIndex = skillIndex, linkedPartnerInfo = partnerInfo };
        Show(skillId);
        nodeEquip?.Shown = false;
        nodeInUse?.Shown = skillId > 0 && SoulMasterVo.Instance.GetSkillEquipSlotID(_skillInfo) != 0;
    }

    public void Init(SoulMasterSkillInfo skillInfo)
    {
        _skillInfo = skillInfo;
        Show(skillInfo.GetSkillId());
    }

    [Op]
    public void OnClick()
    {
        if (_skillInfo != null && ClickReceiver.Alive()) ClickReceiver.Send(ClickEvent, _skillInfo);
    }

    private void Show(int skillId)
    {
        (spriteEmpty.Shown, nodeLocked.Shown, skillIcon.Node.Shown) = (skillId <= 0, skillId < 0, skillId > 0);
        nodeEquip?.Shown = skillId == 0;
        if (skillId > 0) skillIcon.Init(skillId);
    }
}
