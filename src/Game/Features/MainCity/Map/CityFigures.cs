namespace Lantern.Game.Features.MainCity;

/// <summary>Fits the player's actor to the map before it is drawn: size, direction, name and, at night, the lantern.</summary>
public class CityFigures : Component
{
    /// <summary>The size of figures on the map, relative to their size in battle.</summary>
    public const float FigureScale = 0.7f;

    protected override void OnLate()
    {
        if (RoleManager.Instance.entity is not PlayerEntity { mRole: { Node: { } figure } role } player) return;
        figure.Scale = Vector3.CopySign(new Vector3(FigureScale), figure.Scale);
        if (player is { tempPath.Count: > 0, _stepX: not 0 }) player._roleBaseAI?.scale = Math.Sign(player._stepX);

        // The figure is mirrored when it turns round, but its name must not be.
        var info = PlayerInfo.Of(role) ?? PlayerInfo.Attach(player);
        info.Node.Scale = Vector3.CopySign(new Vector3(1 / FigureScale), figure.Scale with { Y = 1, Z = 1 });
        player.light?.Shown = Node.Get<DayToNight>() is { isDay: false };
    }
}
