using static Lantern.Game.Features.HeroRoom.HeroRoomEvents;

namespace Lantern.Game.Features.HeroRoom;

/// <summary>All about one piece: its set, what it gives, and what lamp and stones add. It slides out from behind the list.</summary>
public class HeroEquipDetail : UIBasePanel
{
    private const int SectionsText = 120003, BaseSection = 3, StoneSection = 5, LampText = 120010;
    private const int Green = 1, Grey = 5, Yellow = 6, LongestSet = 5;

    [Bound] public Grid m_grid = null!;
    [Bound] public Scroller m_attrScrollView = null!;
    [Bound] public Label m_desTf = null!, m_EquipSkillDes = null!, m_EquipSuitDes = null!;
    [Bound] public Picture m_qualityIcon = null!, m_pieceIcon = null!;
    [Bound] public MoveTween m_TweenPosition = null!;
    [Bound] public Node m_contentBg = null!;

    /// <summary>Dragging one of these lists hides the page. Set by the wardrobe.</summary>
    public Scroller m_heroScroll = null!, m_equipScroll = null!;

    public bool isShow, IsHaveComepletEqup, IsComepletEqup;
    public EquipVO? curSlotEquip;
    public HeroEquipSlotInfo? slotInfo;
    public string[] EquipSlotPlaceComeBines = [];
    public SkillDBNode? m_SkillDBNode;
    public List<EquipDBNode> list = [];
    public readonly List<int> EuipSlots = [];
    public readonly List<EquipDBNode> listHaveEuiptDB = [];
    public int SuitEquipCount, HaveUseSuitEquipCount;
    public double SkillDesIndex;

    private EquipVO? _piece;

    private static HeroSelectVo Store => HeroSelectVo.Instance;

    /// <summary>Shows a piece, or hides the page again if it shows that one already.</summary>
    public void SetData(HeroEquipSlotInfo? info, EquipVO evo)
    {
        isShow = !isShow || _piece?.UUID != evo.UUID;
        (slotInfo, _piece) = (info, evo);
        EuipSlots.Clear();
        EuipSlots.AddRange(Store.SoltPosDic.Keys);
        listHaveEuiptDB.Clear();
        listHaveEuiptDB.AddRange(Store.SoltPosDic.Values);
        var places = evo.m_EquipDBNode?.skillPlaceType ?? "";
        EquipSlotPlaceComeBines = places.Split('|', StringSplitOptions.RemoveEmptyEntries);
        IsComepletEqup = places is not ("" or "0");
        IsHaveComepletEqup = evo.IsWorn && (!IsComepletEqup || IsSetWhole(evo));
        ShowEuipDetail();
    }

    public void ShowEuipDetail()
    {
        if (isShow && _piece is { m_EquipDBNode: { } row } piece)
        {
            m_SkillDBNode = row.suitKnack == 0 ? null : SkillSystem.getInstance.getSkillDBNodeBySkillId(row.suitKnack);
            m_EquipSkillDes.Text = m_SkillDBNode is { } skill
                ? $"{SkillIcon.NameOf(skill)}{DisplayLanguage.Pick("：", ": ")}{SkillIcon.DescriptionOf(skill)}" : "";
            m_EquipSkillDes.Color = Color.Parse(IsHaveComepletEqup ? "FFE49A" : "C9A98A");
            m_desTf.Text = $"[b]{GoodsLook.Name(piece)}[/b]\n{GoodsLook.Description(piece)}";
            m_qualityIcon.Name = ConfigManager.Instance.GetDescQualityDBNode(row.Quality)?.background ?? "";
            m_pieceIcon.Image = ConfigManager.Instance.GetItemDBNodeByID(row.id) is { } item ? GoodsLook.Icon(item) : null;
            curSlotEquip = slotInfo?.equipVo;
            list = ConfigManager.Instance.getSuitEquipInfo(row.id) ?? [];
            if (list.Count > 1) SetSuipEqupName(row);
            else m_EquipSuitDes.Text = "";
            SetAttribute();
        }
        SetPlayTween(isShow);
    }

    public void SetAttribute()
    {
        foreach (var line in m_grid.Node.Children.ToList()) line.DestroyNow();
        var piece = _piece!;
        var attrs = piece.GetRandomAttrs();
        if (attrs.Remove(AttrType.ROLE_STATE, out var skill)) SkillDesIndex = skill;
        if (attrs.Count > 0) Title(SectionsText, BaseSection);
        foreach (var (type, value) in attrs)
        {
            var worn = curSlotEquip?.GetRandomAttrs();
            Line(type, (float)value, worn?.TryGetValue(type, out var old) == true ? (float)old : (float)value);
        }
        var lamp = Store.GetEquipCompareAttrInfolist(piece, slotInfo);
        if (lamp.Count > 0) Title(LampText, 0);
        foreach (var attr in lamp) Line(attr.attrType, attr.lastValue, attr.nextValue);
        var stones = Store.GetInlayAttrs(slotInfo) ?? [];
        if (stones.Count > 0) Title(SectionsText, StoneSection);
        foreach (var (type, value) in stones) Line(type, value, value);
        m_grid.LayOut();
        m_attrScrollView.ToStart();

        void Title(int text, int part) => CreateItem(HeroAttrNumItem.Template, m_grid.Node).SetBigFont(this.GetText(text, part));

        void Line(AttrType type, float value, float compared)
        {
            var line = CreateItem(HeroAttrNumItem.Template, m_grid.Node);
            line.SetSmallFont(Store.SetAttrFormat(type, value));
            line.CompareValue(value, compared);
        }
    }

    public void SetPlayTween(bool isShow)
    {
        this.isShow = isShow;
        if (isShow) m_TweenPosition.Forward();
        else m_TweenPosition.Back();
    }

    public HeroAttrNumItem CreateItem(string path, Node parent) => GoodsLook.Make<HeroAttrNumItem>(path, parent);

    [Op] public void OnClickBack() => ResetShow(null);

    protected override void RegistEvent()
    {
        Listen(UI_HIDE_DETAIL_PANEL, ResetShow);
        Listen(UI_INIT_EQUIP_DETAIL_PAGE, ResetShow);
        Listen(UI_UpdateHeroDetailPanel, ResetContentBgPos);
    }

    protected override void OnInit()
    {
        m_heroScroll.Started.Add(OnDragged);
        m_equipScroll.Started.Add(OnDragged);
    }

    protected override void OnHidden()
    {
        isShow = false;
        m_TweenPosition.Rewind();
    }

    private void OnDragged(Scroller _) => SetPlayTween(false);

    private void ResetShow(object? _) => SetPlayTween(false);

    private void ResetContentBgPos(object? _) => m_contentBg.Position = Vector3.Zero;

    private bool IsSetWhole(EquipVO piece) => Array.TrueForAll(EquipSlotPlaceComeBines, place =>
        EquipBagVo.Instance.GetSlotInfo(ColumnText.IntOrZero(place))?.equipInfo?.Row?.suitName == piece.m_EquipDBNode?.suitName);

    private void SetSuipEqupName(EquipDBNode row)
    {
        SuitEquipCount = list.Select(piece => piece.PlaceType).Distinct().Count();
        HaveUseSuitEquipCount = EquipBagVo.Instance.Worn.Count(piece => piece.Row?.suitName == row.suitName);
        var title = QualityColorManager.SetQualityColor(Green, $"{this.GetText(row.suitNameID)}({HaveUseSuitEquipCount}/{SuitEquipCount})");
        var names = Store.equipSlotInfos.Where(slot => slot.Place != row.PlaceType).Take(LongestSet).Select(slot =>
            QualityColorManager.SetQualityColor(Store.SoltPosDic.GetValueOrDefault(slot.Place)?.suitName == row.suitName ? Yellow : Grey,
                Store.GetEquipTypeName(slot.slotIndex - 1)));
        var own = QualityColorManager.SetQualityColor(IsComepletEqup && _piece!.IsWorn ? Yellow : Grey, GoodsLook.Name(_piece!));
        m_EquipSuitDes.Text = $"{title}\n{own}\n{string.Join(" ", names)}";
    }
}

/// <summary>One attribute of a piece, with an arrow when it is more or less than that of the worn one; or a title.</summary>
public class HeroAttrNumItem : Component
{
    public const string Template = "HeroAttrNum@01";

    private const int Green = 1;

    [Bound] public Label? m_lable;
    [Bound] public Picture m_attrUpSp = null!;

    public void SetBigFont(string text)
    {
        m_attrUpSp.Node.Shown = false;
        if (m_lable == null) return;
        (m_lable.Size, m_lable.Bold, m_lable.Text) = (17, true, QualityColorManager.SetQualityColor(Green, text));
    }

    public void SetSmallFont(string text)
    {
        m_attrUpSp.Node.Shown = false;
        if (m_lable != null) (m_lable.Size, m_lable.Text) = (16, text);
    }

    public void CompareValue(float curVal, float compareVal)
    {
        m_attrUpSp.Node.Shown = curVal != compareVal;
        m_attrUpSp.Name = curVal > compareVal ? "up_arrow" : "down_arrow";
    }
}
