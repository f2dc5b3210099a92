namespace Lantern.Game.Features.MainCity;

/// <summary>Keeps the player in the middle of the picture, as far as the map reaches, and marks where the player stands.</summary>
public class CityCamera : Component
{
    /// <summary>The share of its distance that the camera makes up in a second, as a rate.</summary>
    private const float Eagerness = 7;

    /// <summary>The camera looks at the figure's chest, not at its feet.</summary>
    private const float Lift = 50;

    /// <summary>How far the picture may reach beyond the map, so that whoever stands at its edge is never under the buttons.</summary>
    private static readonly Vector2 Overhang = new(210, 0);

    /// <summary>Lies on the ground under the player.</summary>
    [Bound] public Node footMark = null!;

    /// <summary>Travels with the camera.</summary>
    [Bound] public Node frame = null!;

    private bool _hasFound;

    private static Node? Lens => AppConfig.Instance.camera3D?.Node;

    protected override void OnLate()
    {
        var player = RoleManager.Instance.GetRole();
        footMark.Shown = player.Alive();
        if (!player.Alive() || Lens is not { } lens || SceneManager.Current is not { } map) return;

        var feet = player.Node.WorldPosition;
        footMark.WorldPosition = feet with { Z = footMark.WorldPosition.Z };
        var reach = Vector2.Max(new Vector2(map._mapWidth, map._mapheight) - GameData.ScreenSize, Vector2.Zero) / 2 + Overhang;
        var aim = new Vector3(Vector2.Clamp(new Vector2(feet.X, feet.Y + Lift), -reach, reach), lens.Position.Z);
        lens.Position = _hasFound ? Vector3.Lerp(aim, lens.Position, MathF.Exp(-Eagerness * Now.RealStep)) : aim;
        frame.WorldPosition = lens.WorldPosition with { Z = frame.WorldPosition.Z };
        _hasFound = true;
    }

    protected override void OnGone()
    {
        if (Lens.Alive()) Lens.Position = Lens.Position with { X = 0, Y = 0 };
    }
}
