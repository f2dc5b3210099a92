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

    [Fact]
    public void WhenTimeHasRunOutTheReviewStillKnowsTheWoundsOfAll()
    {
        GrownRoleInTheWorld(5, wonThrough: 1003);
        EnterLevel(1004);
        foreach (var soldier in Fight.mys.Where(own => own.mEntity is SoldierEntity))
            soldier.foeControl!.foeData!.attribute_FoeData.foeAttribute.Hp /= 10;
        Fight.endTimer = Now.Game + 1;
        UntilReported();
        Assert.InRange(FightReview.OfTheLast()!.Unhurt, 0.1f, 0.8f);
    }

    [Fact]
    public void AgainstABossTheGaugeSaysHowToUseTheUltimateAndTheReviewKnowsThatNobodyDid()
    {
        GrownRoleInTheWorld(10, wonThrough: 1004);
        EnterLevel(1005);
        Assert.Contains("强敌当前", TextOf("gauge/hint"));
        Drum(Pad.Attack);
        Assert.Contains("按 U", TextOf("gauge/hint"));
        Assert.Equal((true, 0), (FightReview.OfTheLast()!.HasUltimate, FightReview.OfTheLast()!.Ultimates));
    }
}
