namespace Lantern.Engine;

/// <summary>
/// Lets a key tap its node, unless something covers it. A node without a box of its own, such as "tap anywhere to go on",
/// passes the tap to what lies under it in the same panel. One press taps one node: the one shown last.
/// </summary>
public class Shortcut : Component
{
    // Whether it has had its first frame: a shortcut does not answer the press that has just opened its page.
    private bool _hasBegun;

    public string Key { get; set; } = "";

    /// <summary>It answers only where no other shortcut does.</summary>
    public bool Otherwise { get; set; }

    internal bool Answers(string key)
    {
        if (!_hasBegun || !key.Equals(Key, StringComparison.OrdinalIgnoreCase)) return false;
        var hit = Stage.Current.Service<Scenery>().Touch(Stage.Current.ScreenPoint(Node))?.Node;
        if (hit == null || !Stage.Current.Shows(hit)) return false;
        return hit == Node || (Node.Get<Box>() == null && Node.Above<Panel>() is { } panel && hit.IsWithin(panel.Node));
    }

    protected override void OnFirst() => _hasBegun = true;

    protected override void OnShown() => Stage.Current.Service<Keyboard>().Shortcuts.Add(this);

    protected override void OnHidden() => Stage.Current.Service<Keyboard>().Shortcuts.Remove(this);
}

/// <summary>
/// On the main button of a window: Return presses it if no other shortcut answers, and no second main button can be seen.
/// </summary>
public class MainAction : Shortcut
{
    /// <summary>The look of the button, of which only the primary one stands out.</summary>
    public string Kind { get; set; } = "primary";

    public MainAction() => Key = "Return";

    internal bool StandsOut(string key) => Kind == "primary" && Node.Get<Button>() is not { Enabled: false } && Answers(key);
}
