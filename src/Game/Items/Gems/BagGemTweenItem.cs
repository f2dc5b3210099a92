namespace Lantern.Game.Items;

/// <summary>The owned gems of one place, under a head that folds them away. One group is open at a time.</summary>
public class BagGemTweenItem : Component
{
    public const string ITEM_PATH = "BagGemTweenItem@01";

    private const int PlacesText = 20002;
    private const float UnfoldSeconds = 0.15f;

    [Lasts(One.Login)] public static BagGemTweenItem? mSelectTween;

    [Bound] public Grid m_UIGrid = null!;
    [Bound] public Picture m_Icon = null!;
    [Bound] public Node m_IconArrows = null!;
    [Bound] public Label m_LabelTitle = null!;

    public Action<GoodsVO, PlaceType>? m_OnClickItemCall;
    public PlaceType placeType;

    public bool m_IsPlayTween => m_UIGrid.Node.Shown;

    public void SetDate(PlaceType type, int id)
    {
        placeType = type;
        m_LabelTitle.SetText(PlacesText, (int)type - 1);
        m_Icon.Image = GoodsLook.Icon(ConfigManager.Instance.GetItemDBNodeByID(id)!);
        InitList(isUpdateUI: false);
    }

    /// <summary>Lists the gems anew. The group that holds the chosen one opens, unless this is only an update.</summary>
    public void InitList(bool isUpdateUI)
    {
        var bag = BagVo.Instance;
        var gems = bag.GetSortIndexGoodsVOList(BagType.Debris)
            .FindAll(goods => BagGemView.IsGem(goods) && BagGemView.PlaceOf(goods) == placeType);
        if (bag.GetGoodsNum(BagGemView.SELECT_EQUIP_ID) == 0 && gems is [var best, ..]) BagGemView.SELECT_EQUIP_ID = best.UUID;

        foreach (var old in m_UIGrid.Node.Children) old.Destroy();
        foreach (var gem in gems)
        {
            var cell = GoodsLook.Make<BagGemItem>(BagGemItem.ITEM_PATH, m_UIGrid.Node);
            cell.SetData(gem);
            cell.Node.Need<Listener>().onClick = _ => SetSelectItem(cell);
            if (gem.UUID != BagGemView.SELECT_EQUIP_ID) continue;
            SetSelectItem(cell);
            if (!isUpdateUI) PlayTween();
        }
        m_UIGrid.LayOut();
        Node.Parent!.Get<Grid>()?.LayOutSoon();
    }

    public void SetSelectItem(BagGemItem cell)
    {
        cell.SetSelectState(true);
        BagGemView.SELECT_EQUIP_ID = cell.m_Good!.UUID;
        m_OnClickItemCall?.Invoke(cell.m_Good, placeType);
    }

    /// <summary>Opens or folds this group, and folds the one that was open.</summary>
    [Op]
    public void PlayTween()
    {
        if (mSelectTween.Alive() && mSelectTween != this) mSelectTween.Unfold(false);
        Unfold(!m_IsPlayTween);
        mSelectTween = this;
    }

    private void Unfold(bool open)
    {
        m_UIGrid.Node.Shown = open;
        SetArrrowsState(open);
        if (open) PlayTweenScale();
        Node.Parent!.Get<Grid>()?.LayOutSoon();
    }

    private void SetArrrowsState(bool open) => m_IconArrows.TurnTo(new Vector3(0, 0, open ? -90 : 0), UnfoldSeconds);

    private void PlayTweenScale()
    {
        m_UIGrid.Node.Scale = new Vector3(1, 0.01f, 1);
        m_UIGrid.Node.ScaleTo(Vector3.One, UnfoldSeconds).Done.Add(_ => OnPlayTweenFinish());
    }

    // The gems have their full height only now.
    private void OnPlayTweenFinish() => Node.Parent!.Get<Grid>()?.LayOut();
}
