namespace Lantern.Game.Ui;

/// <summary>One tool tip and the timer that ends it.</summary>
public class ToolTipModel : ModelBase<ToolTipVo>
{
    public const string TOOL_TIP_MODEL_LOOP = "TOOL_TIP_MODEL_LOOP";

    public readonly ToolTipView view = new();

    public override void update()
    {
        view.update(data);
        LoopListener.getInstance.addTimeLoopListener(TOOL_TIP_MODEL_LOOP, data.time, loop, 0);
    }

    public override void dispose()
    {
        base.dispose();
        LoopListener.getInstance.removeTimeLoopListener(TOOL_TIP_MODEL_LOOP, loop, true);
        view.dispose();
    }

    private void loop(object? _) => DispatchMethod.dispatchEvent(UiEvents.TOOLTIP_MODEL_REMOVE);
}
