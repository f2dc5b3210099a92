namespace Lantern.Game.Legacy;

/// <summary>The kinds of unit of the stand-alone drum game.</summary>
public enum PlayerType { Flag, Shield, Knife, Arche, Boss, Building, Npc, Emit }

/// <summary>The life and strength of a unit of the stand-alone drum game, and of a building on a stage.</summary>
public class PlayersProperty : Component
{
    public const int Enemies = -1;

    private const string DieMotion = "Die";
    private const float DeflectedAbove = 100, Lingering = 0.2f, PlainRemoval = 1;
    private static readonly Vector3 FarBelow = new(0, -10000, 0);

    [Bound] public Puppet? ani;
    [Bound] public Particles? dieEmit;
    [Bound] public List<Volume> colliders = [], damageCollider = [];

    public PlayerType playerType;
    public int team;                                // 1 the player's army, -1 the enemies
    public float hp, maxHp;                         // below 0 the unit is dead
    public float power, powerToAttackForce, defense;
    public bool isDie, mIsDefending;
    public bool isDieMove;                          // a dead enemy is moved out of sight
    public int harmIndext;                          // a building's stage of damage
    public string dieSound = "", harmSound = "";

    private float _harmSoundEnds;

    /// <summary>Told each hit less the defence, which may be 0 or less.</summary>
    public event Action<float>? HarmEvent;
    public event Action? DieEvent;

    public float GetHp() => hp;
    public float GetPower() => power;
    public float GetAttackForce() => power * powerToAttackForce;
    public void SetCollider(bool on) => colliders.ForEach(volume => volume.Enabled = on);

    /// <summary>An attack lands; answers the damage dealt.</summary>
    public virtual float Harm(float hit)
    {
        hit -= defense;
        HarmEvent?.Invoke(hit);
        if (hit > 0) ChangeHp(-hit);
        return Math.Max(hit, 0);
    }

    /// <summary>Damage is below 0. A unit that defends takes half of everything, and nothing of a great blow.</summary>
    public virtual void ChangeHp(float amount)
    {
        if (mIsDefending) amount = amount < -DeflectedAbove ? 0 : amount / 2;
        hp += amount;
        if (amount < 0 && ZGameClass.GameState == ZGameClass.Playing && Now.Game >= _harmSoundEnds)
            _harmSoundEnds = Now.Game + PlayEffect(harmSound);
        CheckHp();
    }

    public virtual void CheckHp()
    {
        if (hp >= 0 || isDie) return;
        isDie = true;
        DieEvent?.Invoke();
        ShowDeathEffect();
        ZGameClass.Play(ani, true, DieMotion);
        if (team == Enemies && playerType is PlayerType.Npc or PlayerType.Emit) DieDisappear();
        if (team == Enemies && isDieMove) Node.WorldPosition = FarBelow;
        SetCollider(false);
        PlayEffect(dieSound);
    }

    /// <summary>Hides the unit once it has fallen.</summary>
    public void DieDisappear() => Later(Hide, ani?.Has(DieMotion) == true ? ani.LengthOf(DieMotion) + Lingering : PlainRemoval);

    /// <summary>Revives a unit for another wave.</summary>
    public void RestartShow()
    {
        Cancel(Hide);
        (isDie, hp) = (false, maxHp);
        ZGameClass.Play(ani, true, "Normal");
        ZGameClass.Play(ani, true, "CritAttack");
    }

    protected override void OnFirst() => hp = maxHp;

    protected void Hide() => Node.Shown = false;

    /// <summary>A copy plays, which stays where the unit fell when that is moved or hidden.</summary>
    protected void ShowDeathEffect()
    {
        if (dieEmit?.Node.Copy(Node.Parent) is not { } effect) return;
        (effect.WorldPosition, effect.Shown) = (Node.WorldPosition, true);
        effect.Get<Particles>()!.Play();
        effect.Destroy(dieEmit.Length + dieEmit.Life);
    }

    private static float PlayEffect(string sound) => ZSound.zSound?.PlaySound(sound, false, SourceType.Fx, 1) ?? 0;
}
