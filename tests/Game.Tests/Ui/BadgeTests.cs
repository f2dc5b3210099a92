/*
 * Tests when red badges light up and go out, with real badge nodes on a small stage. The
 * constructor registers Unread as the check for mail, so a test drives that badge through _unread.
 * Dot builds a plain badge and returns the node that it shows or hides; Door builds a button with
 * a badge that a tap may dismiss, read through IsLit. Tests change what a check answers, play 0.3
 * s so that the badges catch up, and then look.
 */
namespace Lantern.Game.Tests;

public class BadgeTests : GameTest
{
    /// <summary>
    /// New for each test, as xunit makes a new instance of the class every time.
    /// </summary>
    private readonly RedPointManager _badges;
    private int _unread;

    public BadgeTests()
    {
        StartInterface();
        // While this flag is set, shown badges don't follow their checks, so the other tests would
        // see nothing change.
        GameData.isLoadingSence = false;
        _badges = new RedPointManager();
        _badges.RegistCallback(RedPointType.MailEntry, Unread);
    }

    /// <summary>
    /// The main view has no check of its own here; it lights only because mail below it does.
    /// </summary>
    [Fact]
    public void BadgesFollowTheirCheckAndCompositesTheirChildren()
    {
        Node mail = Dot(RedPointType.MailEntry), city = Dot(RedPointType.MainViewEntry);
        _unread = 2;
        Play(0.3f);
        Assert.True(mail.Shown && city.Shown);
        _badges.RemoveCallback(RedPointType.MailEntry, Unread);
        Play(0.3f);
        Assert.False(mail.Shown);
    }

    [Fact]
    public void TheBadgeOfARowDoesNotLightTheComposite()
    {
        Node row = Dot(RedPointType.MailEntry), city = Dot(RedPointType.MainViewEntry);
        // The row's badge hands 5 to Unread, which returns it. _unread stays 0, so the composite
        // finds nothing to show.
        row.Above<RedPointItem>()!.InitData(5);
        Play(0.3f);
        Assert.Equal((true, false), (row.Shown, city.Shown));
    }

    [Fact]
    public void WhileLoadingABadgeChangesOnlyWhenItAppears()
    {
        var mail = Dot(RedPointType.MailEntry);
        (GameData.isLoadingSence, _unread) = (true, 1);
        Play(0.3f);
        Assert.False(mail.Shown);
        // Hiding and showing the parent makes the badge appear anew, and it asks its check at
        // once, without any frame played between.
        mail.Parent!.Shown = false;
        mail.Parent.Shown = true;
        Assert.True(mail.Shown);
    }

    [Fact]
    public void ABrokenCheckAnswersNoAndStopsNoOther()
    {
        _badges.RegistCallback(RedPointType.PickCardEntry, _ => throw new InvalidOperationException("no pool"));
        Node draw = Dot(RedPointType.PickCardEntry), mail = Dot(RedPointType.MailEntry);
        _unread = 1;
        Play(0.3f);
        Assert.Equal((false, true), (draw.Shown, mail.Shown));
    }

    /// <summary>
    /// The same claimable reward counts 0 at level 14 and 1 at level 15, so only the level can make
    /// the difference.
    /// </summary>
    [Fact]
    public void ARewardOfALockedFeatureLightsNothing()
    {
        AppConfig.Instance.isPublish = true;
        _ = new AchieveModule();
        var world = new TestWorld();
        world.Login((PropIDType.ROLE_LEVEL, 14));
        AchieveVo.Instance.DicSubAchieveComplete[1] = new(0, RewardState.CanClaim);
        Assert.Equal(0, _badges.GetRedPoint(RedPointType.FoldedRewardsEntry));
        world.Update(TestWorld.PlayerId, (PropIDType.ROLE_LEVEL, 15));
        Assert.Equal(1, _badges.GetRedPoint(RedPointType.FoldedRewardsEntry));
    }

    [Fact]
    public void AdviceOnADoorGoesOutAtATapUntilThereIsSomethingNew()
    {
        var better = 1;
        _badges.RegistCallback(RedPointType.CharacterEntry, _ => better);
        _unread = 1;
        Node drummer = Door(RedPointType.CharacterEntry), mail = Door(RedPointType.MailEntry);
        Assert.True(IsLit(drummer) && IsLit(mail));
        // Both doors are tapped alike, but only the advice on the character goes out; unread mail
        // stays lit.
        foreach (var door in new[] { drummer, mail }) door.Get<Button>()!.Clicks.Tell(door);
        Play(0.3f);
        Assert.Equal((false, true), (IsLit(drummer), IsLit(mail)));
        // The answer must be seen at 0 for a while before the next 1 counts as something new.
        better = 0;
        Play(0.3f);
        better = 1;
        Play(0.3f);
        Assert.True(IsLit(drummer));

        // A badge that was tapped away lights up again for a new reason.
        drummer.Get<Button>()!.Clicks.Tell(drummer);
        Play(0.3f);
        Assert.False(IsLit(drummer));
        // The character's check answers 1 as it did before the tap. What is new is the reason that
        // it asks for through IsLit.
        _badges.RegistCallback(RedPointType.WeaponSoulEntry, _ => 1);
        _badges.RegistCallback(RedPointType.CharacterEntry, _ => RedPointManager.IsLit(RedPointType.WeaponSoulEntry) ? 1 : 0);
        Play(0.3f);
        Assert.True(IsLit(drummer));
    }

    [Fact]
    public void WhatWasSeenStaysDarkOnTheNextEveningsUntilThereIsMore_AndTrainingForGood()
    {
        Lifetimes.Begin();
        var (coats, levels) = (1, 1);
        _badges.RegistCallback(RedPointType.CharacterEquipItemEntry, _ => coats);
        _badges.RegistCallback(RedPointType.EquipStrengthenEntry, _ => levels);
        _badges.RegistCallback(RedPointType.CharacterEntry,
            _ => RedPointManager.IsLit(RedPointType.CharacterEquipItemEntry, RedPointType.EquipStrengthenEntry) ? 1 : 0);
        var drummer = Door(RedPointType.CharacterEntry);
        Assert.True(IsLit(drummer));
        drummer.Get<Button>()!.Clicks.Tell(drummer);

        // Stands for the end of one evening and the start of the next with the same manager, which
        // must still know what was seen.
        Lifetimes.End(One.Login);
        _badges.addEvents();
        (GameData.isLoadingSence, coats, levels) = (true, 0, 0); // the server has not sent anything yet
        // These zeros come while loading and must not pass for reasons that went away, or the old
        // 1 would light the door again.
        Play(0.3f);
        (GameData.isLoadingSence, coats, levels) = (false, 1, 1);
        Assert.False(IsLitSoon());
        coats = 2;
        Assert.True(IsLitSoon());

        // Now the zeros count, as nothing is loading. Afterwards one level stays dark, since
        // training was seen for good, while one coat is news again.
        coats = levels = 0;
        Assert.False(IsLitSoon());
        levels = 1;
        Assert.False(IsLitSoon());
        coats = 1;
        Assert.True(IsLitSoon());

        bool IsLitSoon()
        {
            Play(0.3f);
            return IsLit(drummer);
        }
    }

    /// <summary>
    /// Hunger goes out at a tap, and the visitor then lights the same door although the hunger is
    /// still there. A parcel stays lit through the tap.
    /// </summary>
    [Fact]
    public void AVisitorInTheGardenIsNewsBesideAHungryCompanion_AndAParcelIsNoAdvice()
    {
        _ = new GuestModule();
        TellOfHome("ROLE_CALORIES=5");
        var home = Door(RedPointType.HomeEntry);
        Assert.False(IsLitAfterATap());
        DispatchMethod.dispatchEvent(GuestCommand.SC_SwitchScenePlantStatusInfo_Ret,
            new List<object> { "{time={startTime=0,endTime=600,currentTime=0},code=5000,itemID=550106,wish=410001}\0" });
        Play(0.3f);
        Assert.True(IsLit(home));
        Assert.False(IsLitAfterATap());
        TellOfHome("ROLE_CALORIES=5,parcel=1");
        Assert.True(IsLitAfterATap());

        static void TellOfHome(string values) => CompanionVo.Instance.Read(new Reply(new List<object> { $"{{{values}}}\0" }));

        bool IsLitAfterATap()
        {
            home.Get<Button>()!.Clicks.Tell(home);
            Play(0.3f);
            return IsLit(home);
        }
    }

    /// <summary>
    /// Reads the count that the badge holds, not whether its node is shown.
    /// </summary>
    private static bool IsLit(Node door) => door.Below<RedPointItem>()[0].redPoint != 0;

    private Node Door(RedPointType kind) =>
        Show(TestTemplates.Add($"Door{kind}@01", $"""<button><node><DoorBadge id="{kind}"/><node/></node></button>"""));

    /// <summary>
    /// A number handed over by a badge wins over _unread, which lets a row have a count of its own.
    /// </summary>
    private int Unread(object? data) => data as int? ?? _unread;

    /// <summary>
    /// Returns the inner node, so a test finds the badge itself above it.
    /// </summary>
    private Node Dot(RedPointType kind) =>
        Show(TestTemplates.Add($"{kind}@01", $"""<node><RedPointItem id="{kind}"/><node/></node>""")).Children[0];
}
