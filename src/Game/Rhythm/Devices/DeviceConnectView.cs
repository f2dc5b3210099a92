namespace Lantern.Game.Rhythm;

/// <summary>The keyboards found, page by page. A tap on one connects it.</summary>
public class DeviceConnectView : UIBaseView
{
    /// <summary>The hidden row that is copied for each device.</summary>
    [Bound] public Node Item_0 = null!, nothingFound = null!;

    [Bound] public Node PreBtn = null!, NextBtn = null!, SearchBtn = null!;
    [Bound] public PageChange pager = null!;

    private const float SelectedScale = 1.06f;

    // What the arrow keys walk round.
    private List<Node> _round = [];

    [Op]
    public void OnDevice(Node row)
    {
        DeviceNotice.Show("正在连接当中", "Connecting", DeviceNotice.UntilReplaced);
        DispatchMethod.dispatchEvent(RhythmEvents.PIANO_CONNECT, row.Get<DeviceConnectItemVo>()!.mAddress);
    }

    [Op]
    public void OnSearch()
    {
        GameData.pianoConnectState = PianoConnectState.searching;
        GameData.pianoController?._searchTime = Now.Real;
        GameData.piano?.searchToSdk();
    }

    [Op]
    public override void OnClose()
    {
        GameData.inputType = InputType.touch;
        DispatchMethod.dispatchEvent(UiEvents.TOOLTIP_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(RhythmEvents.DEVICECONNECT_MODEL_REMOVE);
    }

    protected override void OnInit() => GameData.inputType = InputType.piano;

    protected override void RegistEvent() => DispatchMethod.registerEvent(RhythmEvents.DEVICECONNECT_COUNT_UPATE, ShowDevices);

    private void ShowDevices(object? payload)
    {
        List<DeviceConnectResultVo> devices = [.. (payload as DeviceConnectVo)?.mVos ?? []];
        nothingFound.Shown = devices.Count == 0;
        pager.dispose();
        foreach (var (place, device) in devices.Index())
        {
            var row = Item_0.Copy(Item_0.Parent);
            (row.Name, row.Shown) = ($"Item_{place}", true);
            row.Add<DeviceConnectItemVo>().Show(device);
            pager.list.Add(row);
        }
        pager.pageUpdate = rows => Select((_round = [SearchBtn, PreBtn, .. rows, NextBtn])[2]);
        pager.play();
    }

    protected override void OnFrame()
    {
        var way = Keys.Down("Right") ? 1 : Keys.Down("Left") ? -1 : 0;
        if (_round.Count == 0) return;
        if (way != 0) Select(_round[(_round.IndexOf(Pointer.Selected!) + way + _round.Count) % _round.Count]);
    }

    private void Select(Node chosen)
    {
        Pointer.Selected = chosen;
        foreach (var node in _round)
        {
            node.Scale = new Vector3(node == chosen ? SelectedScale : 1);
            (node.Get<Shortcut>() ?? node.Add<Shortcut>()).Key = node == chosen ? "Return" : "";
        }
    }
}

/// <summary>The keyboard of one row of the list.</summary>
public class DeviceConnectItemVo : Component
{
    public string mName = "", mAddress = "";

    internal void Show(DeviceConnectResultVo device)
    {
        (mName, mAddress) = (device.mName, device.mAddress);
        Node.Find("Label")!.Get<Label>()!.Text = mAddress;
    }
}
