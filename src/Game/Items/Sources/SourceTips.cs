namespace Lantern.Game.Items;

/// <summary>Shows an item or a unit and the ways to get it.</summary>
public class SourceTips : UIBaseView
{
    public const string PATH = "SourceTips@1";
    private const int FewRows = 2;

    [Bound] public Node m_icon = null!, m_noWay = null!, m_Quiet = null!;
    [Bound] public Label m_name = null!;
    [Bound] public Grid m_grid = null!;

    public int m_itemId;
    public int[] m_Ints = [];                       // the ids of the ways

    public SourceTips() => m_UIBaseType = UIBaseType.Tips;

    public void SetData(int ID)
    {
        m_itemId = ID;
        InitConfig();
        CreateJunpBtn();
    }

    public void InitConfig()
    {
        if (ConfigManager.Instance.GetMonsterDBNode(m_itemId) is { } unit) LoadMonster(unit);
        else if (ConfigManager.Instance.GetItemDBNodeByID(m_itemId) is { } item) LoadGoodsItem(item);
    }

    public void CreateJunpBtn()
    {
        foreach (var way in m_Ints) LoadJumpBtn(way);
        m_grid.LayOut();
        (m_noWay.Shown, m_Quiet.Shown) = (m_Ints.Length == 0, m_Ints.Length <= FewRows);
    }

    [Op] public void OnClick() => CloseView();

    [Op] public override void OnClose() => Node.Destroy();

    private void LoadMonster(MonsterDBNode row)
    {
        var cell = ResourcesManager.Load(row.isHero ? "SourceTipsHero@2" : "SourceTipsNPC@2")!;
        cell.Put(m_icon);
        cell.Get<SourceTipsItem>()!.SetDate(row);
        cell.Get<SourceTipsItem>()!.SetNumById(m_itemId);
        var name = cell.Get<RewardCell>()!.m_name;
        (m_name.Text, m_Ints, name.Node.Shown) = (name.Text, [.. row.ResolveWayId() ?? []], false);
    }

    private void LoadGoodsItem(ItemDBNode row)
    {
        GoodsItem.Create(m_icon, SourcetTipsGoods.sourcetTipsGoods).SetData(GoodsVO.Of(m_itemId, 1));
        (m_name.Text, m_Ints) = (this.GetText(row.nameID), [.. row.ResolveWayId() ?? []]);
    }

    private void LoadJumpBtn(int way)
    {
        var button = ResourcesManager.Load(SourceTipJumpBtn.ITEM_PATH)!;
        button.Put(m_grid.Node);
        button.Get<SourceTipJumpBtn>()!.Init(way);
    }
}
