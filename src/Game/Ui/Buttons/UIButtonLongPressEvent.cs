namespace Lantern.Game.Ui;

/// <summary>Calls back again and again while its node is held.</summary>
public class UIButtonLongPressEvent : Component
{
    public Action<Node>? onLongPress;

    /// <summary>How many real seconds to wait before each call, given the number of calls so far.</summary>
    public Func<int, float> Pause = calls => calls == 0 ? 0.6f : 0.2f;

    private Routine? _holding;

    public static UIButtonLongPressEvent Get(Node node) => node.Need<UIButtonLongPressEvent>();

    /// <summary>Calls back once for each press that lasts at least <paramref name="seconds"/>.</summary>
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
            Pointer.CancelClick();                      // a long press must not count as a tap too
            onLongPress?.Invoke(Node);
        }
    }
}
