namespace Lantern.Game.Core;

/// <summary>A point with its place in a grid.</summary>
public class MyPoint3D(int x, int y, int z)
{
    public Vector3 _Point3D = new(x, y, z);
    public int _row, _col;
}
