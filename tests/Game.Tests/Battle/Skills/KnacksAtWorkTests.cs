namespace Lantern.Game.Tests;

/// <summary>Each knack in a level: what sets it off, and what the unit then does by itself.</summary>
public class KnacksAtWorkTests : BattlePlayThrough
{
    private static Role Drummer => Fight.mys.First(own => own.IsPlayerUnit);
    private static Role Soldier => Fight.mys.First(own => own.mEntity is SoldierEntity);
    private static Role Partner => Fight.mys.First(own => own.mEntity is HeroEntity);
    private static Role Leader => Fight.enemys.MaxBy(foe => LifeOf(foe).maxLife)!;
    private static Role Summon => Fight.enemys.First(foe => foe != Leader);

    [Fact]
    public void Partners()
    {
        Enter(1005);
        See(401101, Partner, () => Tell(Drummer, RoleState.CriSkill, Summon), () => Lost(Summon) > 0 && Lost(Leader) == 0);
        var life = LifeOf(Soldier).maxLife;
        See(401201, Partner, null, () => LifeOf(Soldier).maxLife >= 1.02f * life);
        See(401301, Partner, () => Thrice(() => Tell(Partner, RoleState.HasAttack, Summon)), () => Summon.IsHeld && !Leader.IsHeld);
        See(401401, Partner, () => Tell(Drummer, RoleState.CriSkill, Leader),
            () => RowOf(Soldier).phyDam > 0 && RowOf(Drummer).phyDam == 0);
        See(402101, Partner, () => Tell(Partner, RoleState.HasAttack, Summon), () => Summon.isLaunchAttack);
        See(402201, Partner, () => Strike(Leader, Drummer), () => Lost(Leader) > 0);
        See(402301, Partner, () => Thrice(() => Tell(Partner, RoleState.HasAttack, Summon)), () => Lost(Summon) > 0);
        See(402401, Partner, () => Give(Soldier, 67, "-0.5", "Type:2 Time:9000"), () => !Soldier.hasBuff(67));
        See(403101, Partner, () => Twice(() => Strike(Drummer, Leader)), () => RowOf(Drummer).DamageAdd >= 0.3f);
        See(403201, Partner, () => Strike(Leader, Drummer), () => Lost(Drummer) == 0 && !Drummer.hasBuff(403201));
        See(403301, Partner, () => Tell(Partner, RoleState.HasAttack, Summon), () => Summon.hasBuff(403301) && !Leader.hasBuff(403301));
        See(403401, Partner, () => Fell(Drummer), () => Verdict == null && LifeOf(Drummer).GetLifePercent() is > 0.1f and < 0.2f);
        See(404101, Partner, null, () => RowOf(Drummer).DamageAdd >= 0.12f);
        See(404201, Partner, null, () => RowOf(Soldier).IceRes >= 0.08f);
        Learn(401101, Partner);
        See(404301, Partner, () => Wound(Soldier, 0.5f), () => Lost(Leader) > 0);
        See(404401, Partner, () => Give(Summon, 97, "0.5", "Type:43 Time:9000"), () => !Summon.hasBuff(97));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Soldiers()
    {
        Enter(1005);
        See(300101, Soldier, () => RowOf(Leader).Df = 1000, () => Soldier.hasBuff(300101));
        See(300201, Soldier, () => Tell(Leader, RoleState.Attack, Soldier), () => Soldier.hasBuff(300201));
        See(300202, Soldier, () => RoleProbe.Instance.changeFirstRole(Soldier), () => Drummer.hasBuff(300202));
        See(300301, Soldier, () => Tell(Soldier, RoleState.Parry, Soldier, by: Summon), () => Lost(Summon) > 0 && Lost(Leader) == 0);
        See(300401, Soldier, () => Wound(Summon, 0.2f), () => Lost(Summon) > 0.81f * LifeOf(Summon).maxLife);
        See(300501, Soldier, () => RoleProbe.Instance.changeFirstRole(Soldier), () => RowOf(Soldier).DamageAdd >= 0.2f);
        See(300601, Soldier, () => Give(Summon, 73, "0", "Type:5 Time:3000"), () => Lost(Summon) > 0 && Lost(Leader) == 0);
        See(300701, Soldier, () => Heal(Drummer), () => Drummer.foeControl!.foeData!.bufferList.Sum(buff => buff.shield) > 0);
        See(300801, Soldier, () => RoleProbe.Instance.changePos(Soldier, out _, true, false, true, 1), () => Drummer.hasBuff(300801));
        Assert.Empty(Errors);
    }

    [Fact]
    public void ASizeOutlastsTheFeverAndIsTakenBackWhole()
    {
        Enter(1005);
        var usual = Soldier.Node.Scale.Y;
        GameData.pianoController!.SetFeverState(true);
        Play(0.5f);
        Give(Soldier, 58, "1.5", "Type:2 Time:3000");
        Play(1);
        Assert.Equal(1.5f * GameData.feverScale * usual, Soldier.Node.Scale.Y, 0.01f);
        GameData.pianoController!.SetFeverState(false);
        Play(1.2f);
        Assert.Equal(1.5f * usual, Soldier.Node.Scale.Y, 0.01f);
        Until(() => !Soldier.hasBuff(58));
        Play(0.1f);
        Assert.Equal(usual, Soldier.Node.Scale.Y, 0.01f);
    }

    [Fact]
    public void TheArmyCheersInItsUsualSize()
    {
        Enter(1005);
        var usual = Soldier.Node.Scale.Y;
        Give(Soldier, 58, "0.8", "Type:2 Time:3000");
        Assert.Equal(0.8f * usual, Soldier.Node.Scale.Y, 0.01f);
        DecideForUs();
        PVEObjectsManager.Instance.ShowVictory(null);
        Assert.Equal(usual, Soldier.Node.Scale.Y, 0.01f);
    }

    [Fact]
    public void Foes()
    {
        Enter(1005);
        SeeBlow(501303, () => Drummer.hasBuff(501303) && DodgesOffIts(501303));
        SeeBlow(501503, () => RowOf(Soldier).DefAdd < 0);
        See(510202, Leader, null, () => Drummer.musicPlayTimeScale > 1);
        SeeBlow(510203, () => Soldier.hasBuff(510203));
        SeeBlow(502203, () => Soldier.hasBuff(502203));
        See(502202, Leader, () =>
        {
            Leader.foeControl!.attackTimes = 0;
            for (var blow = 1; blow <= 20; blow++) // some miss
            {
                Wound(Soldier, 1);
                Strike(Leader, Soldier);
                if (blow == 4) Assert.Equal(0, RowOf(Leader).DamageAdd, 0.01f);
            }
        }, () => RowOf(Leader).DamageAdd >= 0.2f);
        SeeBlow(502303, () => Drummer.hasBuff(502303));
        See(502402, Leader, null, () => RowOf(Leader).DefAdd >= 0.75f);
        SeeBlow(502503, () => Summon.hasBuff(5025031), () => Wound(Summon, 0.5f));
        See(510302, Leader, () => { Wound(Leader, 0.5f); Strike(Leader, Soldier); }, () => Lost(Leader) < LifeOf(Leader).maxLife / 2);
        SeeBlow(510303, () => Fight.mys.Exists(own => !own.hasBuff(72)),
            () => Fight.mys.ForEach(own => Give(own, 72, "0.1", "Type:1 Time:9000")));
        SeeBlow(503103, () => RowOf(Soldier).CDInc > 0);
        SeeBlow(503203, () => Fight.mys.Exists(own => own.isLaunchAttack), tries: 40);
        SeeBlow(503303, () => Fight.mys.Exists(own => RowOf(own).atkAdd < 0), tries: 30);
        See(503402, Leader, null, () => Leader.hasBuff(503402) && HurtsToStrike(Leader));
        See(503502, Leader, () => Wound(Summon, 0.5f), () => Lost(Summon) < LifeOf(Summon).maxLife / 2);
        See(503602, Leader, null, () => RowOf(Leader).DefAdd > 0, seconds: 8);
        See(510402, Leader, () => Wound(Leader, 0.4f), () => RowOf(Leader).DamageAdd >= 1);
        See(510602, Leader, () => Strike(Soldier, Leader), () => Lost(Soldier) > 0);
        SeeBlow(504303, () => Drummer.hasBuff(504303) && PaysItsBill(Drummer));
        See(504402, Leader, () => Strike(Drummer, Leader), () => Lost(Leader) > 0);
        See(504502, Leader, () => Give(Summon, 67, "-0.5", "Type:2 Time:9000"), () => !Summon.hasBuff(67));
        SeeBlow(504603, () => RowOf(Soldier).healEff < 0);
        See(510502, Leader, null, () => RowOf(Soldier).atkAdd < 0);
        See(510702, Leader, () => Until(() => Drummer.musicPlayTimeScale > 1), () => Drummer.musicPlayTimeScale < 1, seconds: 9);
        See(510802, Leader, () => Give(Drummer, 72, "0.1", "Type:1 Time:9000"),
            () => Drummer.musicPlayTimeScale < 1 && !Drummer.hasBuff(72));
        See(501402, Leader, () =>
        {
            Give(Leader, 97, "0.1", "Type:43 Time:9000");
            Strike(Soldier, Leader);
        }, () => Summon.hasBuff(501402));
        See(501602, Leader, () => Summon.foeControl!.AddBuffer(new BufferData(302104, 1, 0), Soldier.foeControl, Summon, null),
            () => !Summon.IsHeld);
        See(502602, Leader, () => Tell(Summon, RoleState.HasAttack, Soldier), () => Summon.hasBuff(502602));
        See(504102, Leader, () => Give(Leader, 67, "-0.5", "Type:2 Time:9000"), () => Leader.hasBuff(504102));
        See(504202, Leader, () => Strike(Drummer, Leader), () => Drummer.hasBuff(504202) && !Soldier.hasBuff(504202));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Habits()
    {
        Enter(2006); // with a sun that can be sent home
        See(510113, Leader, () => Play(6), () => RowOf(Leader).atkAdd >= 0.2f);
        See(510120, Leader, () => { Wound(Leader, 0.5f); Play(6); }, () => LifeOf(Leader).GetLifePercent() > 0.55f
            && Stage.Root.Below<StoryDialogueBubble>().Exists(bubble => bubble.m_dialogueTf.Text.Contains("四轮没热场")));
        See(510111, Leader, () => Wound(Leader, 0.2f), () => LifeOf(Leader).GetLifePercent() > 0.35f);
        See(510112, Leader, () => Thrice(() => Drum(Pad.Attack)), () => Leader.hasBuff(510112));
        See(510114, Leader, () => { Wound(Leader, 0.5f); Strike(Leader, Soldier); }, () => LifeOf(Leader).GetLifePercent() > 0.5f);
        See(510115, Leader, () => Give(Leader, 67, "-0.5", "Type:2 Time:9000"), () => !Leader.hasBuff(67));
        See(510116, Leader, () =>
        {
            Strike(Drummer, Leader);
            Assert.Equal(0, Lost(Leader));
            Assert.Contains(StageNote.Shown, note => note.text.Contains("冰里的人"));
            Thrice(() => Drum(Pad.Break));
        }, () => !Leader.hasBuff(510116));
        See(510117, Leader, () => Fell(Leader), () => LifeOf(Leader).GetLifePercent() is > 0.2f and < 0.4f);
        See(510118, Leader, () => Thrice(() => Tell(Leader, RoleState.HasAttack, Soldier)), () => Soldier.IsHeld);
        See(510119, Leader, () =>
        {
            Tell(Leader, RoleState.HasAttack, Soldier);
            Play(0.1f);
        }, () => ChangeWeather.Standing.Count == 0, seconds: 9);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Things()
    {
        Enter(1005);
        RowOf(Drummer).Df = 100;
        var (defence, life, size) = (RowOf(Drummer).Df, LifeOf(Drummer).maxLife, Drummer.Node.Scale.Y);
        See(710101, Drummer, null, () => RowOf(Drummer).Df > defence);
        See(710201, Drummer, () => Strike(Leader, Drummer), () => RowOf(Drummer).Dodge >= 0.08f);
        See(710301, Drummer, () => Wound(Drummer, 0.3f), () => LifeOf(Drummer).maxLife > life);
        See(710401, Drummer, () => Strike(Drummer, Leader), () => Lost(Leader) > 0);
        See(710501, Drummer, () =>
        {
            Wound(Drummer, 0.5f);
            Strike(Drummer, Leader);
        }, () => Lost(Drummer) < life / 2);
        See(720101, Drummer, null, () => LifeOf(Drummer).maxLife == life + 60);
        See(720201, Drummer, null, () => Drummer.Node.Scale.Y < size && RowOf(Drummer).Df > defence);
        See(720501, Drummer, null, () => Fight.enemys.Exists(foe => Lost(foe) > 0));
        // The army's pace is only set when a unit joins or leaves.
        See(720301, Drummer, RoleProbe.Instance.updateTeam1Speed, () => Drummer.moveTimeScale > 1.09f);
        See(720601, Drummer, RoleProbe.Instance.updateTeam1Speed, () => Drummer.movebackTimeScale > 1.19f);
        See(300502, Soldier, RoleProbe.Instance.updateTeam1Speed, () => Soldier.moveTimeScale > 1.14f);
        See(720701, Drummer, null, () => Drummer.Node.Scale.Y > size);
        See(800105, Drummer, null, () => Drummer.hasBuff(800105));
        See(800305, Drummer, () => Strike(Drummer, Leader), () => Lost(Leader) > 0);
        Assert.Empty(Errors);
    }

    /// <summary>On a road the foes come from beyond the screen's edge, and have no cards.</summary>
    [Fact]
    public void OnARoad()
    {
        Enter(2001, rest: 0);
        var soldiers = Fight.mys.FindAll(own => own.mEntity is SoldierEntity);
        Learn(720501, Drummer);
        soldiers.ForEach(soldier => Learn(300201, soldier));
        Until(() => RoleProbe.Instance.mTeam2.Exists(foe => foe.hasBuff(720501)), seconds: 8, what: "the vase");
        Until(() => soldiers.Exists(soldier => soldier.hasBuff(300201)), seconds: 15, what: "the shield");
        Assert.Empty(Errors);
    }

    /// <summary>The ultimates that are won: a song for the soldiers, a second turn for everybody, eight blows on the strongest.</summary>
    [Theory, InlineData(110108), InlineData(110208), InlineData(110308)]
    public void AWonUltimateStrikesAsTheOwnOne(int id)
    {
        Enter(1005);
        Learn(id, Drummer);
        Drummer.foeControl!.playAOEskill(Drummer.mSkills[id], (skill, name) => skill.clone(skill, name));
        if (Environment.GetEnvironmentVariable("PICTURES") is { } folder)
        {
            for (var moment = 1; moment <= 6; moment++)
            {
                Play(0.5f);
                SavePicture($"{folder}/{id}-{moment}.png");
            }
        }
        Until(() => Lost(Leader) > 0, seconds: 5);
        Play(3);
        Assert.Equal(id != 110308, Lost(Summon) > 0);
        Assert.Empty(Errors);
    }

    /// <summary>The cards rest, so that only what the test does happens.</summary>
    private void Enter(int level, float rest = 2)
    {
        NewRoleInTheWorld();
        OpenLevel(level);
        EnterLevel(level);
        SkillStage.ReplaceRows();
        FightCardView.validEnemysInFight = FightCardView.validHerosInFight = false;
        FightCardView.validSoldiersInFight = FightCardView.validPlayerInFight = false;
        Play(rest);
    }

    private void SeeBlow(int id, Func<bool> isSeen, Action? before = null, int tries = 1) => See(id, Leader, () =>
    {
        before?.Invoke();
        var skill = Leader.mSkills[id];
        for (var tried = 0; tried < tries && !isSeen(); tried++)
        {
            Heal(Fight.mys);    // a unit that many blows have felled would show nothing any more
            Leader.foeControl!.playAOEskill(skill, skill.clone);
            Play(0.1f);
        }
    }, isSeen);

    private static void Heal(List<Role> side) => side.ForEach(unit => RowOf(unit).Hp = LifeOf(unit).maxLife);

    private void See(int id, Role owner, Action? happens, Func<bool> isSeen, float seconds = 4)
    {
        Heal(Fight.mys);
        Heal(Fight.enemys);
        var skill = Learn(id, owner);
        Play(0.1f);
        happens?.Invoke();
        if (seconds > 4) skill.stopBehaviorTree(MySkillBase.PassiveTree);
        Until(() => isSeen(), seconds, what: $"knack {id}");
        if (Environment.GetEnvironmentVariable("PICTURES") is { } folder) SavePicture($"{folder}/{id}.png");
        skill.stopBehaviorTree(MySkillBase.PassiveTree);
        Play(1.5f);
        foreach (var unit in Fight.mys.Concat(Fight.enemys))
        foreach (var buff in unit.foeControl!.foeData!.bufferList.ToList())
            unit.foeControl.RemoveBuffer(buff.bufferID, 0);
    }

    private static MySkillBase Learn(int id, Role owner)
    {
        owner._loadServerSkill(id);
        var row = SkillSystem.getInstance.getSkillDBNodeBySkillId(id)!;
        row.skillCD = Math.Min(row.skillCD, 1);
        owner._LoadSkill(id, false, false);
        var skill = owner.mSkills[id];
        skill.startBehaviorTree(MySkillBase.PassiveTree);
        if (skill.mSkillDBNode!.SkillType == (int)SkillEnum.SkillType.PassiveSkill) skill.sendFriendAddBuffTargets(false, false, false);
        return skill;
    }

    /// <summary>Sends the notice that a hit sends. The skill is the role's own, or that of "by".</summary>
    private static void Tell(Role role, RoleState state, Role hit, Role? by = null) =>
        role.Node.Send("OnChangeState", new List<object> { state, (by ?? role).mGetDefaultSkill()!, hit });

    private void Twice(Action happens)
    {
        happens();
        Play(0.3f);
        happens();
    }

    private void Thrice(Action happens)
    {
        Twice(happens);
        Play(0.3f);
        happens();
    }

    private static bool HurtsToStrike(Role foe)
    {
        Strike(Soldier, foe);
        return Lost(Soldier) > 0;
    }

    private bool DodgesOffIts(int mark)
    {
        Drum(Pad.Dodge);
        return Fight.mys.TrueForAll(own => !own.hasBuff(mark));
    }

    private static bool PaysItsBill(Role own)
    {
        for (var blows = 0; blows < 5; blows++) Strike(Summon, own);
        return !own.hasBuff(504303);
    }

    private static void Strike(Role from, Role to) =>
        RoleDamege.getInstance.PVEDamageCompute(from.foeControl, to.foeControl, from.mGetDefaultSkill());

    // Rows are cached once they have been read, so each kind has a row of its own.
    private static void Give(Role role, int kind, string parameters, string columns) =>
        role.foeControl!.AddBuffer(SkillStage.Buff(kind, kind, parameters, "CanBeDispelled:1 " + columns), role.foeControl, role, null);

    private static void Heal(Role role) => Give(role, 84, "0.5", "Type:9 EndFlag:7");

    private static void Fell(Role role) => LifeOf(role).ChangeLife(-LifeOf(role).maxLife);

    private static void Wound(Role role, float left) => RowOf(role).Hp = left * LifeOf(role).maxLife;

    private static float Lost(Role role) => LifeOf(role).maxLife - RowOf(role).Hp;

    private static FoeAttributeData LifeOf(Role role) => role.foeControl!.foeData!.attribute_FoeData;

    private static FoeAttribueDBNode RowOf(Role role) => LifeOf(role).foeAttribute;
}
