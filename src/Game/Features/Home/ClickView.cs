namespace Lantern.Game.Features.Home;

/// <summary>A part of the home that answers taps on its props, each by the prop's name.</summary>
public abstract class ClickView : HomePiece
{
    protected override void OnShown() => Hear(HomeEvents.CC_Get_Indoor_GameObject, tapped =>
    {
        if (tapped is Node prop) OnTapped(prop);
    });

    protected abstract void OnTapped(Node prop);
}
