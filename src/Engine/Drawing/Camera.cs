namespace Lantern.Engine;

/// <summary>A flat view of some layers. Screen points are design units from the lower left corner.</summary>
public class Camera : Component
{
    internal const float ScreenWidth = Stage.Width, ScreenHeight = Stage.Height;

    internal static readonly Vector2 ScreenMiddle = new(ScreenWidth / 2, ScreenHeight / 2);
    internal static readonly Rect Screen = new(ScreenMiddle.X, ScreenMiddle.Y, ScreenWidth, ScreenHeight);

    /// <summary>Half the visible height, in world units.</summary>
    public float Size { get; set; } = ScreenHeight / 2;

    /// <summary>Higher orders are drawn later.</summary>
    public int Order { get; set => Rearrange(ref field, value); }

    /// <summary>The mask of the layers that are drawn.</summary>
    public int Sees { get; set => Rearrange(ref field, value); } = -1;

    /// <summary>The mask of the layers that can be touched.</summary>
    public int Touches { get; set; } = -1;

    /// <summary>From the world's picture plane to the screen.</summary>
    internal Matrix3x2 View
    {
        get
        {
            var place = Node.WorldPosition;
            return Matrix3x2.CreateTranslation(-place.X, -place.Y)
                * Matrix3x2.CreateScale(ScreenMiddle.Y / Size)
                * Matrix3x2.CreateTranslation(ScreenMiddle);
        }
    }

    /// <summary>The screen point of a place; z is its distance in front of the camera.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var way = world - Node.WorldPosition;
        return new Vector3(way.AsVector2() * (ScreenMiddle.Y / Size) + ScreenMiddle, way.Z);
    }

    public Vector3 ToWorld(Vector3 screen) =>
        Node.WorldPosition + new Vector3((screen.AsVector2() - ScreenMiddle) * (Size / ScreenMiddle.Y), screen.Z);

    private void Rearrange(ref int number, int value)
    {
        if (number != value && Node != null) Node.Stage.Arrangement++;
        number = value;
    }
}
