namespace Lantern.Game.Tests;

/// <summary>What a level's foe does when it is thrown, held, given orders or made to speak.</summary>
public class LevelUnitTests : WalkInLevelTest
{
    private readonly FoeControl _foe;

    public LevelUnitTests()
    {
        Enter(Waves, playerLevel: 6);
        _foe = Foes[1];
        Until(() => _foe.X == 1900);
    }

    [Fact]
    public void AFoeThatWalkedInLungesAtTheArmyAndNotAwayFromIt()
    {
        Until(() => _foe.role!.Lunge < -50);
        Assert.Equal(_foe.X + _foe.role!.Lunge, _foe.role.animator!.Node.WorldPosition.X - _foe.Node.WorldPosition.X + _foe.X, 1f);
    }

    [Fact]
    public void AFoeMovesToTheBeatAgainAsSoonAsItsBlowIsOver()
    {
        _foe.DisableBehaviorTree(false);
        _foe.PlayActionWithAnimationState(RoleMotionType.attack);
        Until(() => _foe.mCurrentAction == "idle");
    }

    [Fact]
    public void AThrownFoeLandsWalksBackAndFightsOn()
    {
        _foe.launchAttack(new Vector3(4000, 25000, 0));
        Play(0.3f);
        Assert.True(_foe.Node.Position.Y > Role.GroundY + 20);
        Until(() => !_foe.isLaunchAttack);
        Assert.NotEqual(1900, _foe.X);
        var blows = _foe.attackTimes;
        Until(() => _foe.attackTimes > blows);
        Assert.Equal(new Vector3(1900, Role.GroundY, 0), _foe.Node.Position);
    }

    [Fact]
    public void AFoeKilledInTheAirCountsOnceAndGoesWhenItLands()
    {
        _foe.launchAttack(new Vector3(0, 25000, 0));
        WoundTo(_foe, 0);
        _foe.enemyDeath(0);
        Play(0.3f);
        Assert.True(_foe.Alive());
        Until(() => !_foe.Alive());
        Assert.Equal((1, 1), (Registry.totalKillMonster, Registry.SuccessDeathTimes));
    }

    [Theory, InlineData(BuffBase.Dizzy), InlineData(BuffBase.Frozen)]
    public void AHeldFoeStrikesNobodyUntilItIsLetGo(string hold)
    {
        var partnerSkills = Enumerable.Range(3011, 34).SelectMany(partner => Enumerable.Range(partner * 100 + 1, 9));
        var buff = partnerSkills.First(id => SkillSystem.getInstance.getBuffDBNodeByID(id)?.Action == hold);
        Until(() => _foe.attackTimes > 0);
        Play(1.5f);
        var blows = _foe.attackTimes;
        _foe.AddBuffer(new BufferData(buff, 1, 0), Fight.mys[0].foeControl, _foe.role, null);
        Play(1.2f);
        Assert.Equal(blows, _foe.attackTimes);
        Until(() => _foe.attackTimes > blows);
    }

    [Fact]
    public void TheFrontOfARowChasesAndTheOthersQueue()
    {
        var front = Foes[0];
        Until(() => front.X == 1720);
        foreach (var sleeper in Foes.Skip(2)) Registry.closeAttackType.RemoveAttackTypeFight(sleeper.MyScriptsCollection);
        foreach (var foe in new[] { front, _foe })
        {
            foe.DisableBehaviorTree(false);
            foe.Move();
        }
        Until(() => !_foe.IsMoving);
        Assert.Equal(1720 + 80, _foe.X);
        Until(() => front.X == Fight.mys.Max(own => own.X));
    }

    [Theory]
    [InlineData("""<IsHp Type="Less" m_Value="101"/>""", true)]
    [InlineData("""<all><MonsterAttackOnlyOneTime/><IsSuccessCount Count="0"/></all>""", false)]
    [InlineData("""<IsHasNotBuff/>""", true)]
    [InlineData("""<IsBuffAction distance="2000" Count="0"/>""", false)]
    [InlineData("""<IsBuffAction distance="2000" condition="Without" ConditionBuffId="1"/>""", true)]
    [InlineData("""<IsDistanceFromTeam1 distance="900"/>""", true)]
    [InlineData("""<IsDistanceFromTeam1 distance="900" m_orientation="right"/>""", false)]
    [InlineData("""<IsDistanceYourself type="Friend" distance="100"/>""", false)]
    [InlineData("""<MonsterCanAttackObject viewDistance="100"/>""", false)]
    [InlineData("""<MonsterCanSeeObject isGlobalWaitTime="true" globalWaitTime="2"/>""", false)]
    [InlineData("""<IsEnemyDeath UUID="20011-0"/>""", false)]
    [InlineData("""<IsEnemyDeath UUID="nobody"/>""", true)]
    [InlineData("""<IsThreadId Type="Equal"/>""", false)]
    [InlineData("""<all><NotifyTeamAction roleState="PoFang"/><MonsterCanPfAttack/><not><MonsterCanDefend/></not></all>""", true)]
    [InlineData("""<all><BeginAttackedEnd/><IsBeingAttacked/></all>""", false)]
    [InlineData("""
        <all>
          <not><Weight MyWeight="3" CurrentWeight="$At" RandomWeight="4"/></not>
          <Weight MyWeight="1" CurrentWeight="$At" RandomWeight="4"/>
        </all>
        """, true)]
    public void ChecksAnswer(string check, bool holds)
    {
        _foe.DisableBehaviorTree(false);
        RunTree($"""<all>{check}<ChangeLookFace LookType="Rigtht"/></all>""");
        Assert.Equal(holds, _foe.IsRight);
    }

    [Fact]
    public void AWalkKeepsItsFirstGoalAndAShiftLeavesThePuppetInPlace()
    {
        _foe.DisableBehaviorTree(false);
        RunTree("""<repeat count="3"><all><Walk MoveSpeed="400" RandomPositonX="-100"/><wait waitTime="0.5"/></all></repeat>""");
        Play(2);
        Assert.Equal(new Vector3(1800, Role.GroundY, 0), _foe.Node.Position);

        var puppet = _foe.role!.animator!.Node;
        var seenAt = puppet.WorldPosition.X;
        RunTree("""<all><MoveAttackPos Offset="100 0 0"/><MoveAttackPos Offset="100 0 0" ResumeTime="1"/></all>""");
        Assert.Equal(1900, _foe.X);
        Assert.Equal(seenAt, puppet.WorldPosition.X, tolerance: 0.1f);
        Play(1.1f);
        Assert.Equal(1800, _foe.X);
    }

    [Fact]
    public void TheLowestMarkPassedIsSaidOnce()
    {
        _foe.foeData!.basic_FoeData!.BubbleCondition = "80|100|101,50|100|102,20|100|103";
        WoundTo(_foe, 0.4f);
        _foe.checkBubble();
        var bubble = StoryDialogueBubble.Of(_foe.role)!;
        Assert.Equal(ConfigManager.Instance.GetBubbleDBNode(102)!.DialogueBubble, bubble.m_dialogueTf.Text);
        _foe.checkBubble();
        Assert.Same(bubble, StoryDialogueBubble.Of(_foe.role));
        Play(3.5f);
        Assert.Null(StoryDialogueBubble.Of(_foe.role));
    }

    [Fact]
    public void SpeechLiesAboveTheBarsAndNumbersOfAFightThatWasEnteredFromOtherPages()
    {
        var hud = UIManager.Instance.GetView(UIBaseType.ScreenModule)!.Node.Get<Panel>()!;
        hud.Depth = 60;
        StoryDialogueBubble.CreateDialogueBubble(_foe.role!, "!", StoryDialogueBubble.Stays, null, false, false);
        Play(0.1f);
        Assert.True(StoryDialogueBubble.Of(_foe.role)!.Node.Get<Panel>()!.FirstQueue > hud.LastQueue);
    }

    [Fact]
    public void ARiddleThatHoldsTheGameLetsGoOnATapAndLeavesItsRowAlone()
    {
        var row = ConfigManager.Instance.GetBubbleDBNode(1)!;
        row.DialogueBubble = "{0}+{1}";
        var node = _foe.Foe_Data_LevelNode!;
        (node.mystery, node.mysteryParams) = ([1, 2], ["2_3"]);
        RunTree("""<all><ShowMysteryContext pauseGame="true" showTime="7"/><ShowMysteryContext/></all>""");
        Play(4.5f);         // without a command

        var bubble = StoryDialogueBubble.Of(_foe.role)!;
        Assert.Equal(("2+3", "{0}+{1}", 0), (bubble.m_dialogueTf.Text, row.DialogueBubble, Now.Scale));
        Stage.Tap(bubble.m_curtain);
        Play(0.1f);
        Assert.Equal(1, Now.Scale);
    }

    [Fact]
    public void AFoeGivesGroundJumpsAndSlidesAsItIsTold()
    {
        _foe.DisableBehaviorTree(false);
        Carry("""<ChangeMoveSpeed isOnlyMoveSpeed="true" speed="900" time="1"/><Back/>""");
        Assert.InRange(_foe.X, 2000, 2199);
        Play(1);
        Assert.NotEqual(900, _foe.MoveSpeed);
        Carry("""<Jump MoveSpeed="900" pos="1950 41 0"/><wait waitTime="1"/>""");
        Assert.Equal((1950, RoleState.Idle), (_foe.X, _foe.role!.mRoleState));
        Carry("""<WalkAction MoveSpeed="900" MoveDistance="-50"/>""");
        Assert.Equal(1900, _foe.X);
        Carry("<WalkBack/>");
        Assert.Equal(Registry.closeAttackType.GetPositionInRow(_foe.MyScriptsCollection!), _foe.X);

        Carry("<PauseAnimator/>");
        Assert.Equal((true, 0), (_foe.isPaused, _foe.role.animator!.Speed));
        Carry("<ResumeAnimator/>");
        Assert.True(!_foe.isPaused && _foe.role.animator.Speed > 0);
    }

    [Fact]
    public void AFoeChangesSidesWithItsBarAndComesBack()
    {
        var (sides, actor) = (RoleProbe.Instance, _foe.role!);
        _foe.DisableBehaviorTree(false);
        Carry("""<SetAttackState/><SetAttackStateByEnemy isUpdate="true"/>""");
        Assert.Equal((false, true, false), (sides.mTeam2.Contains(actor), sides.mTeam4.Contains(actor), sides.mTeam5.Contains(actor)));
        Assert.True(actor.IsOwnSide && actor.mBlood!.Shown);
        Play(6);
        Carry("""<SetAttackStateByEnemy type="NotCanAttack"/>""");
        Assert.Equal((true, false, false), (sides.mTeam2.Contains(actor), actor.IsOwnSide, actor.mBlood.Shown));
        Carry("<EnemyDeath/>", ends: false);
        Assert.False(_foe.Alive());
        Assert.Empty(Errors);
    }

    [Fact]
    public void SwitchesGiveAndTakeBuffsSkillsAndPushes()
    {
        const int daze = 900501, spearThrust = 200101;
        _foe.DisableBehaviorTree(false);
        var buff = _foe.Node.Add<AddBuff>();
        (buff.buffId, buff.Addbuff) = (daze, true);
        Carry($"""<wait waitTime="0.1"/><IsHasBuff bufferId="{daze}"/><IsDizzy/><RemoveBuff buffID="{daze}"/><not><IsDizzy/></not>""");

        var (skill, blows) = (_foe.Node.Add<AddSkill>(), _foe.attackTimes);
        (skill.Id, skill.Add, skill.Play) = (spearThrust, true, true);
        Until(() => _foe.attackTimes > blows);
        Assert.Equal(spearThrust, _foe.currentSkill!.skillDBNode!.Id);

        var push = _foe.Node.Add<AddForce>();
        (push.force, push.giveForce) = (new Vector3(0, 25000, 0), true);
        Until(() => _foe.isLaunchAttack, seconds: 1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void GoodsAreAllottedOnceAndOnlyWhileThePoolHasThem()
    {
        var item = ConfigManager.Instance.getDropCheckById(1)!.InfoList[0];
        PVEManager.Instance.enterCopyInfo.FoeDrop = new() { [item] = 2 };
        var tree = RunTree("""<all><AllocationItem foeDrop="true" Id="1|1|1"/><AllocationItem foeDrop="true" Id="1"/></all>""");
        Assert.Equal([item, 2], tree.Var<List<int>>("AllocationListInt")!.Value);
    }

    [Fact]
    public void HintsComeOneByOneFromTheUnitsThatTheirRowsName()
    {
        int[] hints = [101, 102];
        foreach (var row in hints.Select(id => ConfigManager.Instance.GetBubbleDBNode(id)!))
            (row.TeamType, row.TargetId) = (2, _foe.Foe_Data_LevelNode_FOEID);
        var bubbles = BubbleControl.getInstance(7);
        bubbles.ShowTaskBubbles([hints[0], -5, hints[1]], inSight: false);
        Play(0.1f);
        foreach (var hint in hints)
        {
            Play(2);
            var said = StoryDialogueBubble.Of(_foe.role)!.m_dialogueTf.Text;
            Assert.Equal(ConfigManager.Instance.GetBubbleDBNode(hint)!.DialogueBubble, said);
        }
        Play(2);
        Assert.Empty(bubbles.getTaskBubbleNodes());
    }

    /// <summary>Runs the tasks one after another; all of them must succeed.</summary>
    private void Carry(string tasks, bool ends = true)
    {
        var tree = RunTree($"""<all>{tasks}<SetCombo Value="1"/></all>""");
        if (ends) Until(() => tree.Var<int>("IsCombo") != null, seconds: 8, what: tasks);
    }

    private Tree RunTree(string tasks)
    {
        var id = $"Trial{(uint)tasks.GetHashCode()}@Tree";
        TestTemplates.Add(id, $"""<template><Tree><var name="At" type="int"/>{tasks}</Tree></template>""");
        var tree = _foe.Node.Add<Tree>();
        tree.Source = id;
        Play(0.05f);
        return tree;
    }
}
