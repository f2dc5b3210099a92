namespace Lantern.Game.Battle.Units;

/// <summary>
/// Foes get used to an army that only strikes: from the third Attack in a row on, if it is in fever, and from the fourth Break on in any
/// case, its blows hardly hurt until it gives another command.
/// </summary>
public class TiredOfAttacks : Component
{
    /// <summary>The buff of foes that are used to the army's blow. It lasts until the next look.</summary>
    private const int HeardThatOne = 904501;

    private const float EverySeconds = 0.5f, Weight = 0.2f;

    /// <summary>The hint about this in the strip over the stage.</summary>
    [Bound] public Node says = null!;

    private float _nextLook;

    /// <summary>By what a blow at this unit is multiplied.</summary>
    internal static float WeightOfBlow(FoeControl target) => target.foeData?.hasBuff(HeardThatOne) == true ? Weight : 1;

    protected override void OnFrame()
    {
        if (Now.Game < _nextLook || Combat.Fight is not { isFighting: true }) return;
        _nextLook = Now.Game + EverySeconds;
        var isStale = GameData.pianoController is { IsStale: true } drums && (drums.Latest == CommondActionType.PoFang || drums.isFever);
        if (!isStale && !says.Shown) return;
        var foes = RoleProbe.Instance.mTeam2.Select(foe => foe.Unit()).OfType<FoeControl>().Where(foe => foe.IsInPlay).ToList();
        says.Shown = isStale && foes.Count > 0;
        foreach (var foe in foes)
        {
            if (isStale) foe.AddBuffer(new BufferData(HeardThatOne, 1, 0), foe, foe.role, null);
            else foe.RemoveBuffer(HeardThatOne, -1);
        }
    }
}
