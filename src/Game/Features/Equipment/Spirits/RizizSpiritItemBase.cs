namespace Lantern.Game.Features.Equipment;

/// <summary>One spirit in a list or in a place: its picture on its quality, its stars, and the mark of being chosen.</summary>
public class RizizSpiritItemBase : Component
{
    [Bound] public Picture m_Frame = null!, m_Icon = null!;
    [Bound] public Node m_selectedSp = null!, m_OnUseIcon = null!;
    [Bound] public List<Node> m_Stars = [];

    public const float HoldSeconds = 0.35f;

    public Action<SpiritVO>? spiritItemCallback;

    public SpiritVO? spiritVO { get; private set; }

    public virtual void SetData(SpiritVO? spirit, bool isSelect = false)
    {
        (spiritVO, m_selectedSp.Shown, m_OnUseIcon.Shown) = (spirit, isSelect, spirit?.equipSlotID > 0);
        m_Frame.Name = spirit == null ? "item_empty_dark" : $"item{spirit.quality - 1}";
        m_Icon.Image = spirit?.m_ItemDBNode is { } row ? GoodsLook.Icon(row) : null;
        m_Stars.ShowFirst(spirit?.spiritDBNode?.star);
    }

    [Op]
    public void OnClick()
    {
        if (spiritVO != null) spiritItemCallback?.Invoke(spiritVO);
    }

    // A bubble describes the spirit while it is held; a tap chooses it.
    protected override void OnMade() =>
        HeldBubble.On(Node, () => spiritVO is { } spirit ? Tips.CreateTipsMini(Node, spirit) : null, HoldSeconds);
}
