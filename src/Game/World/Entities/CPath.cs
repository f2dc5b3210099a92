namespace Lantern.Game.World;

/// <summary>The value of a unit's position property: the server's order to walk or to stop.</summary>
public class CPath
{
    /// <summary>Milliseconds per tile step; -1 orders a stop.</summary>
    public int _speed;
    public int _len, _idx;
    public List<Vector2> tempPath = [];

    public bool IsStop => _speed == -1;
    public Vector2 Destination => getPosByIdx(-2);

    /// <summary>The tile at an index; -1 is the current one, -2 the destination. Zero where there is none.</summary>
    public Vector2 getPosByIdx(int idx) => tempPath.ElementAtOrDefault(idx switch { -2 => _len - 1, -1 => _idx, _ => idx });
}
