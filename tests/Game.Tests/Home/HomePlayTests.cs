/*
 * Plays the home and its garden through taps, and compares what the client shows with what the
 * server keeps. Tests usually prepare the player with OnServer, enter with ComeHome, act with
 * Press, Read or Cast, and log in again with ReturnToTheWorld where something has to last. Server
 * time comes from the SkippingClock handed over in Configure, and it stands still until a test
 * moves Ahead. Play moves the client's frames but not that clock, so waits that both sides count
 * need both. One test uses no client and works on a bare CompanionState.
 */
using Lantern.Robots;
using Lantern.Server;

namespace Lantern.Game.Tests;

public sealed class HomePlayTests : PlayThrough
{
    private const int Bun = 410001, Sunflower = 550106, WoodEar = 550108, Charm = 550086;

    /// <summary>
    /// Must be the same instance that Configure gives the server, or moving Ahead would have no
    /// effect there.
    /// </summary>
    private readonly SkippingClock _clock = new();
    /// <summary>
    /// The first visit of a role opens with a talk that later visits lack. xUnit builds a new
    /// instance for each test, so this begins as false with each new role.
    /// </summary>
    private bool _hasBeenHome;

    private static CompanionVo Yuanxiao => CompanionVo.Instance;
    private static int Buns => BagVo.Instance.GetGoodsNum(Bun);

    [Fact]
    public void ASeedGrowsOverALoginAndItsVisitorLeavesADoubledGift()
    {
        GrownRoleInTheWorld(8);
        ComeHome();
        Press("tabGarden");
        Press("planting");
        Press($"Pantry_{Sunflower}");
        Press("waterJug");
        Assert.InRange(GuestModule.leftTime, 40, 46);
        Assert.Equal(1, BagVo.Instance.GetGoodsNum(Sunflower));

        ReturnToTheWorld();
        ComeHome();
        Press("tabGarden");
        Assert.True(Visible("bubblePlantWaitTime"));
        // The server's clock goes two minutes on, and the client plays 47 seconds, one more than
        // the longest wait of 46 allowed above.
        _clock.Ahead += TimeSpan.FromMinutes(2);
        Play(47);
        Until(() => Visible("guest"));
        Assert.Equal((true, "想吃包子"), (Visible("wish"), TextOf("words")));
        var (gold, buns) = (RoleManager.Instance.GetGold(), Buns);
        for (var tap = 0; tap < 3; tap++) Press("guest");
        // Turning the question down must leave the visitor where it is, so that three more taps
        // can bring the question back.
        Stage.Press("Escape");
        Play(0.5f);
        Assert.True(Visible("guest") && !Visible("yesBtn"));
        for (var tap = 0; tap < 3; tap++) Press("guest");
        Press("yesBtn");
        Press("yesBtn");
        DismissReward();
        // Both confirmations together bring 1600 gold for one bun, and no charm is handed out.
        Assert.Equal((gold + 1600, buns - 1, 0), (RoleManager.Instance.GetGold(), Buns, BagVo.Instance.GetGoodsNum(Charm)));
        Assert.True(Visible("invitation") && !Visible("guest"));

        // A refusal that arrives after the gift was taken must neither add gold nor take any back.
        RoleManager.Request(GuestCommand.CS_RefuseRatioItem);
        Settle();
        Assert.Equal(gold + 1600, RoleManager.Instance.GetGold());
        Assert.Empty(Errors);
    }

    [Fact]
    public void CareAndWordsMakeHimGrowAndAreKept()
    {
        GrownRoleInTheWorld(8);
        ComeHome();
        Assert.True(Yuanxiao.IsHungry);
        var buns = Buns;
        Press("eatFood");
        Press($"Pantry_{Bun}");
        // The shelf stays open after the meal, and its item has to show the new count without
        // being opened again.
        Assert.Equal((true, $"{buns - 1}"), (Visible($"Pantry_{Bun}"), Find($"Pantry_{Bun}").Get<PantryItem>()!.count.Text));
        Stage.Press("Escape");
        Play(0.3f);
        Assert.Equal((45, 12), (Yuanxiao["ROLE_CALORIES"], Yuanxiao["PLAYER_EXP"]));
        // The clock has not moved since the meal, so his droppings can only appear after this
        // jump.
        _clock.Ahead += TimeSpan.FromSeconds(100);
        Until(() => Visible("dropping"), 30);
        Press("lookPoop");

        Press("fridge1");
        // A wrong word on purpose: the fridge has to stay grey until its own name is read.
        Read("btnRead", "frog");
        Assert.False(Yuanxiao.IsColoured("fridge1"));
        Read("btnRead", "fridge");
        Press("training");
        Press("Go to sleep");
        Read("btnRead", "go to sleep");
        Press("eatFood");
        Press($"Pantry_{Bun}");
        // He has just been sent to sleep, so the second bun is not eaten and the count stays one
        // below the start.
        Assert.Equal(buns - 1, Buns);

        ReturnToTheWorld();
        ComeHome();
        Assert.Equal("fridge1_up_close", Find("fridge1").Get<Picture>()!.Name);
        // The meal gave 12 of the 34, so the cleaning and the two right readings account for the
        // other 22.
        Assert.Equal((true, false, 34), (Yuanxiao.IsAsleep, Yuanxiao.IsDirty, Yuanxiao["PLAYER_EXP"]));
        // The mistaken "frog" must not be among the known words, and both words of one day count
        // as one day of study.
        OnServer(player => Assert.Equal((1, "fridge, go to sleep"),
            (player.State<StudyState>().StudyDays, string.Join(", ", player.State<StudyState>().Known))));

        // Only the first meal leaves droppings at once; after later ones they take hours.
        OnServer(player =>
        {
            var (now, state) = (player.Realm.Now, player.State<CompanionState>());
            state.IsAsleep = false;
            player.Realm.Feature<Companion>().Feed(player, Bun);
            // Nothing lies there one hour after this meal, and one dropping does after seven, so
            // it falls due somewhere between the two.
            Assert.Equal((0, 1), (state.Droppings(now + 3600), state.Droppings(now + 7 * 3600)));
        });
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheLastGreyPropOfTheGardenBringsItsRewardOnce()
    {
        GrownRoleInTheWorld(8);
        // Two props are coloured beforehand, which leaves the bush as the one whose word completes
        // the garden.
        OnServer(player => player.State<CompanionState>().Coloured.AddRange(["frog", "gate"]));
        ComeHome();
        Press("tabGarden");
        Assert.Equal(("gate", "bush-plain"), (Find("gate").Get<Picture>()!.Name, Find("bush").Get<Picture>()!.Name));
        Press("bush");
        Read("btnRead", "bush");
        TapWhenShown("TipsItemAnimationPurple@0(Clone)");
        Until(() => MainModule.instance!.tips.Alive());
        DismissReward();
        Assert.Equal("bush", Find("bush").Get<Picture>()!.Name);
        Press("Bar/close");
        ComeHome();
        // The home is opened a second time before counting, so a reward asked for again on arrival
        // would show up as a second request.
        Assert.Single(Sent("CS_GetItem"), request => $"{request.Values[^1]}" == "CourtyardFinish");
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheSofaBreaksFirstItsCushionMendsItAndTheBushIsMendedFromTheGarden()
    {
        const int sofa = 1041, bush = 1046, mendingKit = 400012;
        GrownRoleInTheWorld(8, goods: (mendingKit, 2));
        OnServer(player =>
        {
            // CountedTo is now, so no past hours are made up for, while a last breakage thirty
            // days ago makes a new one due. IsImmune alone holds it back at the first request
            // below.
            var state = player.State<CompanionState>();
            (state.CountedTo, state.BrokenDay) = (player.Realm.Now, player.Realm.Today - 30);
            state.Coloured.AddRange(["couch1", "cushion", "bush"]);
            state.IsImmune = true;
        });
        Ask(WorldEvents.CS_Hero_Inited, CompanionVo.UnitId);
        OnServer(player =>
        {
            Assert.Equal(0, player.State<CompanionState>().Broken);     // the lesson about the sofa has yet to come
            player.State<CompanionState>().IsImmune = false;
        });
        ComeHome();
        OnServer(player => Assert.Equal(sofa, player.State<CompanionState>().Broken));
        // The single id in Broken shows on both the couch and its cushion, so mending through
        // either has to clear both.
        Assert.True(Find("couch1").Get<HomeProp>()!.isBroken && Find("cushion").Get<HomeProp>()!.isBroken);
        Press("cushion");
        Assert.False(Find("couch1").Get<HomeProp>()!.isBroken || Find("cushion").Get<HomeProp>()!.isBroken);

        Press("Bar/close");
        // Set while the home is closed, so that the next visit finds the bush broken.
        OnServer(player => player.State<CompanionState>().Broken = bush);
        ComeHome();
        Press("tabGarden");
        Assert.True(Find("bush").Get<HomeProp>()!.isBroken);
        Press("bush");
        Assert.Equal("bush", Find("bush").Get<Picture>()!.Name);
        Assert.Empty(Errors);
    }

    [Fact]
    public void OnlyFoodThatDoesNotCureHimIsBlamedForIt()
    {
        const int Medicine = 410005;
        GrownRoleInTheWorld(8, goods: (Medicine, 1));
        OnServer(player => player.State<CompanionState>().IsSick = true);
        ComeHome();
        // Has to listen before the bun is given. The count is checked again after the cure, where
        // a second entry would mean that medicine was blamed as well.
        var blamed = TestWorld.Listen(HomeEvents.CC_SickMedicineError);
        Press("eatFood");
        Press($"Pantry_{Bun}");
        Assert.Single(blamed);
        Stage.Press("Escape");
        Play(0.3f);
        Press("takeMeds");
        Press($"Pantry_{Medicine}");
        Until(() => !Yuanxiao.IsSick);
        Assert.Single(blamed);
    }

    [Fact]
    public void WhoIsIllInBedIsWokenForHisMedicine()
    {
        const int Medicine = 410005;
        GrownRoleInTheWorld(8, goods: (Medicine, 1));
        ComeHome();
        OnServer(player =>
        {
            var state = player.State<CompanionState>();
            (state.IsSick, state.IsAsleep) = (true, true);
            // The state was changed while the client is already at home, so it has to be told
            // before the menu can offer to wake him.
            player.Realm.Feature<Companion>().Tell(player);
        });
        Press("training");
        Press("Wake up");
        Read("btnRead", "wake up");
        Press("takeMeds");
        Press($"Pantry_{Medicine}");
        Until(() => !Yuanxiao.IsSick && !Yuanxiao.IsAsleep);
    }

    [Fact]
    public void MedicineLastsThoughNobodyCleansUp()
    {
        // Both times are 1, so at Return almost a hundred hours have gone by with droppings lying
        // about, which is long enough to make him ill.
        var state = new CompanionState { CountedTo = 1, DroppingAt = 1 };
        const int Hour = 3600, Return = 100 * Hour;
        state.Live(Return);
        Assert.True(state.IsSick);
        state.Recover(Return);
        // Still well 35 hours after the cure, ill again at 37. The protection therefore ends
        // between the two, although the one dropping was never removed.
        state.Live(Return + 35 * Hour);
        Assert.Equal((false, 1), (state.IsSick, state.Droppings(Return)));
        state.Live(Return + 37 * Hour);
        Assert.True(state.IsSick);
    }

    [Fact]
    public void TheRainSpellLetsARainPlantBePlantedAndTheBroomSpellCleans()
    {
        GrownRoleInTheWorld(8, goods: (WoodEar, 1));
        OnServer(player => player.State<SpellState>().Learnt.AddRange([3007, 3006, 3004]));
        ComeHome();
        Press("eatFood");
        Press($"Pantry_{Bun}");
        Stage.Press("Escape");
        Play(0.3f);
        Press("tabGarden");
        Press("btnSeeds");
        Press($"Pantry_{WoodEar}");
        // Without rain the planting is refused, and the seed must not be used up by the attempt.
        Assert.Equal((PlantType.None, 1), (GuestModule.ShowPlantType, BagVo.Instance.GetGoodsNum(WoodEar)));

        Cast(6000102, "drip drop rain and stop when the bean has had a drop");
        Assert.True(Visible("rain"));
        Press("btnSeeds");
        Press($"Pantry_{WoodEar}");
        Assert.Equal(PlantType.groundAuricularid, GuestModule.ShowPlantType);
        // Forgetting the last cast takes the wait between casts out of play, so the second call
        // for rain is refused because of the weather itself.
        OnServer(player => player.State<CastingState>().LastCast.Clear());
        DispatchMethod.dispatchEvent(BattleUiEvents.User_Emply_Skill, (6000102, true));
        UntilToast("天气已经是这样了");
        Assert.Equal(90, Yuanxiao["ROLE_MP"]);

        Cast(6000103, "broom and brush be quick be neat leave no crumbs beneath my feet");
        _clock.Ahead += TimeSpan.FromSeconds(100);
        ReturnToTheWorld();
        // Checked after the new login: the broom's effect is listed and the rain's is not, though
        // the weather asserted below is still rain.
        Assert.Equal([6000103], GodTreeModule.BuffList.Keys);
        ComeHome();
        Until(() => !Yuanxiao.IsDirty);
        Assert.Equal(WeatherModule.Rain, WeatherModule.currentWeahter);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheBroomAlsoCleansWhileThePlayerIsAwayAndTheLanternEndsBothWaitsOfTheGarden()
    {
        GrownRoleInTheWorld(8);
        OnServer(player =>
        {
            // The seed has an hour to go and digestion is set six hours ahead. The clock does not
            // move before the visitor is awaited, so the spell and not the hour ends the growing.
            // The jump of fourteen hours then passes the six while the player is still to log in
            // again, and he must come back to a clean home.
            var (now, bed) = (player.Realm.Now, player.State<GardenState>());
            (bed.Phase, bed.Seed, bed.Ends) = (GardenPhase.Growing, Sunflower, now + 3600);
            player.State<SpellState>().Learnt.AddRange([3004, 1003]);
            player.State<CompanionState>().Digest(now + 6 * 3600);
        });
        ComeHome();
        foreach (var spell in new[] { 6000103, 6000207 }) DispatchMethod.dispatchEvent(BattleUiEvents.User_Emply_Skill, (spell, true));
        Until(() => GuestModule.IsVisited);
        _clock.Ahead += TimeSpan.FromHours(14);
        ReturnToTheWorld();
        Assert.True(Yuanxiao.IsKnown && !Yuanxiao.IsDirty);
    }

    [Fact]
    public void ADayThatBeginsWhileThePlayerIsAtHomeBeginsForYuanxiaoToo()
    {
        GrownRoleInTheWorld(8);
        ComeHome();
        // He ends the day asleep and with 100 in PlayGrowth. The first command after the jump has
        // to find him awake and earn its 8 points, without a login in between.
        OnServer(player => (player.State<CompanionState>().IsAsleep, player.State<CompanionState>().PlayGrowth) = (true, 100));
        _clock.Ahead += TimeSpan.FromDays(1);
        Ask(HomeEvents.CS_Hero_Command, CompanionVo.UnitId, "Jump");
        Assert.Equal((false, 8), (Yuanxiao.IsAsleep, Yuanxiao["PLAYER_EXP"]));
    }

    [Fact]
    public void LuckLastsOverALogin()
    {
        const int Luck = 1002;
        GrownRoleInTheWorld(8);
        OnServer(player =>
        {
            player.State<SpellState>().Learnt.Add(Luck);
            // Written as if cast this very moment, and the clock then stands still, so the effect
            // is certainly still running at the new login.
            player.State<CastingState>().LastCast[Luck] = player.Realm.Now;
        });
        ReturnToTheWorld();
        Assert.Equal(0.5f, GodTreeModule.SkillPasProAdd);
    }

    [Fact]
    public void ASpellInvitesOnlyWhoHasItsDrumScore()
    {
        const int DrumScore = 400011, Sun = 3007;
        GrownRoleInTheWorld(8);
        ComeHome();
        // The round without a score comes first, so the spell is still locked when the round with
        // two scores finds it open to learning.
        foreach (var scores in new[] { 0, 2 })
        {
            OnServer(player =>
            {
                // Whatever the role already carries is taken away first, so that the bag holds
                // exactly the number of this round.
                player.Bag.TryTake(DrumScore, player.Bag.Count(DrumScore));
                if (scores > 0) player.Bag.Add(DrumScore, scores);
            });
            Press("btnLearn");
            Press("StartButton");
            var spell = UIManager.Instance.GetPanel(SkillTreeModel.Template)!.Node.Below<SkillSprite>().Single(spell => spell.id == Sun);
            Shoot($"spells-{scores}");
            Assert.Equal(scores > 0, spell.OpenSprite.Shown);
            if (scores > 0) DispatchMethod.dispatchEvent(SkillsEvents.User_Unlock_Skill, Sun);
            Settle();
            UIManager.Instance.ClosePanel(SkillTreeModel.Template);
            Play(1);
        }

        // The home does not begin with the weather that he can call, so that the call has an effect.
        Assert.Equal(WeatherModule.Rain, WeatherModule.currentWeahter);
        Press("tabGarden");
        Cast(6000101, "sun sun dry my socks shine on hats and shine on clocks");
        Until(() => WeatherModule.currentWeahter == WeatherModule.Sunny);
    }

    [Fact]
    public void QuickTapsAreOneStreakAndTheParcelComesOnceADay()
    {
        GrownRoleInTheWorld(8);
        ComeHome();
        for (var tap = 0; tap < 5; tap++)
        {
            // Taps 0.1 seconds apart belong to one streak.
            Tap("figure");
            Play(0.1f);
        }
        Until(() => Visible("YellowTips") && Visible("YellowShell"), seconds: 0.5f);
        Shoot("petting");
        // Lets the streak run out, on the server's clock and on the stage, so that its closing
        // request is sent.
        _clock.Ahead += TimeSpan.FromSeconds(3);
        Play(1);
        Settle();
        // Five taps send two requests and not five: one that carries 2 while the streak runs, then
        // one that carries 0 at its end.
        Assert.Equal([2, 0], Sent("CS_ContinuousClickUpdateXP").Select(request => Convert.ToInt32(request.Values[^1])));
        Assert.InRange(Yuanxiao["PLAYER_EXP"], 2, 20);
        var buns = Buns;

        Press("tabGarden");
        Press("MailBox");
        DismissReward();
        // The second tap of the same day must bring nothing, which is why one bun more is expected
        // and not two.
        Press("MailBox");
        Assert.Equal(buns + 1, Buns);
        Press("Bar/close");
        _clock.Ahead += TimeSpan.FromDays(1);
        ComeHome();
        Assert.True(Yuanxiao.HasParcel && Yuanxiao.IsHungry);
    }

    [Fact]
    public void PettingFlashesTwiceASecondOnEveryScreen()
    {
        GrownRoleInTheWorld(8);
        ComeHome();
        foreach (var rate in new[] { 30, 60, 360 })
        {
            DispatchMethod.dispatchEvent(HomeEvents.CC_Hero_Exp_Speed, 1);
            // Three seconds are played at the given rate, for example 90 frames at 30 a second,
            // noting after each frame whether the light is shown.
            var lit = Enumerable.Range(0, 3 * rate).Select(_ =>
            {
                Stage.Frame(1f / rate);
                return Visible("BlueTips");
            }).ToList();
            // Counts the changes from dark to lit. Two flashes a second for three seconds make 6,
            // or 5 when the first frame is already lit, because that flash has no dark frame
            // before it.
            Assert.InRange(lit.Zip(lit.Skip(1)).Count(pair => pair is (false, true)), 5, 6);
            // Stops the flashing, so that the next rate starts from rest.
            DispatchMethod.dispatchEvent(HomeEvents.CC_Hero_Exp_Speed, 0);
        }
    }

    [Fact]
    public void TheTreeTheStudyAndTheShopOpenOverTheHomeAndTheShipSails()
    {
        GrownRoleInTheWorld(12, wonThrough: 2004);
        Until(() => Find("btnHome").Below<RedPointItem>()[0].redPoint == 1);
        ComeHome();
        foreach (var (door, screen) in new[] { ("btnLearn", SkillTreeModel.Template), ("goStudyRoomButton", StudyView.Template) })
        {
            Press(door);
            // The tap is expected to fail: an open screen covers the home, and the button beneath
            // must not be reachable.
            Assert.ThrowsAny<Exception>(() => Tap("eatFood"));
            UIManager.Instance.ClosePanel(screen);
            Play(1);
        }

        Press("tabGarden");
        Press("ship");
        Until(() => StudyModule.isInSearch);
        Play(2);
        Press("btnSeeds");
        Press($"Pantry_{WoodEar}");
        // Choosing the wood ear here leads to the shop and does not plant anything.
        Assert.True(UIManager.Instance.HasView(UIBaseType.EconomyView));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheStudyStaysShutFromTheHomeTooUntilItOpens()
    {
        // Fewer levels are won here than in the test above, so the same button has to answer with
        // a toast and leave the study closed.
        GrownRoleInTheWorld(6, wonThrough: 1008);
        ComeHome();
        Press("goStudyRoomButton");
        UntilToast("赢下");
        Assert.False(UIManager.Instance.HasView(UIBaseType.StudyView));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AFlowersTaskLeadsToTheGarden()
    {
        GrownRoleInTheWorld(8);
        ComeHome();
        Press("Bar/close");
        ModulesManager.Instance.CommonOpenView(35);
        Until(() => Visible("GardenMenu"));
        Play(1);
        Shoot("task-garden");
        Press("Bar/close");
        // Tapped directly, as the first visit is already over. An ordinary visit must begin
        // indoors again, so the garden start holds only for the visit that the task opened.
        Press("btnHome");
        Assert.False(Visible("GardenMenu"));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Replaces only the clock and keeps the other options of the base class.
    /// </summary>
    protected override ServerOptions Configure(ServerOptions options) => options with { Clock = _clock };

    /// <summary>
    /// Enters the home and clears what stands in the way: on the first visit the opening talk,
    /// tapped on until its text is gone, then any reward. Tests can call it again after closing the
    /// home or after a new login.
    /// </summary>
    private void ComeHome()
    {
        Press("btnHome");
        if (!_hasBeenHome)
        {
            _hasBeenHome = true;
            Until(() => Visible("m_descripTf"));
            while (Visible("m_descripTf")) Press("dialogueFrame");
        }
        DismissReward();
        Find("Plots").Shown = false;            // HomePlotTests plays the scenes that follow
    }

    /// <summary>
    /// Does nothing to the popup when there is none, so it can be called without knowing whether a
    /// reward came. The pause is played in either case.
    /// </summary>
    private void DismissReward()
    {
        if (MainModule.instance!.tips is { } popup && popup.Alive()) popup.Send("OnClick");
        Play(0.5f);
    }

    /// <summary>
    /// Opens a prompt with the given button, types the words and confirms them. It also serves for
    /// wrong words, since the caller judges the result and not this method.
    /// </summary>
    private void Read(string button, string words)
    {
        Press(button);
        Type("typed", words);
        Press("btnDone");
        if (Visible("btnDone")) Press("btnDone");       // the mistakes were shown
        Play(1.2f);
    }

    /// <summary>
    /// Casting goes by way of reading: the spell is chosen from the shelf, and its verse is then
    /// typed like any other prompt.
    /// </summary>
    private void Cast(int skill, string words)
    {
        Press("btnCast");
        Press($"Spell_{skill}");
        Read("RecordButton", words);
    }

    private sealed class SkippingClock : GivenClock
    {
        /// <summary>
        /// Noon UTC leaves room for jumps of seconds and minutes within the same day, while a jump
        /// of one day lands at noon on the next.
        /// </summary>
        private static readonly DateTimeOffset Start = new(2027, 1, 4, 12, 0, 0, TimeSpan.Zero);

        public TimeSpan Ahead { get; set; }

        public override DateTimeOffset GetUtcNow() => Start + Ahead;
    }

    private void Press(string path) => TapAndSettle(path);
}
