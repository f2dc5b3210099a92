namespace Lantern.Game.BattleUi;

/// <summary>What a card stands for: the player, a partner, a soldier, the soul weapon or a foe.</summary>
public enum CardType { None = -1, Player, Skill, Summons, SoulWeapon, Monster }

/// <summary>
/// The card of one unit. In a battle it shows the unit's life, casts its skill whenever that is ready, and brings it back
/// after its fall; elsewhere it only shows pictures and numbers. A template may lack any widget.
/// </summary>
public partial class FightCardView : Component
{
    private const float FlashSeconds = 0.1f, MotionSeconds = 0.15f, FlipSeconds = 0.5f, Growth = 0.08f;

    /// <summary>The highest place of a foe's life bar: higher up, the line of hints would cover it.</summary>
    private const float HighestLife = HudEdge.Low - 32;

    [Bound] public Picture? roleSprite, skillSprite, blood, deathCD;

    /// <summary>Behind an own unit's head, in the colour of its quality; hidden for the lowest quality.</summary>
    [Bound] public Picture? frame;

    [Bound] public Label? nameLabel, levelLabel, hpLabel, deathLabel;
    [Bound] public Node? death, hit, support;

    /// <summary>How far the card jumps up when its unit attacks, and sinks when it is hit.</summary>
    public float jump = 12;

    /// <summary>The card floats over its unit's head, and vanishes when the unit has fallen for good.</summary>
    public bool overHead;

    public bool canClick = true;
    public Entity? entity;
    public long fightIdx;
    public Fight? fight;

    private Tween attackTween = null!, attackScaleTween = null!, attackedTween = null!, attackedScaleTween = null!, deathTween = null!;
    private float _flashLeft;
    private int _shownLife = -1;

    /// <summary>The unit is alive, and its dial follows the skill.</summary>
    private bool _isRefreshCd = true;

    /// <summary>The fight's clock, which stops while the fight is paused.</summary>
    public float fightTime => fight?.fightTime ?? Now.Game;

    public void InitCardImg()
    {
        // A foe that has changed sides is still shown as that foe.
        if (entity?.Controller?.foeData?.basic_FoeData is { } foe) ShowFoe(foe);
        else if (entity is not MonsterEntity) ShowOwnUnit(entity!);
        else MyDebug.LogError("怪物的DBnode没有初始化");

        skillSprite?.Name = skillDB?.inBattleCardPic ?? "skill-empty";
        if (!Scene.isInvalidEntity(entity)) return;
        // A unit that cannot be hit shows no life.
        support?.Shown = true;
        blood?.Node.Parent!.Shown = false;
        (blood, hpLabel) = (null, null);
    }

    public void HideCDHPBar()
    {
        cd?.Node.Parent!.Shown = false;
        blood?.Node.Parent!.Shown = false;
    }

    public void SetMaxHp(float hp) => hpLabel?.Text = hp.ToString();

    /// <summary>One refresh. Answers the smaller of <paramref name="minDistance"/> and the reach of the unit's skill.</summary>
    public float freshEntityUI(string cardID, float minDistance)
    {
        if (entity is not { } unit) return minDistance;
        fight ??= FightManager.getInstance.getFight(fightIdx);
        if (IsSoul)
        {
            RefreshSoul(unit);
            return minDistance;
        }
        freshBlood(unit);
        if (unit.isClientDead())
        {
            freshDeathEntity();
            fight?.OnDeathHandle(unit);
            resetCD(true);
            return minDistance;
        }
        ShowFallen(false);
        if (unit.Controller is { IsCanNomormalAttack: false } || Prompter.IsCalm)
        {
            pauseCD();
            return minDistance;
        }
        freshExtraSkill();
        return freshSkillUI(minDistance);
    }

    /// <summary>Registers the unit's fall, counts down to its return while its owner lives, and brings it back.</summary>
    public void freshDeathEntity()
    {
        if (entity is not { } unit) return;
        freshBlood(unit);
        if (_isRefreshCd) unit.freshTime = fightTime;
        ShowFallen(true);

        var returns = unit.resTime > 0 && SceneManager.curScene?.getBelongMonster(unit) is { } owner && !owner.isClientDead();
        var left = unit.freshTime - fightTime;
        deathCD?.Amount = returns ? left / unit.resTime : 0;
        deathLabel?.Text = returns ? MathF.Ceiling(left).ToString("0") : "";
        if (overHead && !returns) Node.Alpha = 0;
        if (!returns || left > 0) return;
        unit.relive();
        ShowFallen(false);
    }

    [Op] public void OnClick() => OpenBattleDetail();

    public void OpenBattleDetail()
    {
        if (!canClick || entity?.mRole is not { } role) return;
        ConsoleDebug.foeControl = role.foeControl;
        if (IsSoul) UIManager.Instance.OpenPanel(UIConfig.WeaponSoulSkillShow, _soulSkillInfo);
        else BattleDetail.Open(FightCardVo.Of(role));
    }

    /// <summary>The card flashes, and sinks back unless it is in the middle of a move.</summary>
    public void OnHit()
    {
        HitChangeColor();
        if (!attackTween.Enabled && !attackedTween.Enabled) PlayAttacked();
    }

    public void HitChangeColor() => _flashLeft = FlashSeconds;

    public void PlayAttack()
    {
        attackedTween.Enabled = attackedScaleTween.Enabled = false;
        attackTween.Restart();
        attackScaleTween.Restart();
    }

    /// <summary>A skill's effect has reached the unit.</summary>
    public void PlayAttacked()
    {
        attackTween.Enabled = attackScaleTween.Enabled = false;
        attackedTween.Restart();
        attackedScaleTween.Restart();
    }

    protected override void OnMade() => InitFightingCard();

    protected override void OnFrame()
    {
        if (entity == null) return;
        DoHitChangeColor();
        ready?.Shown = _inExtraTurn || attackTween.Enabled;
        if (isClone) syncDeath(entity);
        if (fight is not { isFighting: true }) return;
        freshEntityUI("", 0);
        RefreshBuffUI();
        RreshShield();
    }

    protected override void OnLate()
    {
        if (!overHead || entity?.mRole is not { } role || !role.Alive() || Node.Parent is not { } place) return;
        var head = role.HeadIn(place.Parent) with { Z = 0 };
        place.Position = head with { Y = Math.Min(head.Y, HighestLife) };
        if (blood == null) place.Position = head - role.BodyHeight * Vector3.UnitY;         // a helper's dial is shown on its cloud
        if (role.IsClientDead()) place.Position -= role.Height * Vector3.UnitY;     // the countdown to its return is shown on the ground
    }

    private void ShowFoe(FoeDBNode foe)
    {
        roleSprite?.Pack = UIConfig.monster_smallicon;
        roleSprite?.Name = foe.IconID.ToString();
        frame?.Node.Shown = false;
        levelLabel?.Text = $"{entity?.getLevel()}";
        nameLabel.SetText(foe.NameID);
    }

    private void ShowOwnUnit(Entity unit)
    {
        var row = unit is PlayerEntity ? null : unit.mRole?.monsterDBNode;
        roleSprite?.Name = (row?.iconID ?? unit.getROLE_MODEL()).ToString();
        var quality = row == null ? 1 : PartnerBagVo.Instance.QualityOf(row);
        frame?.Node.Shown = quality > 1;
        frame?.Name = $"item{quality - 1}";
        nameLabel?.Text = row != null ? this.GetText(row.nameID) : unit.getName();
        levelLabel?.Text = unit.getLevel().ToString();
    }

    private void freshBlood(Entity unit)
    {
        if (blood == null) return;
        var (life, most) = (unit.isClientDead() ? 0 : unit.getClientHP(), unit.getClientMaxHP());
        blood.Amount = most > 0 ? life / most : 0;
        if (!overHead) blood.Name = blood.Amount < 0.3f ? "bar_foe" : "bar_hp";
        if (_shownLife == (int)MathF.Ceiling(life)) return;
        _shownLife = (int)MathF.Ceiling(life);
        hpLabel?.Text = BattleViewUtility.ChangeNumUnit(_shownLife);
    }

    private void ShowFallen(bool fallen)
    {
        if (fallen != _isRefreshCd) return;
        _isRefreshCd = !fallen;
        if (!fallen) (entity!.freshTime, Node.Alpha) = (0, 1);
        death?.Shown = fallen;
        blood?.Node.Parent!.Shown = !fallen;
        cd?.Node.Parent!.Shown = !fallen;
        roleSprite?.Gray = fallen;
        deathTween.Restart();
    }

    private void InitFightingCard()
    {
        (attackTween, attackScaleTween) = doTween(jump, 1 + Growth);
        (attackedTween, attackedScaleTween) = doTween(-jump, 1 - Growth);

        // The flip starts edge-on, since the card's back would show mirrored text.
        var flip = Node.Add<TurnTween>();
        (flip.Enabled, flip.From, flip.Length) = (false, new Vector3(0, 90, 0), FlipSeconds);
        deathTween = flip;
    }

    /// <summary>Makes a move up or down and back, with a change of size; both wait to be played.</summary>
    private (Tween Move, Tween Scale) doTween(float pos, float scale)
    {
        var (move, grow) = (Node.Add<MoveTween>(), Node.Add<ScaleTween>());
        (move.To, grow.To) = (Vector3.UnitY * pos, new Vector3(scale));
        foreach (var tween in new Tween[] { move, grow })
            (tween.Enabled, tween.Length, tween.Ease, tween.Repeat) = (false, MotionSeconds, Ease.InOut, Repeat.Return);
        return (move, grow);
    }

    private void DoHitChangeColor()
    {
        hit?.Shown = _flashLeft > 0;
        _flashLeft -= Now.GameStep;
    }
}
