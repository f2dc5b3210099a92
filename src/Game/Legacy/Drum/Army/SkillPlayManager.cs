/*
 * Ties the army's special move to events. OnFirst makes the skill and then registers the handlers,
 * which use _skill without a null check, so that order must hold; OnHidden unregisters them. Fever
 * sets _skill._active and starts the tap prompt, the skill event plays the move, and collisions
 * reported by the skill come back to colliderEnemy as damage and a throw.
 */
namespace Lantern.Game.Legacy.Drum;

/// <summary>Gives the army its special move: offers it in fever, follows its taps and deals its hits.</summary>
public class SkillPlayManager : Component
{
    public const string FERVER = "SkillPlayManagerFERVER", SKILL_OVER = "SkillPlayManagerSKIll_OVER";
    public const string SKILL_INPUT_EXIT = "SkillPlayManagerSKILL_INPUT_EXIT";

    private const string Template = "DrumSkill@01";
    private const float Toss = 2, Gust = 4, Plateful = 0.5f;

    private static SkillPlayManager? _intsance;

    private SkillInputKey? _skillInput;

    public SkillPlay _skill { get; private set; } = null!;

    /// <summary>
    /// Each read builds new delegates, but they equal earlier ones with the same target and method,
    /// so OnHidden can name the handlers that OnFirst registered.
    /// </summary>
    private (string Name, MethodDelgate Handler)[] Handlers =>
    [
        (FSkillBase.COLLIDER_ENEMY, colliderEnemy),
        (FERVER, ferverHandler),
        (RhythmEvents.PIANO_INPUT_SKILL, skill),
        (SKILL_OVER, skillOver),
    ];

    public static SkillPlayManager? getInstace() => _intsance.Alive() ? _intsance : null;

    public void skill(object? _)
    {
        if (!_skill._active) return;
        _skillInput?.SetActive(false);
        mPlaySkill(true);
    }

    public void mPlaySkill(bool play)
    {
        if (play) _skill.mPlay();
        else _skill.mStop();
        // Supper has an attack of 0 and colliderEnemy ignores it, so its healing comes from this
        // timer instead.
        if (play && SkillPlay.Chosen == SpecialMove.Supper) Later(Feast, _skill.mColliderDelay);
    }

    public void ferverHandler(object? on)
    {
        if (_skill.isLock) return;
        _skill._active = on is true;
        _skillInput?.SetActive(_skill._active);
        if (_skill._active && !ZGameClass.getGuiSuc(GameData.guiSkill)) DispatchMethod.dispatchEvent(DrumEvents.GUI_FIGHT_SKILL_ADD);
        else if (GameData.guiCurrent == GameData.guiSkill) DispatchMethod.dispatchEvent(DrumEvents.GUI_FIGHT_EXIT);
    }

    public void colliderEnemy(object? skill)
    {
        // The event passes its skill along, so one from another skill is dropped, as are the
        // fallen and the skill's own team.
        if (skill != _skill || SkillPlay.Chosen == SpecialMove.Supper
            || _skill.mEnemy?.Above<PlayersProperty>() is not { isDie: false } unit || unit.team == _skill.mTeam) return;
        unit.Harm(_skill.mAttack);
        // At a moveSpeed of 2, wind throws a unit back and up at 8 each; thunder lifts it straight
        // up at 4.
        if (SkillPlay.Chosen == SpecialMove.Wind) unit.positionMove?.RetreatFly(Gust);
        else unit.positionMove?.LightShow(Toss);
    }

    public void skillOver(object? _)
    {
        if (GameData.guiCurrent != GameData.guiSkill) return;
        DispatchMethod.dispatchEvent(DrumEvents.GUI_CURRENT_STEP_OVER);
        DispatchMethod.dispatchEvent(DrumEvents.GUI_NEXT_STEP);
    }

    protected override void OnMade() => _intsance = this;

    // Heals every unit by half of its full life.
    private static void Feast()
    {
        // The heal stops at full life: with 80 of 100, a unit gains min(50, 20) = 20.
        foreach (var unit in DrumBox.Find<SceneStart>()!.havePlayerProperty.Where(unit => !unit.isDie && unit.hp < unit.maxHp))
            unit.ChangeHp(Math.Min(unit.maxHp * Plateful, unit.maxHp - unit.hp));
    }

    protected override void OnFirst()
    {
        _skill = Content.Make(Template, Node)!.Get<SkillPlay>()!;
        _skill.mCamera3D = DrumBox.Find<MainCamera>()?.Node.Get<Camera>();
        if (DrumBox.Find<GUICamera>() is { } hud)
        {
            hud.skillInputTip.Node.Shown = hud.bonPad.Shown = !_skill.isLock;
            // If the move is locked at this point, _skillInput stays null, hence the
            // null-conditional calls elsewhere.
            if (!_skill.isLock) _skillInput = new SkillInputKey(hud.skillInputTip, SkillInputKeyCdType.dragon);
        }
        foreach (var (name, handler) in Handlers) DispatchMethod.registerEvent(name, handler);
    }

    protected override void OnHidden()
    {
        _skillInput?.dispose();
        foreach (var (name, handler) in Handlers) DispatchMethod.removeEvent(name, handler);
    }
}
