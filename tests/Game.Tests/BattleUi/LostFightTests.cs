namespace Lantern.Game.Tests;

public sealed class LostFightTests : BattlePlayThrough
{
    [Fact]
    public void TheReviewKnowsWhereTheDrummerWasHitAndWhoCameAlong()
    {
        GrownRoleInTheWorld(5, wonThrough: 1003);
        EnterLevel(1004);
        Until(() => Fight.drummersWounds.Count > 0, 60, "a wound");
        var review = FightReview.OfTheLast()!;
        Assert.Equal((0, 1, 0), (review.InFront, review.AtTheBack, review.Helpers));
        Assert.InRange(review.Unhurt, 0.3f, 0.999f);
    }
}
