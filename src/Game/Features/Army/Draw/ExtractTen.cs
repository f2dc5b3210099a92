namespace Lantern.Game.Features.Army;

/// <summary>Deals the cards of a draw of ten. A tap deals the rest at once, the next one closes.</summary>
public class ExtractTen : UIBaseView
{
    public const string PATH = "ExtractTen@01";

    private const float CardSeconds = 0.5f;

    [Bound] public Grid TenParent = null!;
    [Bound] public Node m_Done = null!;

    private Queue<int> m_list = [];
    private bool isMercenary;

    public ExtractTen() => m_UIBaseType = UIBaseType.PartnerInfoPanel;

    [Op]
    public void OnClick()
    {
        if (m_list.Count == 0) UIManager.Instance.ClosePanel(PATH);
        while (m_list.Count > 0) Deal();
    }

    protected override void OnInit()
    {
        if (_data is not ExtractInfo drawn) return;
        (m_list, isMercenary) = (new Queue<int>(drawn.configIDs), drawn.IsSoldiers);
        DealOn();
    }

    private void DealOn()
    {
        if (m_list.Count == 0) return;
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Obtain);
        Deal();
        Later(DealOn, CardSeconds);
    }

    private void Deal()
    {
        var id = m_list.Dequeue();
        if (!isMercenary) GoodsLook.Make<ExtractItem>("ExtractItem@01", TenParent.Node).Init(GoodsVO.Of(id, 1));
        else if (ConfigManager.Instance.GetMonsterDBNode(id) is { } row)
            GoodsLook.Make<ExtractNPC>("ExtractNPC@01", TenParent.Node).Init(row);
        TenParent.LayOut();
        m_Done.Shown = m_list.Count == 0;
    }
}

/// <summary>A drawn piece of equipment with its name.</summary>
public class ExtractItem : Component
{
    [Bound] public ItemIcon Icon = null!;
    [Bound] public Label m_Name = null!;

    public void Init(GoodsVO goods)
    {
        Icon.Init(goods);
        m_Name.Text = GoodsLook.Name(goods);
    }
}
