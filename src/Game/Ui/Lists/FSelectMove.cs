namespace Lantern.Game.Ui;

/// <summary>A strip of three options that is worked by touch or, with the drum keyboard, by the arrow keys.</summary>
public class FSelectMove : Component
{
    private const float ArrowStep = 180, LeftEnd = -8, RightEnd = -190;

    [Bound] public List<Node> guidObj = [];         // the options
    [Bound] public List<Node> guidShow = [];        // their highlights: three for keys, then three for touch
    [Bound] public Node trans1 = null!, trans2 = null!;         // arrows shown while there is more to the left and right
    [Bound] public Scroller view = null!;

    private int _focus;
    private bool bl1, bl2;                          // whether the left and right arrow keys slide the strip to its end

    private static bool ByKeys => GameData.inputType == InputType.piano;

    protected override void OnFirst()
    {
        trans1.Need<Listener>().onClick = _ => view.MoveBy(new Vector2(ArrowStep, 0));
        trans2.Need<Listener>().onClick = _ => view.MoveBy(new Vector2(-ArrowStep, 0));
        foreach (var (place, option) in guidObj.Index()) option.Need<Listener>().onClick = _ => Focus(place);
        view.Snaps = !ByKeys;
        if (ByKeys) Step(0);
    }

    protected override void OnFrame()
    {
        if (!ByKeys) (trans1.Shown, trans2.Shown) = (view.Node.Position.X <= -100, view.Node.Position.X >= -400);
        else if (Keys.Down("Left")) Step(-1);
        else if (Keys.Down("Right")) Step(1);
    }

    private void Step(int way)
    {
        var slides = way < 0 ? bl1 : bl2;
        Focus(Math.Clamp(_focus + way, 0, 2));
        Pointer.Selected = guidObj[_focus];
        bl1 = bl2 = _focus == 1;
        if (slides) Node.MoveTo(Node.Position with { X = _focus == 0 ? LeftEnd : RightEnd }, 0.5f).Real = true;
        if (_focus != 1) (trans1.Shown, trans2.Shown) = (_focus != 0, _focus == 0);
    }

    private void Focus(int option)
    {
        _focus = option;
        foreach (var (place, node) in guidObj.Index()) node.Scale = new Vector3(place == option ? 1 : 0.9f);
        foreach (var (place, light) in guidShow.Index()) light.Shown = place == option + (ByKeys ? 0 : 3);
    }
}
