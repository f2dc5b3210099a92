namespace Lantern.Game.Features.Army;

/// <summary>Every kind of soldier or hero: first those that are owned, then the others as shadows.</summary>
public class IllustratedHandbookView : UIBaseView
{
    public const string PATH = "IllustratedHandbookView@1";

    private const int PerRow = 3;

    /// <summary>The tab is remembered for the next opening.</summary>
    public static IllustratedHandbookType m_ListType = IllustratedHandbookType.NPC;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];
    [Bound] public List<Toggle> m_UIToggles = [];
    [Bound] public Label m_LabelCount = null!;

    public IllustratedHandbookView() => m_UIBaseType = UIBaseType.SoulMasterView;

    private Node m_SpriteTitle = null!;

    private CellRows<IllustratedHandbookItems, BattleQueueBaseVO?> Cells => field ??= new(m_UIWrapcontent, m_UIViewContents, PerRow,
        row => GoodsLook.Make<IllustratedHandbookItems>("IllustratedHandbookItems@1", row), (cell, unit) => cell.SetDate(unit));

    [Op] public void OnClickHeroBtn() => InitList(IllustratedHandbookType.Hero);

    [Op] public void OnClickNPCBtn() => InitList(IllustratedHandbookType.NPC);

    [Op] public override void OnClose() => ModulesManager.Instance.ClosePanel(ArmyEvents.Remove_IllustratedhandbookView);

    protected override void OnInit()
    {
        m_SpriteTitle = Content.Make("IllustratedHandbookTitle@1", m_UIWrapcontent.Node.Parent!)!;
        Listen(ArmyEvents.Update_BattleQueueData, _ => InitList(m_ListType));
        m_UIToggles[m_ListType == IllustratedHandbookType.NPC ? 0 : 1].Set(true, tell: false);
        InitList(m_ListType);
    }

    private void InitList(IllustratedHandbookType type)
    {
        m_ListType = type;
        var (owned, others) = (BattleQueueVo.Instance.GetHasOrMaxPowerVOList(type), BattleQueueVo.Instance.GetNoHasVOList(type));
        m_LabelCount.Text = $"{owned.Count}/{owned.Count + others.Count}";

        // The others begin a row of their own, with the title on the seam.
        var rows = (owned.Count + PerRow - 1) / PerRow;
        Cells.Show([.. owned, .. new BattleQueueBaseVO?[rows * PerRow - owned.Count], .. others]);
        m_SpriteTitle.Shown = others.Count > 0 && rows > 0;
        m_SpriteTitle.Position = new Vector3(0, m_UIWrapcontent.Node.Position.Y + (0.5f - rows) * m_UIWrapcontent.itemSize, 0);
    }
}
