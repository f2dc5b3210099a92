namespace Lantern.Game.Ui;

/// <summary>Shows a tool tip under the node that its request names, or under the interface root.</summary>
public class ToolTipView : ViewBase<ToolTipVo>
{
    private Node? _toolTip;

    public override void update(ToolTipVo data)
    {
        base.update(data);
        if (!_toolTip.Alive()) _toolTip = ResourcesManager.Load("ToolTips@01")!;
        _toolTip.Put(Node.Named(data.parentName) ?? UIManager.Instance.UIRoot);
        _toolTip.Position = data.pos;

        var bubble = _toolTip.Get<ToolTips>()!;
        bubble.Text = data.txt;
        if (data.color != default) bubble.label.Color = data.color;
    }

    public override void dispose()
    {
        base.dispose();
        CommonTool.Destroy(_toolTip);
    }
}
