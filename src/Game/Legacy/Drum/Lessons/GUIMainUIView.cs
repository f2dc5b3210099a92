/*
 * Puts the steps of a lesson on a page of named elements, one at a time. GUIModel hands each step
 * to update, which clears the step before, shows the named elements and lifts the tap targets onto
 * the page through GUIButtonVo; hide puts them back. A tap on a target, or the step's key, raises
 * GUI_CURRENT_STEP_OVER and GUI_NEXT_STEP, and GUIModel answers with the next step or the end of
 * the lesson. Meanwhile GUIFollow keeps a bubble at its unit, and GUIAniLoopPlay replays a
 * demonstration.
 */
using System.Globalization;

namespace Lantern.Game.Legacy.Drum;

/// <summary>Shows the steps of a lesson with the elements of its page, and lifts what is to be tapped out of the rest.</summary>
public class GUIMainUIView : ViewBase<GUIMainUIVo?>
{
    private const string Arrow = "GUIMainUIViewArrow";

    public Node? mView;
    /// <summary>
    /// Set by create. GUIModel also runs the timers of a step on this component.
    /// </summary>
    public GUIMainUIElementVo _elementVo = null!;

    private readonly List<GUIButtonVo> _btns = [];
    private GUIFollow? follow;

    public override void create()
    {
        mView = DrumBox.Show("GUIContainer@01");
        _elementVo = mView.Get<GUIMainUIElementVo>()!;
        base.create();
    }

    public override void update(GUIMainUIVo? step)
    {
        base.update(step);
        hide();
        _elementVo.nextStep = step?.nextStep ?? "";
        if (step == null) return;
        show(step.bg);
        show(step.tipClickTarget);
        show(step.view);
        Say(step.waringTipView, step.waringTip);
        if (step.tipViewPosTarget != "" && _elementVo.mGetTarget(step.tipView) is { } bubble)
        {
            // The unit of an earlier step lets go first, or two units would both move the bubble.
            follow?.setFollowTarget(null);
            follow = Node.Named(step.tipViewPosTarget)!.Need<GUIFollow>();
            follow.setFollowTarget(bubble);
        }
        Say(step.tipView, step.tip);
        _btns.AddRange(step.clickTarget.Select(name => new GUIButtonVo(Node.Named(name)!, mView!)));
        _btns.ForEach(button => Hook(button.mgb));
        if (step.tipClickTarget != "") Hook(Pointer.Selected = Node.Named(step.tipClickTarget)!);
        if (_btns.Count == 0) return;
        changeParent(true);
        var arrow = show(Arrow)!;
        // A step with tap targets must give an arrowOffset of three numbers, since getPos throws
        // on an empty text. Only arrowRotation falls back to 0|0|0.
        arrow.Position = mView!.FromWorld(_btns[0].mgb.WorldPosition) + getPos(step.arrowOffset);
        arrow.Angles = getPos(step.arrowRotation);
        arrow.Place = mView.Children.Count;
    }

    public void hide()
    {
        // Comes before the list is cleared, as the list alone knows which nodes are lifted. A
        // second call finds it empty and moves nothing.
        changeParent(false);
        _btns.Clear();
        if (mView.Alive()) _elementVo.hide();
    }

    public Node? show(string name) => _elementVo.show(name);

    /// <summary>Shows an element from its beginning.</summary>
    public void play(string name) => _elementVo.mGetTarget(name)?.Get<GUIAniLoopPlay>()?.play();

    /// <summary>Has an element type a line.</summary>
    public void Say(string element, string text)
    {
        // An empty text returns before show, so the element stays hidden.
        if (text == "" || show(element)?.Get<GroupEffect>() is not { } tip) return;
        tip.mTipStr = text;
        tip.mShow();
    }

    /// <summary>Three numbers with bars between them.</summary>
    public static Vector3 getPos(string text) =>
        text.Split('|').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray() is [var x, var y, var z]
            ? new Vector3(x, y, z) : throw new FormatException($"Expected three numbers separated by bars: {text}");

    public override void dispose()
    {
        base.dispose();
        // Lifted targets are children of the page, so they go home before it is disposed of.
        hide();
        GameData.dispose(mView);
    }

    private static void Hook(Node target)
    {
        var taps = MyEventListener.Get(target);
        (taps.onClickPreGUI, taps.onClickBackGUI) = (preClick, backClick);
    }

    private static void preClick(Node _) => DispatchMethod.dispatchEvent(DrumEvents.GUI_CURRENT_STEP_OVER);

    private static void backClick(Node target)
    {
        // Cleared before the event, because the next step may hook this same node, and clearing
        // afterwards could wipe the new handlers.
        if (target.Get<MyEventListener>() is { } taps) taps.onClickPreGUI = taps.onClickBackGUI = null;
        DispatchMethod.dispatchEvent(DrumEvents.GUI_NEXT_STEP);
    }

    private void changeParent(bool lift) => _btns.ForEach(button => button.changeParent(lift));
}

/// <summary>The elements of a lesson's page, by their names.</summary>
public class GUIMainUIElementVo : Component
{
    private static readonly Dictionary<string, string> KeyOf =
        new() { ["back"] = "Backspace", ["leftMove"] = "Left", ["rightMove"] = "Right", ["query"] = "Q" };

    [Bound] public List<Node> lists = [];

    /// <summary>The key that ends the step, if one does.</summary>
    public string nextStep = "";

    public Node? mGetTarget(string name) => lists.Find(element => element.Name == name);
    public void hide() => lists.ForEach(element => element.Shown = false);

    public Node? show(string name)
    {
        var element = mGetTarget(name);
        element?.Shown = true;
        return element;
    }

    /// <summary>
    /// GUIModel stores a skipped lesson as passed, just like a finished one.
    /// </summary>
    [Op] public void Skip() => DispatchMethod.dispatchEvent(DrumEvents.GUI_FIGHT_SKIP);

    protected override void OnFrame()
    {
        if (!KeyOf.TryGetValue(nextStep, out var key) || !Keys.Down(key)) return;
        // This order matters: GUI_NEXT_STEP makes GUIModel listen for the end of the following
        // step, so raised first it would let the other event end that step too.
        DispatchMethod.dispatchEvent(DrumEvents.GUI_CURRENT_STEP_OVER);
        DispatchMethod.dispatchEvent(DrumEvents.GUI_NEXT_STEP);
    }
}

/// <summary>
/// Something on a page that a lesson wants tapped. While it is lifted it stands above the veil, and an empty node keeps its place.
/// </summary>
public class GUIButtonVo(Node mgb, Node mNextParent)
{
    /// <summary>
    /// Read at construction, so the object must be made before its node is lifted.
    /// </summary>
    private readonly Node? mCuParent = mgb.Parent;
    private Node? _keeper;

    public Node mgb { get; } = mgb;

    public void changeParent(bool lift)
    {
        if (!mgb.Alive() || !mCuParent.Alive()) return;
        if (lift)
        {
            mCuParent.Get<Grid>()?.LayOut();            // the lesson may begin before the page's first frame
            // With the target at Place 2, the keeper takes 2 and holds the gap in the grid. On
            // return the target takes the keeper's Place, which is still right if siblings before
            // it have come or gone.
            _keeper = new Node("keeper", mCuParent) { Place = mgb.Place };
        }
        mgb.Put(lift ? mNextParent : mCuParent, Keep.World);
        if (lift) return;
        mgb.Place = _keeper!.Place;
        _keeper.Destroy();
    }
}

/// <summary>Keeps something on the page above this unit.</summary>
public class GUIFollow : Component
{
    public Vector3 mOffset = new(0, 120, 0);

    /// <summary>
    /// What is moved, not what is followed: this component sits on the unit and carries the target
    /// along.
    /// </summary>
    private Node? mFollowTarget;

    public void setFollowTarget(Node? target) => mFollowTarget = target;

    protected override void OnLate()
    {
        if (!mFollowTarget.Alive() || Node.Named("MainCamera")?.Get<Camera>() is not { } came3d) return;
        var came2d = UIManager.Instance.UICamera!;
        mFollowTarget.Position = ScreenPlaces.get3dTo2D(Node, mFollowTarget.Parent, came2d, came3d) + mOffset;
    }
}

/// <summary>Plays its node from the beginning every few seconds.</summary>
public class GUIAniLoopPlay : Component
{
    public float intervate = 6;

    public void play()
    {
        // Hiding cancels the timer and showing starts it anew, so a call from outside also
        // restarts the wait: played at second 8, it next plays at 14, not 12.
        Node.Shown = false;
        Node.Shown = true;
    }

    protected override void OnShown()
    {
        Cancel(play);
        Later(play, intervate, every: intervate);
    }

    protected override void OnHidden() => Cancel(play);
}
