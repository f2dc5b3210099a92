namespace Lantern.Game.Features.Partners;

/// <summary>Turns the page of its screen when it is dragged sideways: to the right "OnClickNext", to the left "OnClickLast".</summary>
public class SwipeArea : Component
{
    public float dragThreshold = 100;

    private float _dragged;

    [Op] public void OnDragStart() => _dragged = 0;
    [Op] public void OnDrag(Vector2 way) => _dragged += way.X;

    [Op]
    public void OnDragEnd()
    {
        if (Math.Abs(_dragged) >= dragThreshold) Node.Above<UIBaseView>()!.Node.Send(_dragged > 0 ? "OnClickNext" : "OnClickLast");
    }
}
