namespace Lantern.Game.Battle.Actors;

/// <summary>The face of a side's shared tree: turns each drum command into orders for the whole army.</summary>
public partial class TeamAIFace : RoleAIFace
{
    /// <summary>For how many seconds of music the stage darkens, and when it may darken again: eight bars later.</summary>
    private const float ShadeSeconds = 3, EightBars = 16;

    /// <summary>Seconds of music after a command: by then, the army has begun to carry it out for the first time.</summary>
    private const float Begun = 1;

    /// <summary>On the music's clock.</summary>
    [Lasts(One.Fight)] private static float _mayDarkenAt;

    public TeamAIFace()
    {
        Offer(doMove, doChangePos);
        DispatchMethod.removeEvent(ActorsEvents.TeamAIFace_Dodage);
        DispatchMethod.registerEvent(ActorsEvents.TeamAIFace_Dodage, OnDodge);
        DispatchMethod.registerEvent(ActorsEvents.TeamAIFace_Jump, OnJump);
        DispatchMethod.registerEvent(ActorsEvents.TeamAIFace_Attack, OnAttack);
    }

    protected override RoleAI? _roleAI => null;

    private static RoleProbe Probe => RoleProbe.Instance;

    /// <summary>The AIs of those members of the face's side that are neither stunned nor fallen.</summary>
    private List<RoleBaseAI> Able => AbleOf(Probe.mGetTeams(data?.mRole));

    private bool LeadsAnArmy => data?.mRole?.PveType == RoleEnum.PVE_Role;

    public override void dispose()
    {
        DispatchMethod.removeEvent(ActorsEvents.TeamAIFace_Dodage, OnDodge);
        DispatchMethod.removeEvent(ActorsEvents.TeamAIFace_Jump, OnJump);
        DispatchMethod.removeEvent(ActorsEvents.TeamAIFace_Attack, OnAttack);
        base.dispose();
    }

    public bool isReady(out List<Role> ready, bool noCheckAction) => Probe.isReady(out ready, -1, noCheckAction);

    public override bool hasEnemyByVision() => Able.OfType<RoleAI>().Any(ai => ai.mGetEnemyByVision() != null);

    public override bool hasEnemyByAttack() => Able.OfType<RoleAI>().Any(ai => ai.mGetEnemyByNear() != null);

    public override bool hasCanAttack() => Able.OfType<RoleAI>().Any(ai => ai.mHasCanAttack());

    public override void doMoveToLeft() => Able.ForEach(ai => ai.mMoveToLeft());

    public override void doMoveToRight() => Able.ForEach(ai => ai.mMoveToRight());

    public override void doWrongBtn() => Able.ForEach(ai => ai.mWrongBtn());

    public override void doAlterIdle() => Able.ForEach(ai => ai.mAlterIdle());

    public override void doDefeed() => Able.ForEach(ai => ai.mDefence());

    public override void doVictory()
    {
        Probe.ccLeader?.mRoleBaseAI?.mVictory();
        Able.ForEach(ai => ai.mVictory());
    }

    public void doMove()
    {
        TakeJudgement();
        if (LeadsAnArmy)
            Muster(RoleState.Move)?.ForEach(ai => ai.mMove(0, true));
    }

    public override void doHappyRun()
    {
        TakeJudgement();
        Muster(RoleState.GodRun)?.ForEach(ai => ai.mHappyRun(true));
    }

    public override void doJump() => doChangePos();

    public void doChangePos()
    {
        TakeJudgement();
        if (LeadsAnArmy && Muster(RoleState.Jump) != null
            && Probe.changePos(data!.mRole!, out var first, isChange: true, isDead: false, needChangePosBuff: true, firstIndex: 1))
            Probe.changeFirstRole(first);
    }

    public override void doDodge()
    {
        TakeJudgement();
        Muster(RoleState.Dodge)?.ForEach(ai => ai.mPlayAction((int)RoleState.Dodge, true));
    }

    public override void doFanji()
    {
        SkillManager.getInstance.mCommondGroupResult = TakeJudgement();
        Order(RoleState.Fanji, ai => ai.mPlayAction((int)RoleState.Fanji, true));
    }

    /// <summary>Attack and break-defence: the drums have left in the skill manager which of the two it is.</summary>
    public override void doAttack()
    {
        var skills = SkillManager.getInstance;
        var (command, judgement) = (skills.mCommondType, TakeJudgement());
        skills.mCommondGroupResult = judgement;
        if (command is AttackSkill or BreakSkill && Order(command == BreakSkill ? RoleState.PoFang : RoleState.Attack, Strike))
            DimTheStage();

        void Strike(RoleBaseAI ai)
        {
            ai.mRole?.mCommondType = command;
            ai.mRole?.mCommondGroupResult = judgement;
            ai.mPlaySkill(true, command);
        }
    }

    public override void doDazhao()
    {
        TakeJudgement();
        if (Muster(RoleState.Dazhao, mustRest: false) != null)
            Probe.ccLeader?.mRoleBaseAI?.mPlayDaZhao();
    }

    public override void doShake()
    {
        TakeJudgement();
        if (GameData.pianoController is not { } drums || drums.shakeObj is not { } tapped || !tapped.Alive())
            return;
        if (GameData.fightType == 0)
        {
            tapped.Send("OnFinish", tapped);
            drums.shakeObj = null;
        }
        else if (tapped.Get<Role>() is { mEntity: NpcEntity, mRoleBaseAI: { } ai } weather)
        {
            // The weather belongs to the side that calls it first.
            weather.Vo.team = Probe.team1Code;
            ai.mPlayAction((int)RoleState.Action, true);
        }
    }

    /// <summary>
    /// Has the army carry out an action; false when it is not ready. In a relayed fight, who is on the way to its place does so on arrival.
    /// </summary>
    private bool Order(RoleState action, Action<RoleBaseAI> order)
    {
        var army = Muster(action);
        army?.ForEach(order);
        if (GameData.IsRelayed)
            Able.FindAll(ai => ai.mRole?.mRoleState == RoleState.AttackBack).ForEach(ai => ai.DoOnArrival(order));
        return army != null;
    }

    /// <summary>Announces an action of the army and returns the members that take part; null when the army is not ready.</summary>
    private List<RoleBaseAI>? Muster(RoleState action, bool mustRest = true)
    {
        if (data == null || !isReady(out var ready, mustRest))
            return null;
        Probe.LastAct = action;
        DispatchMethod.dispatchEvent(ActorsEvents.C_MYROLEDOACTION, action);
        return AbleOf(ready);
    }

    private static List<RoleBaseAI> AbleOf(List<Role> members) =>
        [.. members.Where(role => role.Alive() && role.canPlayAction()).Select(role => role.mRoleBaseAI).OfType<RoleBaseAI>()];

    /// <summary>How well the command was drummed. Before the sides are engaged, commands are not judged and count as normal.</summary>
    private static int TakeJudgement() => GameData.pianoController?.mBattleCommondGroupResult.TryDequeue(out var judgement) == true
        ? judgement
        : (int)BattleCommondGroupResult.NORMAL;

    /// <summary>After a long run of good taps an attack slowly darkens the cloth behind the puppets, and lets it brighten again.</summary>
    private static void DimTheStage()
    {
        if (GameData.pianoController is not { } drums || drums._inputCorrectNum <= PianoInputController.maxScaleNum
            || PianoInputController.MusicClock() < _mayDarkenAt
            || Now.Game > drums.theSameActionTime + PianoInputController.InGameTime(Begun))
            return;
        _mayDarkenAt = PianoInputController.MusicClock() + EightBars;
        ScreenElements.getInstance?.Darken(PianoInputController.InGameTime(ShadeSeconds));
    }

    private void OnDodge(object? payload) => doDodge();

    private void OnJump(object? payload) => doJump();

    private void OnAttack(object? payload) => doAttack();
}
