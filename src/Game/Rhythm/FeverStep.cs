namespace Lantern.Game.Rhythm;

/// <summary>
/// Shows its children while the fever has lasted for so many commands. The stage lights up, and with "hops" the army jumps for joy.
/// </summary>
public class FeverStep : Component
{
    private const float Height = 30, Seconds = 0.2f;

    /// <summary>The combo from which they are shown.</summary>
    public int from = 10;

    public bool hops;

    private bool _isReached;

    protected override void OnMade() => Show(false);

    protected override void OnFrame()
    {
        var isReached = GameData.pianoController is { isFever: true } drums
            && drums._inputCorrectNum >= from && !PVEManager.Instance.isPveGameOver;
        if (isReached == _isReached) return;
        Show(isReached);
        if (!isReached || !hops) return;
        foreach (var unit in RoleProbe.Instance.mTeam1.Where(unit => unit.Alive() && !unit.isDead())) Hop(unit.animator?.Node);
    }

    private void Show(bool isReached)
    {
        _isReached = isReached;
        foreach (var part in Node.Children) part.Shown = isReached;
    }

    // Only the height changes: a blow moves the puppet to the side.
    private static void Hop(Node? puppet)
    {
        if (puppet == null) return;
        var ground = puppet.Position.Y;
        puppet.Change(0, MathF.PI, 2 * Seconds, way => puppet.Position = puppet.Position with { Y = ground + Height * MathF.Sin(way) });
    }
}
