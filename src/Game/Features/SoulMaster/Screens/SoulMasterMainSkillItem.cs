/*
 * Shows the skill of one slot as a card and lets the player tap it or drag it elsewhere. Init
 * rebuilds the card and the marks for empty and locked slots from a SoulMasterSkillInfo, which
 * also travels with each tap. A drag moves the whole slot; on release it returns to its place, and
 * only the skills are exchanged, through SoulMasterSkillPanel.
 */
namespace Lantern.Game.Features.SoulMaster;

/// <summary>A slot of the main row with its card, which can be dragged onto another slot.</summary>
public class SoulMasterMainSkillItem : DragItem
{
    public const string ArrivalSound = "Skill_in_01_001";

    private const float ArrivalScale = 1.3f, ArrivalWait = 0.5f, ArrivalSeconds = 0.1f;
    private const int CarriedDepth = 20;

    /// <summary>At every tap, this node is sent the operation <see cref="ClickEvent"/> with the slot.</summary>
    public Node? ClickReceiver;
    public string ClickEvent = "";

    [Bound] public Node nodeSkill = null!, nodeEmpty = null!, nodeNoWeapon = null!, nodeLocked = null!;

    /// <summary>The player level at which the slot opens.</summary>
    [Bound] public Label labelLocked = null!;

    private Vector3 _startPos;

    public SoulMasterSkillInfo? SkillInfo { get; private set; }

    public void Init(SoulMasterSkillInfo skillInfo, bool enabled)
    {
        SkillInfo = skillInfo;
        foreach (var card in nodeSkill.Children) card.Destroy();
        var (made, isWeapon) = (MakeCard(skillInfo), skillInfo.sourceType == SoulMasterSkillSourceType.WeaponSoul);
        made?.Get<Box>()!.Enabled = false;
        // A slot without a card cannot be dragged, even when dragging is enabled.
        CanDrag = enabled && made != null;
        // An empty slot for a weapon soul shows nodeNoWeapon, another empty slot shows nodeEmpty
        // unless it is locked.
        RefreshEmptyCard(made == null && !isWeapon && !skillInfo.isLocked, made == null && isWeapon);
        nodeLocked.Shown = skillInfo.isLocked;
        labelLocked.Text = $"Lv{SoulMasterVo.Instance.OpensAt(skillInfo)}";
    }

    /// <summary>A skill has come into the slot.</summary>
    public void PlayTween()
    {
        Node.Scale = new Vector3(ArrivalScale);
        // The card stays at 1.3 times its size for half a second and then shrinks within 0.1
        // seconds. The sound has the same delay, so it starts with the shrinking.
        Node.ScaleTo(Vector3.One, ArrivalSeconds, Ease.OutBack).Wait = ArrivalWait;
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, ArrivalSound, delay: ArrivalWait);
    }

    [Op]
    public void OnClick()
    {
        // Inside the key input guide a tap does nothing.
        if (Node.Above<UIBaseView>()?.m_UIBaseType == UIBaseType.KeyInputGuideView) return;
        if (SkillInfo != null && ClickReceiver.Alive()) ClickReceiver.Send(ClickEvent, SkillInfo);
    }

    protected override void StartDragging()
    {
        _startPos = Node.Position;
        Lift(CarriedDepth);
    }

    protected override void OnDragDropRelease(Node? surface)
    {
        // Place and depth are restored before the exchange. The depth is lowered by exactly what
        // StartDragging added.
        Node.Position = _startPos;
        Lift(-CarriedDepth);
        // Dropped outside a slot, the second argument is null.
        SoulMasterSkillPanel.ExchangeMainSkills(SkillInfo, surface?.Above<SoulMasterMainSkillItem>()?.SkillInfo);
    }

    private void RefreshEmptyCard(bool forPartner, bool forSoul) => (nodeEmpty.Shown, nodeNoWeapon.Shown) = (forPartner, forSoul);

    private Node? MakeCard(SoulMasterSkillInfo slot)
    {
        if (slot.sourceType == SoulMasterSkillSourceType.WeaponSoul)
            return slot.GetWeaponSoul() is { } soul ? LineUpSoulCard.Make(nodeSkill, soul).Node : null;
        return slot.isValid && FightCardVo.InSlot(slot) is { } unit ? LineUpCard.Make(nodeSkill, unit).Node : null;
    }

    private void Lift(int depth)
    {
        // Every widget shifts by the same amount, so their order within the card is kept.
        foreach (var widget in nodeSkill.Below<Widget>()) widget.Depth += depth;
    }
}
