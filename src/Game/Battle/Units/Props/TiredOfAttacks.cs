namespace Lantern.Game.Battle.Units;

/// <summary>
/// Foes soon know an army in fever that does nothing but attack: from the third Attack in a row on its blows hardly hurt, until it does
/// something else.
/// </summary>
public class TiredOfAttacks : Component
{
    private const float EverySeconds = 0.5f;

    /// <summary>What they get; it must outlast the time until the next look.</summary>
    public int buff;

    /// <summary>Says so in the strip over the stage.</summary>
    [Bound] public Node says = null!;

    private float _nextLook;

    protected override void OnFrame()
    {
        if (Now.Game < _nextLook || Combat.Fight is not { isFighting: true }) return;
        _nextLook = Now.Game + EverySeconds;
        says.Shown = GameData.pianoController is { isFever: true, IsStale: true };
        if (!says.Shown) return;
        foreach (var foe in RoleProbe.Instance.mTeam2.Select(foe => foe.Unit()).OfType<FoeControl>().Where(foe => foe.IsInPlay).ToList())
            foe.AddBuffer(new BufferData(buff, 1, 0), foe, foe.role, null);
    }
}
