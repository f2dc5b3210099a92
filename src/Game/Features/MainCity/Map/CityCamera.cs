namespace Lantern.Game.Features.MainCity;

/// <summary>
/// Keeps the player in the middle of the picture, as far as the map reaches, and marks where the player stands.
/// It leans towards the monster at which the player stands, or else the next one, so that neither it nor its name is under the buttons.
/// </summary>
public class CityCamera : Component
{
    /// <summary>How fast the camera catches up with its aim, as an exponential rate per second.</summary>
    private const float Eagerness = 7;

    /// <summary>The camera looks at the figure's chest, not at its feet.</summary>
    private const float Lift = 50;

    /// <summary>How far the picture may reach beyond the map, so that a figure at the map's edge is never under the buttons.</summary>
    private static readonly Vector2 Overhang = new(210, 0);

    /// <summary>
    /// How far from the middle of the picture a monster is clear of the buttons, and the most that the camera leans for one that is not.
    /// </summary>
    private const float ClearBeside = 300, ClearAbove = 45, ClearBelow = 235, MostBeside = 340, MostAbove = 210, MostBelow = 150;

    /// <summary>Further right than this, a monster's name would meet the round button, so the camera shows the monster lower.</summary>
    private const float ClearOfRoundButton = 200;

    /// <summary>The name of a monster taller than this would be under the upper edge, so the camera shows it lower, too.</summary>
    private const float ClearOfTheEdge = 150;

    /// <summary>The distance over which the camera gradually stops leaning towards a monster that is too far away to be shown.</summary>
    private const float LettingGo = 150;

    private const float LookoutSeconds = 0.5f;

    /// <summary>The player stands at a monster that is no further away.</summary>
    private const float Beside = 150;

    /// <summary>
    /// Further from the middle than this, the buttons would cover a monster or its name. So only the one towards which the camera leans is
    /// shown there.
    /// </summary>
    private const float SeenBeside = 370, SeenBelow = 260;

    /// <summary>Lies on the ground under the player.</summary>
    [Bound] public Node footMark = null!;

    /// <summary>Travels with the camera.</summary>
    [Bound] public Node frame = null!;

    private bool _hasFound;
    private Entity? _leansTo;
    private float _lookout;

    private static Node? Lens => AppConfig.Instance.camera3D?.Node;

    protected override void OnLate()
    {
        var player = RoleManager.Instance.GetRole();
        footMark.Shown = player.Alive();
        if (!player.Alive() || Lens is not { } lens || SceneManager.curScene is not { } map) return;

        var feet = player.Node.WorldPosition;
        footMark.WorldPosition = feet with { Z = footMark.WorldPosition.Z };
        var reach = Vector2.Max(new Vector2(map._mapWidth, map._mapheight) - GameData.ScreenSize, Vector2.Zero) / 2 + Overhang;
        var aim = new Vector3(Vector2.Clamp(Leaning(new Vector2(feet.X, feet.Y + Lift)), -reach, reach), lens.Position.Z);
        lens.Position = _hasFound ? Vector3.Lerp(aim, lens.Position, MathF.Exp(-Eagerness * Now.RealStep)) : aim;
        frame.WorldPosition = lens.WorldPosition with { Z = frame.WorldPosition.Z };
        _hasFound = true;
        foreach (var monster in MainSceneModel.Monsters)
            MonsterView.Of(monster.mRole!)?.IsCovered = monster != _leansTo && IsCovered(monster.mRole!.Node.WorldPosition - lens.Position);
    }

    private static bool IsCovered(Vector3 way) => MathF.Abs(way.X) > SeenBeside || way.Y < -SeenBelow;

    private Vector2 Leaning(Vector2 middle)
    {
        if ((_lookout -= Now.RealStep) <= 0) (_leansTo, _lookout) = (MonsterBeside(middle) ?? MonsterTargetTips.Target, LookoutSeconds);
        if (_leansTo?.mRole is not { } monster || !monster.Alive()) return middle;

        var way = monster.Node.WorldPosition.AsVector2() - middle;
        var (beside, hold) = Lean(way.X, ClearBeside, MostBeside);
        var lower = Math.Max(Math.Clamp(way.X - ClearOfRoundButton, 0, ClearAbove), monster.Height - ClearOfTheEdge);
        var above = way.Y - ClearAbove + lower;
        var (along, grip) = above > 0 ? Lean(above, 0, MostAbove + MathF.Min(lower, ClearAbove)) : Lean(way.Y, ClearBelow, MostBelow);
        return middle + new Vector2(beside, along) * hold * grip;
    }

    private static Entity? MonsterBeside(Vector2 player) => MainSceneModel.Monsters.FirstOrDefault(
        monster => monster.mRole is { alpha: > 0 } role && Vector2.Distance(role.Node.WorldPosition.AsVector2(), player) < Beside);

    private static (float Lean, float Hold) Lean(float way, float clear, float most)
    {
        var beyond = MathF.Abs(way) - clear;
        return (MathF.CopySign(Math.Clamp(beyond, 0, most), way), Math.Clamp(1 - (beyond - most) / LettingGo, 0, 1));
    }

    protected override void OnGone()
    {
        if (Lens.Alive()) Lens.Position = Lens.Position with { X = 0, Y = 0 };
    }
}
