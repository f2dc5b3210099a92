using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The lines of the tutorial after its first battle, and what levels may ask of them.</summary>
public class GuideLineTests : TutorialPlay
{
    private const int Shop = 49, SoulWeapons = 63, ShopDoor = 2;

    [Fact]
    public void ARiseOverTwoFeaturesShowsBothOnceAlsoAcrossARestart()
    {
        NewRoleInTheWorld();
        RestartAt(GuideVo.Finished, 0);
        OnServer(player => player.Profile.Level = 21);
        UntilShownPastPopups(Shop);
        Settle();
        OnServer(player => Assert.Equal(new GuidePlace(9, 900.0049), player.State<GuideState>().Lines[0]));

        ReturnToTheWorld();
        UntilShownPastPopups(Shop);
        Press("Return");
        UntilShownPastPopups(SoulWeapons);
        Press("Escape");
        Until(() => Line.curSystemGuideId == GuideVo.Finished);
        Settle();

        ReturnToTheWorld();
        Play(3);
        Assert.Null(Step);
    }

    [Fact]
    public void WhoHasGoneThroughADoorIsToldNoMoreThatItIsOpen()
    {
        NewRoleInTheWorld();
        RestartAt(GuideVo.Finished, 0);
        ModulesManager.Visited.Add(Shop);
        OnServer(player => player.Profile.Level = 21);
        Until(() => Step != null);
        UntilShownPastPopups(SoulWeapons);
    }

    [Fact]
    public void ADoorThatWasOpenBeforeItsLevelIsNoNewsThere()
    {
        NewRoleInTheWorld();
        OnServer(player => player.State<UnlockState>().Shown.Add(Shop));
        RestartAt(GuideVo.Finished, 0);
        OnServer(player => player.Profile.Level = 21);
        Until(() => Step != null);
        UntilShownPastPopups(SoulWeapons);
    }

    [Fact]
    public void WhoGoesThroughTheDoorWhileTheWordAboutItWaitsIsNotToldEither()
    {
        NewRoleInTheWorld();
        RestartAt(GuideVo.Finished, 0);
        UIManager.Instance.OpenPanel(UIConfig.CharacterPanel);
        OnServer(player => player.Profile.Level = 12);
        Until(() => Step == Shop);
        ModulesManager.Instance.CommonOpenView(ShopDoor);
        for (var tries = 0; tries < 12; tries++)
        {
            Play(1);
            Assert.False(Line.isPlaying && Step == Shop);
            if (!UIManager.Instance.isOnlyMainView) Press("Escape");
        }
        Assert.Null(Step);
    }

    [Fact]
    public void WhoeverWantsToPlayOnNeedNotWaitForTheNewsOfTheTown()
    {
        NewRoleInTheWorld();
        RestartAt(GuideVo.Finished, 0);
        OnServer(player => player.Profile.Level = 21);
        Until(() =>
        {
            if (!UIManager.Instance.isOnlyMainView) Press("Escape");
            return UIManager.Instance.HasView(UIBaseType.ActiveSystemAnimation);
        });
        Play(1.7f);                                     // the first word about a door is due
        Assert.NotNull(ActiveSystemVo.Instance.Unannounced());
        Press("Return");
        Play(0.5f);
        Press("Return");
        Until(() => Visible("btnStart"), 1);
    }

    [Fact]
    public void TheGiftComesOnceHoweverOftenItsStepRuns()
    {
        NewRoleInTheWorld();
        List<int> owned = [];
        void Count(Player player) => owned.Add(player.Bag.Goods.Sum(goods => goods.Count));
        OnServer(Count);
        for (var run = 0; run < 2; run++)
        {
            OnServer(player => player.State<GuideState>().Lines[7] = new GuidePlace(18, 1801));
            RestartAt(GuideVo.Finished, 0);
            Tap("bagTrans/disc");
            Until(() => GuideVo.Instance(7).curSystemGuideId == GuideVo.Finished);
            OnServer(Count);
        }
        Assert.Equal([0, 1, 1], owned.Select(count => count - owned[0]));
    }

    [Theory]
    [InlineData(3, 307, 308)]
    [InlineData(7, 701, null)]
    public void ALessonThatHasBeenReadDoesNotComeAgain(int guide, int lesson, int? next)
    {
        GrownRoleInTheWorld(8, wonThrough: 1003);
        RestartAt(guide, lesson);
        Until(() => Step == lesson);
        Line.curGuideTarget!.EndGuide(true);
        Settle();
        ReturnToTheWorld();
        Play(1);
        Assert.Equal(next, Step);
    }

    [Fact]
    public void StepsOutsideALineEndOnTheirConditionOrTheirTimeOut()
    {
        NewRoleInTheWorld();
        RestartAt(GuideVo.Finished, 0);
        var bag = Begin(GuideType.WaitTheUIView, view: UIBaseType.BagView);
        var told = Begin(GuideType.WaitTheEvent, "Gong");
        var hurried = Begin(GuideType.WaitTheEvent, "Bell", timeOut: 2);
        var grown = Begin(GuideType.LevelLimit, "2");
        IGuideObserve[] steps = [bag, told, hurried, grown];
        void Ended(params bool[] expected)
        {
            Play(1.2f);
            Assert.Equal(expected, steps.Select(step => step.IsEnd()));
        }

        Tap("bagTrans/disc");
        Ended(false, false, false, false);
        Press("Escape");
        Ended(true, false, true, false);
        Assert.False(DispatchMethod.IsHeard("Bell"));
        DispatchMethod.dispatchEvent("Gong");
        OnServer(player => player.Profile.Level = 2);
        Ended(true, true, true, true);
        Assert.Equal(GuideVo.Finished, Line.curSystemGuideId);

        static IGuideObserve Begin(GuideType kind, string info = "0", UIBaseType view = 0, int timeOut = 0)
        {
            var step = GuideObserveUtils.GetObserveAction(
                new GuideDBNode { guideType = (int)kind, triggerType = "0", triggerInfo = info, viewType = (int)view, timeOut = timeOut });
            step.StartGuide();
            return step;
        }
    }

    [Theory]
    [InlineData(-1, false, false, Status.Success)]
    [InlineData(-1, false, true, Status.Failure)]
    [InlineData(201, false, false, Status.Failure)]
    [InlineData(201, true, false, Status.Success)]
    [InlineData(202, false, false, Status.Success)]
    [InlineData(300, true, false, Status.Failure)]
    public void ATreeAsksWhereTheMainLineStands(int step, bool orLater, bool inverted, Status answer)
    {
        Boot();
        ReachLogin();
        (Line.curSystemGuideId, Line.curSubIndex) = (2, 2);
        Assert.Equal(answer, new IsGuide { guideID = step, big = orLater, isNot = inverted }.OnTick());
    }
}
