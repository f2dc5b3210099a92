namespace Lantern.Game.Battle.Units;

/// <summary>
/// Foes get used to an army in fever that only attacks: from the third Attack in a row on its blows hardly hurt, until it gives another
/// command. From the fourth Break in a row on they don't, whether in fever or not.
/// </summary>
public class TiredOfAttacks : Component
{
    private const float EverySeconds = 0.5f;

    /// <summary>The buff that the foes get. It must last until the next check.</summary>
    public int buff;

    /// <summary>The hint about this in the strip over the stage.</summary>
    [Bound] public Node says = null!;

    private float _nextLook;

    protected override void OnFrame()
    {
        if (Now.Game < _nextLook || Combat.Fight is not { isFighting: true }) return;
        _nextLook = Now.Game + EverySeconds;
        var foes = GameData.pianoController is { IsStale: true } and ({ isFever: true } or { theSameAction: CommondActionType.PoFang })
            ? RoleProbe.Instance.mTeam2.Select(foe => foe.Unit()).OfType<FoeControl>().Where(foe => foe.IsInPlay).ToList() : [];
        says.Shown = foes.Count > 0;
        foreach (var foe in foes) foe.AddBuffer(new BufferData(buff, 1, 0), foe, foe.role, null);
    }
}
