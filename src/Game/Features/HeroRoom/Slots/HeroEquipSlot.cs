namespace Lantern.Game.Features.HeroRoom;

/// <summary>A slot of the wardrobe; it shows the piece that is worn.</summary>
public class HeroEquipSlot : HeroSlotBase
{
    [Lasts(One.Login)] public static Picture? m_SelectIcon;

    public override void SetEquipIcon()
    {
        base.SetEquipIcon();
        if (m_SlotInfo?.equipVo is not { m_ItemDBNode: { } row }) return;
        m_IconBorder?.Node.Shown = true;
        m_IconBorder?.Name = $"item{row.quality - 1}";
        m_IconEquip?.Image = GoodsLook.Icon(row);
    }

    public override void OnClick()
    {
        base.OnClick();
        if (!LockFunction.Instance.IsLock(slotName, tips: true)) DispatchMethod.dispatchEvent(HeroRoomEvents.UI_INIT_EQUIP_DETAIL_PAGE);
    }

    public override void SetSelectState(bool isActive) => Mark(ref m_SelectIcon, m_IconSelect, isActive);

    protected override void OnGone() => Forget(ref m_SelectIcon, m_IconSelect);
}

/// <summary>A lamp on the page that feeds them.</summary>
public class HeroEquipIntensify : HeroSlotBase
{
    [Lasts(One.Login)] public static Picture? m_SelectIcon;

    public override void SetSelectState(bool isActive)
    {
        if (!LockFunction.Instance.IsLock(slotName)) Mark(ref m_SelectIcon, m_IconSelect, isActive);
    }

    protected override void OnGone() => Forget(ref m_SelectIcon, m_IconSelect);
}

/// <summary>A lamp on the page of the stones.</summary>
public class HeroEquipInlay : HeroSlotBase
{
    [Lasts(One.Login)] public static Picture? m_SelectIcon;

    /// <summary>The places for stones: with the stone, empty, or closed.</summary>
    [Bound] public List<Picture> m_Stones = [];

    public override void SetEquipIcon()
    {
        base.SetEquipIcon();
        foreach (var (index, socket) in m_Stones.Index())
        {
            var stone = m_SlotInfo?.StoneIn(index + 1) is > 0 and var id ? ConfigManager.Instance.GetItemDBNodeByID(id) : null;
            socket.Image = stone != null ? GoodsLook.Icon(stone)
                : Content.FindImage("DressingRoom",
                    HeroSelectVo.Instance.CheckInlayLevelEnough(index + 1) ? "stone_empty" : "stone_closed");
        }
    }

    public override void SetSelectState(bool isActive)
    {
        if (!LockFunction.Instance.IsLock(slotName)) Mark(ref m_SelectIcon, m_IconSelect, isActive);
    }

    protected override void OnGone() => Forget(ref m_SelectIcon, m_IconSelect);
}
