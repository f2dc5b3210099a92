namespace Lantern.Game.Features.MainCity;

/// <summary>Fits the player's actor to the map before it is drawn: its size and the way it looks.</summary>
public class CityFigures : Component
{
    /// <summary>How large figures are on the map, beside their size in battle.</summary>
    public const float FigureScale = 0.7f;

    protected override void OnLate()
    {
        if (RoleManager.Instance.entity is not { mRole.Node: { } figure } player) return;
        figure.Scale = Vector3.CopySign(new Vector3(FigureScale), figure.Scale);
        if (player is { tempPath.Count: > 0, _stepX: not 0 }) player._roleBaseAI?.scale = Math.Sign(player._stepX);
    }
}
