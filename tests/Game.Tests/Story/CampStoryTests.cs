namespace Lantern.Game.Tests;

/// <summary>Stories that name the monsters which a level brings on by itself.</summary>
public class CampStoryTests : WalkInLevelTest
{
    [Fact]
    public void AStepFreezesTheWaveUntilALaterOneAndTheCampCountsItsDead()
    {
        Enter(Camp, playerLevel: 20);
        Play(6);
        var camp = OnStage<CampGear>()[0];
        var monster = camp.genMonsters[0];
        StoryDoAnimation.StartPause(new StoryDBNode { TeamType = 2, TargetId = 10000 });
        Assert.True(monster.isPaused);
        StoryObserveUtils.GetObserveAction(new StoryDBNode { TriggerPoint = "11", TriggerType = 7 }).StartStory();
        Until(() => !monster.isPaused, seconds: 1);

        var row = new BattleStoryDBNode { motherType = "14,1", isBuff = -1, isWeather = -1, isRepeat = -1, finishVariable = "1,1" };
        row.Resolve();
        row.uuid = camp.foeControl!.Foe_Data_LevelNode_UUID;
        BattleStoryManager.TypeList[BattleStoryType.DeadCount] = [row];
        monster.EnemyDeath();
        Until(() => BattleStoryManager.GlobalVariables.ContainsKey(1), seconds: 6);
        Assert.Empty(Errors);
    }
}
