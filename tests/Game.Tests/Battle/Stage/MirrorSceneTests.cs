namespace Lantern.Game.Tests;

/// <summary>Figures that stand in for the units of a battle.</summary>
public class MirrorSceneTests : BattlePlayThrough
{
    [Fact]
    public void FiguresActWhileTheUnitsWaitAndThenTheFightGoesOn()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        Play(1);
        var stage = PVEManager.Instance.pveScreenModule!;
        var units = Fight.mys.Concat(Fight.enemys).Where(unit => !unit.isDead()).ToList();
        var places = stage.CloneSpace()!.Children.Select(place => place.Position.X).ToList();
        Assert.All(units, unit => Assert.Contains(unit.X, places));
        Assert.All(units, unit => Assert.False(unit.Node.Active));
        var (land, copy) = (stage.currentBgPrefab!, stage.CloneBackGroud()!);
        Assert.True(copy.Active && !land.Active);

        var foe = Fight.enemys[0].Node.Get<FoeControl>()!.foeData!.basic_FoeData!.Id;
        StoryDoMirrorAnimation.DoMirrorAnimation(new StoryDBNode { TeamType = 1, TargetId = 1, OurAnimation = (int)RoleState.Victory });
        StoryDoMirrorAnimation.DoMirrorAnimation(
            new StoryDBNode { TeamType = 2, TargetId = foe, EnemyAnimation = (int)RoleMotionType.attack });
        Assert.Equal(("victory", "attack"),
            (StoryDoMirrorAnimation.playerControl!.Motion, StoryDoMirrorAnimation.monsterMap[foe][0].Motion));
        Assert.Single(StoryDoMirrorAnimation.mercenaryList, figure => figure.Motion == "victory");
        Play(1);

        stage.CloseCloneSpace();
        Assert.All(units, unit => Assert.True(unit.Node.Active));
        Assert.True(land.Active && !copy.Alive());
        Assert.True(FightOut($"{Pad.Attack} {Pad.Defend}"));
        Assert.Empty(Errors);
    }
}
