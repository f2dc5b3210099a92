namespace Lantern.Game.Tests;

/// <summary>What the layers below the features ask of them by an event. Nobody would notice at the place that asks if none heard it.</summary>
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
