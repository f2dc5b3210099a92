namespace Lantern.Game.Legacy.Drum;

/// <summary>Follows the flag along the road, steps back from a fight, and looks at a boss who comes in.</summary>
public class CameraMove : Component
{
    private const float KeepsWide = 5, TrailsBy = 2, NearBoss = 3, ShakeSeconds = 0.5f;

    public float maxSize = 10, minSize = 8, changeSpeed = 1, movesSpeed = 2, toBossSpeed = 1.5f;

    /// <summary>1 while the road is free, 0 in a fight.</summary>
    public int cameraState = 1;

    public bool isShowBoss;

    private Camera camera = null!;
    private PositionMove? flogPlayer;
    private Node? bossShowObject;
    private Vector3 startPosition, _place;
    private float toTargetDistance, nextCheckSizeTime, _shakes;

    private static bool IsDefended => LevelOptation.LevelTypes[ZGameClass.level] == LevelType.DefendLevel;

    public void SetTarger(PositionMove unit, float offsetX = 0)
    {
        flogPlayer = unit;
        var targetStartPosition = unit.Node.WorldPosition.X + offsetX;
        toTargetDistance = targetStartPosition - startPosition.X;
    }

    public void ShowBoss(Node? boss, bool show) => (bossShowObject, isShowBoss) = (boss ?? bossShowObject, show);

    /// <summary>1 when the followed unit has no enemy.</summary>
    public int CheckSize() => flogPlayer?.enermyObject is { isDie: false } ? 0 : 1;

    public void Shake() => _shakes = ShakeSeconds;

    protected override void OnMade()
    {
        camera = Node.Get<Camera>()!;
        startPosition = _place = Node.WorldPosition;
    }

    protected override void OnFrame()
    {
        Move();
        if (Now.Game > nextCheckSizeTime)
        {
            cameraState = IsDefended ? 0 : CheckSize();
            if (cameraState == 0) nextCheckSizeTime = Now.Game + KeepsWide;
        }
        camera.Size = float.Lerp(camera.Size, cameraState == 1 ? minSize : maxSize, Math.Clamp(Now.GameStep * changeSpeed, 0, 1));
        _shakes = Math.Max(0, _shakes - Now.GameStep);
        Node.WorldPosition = _place + new Vector3(0, MathF.Sin(_shakes * 60) * _shakes * 0.5f, 0);
    }

    private void Move()
    {
        if (isShowBoss && bossShowObject.Alive())
        {
            var away = bossShowObject.WorldPosition.X - _place.X;
            if (MathF.Abs(away) > NearBoss) _place.X += away * Now.GameStep * toBossSpeed;
            return;
        }
        if (!flogPlayer.Alive()) return;
        var target = flogPlayer.Node.WorldPosition.X - toTargetDistance;
        if (cameraState == 1) target = Math.Max(0, target - TrailsBy);
        _place.X = float.Lerp(_place.X, target, Math.Clamp(Now.GameStep * movesSpeed, 0, 1));
    }
}
