using static Lantern.Game.Features.HeroRoom.HeroRoomEvents;

namespace Lantern.Game.Features.HeroRoom;

/// <summary>The pieces that fit the chosen slot, the worn one first.</summary>
public class HeroEquipList : UIBasePanel
{
    [Bound] public Picture m_prossionSp = null!;
    [Bound] public Label m_equipTypeName = null!, m_LabelEquipListTips = null!;
    [Bound] public Grid m_grid = null!;
    [Bound] public Scroller m_scrollView = null!;

    /// <summary>Set by the page.</summary>
    public HeroEquipDetail m_equipDetail = null!;

    public readonly List<HeroEquipItem> m_HeroEquipItems = [];
    public int equipType = -1;
    public HeroEquipSlotInfo? slotInfo;

    public void ResetEquipList() => ResetEquipList(slotInfo);

    public void ResetEquipList(HeroEquipSlotInfo? info)
    {
        slotInfo = info;
        if (info == null) return;
        equipType = info.slotIndex;
        SetTitle();
        Fill();
    }

    public void SetTitle()
    {
        m_equipTypeName.Text = $"[b]{HeroSelectVo.Instance.GetEquipTypeName(equipType - 1)}[/b]";
        m_prossionSp.Name = $"EquipBg{equipType - 1}";
    }

    public void Fill()
    {
        if (slotInfo is not { } slot) return;
        var pieces = EquipBagVo.Instance.GetEquipList(slot.Place, excluedeSlot: false, sort: true);
        InitItems([.. pieces.OrderBy(piece => piece.slotInfo == null).Select(EquipVO.Of)]);
    }

    public void InitItems(List<EquipVO> list)
    {
        CreateItems(list.Count);
        foreach (var (index, item) in m_HeroEquipItems.Index())
        {
            item.SetDate(list[index]);
            item.SetButtonGoName(index);
        }
        m_grid.LayOut();
        m_scrollView.ToStart();
        m_LabelEquipListTips.Node.Shown = list.Count == 0;
    }

    public void CreateItems(int count)
    {
        while (m_HeroEquipItems.Count > count)
        {
            m_HeroEquipItems[^1].Node.DestroyNow();
            m_HeroEquipItems.RemoveAt(m_HeroEquipItems.Count - 1);
        }
        while (m_HeroEquipItems.Count < count)
        {
            var item = GoodsLook.Make<HeroEquipItem>("HeroEquipItem@01", m_grid.Node);
            (item.OnCallback, item.OnCallback2) = (OnClickCarryOn, OnClickEquipItem);
            m_HeroEquipItems.Add(item);
        }
    }

    public void UpdateEquipState()
    {
        foreach (var item in m_HeroEquipItems)
        {
            if (item.equipVo != null && BagVo.Instance.GetGoodsVO(item.equipVo.UUID) is EquipInfo piece) item.SetDate(EquipVO.Of(piece));
        }
    }

    [Op]
    public void OnClickHeroInfo()
    {
        m_equipDetail.SetPlayTween(false);
        DispatchMethod.dispatchEvent(UI_SHOW_HERO_INFO);
    }

    protected override void RegistEvent() => Listen(ItemsEvents.CC_BAG_UPDATE_DATA, _ => UpdateEquipState());

    private static void OnClickCarryOn(HeroEquipItem item) => DispatchMethod.dispatchEvent(ITEM_CS_UNINSTALL, item.equipVo);

    private void OnClickEquipItem(HeroEquipItem item) => m_equipDetail.SetData(slotInfo, item.equipVo!);
}

/// <summary>A piece that could be worn, with the button that does it.</summary>
public class HeroEquipItem : Component
{
    private const int WearText = 9003, TakeOffText = 9014;

    [Bound] public Node? m_OnUseIcon;
    [Bound] public Label m_NameLab = null!, m_PowerLab = null!, m_UseBtnLab = null!;
    [Bound] public Picture m_button = null!;
    [Bound] public GoodsItem? m_goodsItem;

    /// <summary>The button, and a tap on the piece itself.</summary>
    public Action<HeroEquipItem>? OnCallback, OnCallback2;

    public bool isSelected;
    public EquipVO? equipVo;

    public void SetDate(EquipVO evo)
    {
        equipVo = evo;
        ShowData();
    }

    public void ShowData()
    {
        if (equipVo is not { } piece) return;
        m_NameLab.Text = GoodsLook.Name(piece);
        m_PowerLab.Text = $"[b][FFE49A]{CommonFunction.ChangeNumber(piece.power)}[/b][-]";
        SetSpiritView();
        setSwitchUse();
    }

    public void setSwitchUse()
    {
        isSelected = equipVo!.IsWorn;
        m_UseBtnLab.Text = $"[b]{(isSelected ? this.GetText(TakeOffText) : this.GetText(WearText, 1))}[/b]";
        m_OnUseIcon?.Shown = isSelected;
        m_button.Name = isSelected ? "1_17" : "0_17";
    }

    public void SetSpiritView() => m_goodsItem?.SetData(equipVo);

    public void SetButtonGoName(int index) => m_button.Node.Name = $"HeroEquipItemBtn_{index + 1}";

    [Op]
    public void onClickCarryButton()
    {
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, equipVo!.IsWorn ? UISoundType.Undress : UISoundType.PutOn);
        DispatchMethod.dispatchEvent(UI_HIDE_DETAIL_PANEL);
        OnCallback?.Invoke(this);
    }

    [Op] public void OnClickItem() => OnCallback2?.Invoke(this);

    protected override void OnGone() => (OnCallback, OnCallback2) = (null, null);
}
