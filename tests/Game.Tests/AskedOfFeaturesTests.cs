namespace Lantern.Game.Tests;

/// <summary>
/// Events by which lower layers ask the features for something. The code that raises one would not notice if nobody listened.
/// </summary>
public class AskedOfFeaturesTests : PlayThrough
{
    private static readonly string[] Asked =
    [
        BattleUiEvents.CC_SHOW_REWARD, ItemsEvents.CC_SHOW_PARTNER, ItemsEvents.CC_SHOW_PIECE, ItemsEvents.CC_WEAR_AT,
        SoulMasterEvents.CC_LINK_IS_LOCKED, StageEvents.CC_VERDICT, StoryEvents.CC_SHOW_FOE_LESSON, StoryEvents.CC_SHOW_LESSON,
    ];

    [Fact]
    public void SomeFeatureHearsEachOfThem()
    {
        NewRoleInTheWorld();
        Assert.All(Asked, name => Assert.True(DispatchMethod.IsHeard(name), name));
    }
}
