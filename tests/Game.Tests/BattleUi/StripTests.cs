namespace Lantern.Game.Tests;

/// <summary>The strips at both sides of a level's HUD.</summary>
public class StripTests : BattlePlayThrough
{
    private static BattleUIPVE Panel => Find("m_pveObject").Get<BattleUIPVE>()!;

    [Theory]
    [InlineData(1001, true, true, true)]
    [InlineData(1003, true, true, false)]
    [InlineData(1001, false, false, false)]
    public void TheStripsMakeWayByLevelAndSoundSet(int level, bool newSounds, bool headsGo, bool skillsGo)
    {
        NewRoleInTheWorld();
        GameMusicSpace.Static_IsPlayNewSound = newSounds;
        OpenLevel(level);
        EnterLevel(level);
        BringPassiveSkill();
        Play(3.5f);
        Assert.Equal((headsGo, skillsGo), (IsOffScreen("heads"), IsOffScreen("m_IconItemView")));
        Assert.Equal([headsGo], BarsOverHeads());
        Tap("m_iconButton");
        Play(1);
        Assert.Equal(!headsGo, IsOffScreen("heads"));
        Assert.Equal([!headsGo], BarsOverHeads());

        IEnumerable<bool> BarsOverHeads() =>
            Fight.mys.Where(own => own is { IsPlayerUnit: false, mBlood: not null }).Select(own => own.mBlood!.Shown).Distinct();
        bool IsOffScreen(string strip) => Stage.ScreenPoint(Find(strip)).X is < 0 or > 1280;
    }

    [Fact]
    public void AHeadFollowsItsUnitThroughItsFallAndReturn()
    {
        NewRoleInTheWorld();
        OpenLevel(1003);
        EnterLevel(1003);
        Play(0.2f);
        var soldier = Fight.mys.Find(own => own.mEntity is SoldierEntity)!;
        var (head, life) = (Panel.itemMap[soldier.mEntity!.getUnitID()], soldier.foeControl!.foeData!.attribute_FoeData);
        Assert.Equal(Fight.mys.Count - 1, Panel.itemMap.Count);
        Tap(head.Node);
        Assert.Same(soldier, RoleProbe.Instance.wantFirstRole);

        life.ChangeLife(-life.maxLife / 2);
        Assert.Equal(0.5f, head.m_progressBar.Value, 0.01f);
        life.ChangeLife(-life.maxLife);
        Assert.True(head.m_dieObj.Shown);
        Until(() => !soldier.mEntity.isClientDead(), 30);
        Assert.Equal((false, 1, true), (head.m_dieObj.Shown, head.m_progressBar.Value, soldier.mBlood!.Shown));
    }

    [Fact]
    public void AListedLevelCanBeSkipped()
    {
        NewRoleInTheWorld();
        ConfigManager.Instance.GetConfigureNodeByName("SkipOffTheCard")!.parameter = "1001";
        EnterLevel(1001);
        Tap("m_passButton");
        Until(() => Verdict == true, 5);
    }
}
