/*
 * Feeds the list widgets fixed sample data once, in OnFirst, and then leaves them to be tried by
 * hand. The pool gets the numbers 1 to 40, which WidgetRow turns into text, and the map's touch
 * event writes an arrow into a label. OnFrame keeps the guide label up to date.
 */
namespace Lantern.Game.Debug;

/// <summary>The bench's page of lists: fills the long one and tells how the map was let go.</summary>
public class WidgetLists : Component
{
    private const int Rows = 40, SomePartner = 3011, FirstFigure = 1001;

    [Bound] public LoopPool m_rows = null!;
    [Bound] public TouchTool m_map = null!;
    [Bound] public Label m_release = null!, m_guide = null!;
    [Bound] public RoundRotation m_wheel = null!;
    [Bound] public PickCardHeroInfoWidget2 m_partner = null!;
    [Bound] public Node m_areas = null!;

    [Op]
    public void OnWheel(int way)
    {
        // Zero turns the wheel down as well; only a positive way turns it up.
        if (way > 0) m_wheel.RotationUp();
        else m_wheel.RotationDown();
    }

    protected override void OnFrame() => m_guide.Text = $"{GlobalGuideIds.Get(5)} · {GlobalGuideIds.Get(11)}";

    protected override void OnFirst()
    {
        m_partner.Init(SomePartner);
        // Places count from 0, so the heads run 1001, 1002 and so on.
        foreach (var (place, row) in m_areas.Below<LoginMyArea>().Index())
        {
            row.AreaList = ConfigManager.Instance.GetAllServiceAreaDBNode();
            row.Init(new LoginMyAreaInfo(Head: FirstFigure + place, Area: 0), row.Node);
        }
        var bar = m_rows.m_bar!;
        bar.UIDrag!.target = bar.m_move.Node;
        m_rows.SetList(Enumerable.Range(1, Rows).ToList());
        m_rows.ReSet();
        // A value other than left gives the right arrow.
        m_map.TouchToolEvent += way => m_release.Text = way == TouchToolDirection.left ? "←" : "→";
    }
}

/// <summary>A row that shows its number.</summary>
public class WidgetRow : PoolItemBase
{
    [Bound] public Label m_text = null!;

    public override void SetInit(object obj) => m_text.Text = $"{obj}";
}
