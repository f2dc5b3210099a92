namespace Lantern.Game.Features.Army;

/// <summary>The goods that came with a merged soldier.</summary>
public class MercenaryGoodsShow : UIBaseView
{
    public const string ITEM_PATH = "MercenaryGoodsShow@01";

    [Bound] public Grid m_Grid = null!;

    public MercenaryGoodsShow() => m_UIBaseType = UIBaseType.PartnerInfoPanel;

    [Op] public void OnClick() => CloseView();

    protected override void OnInit() => CreatGoodsIteam();

    private void CreatGoodsIteam()
    {
        foreach (var (id, count) in BattleQueueVo.Instance.newGoodsDic)
            GoodsLook.Make<MercenaryGoodsItem>(MercenaryGoodsItem.CombineGoodsItem, m_Grid.Node).SetData(id, count);
        m_Grid.LayOut();
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Obtain);
    }
}

/// <summary>One of these goods, with its name.</summary>
public class MercenaryGoodsItem : UIBasePanel
{
    public const string CombineGoodsItem = "GecenaryCombineGoodsItem@01";

    [Bound] public ItemIcon m_texture = null!;
    [Bound] public Label m_name = null!;

    public void SetData(int id, int count)
    {
        var goods = GoodsVO.Of(id, count);
        m_texture.Init(goods);
        m_name.Text = GoodsLook.Name(goods);
    }
}
