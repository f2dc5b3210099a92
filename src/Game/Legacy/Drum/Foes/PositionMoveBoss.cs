namespace Lantern.Game.Legacy.Drum;

/// <summary>
/// Moves and fights a boss: it comes when the army is far, strikes when it is in reach, and backs away while it gathers its breath.
/// It never does anything while somebody stands right before it, so its own volume must keep the army off.
/// </summary>
public class PositionMoveBoss : PositionMove
{
    private const float TooNear = 3, BacksAwayTo = 25, TauntsEvery = 10, LineSeconds = 2, ThrowPower = 2;
    private const float PassedBy = 5, JumpsAhead = 15;

    /// <summary>The number under which its lines stand.</summary>
    public int bossIndext;

    /// <summary>Seconds of rest after each skill.</summary>
    public float attackIntervalTime = 4;

    public List<BossSkill> bossSkill = [];

    /// <summary>The numbers of the skills that it uses.</summary>
    public List<int> haveSkill = [0, 1, 2];

    /// <summary>A puff where it hurries ahead.</summary>
    [Bound] public Particles? moveParticle;

    /// <summary>How far the nearest of the army is; 0 when it sees nobody.</summary>
    public float toNearEnemyDistance;
    public bool rightMoveLimit;
    public BossStartShow? bossStartShow;

    private readonly HashSet<PlayersProperty> _thrown = [];
    private Dictionary<string, ColliderEnter> _volumes = [];
    private Lightning? lightning;
    private BossSkill? showSkill;
    private float nextAttackTime, startSkillTime, nextBossShowTime;
    private bool isAdvance, isShowSay, isShowCollider, isShowShake, isShowEmit;

    public bool isBossAttack { get; private set; }

    // How the skills of each type go.
    private Func<BossSkill, IEnumerator<Rest>>[] bossSkillDelegate => [Advance, Cast, Cast];

    private CameraMove? mianCamera => mainCamera?.Node.Get<CameraMove>();

    /// <summary>Comes in with a storm, if it has one.</summary>
    public void StartShow() => lightning?.StartShowLightning(3);

    /// <summary>Casts one of its skills.</summary>
    public override bool Attack()
    {
        var choice = Chance.Int(0, haveSkill.Count);
        showSkill = bossSkill[haveSkill[choice]];
        var lines = DrumText.Boss(bossIndext, choice == 0 ? 2 : 3);
        if (lines.Length > 0) Run(ShowTextTime([lines[Chance.Int(0, lines.Length)]], LineSeconds, false));
        (isBossAttack, startSkillTime, isShowCollider, isShowShake, isShowEmit) = (true, Now.Game, false, false, false);
        _thrown.Clear();
        ZSound.Effect(showSkill.playerSound[0]);
        Run(bossSkillDelegate[(int)showSkill.bossSkillType](showSkill));
        return true;
    }

    /// <summary>Hits, and throws the unit back. One skill throws nobody twice.</summary>
    public override void AttackEnemy(PlayersProperty target)
    {
        if (!_thrown.Add(target)) return;
        base.AttackEnemy(target);
        target.positionMove?.RetreatFly(ThrowPower);
    }

    public override void RetreatFly(float power) { }
    public override void LightShow(float power) { }
    public override void SetPositionMove(AnimationType order) { }

    protected override void OnMade()
    {
        base.OnMade();
        forwardPosition = ForwardPosition.Left;
        _volumes = Node.Below<ColliderEnter>(hidden: true).FindAll(relay => relay.Name == ColliderEnter.Blow)
            .ToDictionary(relay => relay.Node.Name);
        lightning = Node.Below<Lightning>(hidden: true).FirstOrDefault();
        playerProperty.HarmEvent += OnHarm;
        playerProperty.DieEvent += OnDie;
    }

    protected override void OnFirst() { }

    protected override void OnFrame()
    {
        attackAroundEnermy.RemoveAll(enemy => !enemy.Alive());
        if (!isBossAttack || showSkill is { bossSkillType: BossSkillTypes.BossSkillAdvance }) UsGravity();
        if (playerProperty.isDie) return;
        BossAI();
        if (isBossAttack && showSkill is { } skill) CheckSkillState(skill, Now.Game - startSkillTime);
        if (Now.Game > nextBossShowTime && ZGameClass.GameState == ZGameClass.Playing)
        {
            nextBossShowTime = Now.Game + TauntsEvery;
            var taunts = DrumText.Boss(bossIndext, 4);
            if (taunts.Length > 0) Run(ShowTextTime([taunts[Chance.Int(0, taunts.Length)]], LineSeconds, false));
        }
        CheckBossPosition();
    }

    private void BossAI()
    {
        enermyObject = GetNearEnemy(attackAroundEnermy);
        toNearEnemyDistance = enermyObject == null ? 0 : Vector3.Distance(enermyObject.Node.WorldPosition, Node.WorldPosition);
        if (ani is { Playing: false }) PlayAni("Normal", again: true);
        if (isBossAttack) return;
        if (toNearEnemyDistance < TooNear || ZGameClass.GameState != ZGameClass.Playing) Halt();
        else if (toNearEnemyDistance >= attackDistance)
        {
            if (Now.Game <= nextAttackTime) return;
            PlayAni("NormalMove");
            Walk(-1);
        }
        else if (Now.Game >= nextAttackTime)
        {
            Halt();
            nextAttackTime = Now.Game + attackIntervalTime;
            Attack();                               // the skill adds its own length to that time
        }
        else if (!isAdvance)
        {
            if (rightMoveLimit || toNearEnemyDistance > BacksAwayTo) Halt();
            else
            {
                PlayAni("Back");
                Walk(1);
            }
        }
    }

    private void Halt()
    {
        Stop();
        if (ani?.Motion is "Back" or "NormalMove") PlayAni("Normal");
    }

    private void CheckSkillState(BossSkill skill, float time)
    {
        var hits = time > skill.colliderCheckTime && time < skill.colliderShowTime;
        if (skill.colliderCheckTime > 0 && hits != isShowCollider) SetColliderState(skill, hits);     // a charge opens its own
        if (skill.showShakeTime >= 0 && time > skill.showShakeTime && !isShowShake)
        {
            isShowShake = true;
            mainCamera?.Shake();
        }
        if (skill.showEmitTime <= 0 || time <= skill.emitTime || isShowEmit) return;
        isShowEmit = true;
        ZSound.Effect(skill.playerSound[1]);
        if (skill.bossSkillType == BossSkillTypes.Lightning) lightning?.StartShowLightning(skill.showEmitTime);
    }

    private void SetColliderState(BossSkill skill, bool open)
    {
        isShowCollider = open;
        _volumes.GetValueOrDefault(skill.attackCollider)?.SetShow(open);
    }

    private IEnumerator<Rest> Cast(BossSkill skill)
    {
        var seconds = ani?.LengthOf(skill.attackName) ?? 1;
        nextAttackTime += seconds;
        PlayAni(skill.attackName, again: true);
        yield return Rest.Seconds(seconds);
        EndSkill(skill);
    }

    // Steps back, charges again and again, and rests for long.
    private IEnumerator<Rest> Advance(BossSkill skill)
    {
        const int StepsBack = 2, Charges = 3;
        const float BackSpeed = 4, ChargeSpeed = 8, Tired = 6;
        mianCamera?.ShowBoss(Node, true);
        for (var step = 0; step < StepsBack + Charges; step++)
        {
            var charges = step >= StepsBack;
            SetColliderState(skill, false);
            _thrown.Clear();
            SetVelocity(VelocityType.X, new Vector3(charges ? -ChargeSpeed : BackSpeed, 0, 0));
            PlayAni(charges ? "AttackMove" : "Back", again: true);
            yield return Rest.Seconds(charges ? 0.7f : 0.5f);
            Stop();
            if (!charges) continue;
            PlayAni(skill.attackName, again: true);
            ZSound.Effect(skill.playerSound[1]);
            SetColliderState(skill, true);
            mainCamera?.Shake();
            yield return Rest.Seconds(0.5f);
        }
        nextAttackTime += Tired;
        mianCamera?.ShowBoss(Node, false);
        EndSkill(skill);
    }

    private void EndSkill(BossSkill skill)
    {
        SetColliderState(skill, false);
        isBossAttack = false;
    }

    // A hit while the boss rests rouses it for a moment.
    private void OnHarm(float hit)
    {
        if (hit <= 0 || isBossAttack || isAdvance || Now.Game >= nextAttackTime || playerProperty.isDie) return;
        isAdvance = true;
        PlayAni("Advance", again: true);
        Later(AdvanceTime, ani?.LengthOf("Advance") ?? 1);
    }

    // It has calmed down again.
    private void AdvanceTime()
    {
        isAdvance = false;
        Stop();
    }

    // A boss that the army has passed jumps ahead of it again.
    private void CheckBossPosition()
    {
        if (isBossAttack
            || playerProperty.sceneStart?.havePlayrObject is not [var playerFalg, ..]
            || Node.WorldPosition.X >= playerFalg.WorldPosition.X - PassedBy) return;
        moveParticle?.Play();
        Node.WorldPosition += new Vector3(JumpsAhead, 0, 0);
    }

    private IEnumerator<Rest> ShowTextTime(string[] lines, float seconds, bool camera)
    {
        if (isShowSay) yield break;
        isShowSay = true;
        if (camera) mianCamera?.ShowBoss(Node, true);
        foreach (var line in lines)
        {
            DrumBox.Find<ShowSay>()?.ShowTexts(Node, line, seconds);
            yield return Rest.Seconds(seconds);
        }
        isShowSay = false;
        if (camera) mianCamera?.ShowBoss(Node, false);
    }

    private void OnDie()
    {
        StopRoutines();
        isShowSay = false;
        if (showSkill != null) EndSkill(showSkill);
        Stop();
        Run(ShowTextTime(DrumText.Boss(bossIndext, 6), LineSeconds, true));
    }
}
