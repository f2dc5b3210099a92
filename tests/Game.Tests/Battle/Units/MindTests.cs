namespace Lantern.Game.Tests;

/// <summary>Each mind of content/templates/battle/roads at work, in the heads of 2001's foes.</summary>
public class MindTests : WalkInLevelTest
{
    private void EnterWith(string minds, string line = "") =>
        EnterRoad("""<include template="RoadRing@01"/>""", $"minds = '{minds}', {line}");

    /// <summary>The sign that hangs over a foe's head.</summary>
    private static string? SignOver(FoeControl foe) => foe.Node.Find("FoeSign@01(Clone)/picture")?.Get<Picture>()?.Name;

    [Fact]
    public void AChargerShowsASignRunsUpStrikesAndWalksHome()
    {
        EnterWith("1:Charger");
        var foe = Foes[0];
        Until(() => SignOver(foe) != null);
        var post = foe.X;
        Play(1.9f);
        Assert.Equal(post, foe.X);
        Until(() => foe.X < post - 100, seconds: 3);
        Assert.Null(SignOver(foe));
        Assert.Equal(foe.foeBehaviorTree!.Var<int>("Near")!.Value, foe.currentSkill!.skillDBNode!.Id);
        Until(() => foe.X == post, seconds: 6);
        Assert.Empty(Errors);
    }
}
