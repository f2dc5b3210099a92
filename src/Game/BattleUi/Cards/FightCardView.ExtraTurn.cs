namespace Lantern.Game.BattleUi;

// Extra turns of partners and soldiers: all other skills wait while the unit casts its own once or several times.
public partial class FightCardView
{
    private const int MostCasts = 10;

    /// <summary>The casts of the running extra turn that are still to finish.</summary>
    public int doubleSkillCount;

    private float _extraSkillCD = -1, _extraSkillStartTime = -1;
    private bool _inExtraTurn;

    /// <summary>The card only shows its unit in a duel; it casts nothing.</summary>
    public bool isClone;

    /// <summary>Seconds of the fight until the next extra turn; -1 for a unit that has none.</summary>
    public float extraSkillCD
    {
        get => _extraSkillCD > 0 ? Math.Max(0, _extraSkillCD - (Elapsed - _extraSkillStartTime)) : _extraSkillCD;
        set => (_extraSkillCD, _extraSkillStartTime) = (value, Elapsed);
    }

    private float Elapsed => fight?.elapsedTime ?? 0;

    private RoleAttributesDBNode? ExtraTurnRow => entity is HeroEntity or SoldierEntity ? entity.mRole?.mRoleVo?.Attributes : null;

    /// <summary>Rolls the next wait when the last has run out.</summary>
    public float getExtraSkillCD()
    {
        if (extraSkillCD > 0) return extraSkillCD;
        return extraSkillCD = ExtraTurnRow is { ExtraTurnMinTime: > 0 and var least, ExtraTurnMaxTime: > 0 and var most }
            ? Chance.Int(least, Math.Max(most, least + 1))
            : -1;
    }

    public int getDoubleCount()
    {
        var count = 1;
        while (count < MostCasts && getDoubleSkillRet()) count++;
        return count;
    }

    /// <summary>Rolls for one more cast.</summary>
    public bool getDoubleSkillRet() => ExtraTurnRow?.DoubleRate >= Chance.Int(0, 100) / 100f;

    public void freshExtraSkill()
    {
        if (extraSkillCD != 0 || fight is not { isPause: false, hasExtraSkill: true } || ActiveSkill is not { } skill || !HasTarget) return;
        fight.pauseFightSkill();
        doubleSkillCount = getDoubleCount();
        getExtraSkillCD();
        // Run on the stage, not on the card: a story may hide the cards during the turn, and the fight waits for the turn's end.
        Component place = ScreenElements.getInstance is { } stage ? stage : this;
        place.Run(ExtraTurn(fight, cloneSkill(skill, "extraSkill", isAOE: false)));
    }

    /// <summary>A copy of this card for a duel. A foe gets the template of own cards, too.</summary>
    public FightCardView clone(Node parent)
    {
        var copy = GoodsLook.Make<FightCardView>(BattleViewUtility.OwnCard, parent);
        (copy.isClone, copy.canClick, copy.entity) = (true, false, entity);
        copy.InitCardImg();
        return copy;
    }

    /// <summary>A unit that dies during the duel is shown fallen there, too.</summary>
    private void syncDeath(Entity unit)
    {
        freshBlood(unit);
        if (unit.isClientDead()) ShowFallen(true);
    }

    private IEnumerator<Rest> ExtraTurn(Fight running, MySkillBase? skillClone)
    {
        _inExtraTurn = running.isExtraTurn = true;
        // A warning and an ultimate's ribbon are where the band would lie, and must stay readable.
        var duel = Prompter.IsAsking || BattleUIView.isDazhao ? null : ExtraTurnDuel.Open(this);
        for (; doubleSkillCount > 0 && running.isFighting && skillClone.Alive(); doubleSkillCount--)
        {
            // The unit keeps its first target while that is alive.
            if (skillClone.mEnemys is not [{ } target, ..] || !target.Alive() || target.isDead())
                skillClone.mEnemys = SceneManager.curScene?.getTargetsByEnemy(skillClone);
            if (skillClone.mEnemys is not { Count: > 0 }) break;
            running.hasExtraSkill = false;
            PlayAttack();
            if (duel.Alive()) duel.playDoubleSkill(running.getFightCardViewByRole(skillClone.mEnemys[0]), doubleSkillCount);
            playAOEskill(skillClone);
            yield return Rest.Seconds(Fight.extraSkillPlayTime);
            yield return Rest.Until(() => !running.isExtraPause || !running.isFighting);
        }

        if (duel.Alive()) duel.finishExtraSkill();
        (_inExtraTurn, running.isExtraTurn, doubleSkillCount, running.hasExtraSkill) = (false, false, 0, true);
        if (running.isFighting) running.resumeFightSkill();
        if (!skillClone.Alive()) yield break;
        running.removeExtraSkill(skillClone);
        skillClone.Node.Destroy();
    }
}
