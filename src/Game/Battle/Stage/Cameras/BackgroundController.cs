namespace Lantern.Game.Battle.Stage;

/// <summary>
/// The painted cloth behind a battle. It travels with the camera, and each of its layers slides back by its own share of the way.
/// A layer is two copies of one picture side by side, and repeats without end.
/// </summary>
public class BackgroundController : Component
{
    private const float LayerWidth = 2560;

    public float backGroundParameter = 0.2f, middleGroundParameter = 0.3f, foreGroundParameter = 0.6f;
    public float moveGroundParameter = 1, groundParameter = 0.3f;

    [Bound] public Node? m_backObj, m_affterObj, m_middleObj, m_moveObj, m_foreceObj;

    /// <summary>The ground layer, on which drops lie.</summary>
    public Node? ForeceObj => m_foreceObj;

    public Node? BackObj => m_backObj;

    /// <summary>Goes to the stage camera and follows it from now on.</summary>
    public void InitInGame()
    {
        if (ScreenElements.getInstance?.mCameraMoveBy3D is not { } follower) return;
        Node.WorldPosition = Node.WorldPosition with { X = follower.Node.WorldPosition.X };
        follower.moveHandler.Add(BgMove);
    }

    public void BgMove(float speedValue)
    {
        Node.Position += Vector3.UnitX * speedValue;
        Slide(m_backObj, backGroundParameter);
        Slide(m_affterObj, middleGroundParameter);
        Slide(m_middleObj, foreGroundParameter);
        Slide(m_moveObj, moveGroundParameter);
        Slide(m_foreceObj, groundParameter);

        void Slide(Node? layer, float share) =>
            layer?.Position = layer.Position with { X = MathF.IEEERemainder(layer.Position.X - speedValue * share, LayerWidth) };
    }
}
