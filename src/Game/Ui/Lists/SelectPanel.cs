namespace Lantern.Game.Ui;

/// <summary>The base of the screens of a choose-one gift: a carousel whose middle slot is the chosen one.</summary>
public class SelectPanel : UIBaseView
{
    private const int FirstIntroText = 11521400;
    private const float MinSwipe = 100;

    [Bound] public List<SelectItems> selectItems = [];

    /// <summary>The parts beside the middle slot, which turn the carousel when tapped. A swipe works anywhere on the page.</summary>
    [Bound] public List<Node> sides = [];

    protected int _selectedIndex;

    private List<Vector3>? _localPosCaches;
    private float _swiped;

    /// <summary>The kind of gift that came last or was tapped in the bag. If others wait too, it is offered first.</summary>
    [Lasts(One.Login)] public static int Wanted;

    public static GoodsVO? SelectGift => BagVo.Instance.GetSortIndexGoodsVOList(BagType.Gift)
        .Where(goods => goods.goodsSubType == GoodsSubType.PartnerThreeChooseOne).MaxBy(goods => goods.goodsID == Wanted);

    /// <summary>The item ids of the gift's choices, from entries "count,id".</summary>
    public static List<int> SelectableList => SelectGift is { } gift && ConfigManager.Instance.GetItemDBNodeByID(gift.goodsID) is { } row
        ? [.. row.optionalItem.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(choice => int.Parse(choice.Split(',')[1]))]
        : [];

    public static string GetIntro(int goodID) => ExtensionManager.GetText(null, FirstIntroText + SelectableList.IndexOf(goodID));

    /// <summary>The chosen slot was tapped.</summary>
    public virtual void ClickOther() { }

    /// <summary>The choice waits: the gift stays in the bag, and is offered again at the next login.</summary>
    [Op]
    public void Postpone()
    {
        Node.Destroy();
        BagVo.Instance.PutChoicesOff();
        DisplayLanguage.Tip("不急，先放进背包，想好了再挑。", "No hurry. It will wait in your bag.");
    }

    public virtual void OnDragItem(bool isLeft)
    {
        if (_localPosCaches == null) return;
        var count = selectItems.Count;
        var step = isLeft ? 1 : count - 1;
        _selectedIndex = (_selectedIndex + step) % count;
        foreach (var slot in selectItems) slot.RealIndex = (slot.RealIndex + count - step) % count;
        PlaceSlots(_localPosCaches);
    }

    [Op] public void OnClickLeftButton() => OnDragItem(false);
    [Op] public void OnClickRightButton() => OnDragItem(true);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.WeaponsoulSelectPanel;

    protected override void RegistEvent()
    {
        Node.Need<Box>().Silent = false;
        Node.Need<Listener>().onClick = OnClickItem;
        foreach (var touches in sides.Append(Node).Select(node => node.Need<Listener>()))
        {
            touches.onDragStart = _ => _swiped = 0;
            touches.onDrag = (_, way) => _swiped += way.X;
            touches.onDragEnd = (_, _) => OnDragPartnerItem();
        }
    }

    protected override void OnInit()
    {
        var choices = SelectableList;
        if (selectItems.Count == 0 || choices.Count < selectItems.Count) return;
        _selectedIndex = selectItems.Count / 2;
        foreach (var (place, slot) in selectItems.Index()) slot.Init(place, choices[place]);
        PlaceSlots(_localPosCaches ??= selectItems.ConvertAll(slot => slot.Node.Position));
    }

    private void PlaceSlots(List<Vector3> places)
    {
        foreach (var (index, slot) in selectItems.Index())
        {
            slot.SetSelected(index == _selectedIndex);
            slot.Node.Position = places[slot.RealIndex];
        }
    }

    private void OnClickItem(Node _)
    {
        if (_localPosCaches == null) return;
        var tap = UIManager.Instance.UICamera!.ToWorld(new Vector3(Pointer.Position, 0));
        var corners = selectItems[_selectedIndex].ClickReceiver.Corners;
        if (tap.X >= corners[0].X && tap.X <= corners[2].X && tap.Y >= corners[0].Y && tap.Y <= corners[2].Y) ClickOther();
    }

    private void OnDragPartnerItem()
    {
        if (Math.Abs(_swiped) >= MinSwipe) OnDragItem(_swiped < 0);
    }
}
