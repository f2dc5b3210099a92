namespace Lantern.Game.Legacy.Drum;

/// <summary>A building that crumbles in stages, with a motion for each: "Harm0", "Harm1", …</summary>
public class BuildingProperty : PlayersProperty
{
    [Bound] public Node? haveGun;
    [Bound] public Puppet? dieAnimation;

    /// <summary>The glow of a wall that has been made stronger.</summary>
    [Bound] public Node? defendMeshRenderer;

    /// <summary>The number of stages, and how many were left at the last one shown.</summary>
    public int haveState, hpState = -1;

    /// <summary>If it falls, the play is lost.</summary>
    public bool lost;

    public event Action? dieEvent;

    public void SetIsTrigger(bool isTrigger) => colliders.ForEach(volume => volume.Solid = !isTrigger);

    public override void CheckHp()
    {
        var left = Math.Max(0, (int)MathF.Ceiling(hp * haveState / maxHp));
        if (left < haveState && left != hpState)
        {
            (hpState, harmIndext) = (left, haveState - 1 - left);
            ZGameClass.Play(ani, true, $"Harm{harmIndext}");
            damageCollider.ElementAtOrDefault(harmIndext)?.Enabled = false;
        }
        if (hp > 0 || isDie) return;

        isDie = true;
        dieEvent?.Invoke();
        haveGun?.Shown = false;
        ShowDeathEffect();
        SetCollider(false);
        Later(Hide, ani?.LengthOf($"Harm{haveState - 1}") ?? 0);
        if (lost) guiCamera?.GameEnd(GUICamera.Lost);
        ZGameClass.Play(dieAnimation, true, "Die");
    }

    protected override void OnMade()
    {
        base.OnMade();
        (hp, harmIndext) = (maxHp, -1);
    }

    // Damage taken before the first frame stays.
    protected override void OnFirst()
    {
        if (lost) DrumBox.Find<DefendLevel>()?.buliding = this;
        if (team == Ours) DrumBox.Find<AllEnemyControl>()?.homeObject = this;
        if (isStartShow) guiCamera?.SetShowBossShowBar(true, 0);
    }
}
