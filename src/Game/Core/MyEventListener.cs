namespace Lantern.Game.Core;

/// <summary>Hands a node's touches and contacts to callbacks.</summary>
public class MyEventListener : Listener
{
    /// <summary>Called with the other volume when a contact begins and when it ends.</summary>
    public Action<Volume>? onCollsionEnter, onCollsionExit;

    /// <summary>Called before and after the click's own handler, for code that shows the player what to tap.</summary>
    public Action<Node>? onClickPreGUI, onClickBackGUI;

    public static MyEventListener Get(Node node) => node.Need<MyEventListener>();

    public virtual void dispose()
    {
        onSubmit = onClick = onDoubleClick = null;
        onHover = onPress = onSelect = null;
        onScroll = null;
        onDrag = null;
        onKey = null;
        onCollsionEnter = onCollsionExit = null;
    }

    [Op]
    public override void OnClick()
    {
        onClickPreGUI?.Invoke(Node);
        base.OnClick();
        onClickBackGUI?.Invoke(Node);
    }

    protected override void OnMeet(Volume mine, Volume other) => onCollsionEnter?.Invoke(other);

    protected override void OnLeave(Volume mine, Volume other) => onCollsionExit?.Invoke(other);
}
