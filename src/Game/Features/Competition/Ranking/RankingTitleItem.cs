namespace Lantern.Game.Features.Competition;

/// <summary>The heading of a group of boards. A tap opens the group and shows its first board, or closes it.</summary>
public class RankingTitle : Component
{
    [Bound] public Label heading = null!;
    [Bound] public Picture arrow = null!;

    private readonly List<RankingTitleItem> _boards = [];
    private Grid _list = null!;

    public int Type { get; private set; }
    public bool IsOpen { get; private set; }

    public RankingTitle SetInit(IEnumerable<RankingDBNode> rows, Grid list)
    {
        _list = list;
        foreach (var row in rows)
        {
            (Type, Node.Name, heading.Text) = (row.maxType, $"group{row.maxType}", this.GetText(row.maxTypeNameID));
            _boards.Add(GoodsLook.Make<RankingTitleItem>("RankingTitleItem@01", list.Node).SetInit(row));
        }
        return this;
    }

    [Op]
    public void OnClick()
    {
        IsOpen = !IsOpen;
        arrow.Name = IsOpen ? "glyph_up" : "glyph_down";
        foreach (var board in _boards) board.Node.Shown = IsOpen;
        _list.LayOut();
        if (IsOpen) _boards[0].OnClick();
    }
}

/// <summary>The entry of one board.</summary>
public class RankingTitleItem : Component
{
    [Bound] public Label title = null!;
    [Bound] public Node m_pitchOn = null!;

    public RankingDBNode m_note = new();

    public RankingTitleItem SetInit(RankingDBNode row)
    {
        (m_note, Node.Name, Node.Shown, title.Text) = (row, $"board{row.id}", false, this.GetText(row.subNameID));
        return this;
    }

    [Op] public void OnClick() => DispatchMethod.dispatchEvent(CompetitionEvents.RANKINGPANELOnclick, m_note);
}
