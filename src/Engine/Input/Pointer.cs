namespace Lantern.Engine;

/// <summary>The mouse, or the finger that touched last.</summary>
public static class Pointer
{
    /// <summary>In design units from the lower left corner of the screen.</summary>
    public static Vector2 Position => Touches.Position;

    /// <summary>The position in the world of the touched node.</summary>
    public static Vector3 World => Touches.World;

    /// <summary>Whether it went down in this frame.</summary>
    public static bool Down => Touches.WentDown;

    /// <summary>Whether it went up in this frame.</summary>
    public static bool Up => Touches.WentUp;

    public static bool Held => Touches.Held;

    /// <summary>The topmost touchable node under it.</summary>
    public static Node? Over => Touches.Over.Alive() ? Touches.Over : null;

    /// <summary>The node that was pressed last; it gets the keys.</summary>
    public static Node? Selected
    {
        get => Touches.Selected is { Active: true, Destroyed: false } node ? node : null;
        set => Touches.Select(value);
    }

    /// <summary>Every click, on whatever node; one on nothing names the stage's root.</summary>
    public static Calls<Node> Clicked => Touches.Clicked;

    /// <summary>The node whose click is being handled.</summary>
    public static Node? Clicking => Touches.Clicking;

    /// <summary>Whether what opens now is the result of a click.</summary>
    public static bool IsAnswered => Touches.Clicking != null || Touches.IsLastAtWork;

    /// <summary>Whether what a click on the node started is still under way. Meanwhile no other click counts at the same place.</summary>
    public static Func<Node, bool>? IsAtWork { set => Touches.IsAtWork = value; }

    public static Calls<Node> DragStarted => Touches.DragStarted;
    public static Calls<Node> Dragged => Touches.Dragged;

    /// <summary>The press on the selected node will not end as a click.</summary>
    public static void CancelClick() => Touches.CancelClick();

    /// <summary>The next click counts, even if it follows the last at the same place at once.</summary>
    public static void ForgetLast() => Touches.ForgetLast();

    private static Touches Touches => Stage.Current.Service<Touches>();
}
