namespace Lantern.Game.Battle.Stage;

/// <summary>A background of three layers on a camera's node; the further back a layer, the slower it scrolls.</summary>
public class SceneBg : Component
{
    private const float MiddleRate = 0.5f, BackRate = 0.2f;

    [Bound] public Node _bgs = null!, _topBg = null!, _middleBg = null!, _backBg = null!;

    private Camera? _camera => Node.Get<Camera>();

    public void mMoveBg(float speed)
    {
        _topBg.Position += Vector3.UnitX * speed;
        _middleBg.Position += Vector3.UnitX * (speed * MiddleRate);
        _backBg.Position += Vector3.UnitX * (speed * BackRate);
    }

    // The layers begin at the screen's left edge.
    protected override void OnMade()
    {
        if (_camera is { } camera) _bgs.WorldPosition = _bgs.WorldPosition with { X = camera.ToWorld(Vector3.Zero).X };
    }
}
