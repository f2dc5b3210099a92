namespace Lantern.Game.Battle.Stage;

/// <summary>Which way a background drifts by itself.</summary>
public enum AngleType { Left = 1, Right, Stop }

/// <summary>
/// The painted cloth behind a battle. It travels with the camera, and each of its layers slides back by its own share of the way.
/// A layer is two copies of one picture side by side, and repeats without end.
/// </summary>
public class BackgroundController : Component
{
    private const float LayerWidth = 2560;

    /// <summary>From the middle of the picture down to the ground line.</summary>
    private const float ToGround = 166;

    public float backGroundParameter = 0.2f, middleGroundParameter = 0.3f, foreGroundParameter = 0.6f;
    public float moveGroundParameter = 1, groundParameter = 0.3f;

    [Bound] public Node? m_backObj, m_affterObj, m_middleObj, m_moveObj, m_foreceObj;

    /// <summary>The tuning events may change the five shares.</summary>
    public bool BgGroundDebug = true;

    /// <summary>The drift, and its distance in a second.</summary>
    public AngleType curAngle = AngleType.Stop;
    public float speed = 1;

    /// <summary>The ground layer, on which drops lie.</summary>
    public Node? ForeceObj => m_foreceObj;

    public Node? BackObj => m_backObj;

    /// <summary>The ending of the land's pictures at this time of day: "-dusk", "-night", or none.</summary>
    public string Hour { get; private set; } = "";

    public void SetHour(string hour)
    {
        Hour = hour;
        foreach (var layer in Node.Below<Picture>())
            if (Content.FindImage(layer.Pack, layer.Name + hour) != null) layer.Name += hour;
    }

    /// <summary>Follows the stage camera from now on, enlarged for a camera that zooms out by <paramref name="scale"/>.</summary>
    public void InitInGame(float scale = 1)
    {
        Node.Scale *= new Vector3(scale, scale, 1);
        Node.Position += Vector3.UnitY * ToGround * (scale - 1);
        if (ScreenElements.getInstance?.mCameraMoveBy3D is not { } bgMoveBy3d) return;
        Node.WorldPosition = Node.WorldPosition with { X = bgMoveBy3d.Node.WorldPosition.X };
        bgMoveBy3d.moveHandler.Add(BgMove);
    }

    public void BgMove(float speedValue)
    {
        Node.Position += Vector3.UnitX * speedValue;
        SlideLayers(-speedValue / Node.Scale.X);
    }

    public void TurnLeft() => curAngle = AngleType.Left;

    public void TurnRight() => curAngle = AngleType.Right;

    public void Stop() => curAngle = AngleType.Stop;

    public void changeType(object? type) => curAngle = (AngleType)CommonTool.ToInt32(type);

    protected override void OnMade()
    {
        if (!BgGroundDebug) return;
        Tune(StageEvents.BackToolControl_back, share => backGroundParameter = share);
        Tune(StageEvents.BackToolControl_mid, share => middleGroundParameter = share);
        Tune(StageEvents.BackToolControl_forground, share => foreGroundParameter = share);
        Tune(StageEvents.BackToolControl_roleinput, share => moveGroundParameter = share);
        Tune(StageEvents.BackToolControl_ground, share => groundParameter = share);

        void Tune(string name, Action<float> set) =>
            DispatchMethod.registerEvent(name, value => set(CommonTool.getFloatByString($"{value}")), this);
    }

    protected override void OnFrame()
    {
        if (curAngle != AngleType.Stop) SlideLayers(speed * Now.GameStep * (curAngle == AngleType.Left ? 1 : -1));
    }

    private void SlideLayers(float way)
    {
        Slide(m_backObj, backGroundParameter);
        Slide(m_affterObj, middleGroundParameter);
        Slide(m_middleObj, foreGroundParameter);
        Slide(m_moveObj, moveGroundParameter);
        Slide(m_foreceObj, groundParameter);

        void Slide(Node? layer, float share) =>
            layer?.Position = layer.Position with { X = MathF.IEEERemainder(layer.Position.X + way * share, LayerWidth) };
    }
}
