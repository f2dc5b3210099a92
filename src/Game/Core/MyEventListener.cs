namespace Lantern.Game.Core;

/// <summary>Hands a node's touches and contacts to callbacks.</summary>
public class MyEventListener : Listener
{
    /// <summary>Called with the other volume when a contact begins and when it ends.</summary>
    public Action<Volume>? onCollsionEnter, onCollsionExit;

    public Action<Node>? onClickBackGUI, onClickPreGUI;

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

    protected override void OnMeet(Volume mine, Volume other) => onCollsionEnter?.Invoke(other);

    protected override void OnLeave(Volume mine, Volume other) => onCollsionExit?.Invoke(other);
}
