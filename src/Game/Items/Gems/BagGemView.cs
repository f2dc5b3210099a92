namespace Lantern.Game.Items;

/// <summary>The place of equipment that a gem is made for; further places go by their numbers.</summary>
public enum PlaceType { Default, Weapon }

/// <summary>Joins gems: the owned ones in folding groups on the left, the chosen one and its next level on the right.</summary>
public class BagGemView : UIBaseView
{
    public const string PATH = "BagGemView@1";

    /// <summary>The stone that the player wants to set: the mirror opens at a lamp that takes it.</summary>
    [Lasts(One.Login)] public static int StoneToSet;

    /// <summary>The UUID of the chosen gem; it outlasts the screen.</summary>
    [Lasts(One.Login)] public static string SELECT_EQUIP_ID = "";

    [Bound] public Grid m_UITable = null!;
    [Bound] public BagGemViewRightInfo m_RightInfo = null!;

    public readonly List<BagGemTweenItem> m_TweenItems = [];
    public PlaceType m_PlaceType;

    /// <summary>The groups: each place with the item whose picture stands for it.</summary>
    public static Dictionary<PlaceType, int> m_PlaceTypeIDs => (ConfigManager.Instance.GetAllItemDBNode() ?? [])
        .Select(row => GoodsVO.Of(row.id, 1)).Where(IsGem).GroupBy(PlaceOf).ToDictionary(gems => gems.Key, gems => gems.First().goodsID);

    /// <summary>Heart spirits have the same goods type, but are made for no place.</summary>
    public static bool IsGem(GoodsVO goods) => goods.goodsType == GoodsType.Gem && PlaceOf(goods) > PlaceType.Default;

    public static PlaceType PlaceOf(GoodsVO gem) => PlaceType.Weapon + (gem.goodsSubType - GoodsSubType.Weapon);

    public void OnClickItem(GoodsVO? goods, PlaceType type)
    {
        m_PlaceType = type;
        m_RightInfo.SetData(goods);
    }

    [Op] public void OnCloseView() => DispatchMethod.dispatchEvent(ItemsEvents.CLOSE_CHILD_VIEW);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BagSource;

    protected override void RegistEvent() => Listen(ItemsEvents.CC_BAG_UPDATE_DATA, UpdateList);

    protected override void OnInit()
    {
        m_RightInfo.SetData(null);
        InitLeftInfo();
    }

    private void InitLeftInfo()
    {
        foreach (var (place, itemId) in m_PlaceTypeIDs)
        {
            var group = GoodsLook.Make<BagGemTweenItem>(BagGemTweenItem.ITEM_PATH, m_UITable.Node);
            group.Node.Name = "Tween" + m_TweenItems.Count;
            group.m_OnClickItemCall = OnClickItem;
            m_TweenItems.Add(group);
            group.SetDate(place, itemId);
        }
        m_UITable.LayOut();
    }

    private void UpdateList(object? _)
    {
        if (m_TweenItems.Find(group => group.placeType == m_PlaceType) is not { } chosen) return;
        m_RightInfo.SetData(null);
        chosen.InitList(isUpdateUI: true);
    }
}
