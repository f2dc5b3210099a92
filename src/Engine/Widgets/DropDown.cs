/*
 * Shows the chosen entry on a label and, when clicked, opens a temporary node with one clickable
 * row per entry. OnMade prepares the label and OnLate keeps its text in step with Chosen. OnClick
 * builds the list anew at each opening; a click on a row or beside the list closes it, as does
 * hiding the component.
 */
namespace Lantern.Engine;

/// <summary>Shows one of its entries on the child label "text", and all of them in a list when clicked.</summary>
public class DropDown : Component
{
    private const float RowHeight = 40, Margin = 14, ListPadding = 6;
    private const int ListDepth = 900;

    private Label? _label;
    private Node? _list;

    public List<string> Entries { get; } = [];

    /// <summary>The index of the entry shown. A new one is told, also when code sets it.</summary>
    public int Chosen
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            // Before OnMade there is no label, so a value set that early is kept without being
            // told.
            if (_label != null) Changed.Tell(this);
        }
    }

    /// <summary>The size of the letters.</summary>
    public float Size { get; set; } = 19;

    public Color TextColor { get; set; } = Color.Parse("3A1526");

    public Calls<DropDown> Changed { get; } = new();

    private Rect Field => Node.Get<Widget>()?.Bounds ?? default;

    [Op]
    public void OnClick()
    {
        // While the list is open, a further click here does not build a second one.
        if (!Enabled || Entries.Count == 0 || _list.Alive()) return;
        _list = new Node("list", Node);
        _list.Add<Panel>().Depth = ListDepth;
        // ScreenMiddle is half the design size, so this box is twice that size each way and takes
        // clicks beside the rows.
        _list.Add<Box>().Size = new Vector3(Camera.ScreenMiddle * 4, 0);
        _list.Add<Listener>().onClick = _ => Close();

        // Three entries give 3 * 40 + 12 + 4 = 136. The picture's middle lies half of that below
        // the field, so its top touches the field.
        var height = Entries.Count * RowHeight + 2 * ListPadding + 4;
        AddPicture(_list, "dropdown_list", Field.Bottom - height / 2, new Vector2(Field.Width, height));
        for (var i = 0; i < Entries.Count; i++) AddRow(_list, i);
    }

    protected override void OnMade() => _label = AddText(Node, Field.Left + Margin);

    /// <summary>
    /// An index out of range is not corrected; it just shows no text.
    /// </summary>
    protected override void OnLate() => _label!.Text = Chosen >= 0 && Chosen < Entries.Count ? Entries[Chosen] : "";

    protected override void OnHidden() => Close();

    private void Close()
    {
        if (_list.Alive()) _list.Destroy();
    }

    private void AddRow(Node list, int index)
    {
        var size = new Vector2(Field.Width - 2 * ListPadding, RowHeight);
        // The middle of row 0 lies 6 + 20 = 26 below the field, that of row 1 at 66.
        var row = AddPicture(list, index == Chosen ? "dropdown_item_on" : "",
            Field.Bottom - ListPadding - (index + 0.5f) * RowHeight, size);
        row.Name = $"entry{index}";
        row.Add<Box>().Size = new Vector3(size, 0);
        // The list is closed before the choice is told, so a listener of Changed does not find it
        // still open.
        row.Add<Listener>().onClick = _ =>
        {
            Close();
            Chosen = index;
        };
        // Counted from the row's middle: in a field 200 wide the text starts at 14 - 100 = -86.
        AddText(row, Margin - Field.Width / 2).Text = Entries[index];
    }

    private Node AddPicture(Node parent, string name, float y, Vector2 size)
    {
        var picture = new Node(name, parent) { Position = new Vector3(Field.X, y, 0) }.Add<Picture>();
        (picture.Pack, picture.Name, picture.Width, picture.Height) = (Node.Get<Picture>()?.Pack ?? "", name, size.X, size.Y);
        return picture.Node;
    }

    /// <summary>
    /// Takes over an existing child "text", but overwrites its size, colour, pivot and position.
    /// </summary>
    private Label AddText(Node parent, float x)
    {
        var label = (parent.Find("text") ?? new Node("text", parent)).Need<Label>();
        (label.Size, label.Color, label.Pivot, label.Node.Position) = (Size, TextColor, Pivot.Left, new Vector3(x, 0, 0));
        return label;
    }
}
