namespace Lantern.Game.Battle.Units;

/// <summary>
/// Makes the sign of a great blow worth an answer. After a Dodge the army's next Attack or Break is twice as strong. A blow that strikes
/// home throws the army off the beat, which ends its combo and its fever.
/// </summary>
public class GreatBlowStakes : Component
{
    /// <summary>The buff of an army that has dodged. It lasts until the next look.</summary>
    private const int StrikesBack = 904601;

    private const float EverySeconds = 0.5f, Weight = 2, NoteSeconds = 4;

    /// <summary>What the strip over the stage says about a lost fever, and about a Dodge in time.</summary>
    [Bound] public Node lost = null!, dodged = null!;

    /// <summary>When the army dodged, and when the strike after that is over.</summary>
    private float _dodgedAt, _strikesUntil;

    private float _nextLook;

    private static PianoInputController? Drums => GameData.pianoController;

    /// <summary>By what a blow is multiplied for which the player has called.</summary>
    internal static float WeightOfBlow(FoeControl attacker, MySkillBase? skill) =>
        TwoDrums.IsCalledFor(skill) && attacker.foeData?.hasBuff(StrikesBack) == true ? Weight : 1;

    protected override void OnShown() => DispatchMethod.registerEvent(StageEvents.GREAT_BLOW_FALLS, OnBlow);

    protected override void OnHidden() => DispatchMethod.removeEvent(StageEvents.GREAT_BLOW_FALLS, OnBlow);

    protected override void OnFrame()
    {
        if (!dodged.Shown || Now.Game < _nextLook || Drums is not { } drums) return;
        _nextLook = Now.Game + EverySeconds;
        if (drums.theSameActionTime > _dodgedAt && drums.Latest is CommondActionType.Attack or CommondActionType.PoFang)
            _strikesUntil = Math.Min(_strikesUntil, drums.theSameActionTime + TwoDrums.Bar);
        dodged.Shown = Now.Game < _strikesUntil;
        foreach (var own in RoleProbe.Instance.mTeam1.Select(own => own.Unit()).OfType<FoeControl>())
        {
            if (dodged.Shown) own.AddBuffer(new BufferData(StrikesBack, 1, 0), own, own.role, null);
            else own.RemoveBuffer(StrikesBack, -1);
        }
    }

    private void OnBlow(object? isDodged)
    {
        if (Drums is not { } drums) return;
        if (isDodged is true)
        {
            (_dodgedAt, _strikesUntil, _nextLook) = (Now.Game, float.PositiveInfinity, 0);
            dodged.Shown = true;
        }
        else if (!drums.mBDaZhaoInputState)                 // while an ultimate counts taps, nobody can dodge
        {
            lost.Shown |= drums.isFever;                    // another blow often follows at once
            drums.FallOffTheBeat();
            Cancel(Hide);
            Later(Hide, PianoInputController.InGameTime(NoteSeconds));
        }
    }

    private void Hide() => lost.Shown = false;
}
