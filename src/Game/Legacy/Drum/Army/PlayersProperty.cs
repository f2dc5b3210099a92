namespace Lantern.Game.Legacy.Drum;

/// <summary>The kinds of unit of the old plays.</summary>
public enum PlayerType { Flag, Shield, Knife, Arche, Boss, Building, Npc, Emit }

/// <summary>The life and strength of a unit, and all that happens when it is hit and when it leaves the stage.</summary>
public partial class PlayersProperty : Component
{
    public const int Ours = 1, Enemies = -1;

    private const string DieMotion = "Die";
    private const float DeflectedAbove = 100, Lingering = 0.2f, PlainRemoval = 1, BossFadeSeconds = 1;
    private static readonly Vector3 FarBelow = new(0, -10000, 0);

    /// <summary>The damage of every hit on an enemy while a lesson fixes it; -1 otherwise.</summary>
    public static float mHurtLockValue = -1;

    [Bound] public Puppet? ani;
    [Bound] public Particles? dieEmit;
    [Bound] public List<Volume> colliders = [], damageCollider = [];

    /// <summary>What a shield shows when it is hit in fever.</summary>
    [Bound] public Node? shieldShow;

    public PlayerType playerType;
    public int team;                                // 1 the player's army, -1 the enemies
    public int attackLevel;                         // the army goes for higher ones first
    public int playerIndext;                        // the class: 0 the flag, 1 to 3 soldiers
    public int StateIndext, queueIndext;            // an enemy's kind, and its rank in a marching group
    public float hp, maxHp;                         // below 0 the unit is dead
    public float power, powerToAttackForce = 1, defense;
    public bool isDie, mIsDefending;
    public float mDefendTime, mDefendEndTime;
    public bool isDieMove;                          // a dead enemy is moved out of sight
    public bool isShowGUIBar, isStartShow;          // drives the bar of bosses and buildings; shows it from the first frame
    public float showHarmaTime = 0.5f, bossDieWaitTime = 2;
    public int harmIndext;                          // a building's stage of damage
    public string dieSound = "", harmSound = "";

    public PositionMove? positionMove;

    /// <summary>The force of this unit's blows.</summary>
    public float attackForce => power * powerToAttackForce;

    private float _harmSoundEnds, endShowHarmTime, bossDieTime;

    // Only one cry plays at a time.
    private bool isPlayHarmSound => Now.Game < _harmSoundEnds;

    // Seconds from a unit's fall until it is hidden.
    private float DieDisappearTime => ani?.Has(DieMotion) == true ? ani.LengthOf(DieMotion) + Lingering : PlainRemoval;

    /// <summary>Raised at every hit with its damage after defence, which may be 0 or less.</summary>
    public event Action<float>? HarmEvent;
    public event Action? DieEvent;

    public GUICamera? guiCamera => field.Alive() ? field : field = DrumBox.Find<GUICamera>();
    public SceneStart? sceneStart => field.Alive() ? field : field = DrumBox.Find<SceneStart>();

    public float GetHp() => hp;
    public float GetPower() => power;
    public float GetAttackForce() => attackForce;
    public void SetCollider(bool on) => colliders.ForEach(volume => volume.Enabled = on);

    /// <summary>An attack lands; answers the damage dealt.</summary>
    public virtual float Harm(float hit)
    {
        if (team == Enemies && mHurtLockValue != -1) hit = mHurtLockValue;
        hit -= defense;
        HarmEvent?.Invoke(hit);
        if (hit > 0) ChangeHp(-hit);
        return Math.Max(hit, 0);
    }

    /// <summary>Changes the life; damage is below 0. A defending unit takes half of all damage, and none from a great blow.</summary>
    public virtual void ChangeHp(float amount)
    {
        if (mIsDefending) amount = amount < -DeflectedAbove ? 0 : amount / 2;
        hp += amount;
        var isDamage = amount < 0;
        if (isDamage && ZGameClass.GameState == ZGameClass.Playing && !isPlayHarmSound)
            _harmSoundEnds = Now.Game + ZSound.Effect(harmSound);
        positionMove?.Harm(amount);
        // A fatal blow shows the life that was left.
        guiCamera?.showGUIText?.SetShowHurt(Node, hp < 0 && amount < hp ? amount - hp : amount);
        CheckHp();
        if (isDamage && playerType == PlayerType.Shield && positionMove?.playerControl is { isFerver: true })
        {
            endShowHarmTime = Now.Game + showHarmaTime;
            shieldShow?.Shown = true;
        }
        if (team == Ours && positionMove != null && hp > 0 && hp < maxHp / 2)
            sceneStart?.showSay.SetSayText(DrumText.Any(DrumText.TiredText));
        if (isShowGUIBar) guiCamera?.SetShowBossValue(hp / maxHp);
        if (isDamage) DropGoldOnHit();
    }

    public void FireHurt(float amount)
    {
        ChangeHp(amount);
        sceneStart?.showSay.SetSayText(DrumText.Any(DrumText.BurntText));
    }

    public virtual void CheckHp()
    {
        if (hp >= 0 || isDie) return;
        isDie = true;
        DieEvent?.Invoke();
        ShowDeathEffect();
        DropGoldAtDeath();
        ZGameClass.Play(ani, true, DieMotion);
        if (team == Ours) guiCamera?.PlayerDieShow(playerIndext);
        if (team == Enemies && playerType is PlayerType.Npc or PlayerType.Emit) DieDisappear();
        if (team == Enemies && isDieMove) Node.WorldPosition = FarBelow;
        if (playerType == PlayerType.Flag) guiCamera?.GameEnd(GUICamera.Lost);
        if (playerType == PlayerType.Boss)
        {
            bossDieTime = Now.Game;
            guiCamera?.SetShowBossShowBar(false, 1);
        }
        SetCollider(false);
        ZSound.Effect(dieSound);
    }

    /// <summary>A boss's bar has a face of its own on the first boss's play.</summary>
    public void SetShowBossUI()
    {
        if (playerType == PlayerType.Boss) guiCamera?.SetShowBossShowBar(true, ZGameClass.level == GUICamera.FirstBossLevel ? 1 : 2);
    }

    /// <summary>Hides the unit once it has fallen.</summary>
    public void DieDisappear() => Later(Hide, DieDisappearTime);

    /// <summary>Revives a unit for another wave.</summary>
    public void RestartShow()
    {
        Cancel(Hide);
        (isDie, hp) = (false, maxHp);
        SetCollider(true);
        ZGameClass.Play(ani, true, "Normal");
    }

    protected override void OnMade()
    {
        positionMove = Node.Get<PositionMove>();
        ani ??= Node.Below<Puppet>(hidden: true).FirstOrDefault();
    }

    protected override void OnFirst()
    {
        hp = maxHp;
        if (!isStartShow) return;
        if (playerType == PlayerType.Building) guiCamera?.SetShowBossShowBar(true, 0);
        SetShowBossUI();
    }

    protected override void OnFrame()
    {
        if (shieldShow is { Shown: true } && Now.Game > endShowHarmTime) shieldShow.Shown = false;
        if (isDie && playerType == PlayerType.Boss)
            ani?.Node.Alpha = 1 - Math.Clamp((Now.Game - bossDieTime - bossDieWaitTime) / BossFadeSeconds, 0, 1);
        if (playerType == PlayerType.Flag) CheckAllHp();
    }

    protected void Hide() => Node.Shown = false;

    /// <summary>Plays a copy of the effect, which stays where the unit fell when the unit is moved or hidden.</summary>
    protected void ShowDeathEffect()
    {
        if (dieEmit?.Node.Copy(Node.Parent) is not { } effect) return;
        (effect.WorldPosition, effect.Shown) = (Node.WorldPosition, true);
        effect.Get<Particles>()!.Play();
        effect.Destroy(dieEmit.Length + dieEmit.Life);
    }

    // A flag without an army falls. Only during the play: a fall before its beginning would not end it.
    private void CheckAllHp()
    {
        if (isDie || ZGameClass.GameState != ZGameClass.Playing || sceneStart is not { havePlayerProperty.Count: > 0 } start) return;
        if (start.havePlayerProperty.Skip(1).All(unit => unit.isDie)) ChangeHp(-(hp + 1));
    }
}
