namespace Lantern.Game.Features.MainCity;

/// <summary>Fits the player's actor to the map before it is drawn: its size, the way it looks, its name and, at night, its lantern.</summary>
public class CityFigures : Component
{
    /// <summary>How large figures are on the map, beside their size in battle.</summary>
    public const float FigureScale = 0.7f;

    protected override void OnLate()
    {
        if (RoleManager.Instance.entity is not PlayerEntity { mRole: { Node: { } figure } role } player) return;
        figure.Scale = Vector3.CopySign(new Vector3(FigureScale), figure.Scale);
        if (player is { tempPath.Count: > 0, _stepX: not 0 }) player._roleBaseAI?.scale = Math.Sign(player._stepX);

        // The figure turns round, its name does not.
        var info = PlayerInfo.Of(role) ?? PlayerInfo.Attach(player);
        info.Node.Scale = Vector3.CopySign(new Vector3(1 / FigureScale), figure.Scale with { Y = 1, Z = 1 });
        player.light?.Shown = Node.Get<DayToNight>() is { isDay: false };
    }
}
