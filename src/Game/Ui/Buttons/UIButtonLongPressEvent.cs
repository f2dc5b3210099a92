namespace Lantern.Game.Ui;

/// <summary>Calls back again and again while its node is held.</summary>
public class UIButtonLongPressEvent : Component
{
    public Action<Node>? onLongPress;

    /// <summary>The real seconds before each call, by the number of calls before it.</summary>
    public Func<int, float> Pause = calls => calls == 0 ? 0.6f : 0.2f;

    private Routine? _holding;

    public static UIButtonLongPressEvent Get(Node node) => node.Need<UIButtonLongPressEvent>();

    /// <summary>Calls back once for each press that lasts so long.</summary>
    public static void Once(Node node, float seconds, Action call)
    {
        var held = Get(node);
        (held.Pause, held.onLongPress) = (calls => calls == 0 ? seconds : float.MaxValue, _ => call());
    }

    [Op]
    public void OnPress(bool pressed)
    {
        _holding?.Stop();
        _holding = pressed ? Run(Repeat()) : null;
    }

    protected override void OnHidden() => OnPress(false);

    private IEnumerator<Rest> Repeat()
    {
        for (var calls = 0; ; calls++)
        {
            yield return Rest.Real(Pause(calls));
            Pointer.CancelClick();                      // what was held is not tapped as well
            onLongPress?.Invoke(Node);
        }
    }
}
