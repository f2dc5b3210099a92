namespace Lantern.Game.Ui;

/// <summary>A drop-down list whose options carry data. A tap or drag anywhere else closes it.</summary>
public class UIPopupListNew : Component
{
    [Bound] public Label labelCurrent = null!;
    [Bound] public Node nodeArrow = null!, btnShow = null!, itemPrefab = null!;
    [Bound] public Grid gridItems = null!;

    public Action<string, object?>? SelectChangedEvent;

    private readonly List<(string Text, object? Data)> _options = [];
    private bool _isShowing;

    public string Value
    {
        get => labelCurrent.Text;
        set => labelCurrent.Text = value;
    }

    public void Clear() => _options.Clear();

    public void AddItem(string option, object? data = null) => _options.Add((option, data));

    public void ShowPopup()
    {
        SetOpen(true);
        foreach (var option in _options)
        {
            var row = itemPrefab.Copy(gridItems.Node);
            (row.Name, row.Shown) = (option.Text, true);
            row.Below<Label>()[0].Text = option.Text;
            row.Need<Listener>().onClick = _ => Choose(option.Text, option.Data);
        }
        gridItems.LayOut();
    }

    public void ClosePopup() => SetOpen(false);

    protected override void OnMade()
    {
        btnShow.Need<Listener>().onClick = OnClickShow;
        Pointer.Clicked.Add(OnTouchAnywhere);
        Pointer.DragStarted.Add(OnTouchAnywhere);
        itemPrefab.Shown = false;
        ClosePopup();
    }

    protected override void OnHidden() => ClosePopup();

    private void SetOpen(bool open)
    {
        foreach (var row in gridItems.Node.Children) row.Destroy();
        gridItems.Node.Shown = _isShowing = open;
        nodeArrow.Angles = new Vector3(0, 0, open ? 180 : 0);
    }

    private void OnClickShow(Node _)
    {
        if (_isShowing) ClosePopup();
        else ShowPopup();
    }

    private void Choose(string option, object? data)
    {
        Value = option;
        SelectChangedEvent?.Invoke(option, data);
        ClosePopup();
    }

    private void OnTouchAnywhere(Node? touched)
    {
        if (_isShowing && touched != btnShow && touched?.Parent != gridItems.Node) ClosePopup();
    }
}
