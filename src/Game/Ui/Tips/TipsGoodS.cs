namespace Lantern.Game.Ui;

/// <summary>The reward pop-up: a few rewards appear one by one, many at once.</summary>
public class TipsGoodS : UIBaseView
{
    public const string ITEM_PATH = "TipsGoods@0";
    private const int MaxInOneRow = 5, MaxPerLine = 7;
    private const float Spacing = 130, Pace = 0.1f, LightMargin = 500, AloneScale = 1.9f;

    /// <summary>A single reward is drawn large. Here a name of two lines still fits above the chest.</summary>
    private static readonly Vector3 AlonePlace = new(0, 122, 0);

    [Bound] public Node m_goodsArea = null!, m_confirmBtn = null!, lights = null!;
    [Bound] public Grid m_grid = null!;
    [Bound] public Picture band = null!;

    /// <summary>Goods records and unit rows.</summary>
    public List<object> m_objlistData = [];

    public TipsGoodS() => m_UIBaseType = UIBaseType.TipsGoodS;

    public static float PosX(int i, int Max)
    {
        var perRow = Max <= MaxInOneRow ? Max : (Max + 1) / 2;
        return Spacing * (i % perRow - (perRow - 1) / 2f);
    }

    public static float PoxY(int i, int Max) => Max <= MaxInOneRow ? -20 : i < (Max + 1) / 2 ? 40 : -74;

    /// <summary>Equal goods are shown once, where the first of them stood, with the sum of their counts.</summary>
    public void SetData(List<object> list)
    {
        m_objlistData = [];
        foreach (var entry in list)
        {
            var place = entry is GoodsVO goods ? m_objlistData.FindIndex(other => (other as GoodsVO)?.goodsID == goods.goodsID) : -1;
            if (place < 0) m_objlistData.Add(entry);
            else m_objlistData[place] = Sum((GoodsVO)m_objlistData[place], (GoodsVO)entry);
        }
    }

    public void InitGoods()
    {
        if (m_objlistData.Count > MaxInOneRow) CreateItems(m_objlistData);
        else
        {
            m_grid.Node.Parent!.Shown = false;
            band.Width = LightMargin + Spacing * m_objlistData.Count;
            if (m_objlistData.Count == 1) (m_goodsArea.Scale, m_goodsArea.Position) = (new Vector3(AloneScale), AlonePlace);
            Run(CreateIconA(m_objlistData));
        }
        DataEyeInfo.Current.GetItemByObjcetList(m_objlistData);
    }

    public void CreateItems(IEnumerable<object> list)
    {
        foreach (var entry in list) CreateGoodsItem(entry, m_grid.Node);
        m_grid.PerLine = Math.Min(MaxPerLine, (m_grid.Node.Children.Count + 1) / 2);
        m_grid.LayOut();
    }

    [Op]
    public void Quit()
    {
        DispatchMethod.dispatchEvent(UiEvents.UI_REMOVE_TIPSGOODS);
        Node.Destroy();
    }

    protected override void LoadResource() => InitGoods();

    // Makes a new record, since those given may belong to the bag.
    private static GoodsVO Sum(GoodsVO first, GoodsVO second) => GoodsVO.Of(first.goodsID, first.goodsNum + second.goodsNum);

    private static RewardCell? CreateGoodsItem(object entry, Node parent) => entry switch
    {
        GoodsVO goods => RewardCell.OfGoods(parent, goods.goodsID, goods.goodsNum),
        MonsterDBNode unit => RewardCell.OfUnit(parent, unit),
        _ => null,
    };

    private static int QualityOf(object entry) => entry switch
    {
        GoodsVO goods => goods.quality,
        MonsterDBNode unit => unit.quality,
        _ => 1,
    };

    private IEnumerator<Rest> CreateIconA(List<object> entries)
    {
        m_confirmBtn.Shown = false;
        foreach (var (i, entry) in entries.Index())
        {
            var place = new Vector3(PosX(i, entries.Count), PoxY(i, entries.Count), 0);
            CreateGoodsItem(entry, m_goodsArea)?.Node.Position = place;
            RewardLight.Shine(lights, m_goodsArea.ToWorld(place), QualityOf(entry));
            yield return Rest.Real(Pace);           // real time, or a paused game would never show the button
        }
        m_confirmBtn.Shown = true;
    }
}
