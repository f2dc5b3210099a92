namespace Lantern.Game.Battle.Skills;

/// <summary>The visible side of one buff on one actor: its effect, the motion that it forces, and when the effect hides.</summary>
public class BuffBase(Role? target, BuffDBNode? row)
{
    /// <summary>The actions of buff rows that hold their actor.</summary>
    public const string Dizzy = "dizzy", Frozen = "frozen";

    private const string BASE_BUFF_HIDE = "BASE_BUFF_HIDE", ForcedIdle = "alterIdle", Figure = "figure";

    /// <summary>An effect with this in its name stuns even without an action.</summary>
    private const string StunEffect = "XuanYun2@Effect";

    /// <summary>How long a buff of less than a second may wait for the server to confirm it.</summary>
    private const int ShortBuffWaitSeconds = 15;

    /// <summary>The height of the unit that effects are drawn for.</summary>
    private const float UsualHeight = 170;

    /// <summary>How wide a block of ice for that unit is.</summary>
    private const float BlockWidth = 165;

    /// <summary>The actor; null once the view has been returned for reuse.</summary>
    public Role? mTarget = target;

    public BuffDBNode? mBuffVo = row;

    private float validTime = -1;
    private bool _isPre;
    private Node? mEffectTargetTmp;
    private WeatherEffectItem? m_weatherEffcet;

    /// <summary>Added before the server has confirmed it.</summary>
    public bool isPre
    {
        get => _isPre;
        set
        {
            _isPre = value;
            if (value) validTime = Now.Game;
        }
    }

    public Node? mEffectTarget => mEffectTargetTmp.Alive() ? mEffectTargetTmp : null;

    /// <summary>The effect is one of a called weather: it follows the actor but does not turn with it.</summary>
    public bool isFps => m_weatherEffcet is { IsOnlyPlayAnimation: false };

    /// <summary>False for a view that the server has not confirmed in time; such a view is also removed from its actor.</summary>
    public bool isValid(int level)
    {
        if (mBuffVo == null) return false;
        var seconds = mBuffVo.getTime() / 1000;
        if (!isPre || Now.Game - validTime < (seconds < 1 ? ShortBuffWaitSeconds : seconds)) return true;
        mTarget?.mRemoveBuff(mBuffVo.Id);
        return false;
    }

    public virtual void mPlay(int level)
    {
        addEffect();
        freshEndTime(level);
    }

    public void freshEndTime(int level)
    {
        if (mBuffVo?.getEndFlag((int)BufferEnum.BuffEndType.BuffTimeEnd) != true || mBuffVo.getPlayTime(level) is not (> 0 and var ms))
            return;
        StopHideTimer();
        LoopListener.getInstance?.addTimeLoopListener(BASE_BUFF_HIDE, ms / 1000f, hide, 1, null, false);
    }

    private void StopHideTimer() => LoopListener.getInstance?.removeTimeLoopListener(BASE_BUFF_HIDE, hide, true);

    public void hide(object? payload = null)
    {
        StopHideTimer();
        mEffectTarget?.Shown = false;
    }

    public virtual void complete()
    {
        if (mBuffVo is not { magicId.Length: > 0 }) return;
        mEffectTargetTmp = ResourcesManager.Load3(mBuffVo.magicId, false);
        m_weatherEffcet = mEffectTargetTmp?.Get<WeatherEffectItem>();
    }

    /// <summary>Shows the effect; a buff without one does not force its action either.</summary>
    public virtual void addEffect()
    {
        if (mEffectTarget == null) complete();
        if (mEffectTarget is not { } effect || mBuffVo == null || !mTarget.Alive()) return;
        effect.Shown = false;
        addPos();
        effect.Shown = !GameData.mainScene;     // on the city's map it would cover the name of the monster's level
        ForceAction();
    }

    /// <summary>Stuns, freezes or interrupts the actor, as the row asks.</summary>
    internal void ForceAction()
    {
        if (mEffectTarget is not { } effect || mBuffVo == null || !mTarget.Alive()) return;
        var (action, unit) = (mBuffVo.Action, mTarget.Unit());
        if (action.Length > 0 && (Combat.IsRelayed || unit?.pveRoleType == PVERoleType.Role))
        {
            Force(mTarget, action);
        }
        else if (!Combat.IsRelayed && mTarget.mEntity is not NpcEntity)
        {
            if (action.Length > 0 ? action == Dizzy : effect.Name.Contains(StunEffect, StringComparison.Ordinal)) unit?.breakSkill(true);
        }
    }

    private static void Force(Role role, string action)
    {
        if (role.mRoleState == RoleState.Death) return;
        if (action == ForcedIdle)
        {
            if (!role.isPlayMotion("skill") && !role.isPlayMotion("attack")) return;
            role.mRoleBaseAI?.mAlterIdle();
        }
        else if (role.mRoleState != RoleState.frozen && (action is not (Dizzy or Frozen) || role.mEntity is not NpcEntity))
        {
            role.mEntity?.stopMove(true, true);
            if (action is Dizzy or Frozen) role.setRoleState(action == Dizzy ? RoleState.Dizzy : RoleState.frozen, true, false);
            if (action == Frozen) role.animator?.Speed = 0;
            else role.playMotion(action);
        }
        role.breakSkill();
    }

    /// <summary>Puts the effect on the actor's middle. Ice goes onto the figure itself, which a blow may have moved from there.</summary>
    public void addPos()
    {
        if (mEffectTarget is not { } effect || !mTarget.Alive()) return;
        if (isFps)
        {
            (m_weatherEffcet!.effectParent.m_parent, m_weatherEffcet.effectParent.offset) = (mTarget.Node, Vector3.UnitY * mTarget.Middle);
            effect.Put(ScreenElements.getInstance?.mWeatherEffectSpace);
            return;
        }
        effect.Put(mTarget.Node);
        // The effect is scaled with the actor's node, and the actor's measures include that scale already.
        var size = MathF.Max(0.01f, mTarget.Node.Scale.Y);
        effect.Position = Vector3.UnitY * mTarget.Middle / size;
        effect.Scale = new Vector3(mTarget.BodyHeight / size / UsualHeight);
        if (mBuffVo!.Action == Frozen) EncaseFigure(effect);
    }

    // A blow may have moved the figure and turned it, so that it looks very narrow. The block of ice still covers the whole unit.
    private void EncaseFigure(Node effect)
    {
        if (mTarget!.animator?.Node is not { } puppet || puppet.Find(Figure) is not { } figure) return;
        var (up, size) = ((effect.Position.Y - puppet.Position.Y) / puppet.Scale.Y, effect.Scale / puppet.Scale);
        var least = (mTarget.Node.Find("shadow")?.Get<Picture>()?.Width ?? 0) / BlockWidth / puppet.Scale.X;
        effect.Put(figure);
        effect.Position = Vector3.UnitY * up;
        effect.Scale = size with { X = MathF.Max(MathF.Abs(size.X), MathF.Abs(least)) / MathF.Max(0.1f, MathF.Abs(figure.Scale.X)) };
    }

    /// <summary>Takes the view off its actor; the factory will use it again.</summary>
    public virtual void mBackBuff()
    {
        hide();
        if (mTarget != null && mBuffVo != null)
        {
            mTarget.mRemoveBuff(mBuffVo.Id);
            VictoryModuleVo.Instance.Cheak007(mTarget, mBuffVo);
        }
        mTarget = null;
    }

    public void stopBuff()
    {
        hide();
        mTarget = null;
    }

    public virtual void removeEffect()
    {
        if (mEffectTarget is not { } effect) return;
        effect.Destroy();
        mEffectTargetTmp = null;
        if (mBuffVo != null) LoadManager.getInstance.remove(mBuffVo.magicId, true, false);
    }

    public virtual void dispose()
    {
        stopBuff();
        removeEffect();
        mBuffVo = null;
    }
}
