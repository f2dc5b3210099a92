namespace Lantern.Game.Battle.Actors;

// The life bar, the selection marker and the "out of range" tip.
public partial class Role
{
    private const float TowerCracksBelow = 0.6f;

    /// <summary>The highest place of a boss's bar, and to which a leap lifts one: higher up, the line of advice would cover it.</summary>
    private const float HighestBar = HudEdge.Low - 12;

    /// <summary>So far a head may rise, as it does on every beat, before its life bar goes along.</summary>
    private const float RoomUnderBar = 14;

    private const string TipTemplate = "BattleUI@02";
    private static readonly string[] VocationMarks = ["bg/gongji", "bg/fangyu", "bg/pofang"];

    public float roleHpPersent = 1;
    public float mBossBloodEffectY;
    public bool isToWerLeft;

    private Node? _mBlood;
    private BloodSlider? m_BloodSlider;
    private Picture? _fill;
    private Node? _choose;
    private Tween? _fallBack;
    private Node? _figure;
    private float _ground;
    private (float Height, float Leap) _barsPlace;

    public Slider? mBloodSlider { get; private set; }
    public Label? mBossBloodNumber { get; private set; }
    public Label? mBossBloodPercent { get; private set; }
    public Node? mOutOfAttackTips { get; private set; }

    /// <summary>The life bar, destroyed with the actor.</summary>
    public Node? mBlood
    {
        get => _mBlood.Alive() ? _mBlood : null;
        set
        {
            if (value == null)
                return;
            _mBlood = value;
            AttachBar(value);
        }
    }

    /// <summary>From the feet to the top of the head, in stage units.</summary>
    public float Height => Node.Scale.Y * (mCharacterController?.Height ?? Node.Get<Box>()?.Size.Y ?? 0);

    /// <summary>The height of the puppet alone, without the air below one that floats.</summary>
    public float BodyHeight => Height - Node.Scale.Y * (animator?.Node.Position.Y ?? 0);

    /// <summary>How far the sign of a coming attack reaches above the head; 0 without one.</summary>
    public float SignRoom { get; set; }

    /// <summary>From a thing that hangs over the stage to the top of its speech slip; zero for all who speak above their heads.</summary>
    public Vector3 slip;

    /// <summary>The height of the puppet's middle above the ground, including the air below one that floats.</summary>
    public float Middle => (Height + (animator?.Node.Position.Y ?? 0)) / 2;

    /// <summary>How far right of the actor's place its puppet, shadow and buffs stand during a blow, in stage units.</summary>
    public float Lunge
    {
        get;
        set
        {
            field = value;
            PlacePuppet();
        }
    }

    /// <summary>How far a leap, a hop or a stretch carries the puppet's head above its usual height, where the bar would cover it.</summary>
    private float Leap
    {
        get
        {
            if (_figure == null || animator is not { Node: var puppet }) return 0;
            var jump = puppet.Position.Y - _ground + puppet.Scale.Y * _figure.Position.Y;
            return Math.Max(0, Node.Scale.Y * jump + (_figure.Scale.Y - 1) * BodyHeight - RoomUnderBar);
        }
    }

    /// <summary>Puts the puppet where its blow has brought it, also after a change of the actor's size, which would move it.</summary>
    public void PlacePuppet()
    {
        // The foes of a road are turned by 180 degrees, not mirrored, so their own x axis points left.
        var own = Lunge / Node.Scale.X * (Math.Abs(Node.Angles.Y) == 180 ? -1 : 1);
        for (var i = 0; i < Node.Children.Count; i++)
            Node.Children[i].Position = Node.Children[i].Position with { X = own };
        updateBloodPos();
    }

    /// <summary>Brings the puppet back to the actor's place after a blow that was broken off.</summary>
    public void FallBack(float seconds)
    {
        StayAhead();
        if (Lunge == 0) return;
        _fallBack = Node.Change(Lunge, 0, seconds, way => Lunge = way);
        _fallBack.Ease = Ease.Out;
    }

    /// <summary>Leaves the puppet to the next blow, where it is.</summary>
    public void StayAhead()
    {
        if (_fallBack.Alive()) _fallBack.Destroy();
    }

    /// <summary>Takes a new life value from the server.</summary>
    public int mUpdateHp
    {
        set
        {
            if (mRoleVo is not { } vo)
                return;
            if (value < vo.currentHp)
                ShowHit();
            vo.currentHp = value;
            if (value <= 0 && !IsPlayerUnit)
            {
                RoleProbe.Instance.checkAlterState(0);
                DispatchMethod.dispatchEvent(StageEvents.SCREEN_ROLE_DIE, vo);
            }
            if (vo.isTower)
                TakeTowerBar();
            ShowLife(vo.currentHp, vo.maxHp);
            if (vo.isTower)
                UpdateTower();
        }
    }

    public void DisplayBlood() => mBlood?.Shown = true;

    public void HideBlood() => mBlood?.Shown = false;

    /// <summary>
    /// Shows a change of life in a battle that the client simulates. Where a foe's low life wins the level, this also tells the victory.
    /// </summary>
    public void updateBloodSlider(float curHp, float maxHp, Role? attacker = null)
    {
        var before = roleHpPersent;
        ShowLife(curHp, maxHp);
        // Life that no blow can take is taken by the unit's own tree, which is no wound.
        var blowsLeave = foeControl?.foeData?.levelNode?.endGameByLowHP.blowsLeave ?? 0;
        if (roleHpPersent < before && roleHpPersent >= blowsLeave && curHp > 0)
            ShowHit();
        if (mBloodSlider == null || mRoleState == RoleState.Death || foeControl is not { } unit)
            return;
        if (unit.WinsAt > 0 && roleHpPersent <= unit.WinsAt)
            PVEObjectsManager.Instance.FightVictory(PveWinType.KillBoss);
        DispatchMethod.dispatchEvent(ActorsEvents.UI_ROLE_HP, unit);
        BattleStoryManager.FoeSelf(unit, BattleStoryType.FoeSelfHp);
    }

    public void UpdateTower()
    {
        if (roleHpPersent <= 0)
            DispatchMethod.dispatchEvent(isToWerLeft ? ActorsEvents.BuildingTowetLeftborken2 : ActorsEvents.BuildingTowetRighttborken2);
        else if (roleHpPersent < TowerCracksBelow)
            DispatchMethod.dispatchEvent(isToWerLeft ? UnitsEvents.BuildingTowetLeftborken : UnitsEvents.BuildingTowetRightborken);
    }

    /// <summary>Puts the bar at the actor's feet, in a level over its head, and the marker over the head.</summary>
    public void updateBloodPos()
    {
        _barsPlace = (Height, Leap);
        if (LifeBars.AreIndoors)
        {
            if (isChoice && _choose != null)
                _choose.Shown = isChoice = false;
            return;
        }
        if (mBlood is not { } bar || mRoleVo?.isTower == true)
            return;
        var isBoss = foeControl?.foeData?.levelNode?.monsterBloodType == MonsterBloodType.BossBlood;
        // In a level the beat lane would cover a bar at the feet. Elsewhere that is its place.
        var isOverHead = PveType == RoleEnum.PVE_Foe || GameData.fightType == FightType.PVE;
        var up = isBoss ? Height + Node.Scale.Y * mBossBloodEffectY : isOverHead ? Height + 22 : 4;
        var place = SeenFrom(bar.Parent) + new Vector3(Lunge, up, 0);
        if (isBoss) place.Y = Math.Min(place.Y, HighestBar);
        if (isOverHead) place.Y += Math.Min(_barsPlace.Leap, Math.Max(0, HighestBar - place.Y));
        bar.Position = place;
        if (_choose == null)
            return;
        if (_choose.Shown != isChoice)
        {
            _choose.Shown = isChoice;
            if (IsOwnSide && GameData.fightType == FightType.PVE) bar.Shown = !isDead() && (isChoice || LifeBars.IsShownFor(this));
            if (isChoice && animator == null)
                ClickDaze();
        }
        _choose.Position = SeenFrom(_choose.Parent) + Vector3.UnitY * (Height + (isBoss ? 20 : 0));
        _choose.Scale = Vector3.One / bar.Scale;
    }

    /// <summary>Whether the "out of range" tip is showing over the actor.</summary>
    public bool IsOutOfReach => mOutOfAttackTips is { } said && said.Alive() && said.Active && said.Alpha > 0;

    /// <summary>Says over the actor's head that its skill does not reach.</summary>
    public void outOfAttackTip()
    {
        if (mRoleVo is not { isPlayer: false } || RoleProbe.Instance.mTeam1.Count <= 1 || ScreenElements.getInstance is not { } stage)
            return;
        // One tip is enough for the whole side.
        if (RoleProbe.Instance.mTeam1.Exists(mate => mate != this && mate.IsOutOfReach))
            return;
        if (!mOutOfAttackTips.Alive())
            mOutOfAttackTips = ResourcesManager.Load(TipTemplate);
        if (mOutOfAttackTips is not { } tip)
            return;
        tip.Put(stage.mElements);
        var follower = tip.Need<FollowTarget2DTo3D>();
        (follower.mTarget, follower.mFollowTarget, follower.mOffset) = (Node, tip, Vector3.UnitY * Height);
        follower.mFollow();
        tip.Get<FadeTween>()?.Restart();
    }

    /// <summary>Where the top of the head appears in a layer of the interface.</summary>
    public Vector3 HeadIn(Node? layer) => SeenFrom(layer) + new Vector3(Lunge, Height, 0);

    // The bar goes along when the actor grows or leaps where it stands, and stays up when it only ducks to a tap.
    protected override void OnLate()
    {
        if (mBlood != null && (IsGrowing || Height > _barsPlace.Height || Leap != _barsPlace.Leap))
            updateBloodPos();
    }

    /// <summary>Where the actor's feet appear in a layer of the interface.</summary>
    private Vector3 SeenFrom(Node? layer) => ScreenElements.getInstance is { } stage
        ? ScreenPlaces.get3dTo2D(Node, layer, stage.mCamera2d, stage.mCameraMove)
        : ScreenPlaces.get3dTo2D(Node, layer, AppConfig.Instance.camera2D, AppConfig.Instance.camera3D);

    private void AttachBar(Node bar)
    {
        mBloodSlider = bar.Get<Slider>();
        m_BloodSlider = bar.Below<BloodSlider>(hidden: true).FirstOrDefault();
        _fill = bar.Find("bg/fg")?.Get<Picture>();
        _choose = bar.Find("bg/choose");
        (_figure, _ground) = (animator?.Node.Find("figure"), animator?.Node.Position.Y ?? 0);
        mBossBloodNumber = bar.Find("bg/number")?.Get<Label>();
        mBossBloodPercent = bar.Find("bg/percent")?.Get<Label>();
        mBossBloodPercent?.Text = "100%";
        var data = foeControl?.foeData;
        if (data?.attribute_FoeData is { foeAttribute: { } attribute } life)
            mBossBloodNumber?.Text = LifeText(attribute.Hp, life.maxLife);

        var vocation = PveType switch
        {
            RoleEnum.PVE_Foe => data?.basic_FoeData?.VocationType,
            RoleEnum.PVE_Role => monsterDBNode?.vocationType,
            _ => null,
        };
        if (vocation is >= 1 and <= 3)
            bar.Find(VocationMarks[vocation.Value - 1])?.Shown = true;
    }

    private void TakeTowerBar()
    {
        isToWerLeft = IsOwnSide;
        if (mBlood == null && ScreenElements.getInstance is { } stage)
            mBlood = isToWerLeft ? stage.mMyTowerBlood : stage.mEnenmyBlood;
    }

    private void ShowLife(float life, float most)
    {
        roleHpPersent = most > 0 ? life / most : 0;
        mBloodSlider?.Value = roleHpPersent;
        _fill?.Amount = roleHpPersent;
        m_BloodSlider?.SetValue(roleHpPersent);
        mBossBloodNumber?.Text = LifeText(life, most);
        mBossBloodPercent?.Text = (life > 0 && most > 0 ? Math.Max(1, (int)(life * 100 / most)) : 0) + "%";
    }

    private static string LifeText(float life, float most) => $"{(long)MathF.Ceiling(life)}/{(long)MathF.Ceiling(most)}";
}
