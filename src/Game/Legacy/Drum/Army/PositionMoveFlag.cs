namespace Lantern.Game.Legacy.Drum;

/// <summary>The bearer of the flag leads the march straight ahead, never strikes, and chooses whom the army fights.</summary>
public class PositionMoveFlag : PositionMove
{
    /// <summary>A unit of this level is never chosen.</summary>
    private const int Excluded = -10;

    /// <summary>The other side's units that the flag sees.</summary>
    public readonly List<PlayersProperty> haveBoss = [];

    /// <summary>The enemy to fight: each one ahead replaces the choice so far if it is nearer, or has a higher attack level.</summary>
    public PlayersProperty? GetNearEnemy()
    {
        haveBoss.RemoveAll(unit => !unit.Alive() || !unit.Node.Active || unit.attackLevel == Excluded);
        var here = Node.WorldPosition.X;
        PlayersProperty? best = null;
        foreach (var unit in haveBoss)
        {
            var away = unit.Node.WorldPosition.X - here;
            if (away <= 0 || unit.isDie) continue;
            if (best == null || away < best.Node.WorldPosition.X - here || unit.attackLevel > best.attackLevel) best = unit;
        }
        return best;
    }

    public override void Error() { }

    public override bool Z7_TriggerEnter(Volume other, string volume)
    {
        if (volume == ColliderEnter.Sight && other.Node.Above<PlayersProperty>() is { } unit && unit.team != playerProperty.team
            && !haveBoss.Contains(unit)) haveBoss.Add(unit);
        return false;
    }

    public override void Z7_TriggerExit(Volume other, string volume)
    {
        if (volume == ColliderEnter.Sight && other.Node.Above<PlayersProperty>() is { } unit) haveBoss.Remove(unit);
    }

    // It sets out only once, so not while it still flies.
    protected override void TargetMove()
    {
        if (playerState != PlayerState.ToTargetMove || isFly) return;
        playerState = PlayerState.NomalMove;
        ToMove();
    }

    // The flag stops at a distance from a foe in its way, which the others have to beat.
    protected override void OnLate()
    {
        base.OnLate();
        if (playerState == PlayerState.NomalMove && GetNearEnemy() is { } enemy
            && enemy.Node.WorldPosition.X - Node.WorldPosition.X < attackDistance) Stop();
    }

    protected override void ToCritAttack()
    {
        base.ToCritAttack();
        PlayAni("Normal", again: true);
    }
}
