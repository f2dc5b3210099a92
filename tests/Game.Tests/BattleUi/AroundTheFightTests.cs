/*
 * Walks through the pages around a fight as a player would, from the line-up over pause and result
 * back to the city, and checks that client and server agree on what happened. Most tests open the
 * line-up page for a level, press start and then either fight or leave; OpenLineUp, Start and
 * AssertHome hold these common steps. OnServer changes or reads the player's state on the server's
 * side, and ReturnToTheWorld logs the client in again so that it takes such a change over. The
 * later tests are about the line-up, which is kept both locally and on the server: which copy
 * counts when they differ. Settle has to run before either side is compared, because the messages
 * between them take time.
 */
using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The screens before and after a fight, played by hand over the real server.</summary>
public class AroundTheFightTests : BattlePlayThrough
{
    /// <summary>
    /// The same numbers serve as goods ids when a unit is put into the bag and as model ids when
    /// Army is compared.
    /// </summary>
    private const int Spear = 2001, Shield = 2002, Lian = 3011, Huniu = 3021, Lisheng = 3031, Manman = 3032, Ming = 1001;

    /// <summary>
    /// The test framework makes a new instance for every test case, so each starts with a role of
    /// its own.
    /// </summary>
    public AroundTheFightTests() => NewRoleInTheWorld();

    /// <summary>
    /// Reads the current purse on each use. Tests that compare have to keep the earlier amount in a
    /// local.
    /// </summary>
    private static int Gold => RoleManager.Instance.GetGold();

    /// <summary>Model and station of the army on the stage.</summary>
    private static List<(int, int)> Army =>
        [.. Fight.mys.Select(own => (own.mEntity!.getModelId(), own.mEntity.getROLE_STATION())).OrderBy(own => own.Item2)];

    [Fact]
    public void AWinShowsWhatItBroughtAndLeadsHome()
    {
        // Kept from before the fight, because the first cell shows what was gained and not what is
        // owned.
        var gold = Gold;
        Start(1001);
        Assert.True(FightOut());
        Until(() => Visible("btnContinue"));

        var cells = Find("itemsTable").Below<RewardCell>();
        Assert.Equal($"{Gold - gold}", cells[0].m_count.Text);
        // The fight's page is already covered by the result, so the search has to include hidden
        // nodes.
        Assert.Equal(Gold - gold, Stage.Root.Below<BattleUIPVE>(hidden: true)[0].curGoldCount);
        // The gold has a cell of its own in front of the goods, hence one more than the goods map
        // holds.
        Assert.Equal(BattleResultVo.Instance.pveRewardInfo!.goodsMap.Count + 1, cells.Count);
        Assert.Equal($"Lv {RoleManager.Instance.GetLevel()}", TextOf("m_levelText"));
        TapWhenShown("btnStatistics");
        Play(0.5f);
        var statistics = UIManager.Instance.GetPanel(UIConfig.BattleStatistical)!.Node;
        Assert.NotEqual("1", statistics.Below<BattleStatisticalItem>()[0].count.Text);
        CloseWindow(statistics);

        ContinueHome();
        AssertHome();
    }

    [Fact]
    public void WithoutPeachesTheLineUpStaysAndOffersSome()
    {
        // Takes exactly as much stamina as there is, which leaves none for the start.
        OnServer(player => player.Bag.TryTake(Currency.Stamina, player.Bag.Count(Currency.Stamina)));
        OpenLineUp(1001);
        Tap("btnStart");
        Play(1);
        Assert.Single(Stage.Root.Below<ResetPowerView>());
        UntilToast("要吃6个桃子");
        Assert.IsType<BattleConfig>(UIManager.Instance.FrontPage);
        // The start has to be stopped on the client: no request to enter the level may go out.
        Assert.Empty(Sent(BattleUiEvents.CS_EnterCopy));
    }

    [Fact]
    public void TheArrowTurnsTheBenchToItsEndAndBack()
    {
        // Seven soldiers, 2002 to 2008, make the bench longer than its window; without them there
        // would be nothing to scroll.
        OnServer(player => { for (var soldier = Shield; soldier <= 2008; soldier++) player.Bag.Add(soldier, 1); });
        ReturnToTheWorld();
        UIManager.Instance.OpenPanel(UIConfig.BattleConfig);
        Play(1);
        var (arrow, seats) = (Find("moreOnTheBench"), Find("skillIcons").Children);

        // A slanting drag moves the skill; only a sideways one scrolls the list.
        Drag(seats[3].Find("passive")!.Children[0], Find("passive1"));
        Assert.NotEqual("", SoulMasterVo.Instance.passiveSkills[0].UUID);
        // Looked up again because the drag has changed the line-up, and the old list of seats may
        // no longer be the one shown.
        seats = Find("skillIcons").Children;
        foreach (var isAtEnd in new[] { true, false })
        {
            Tap("moreOnTheBench");
            Play(1.5f);
            Shoot("bench" + isAtEnd);
            // At the end the arrow is mirrored and the last seat has come to the left of it. After
            // the second tap both must be false again.
            Assert.Equal((isAtEnd, isAtEnd), (arrow.Scale.X < 0, Stage.ScreenPoint(seats[^1]).X < Stage.ScreenPoint(arrow).X));
        }
    }

    [Fact]
    public void ADefeatGivesAdviceAndAnotherTry()
    {
        var gold = Gold;
        OpenLevel(1008);
        Start(1008);
        // No commands are drummed, so the army loses.
        Assert.False(FightOut(""));
        Until(() => Visible("btnAgain"));
        Play(1);
        Assert.NotEmpty(TextOf("tips"));

        Tap("btnAgain");
        // Another try leads back to the line-up page, not straight into the fight, so it has to be
        // started there once more.
        TapWhenShown("btnStart");
        UntilTheFightBegins();
        Assert.Equal(1008, Fight.fightIdx);
        Assert.False(FightOut(""));
        TapWhenShown("btnLeave");
        Until(() => MainModule.instance!.tips.Alive());         // the tip that a first defeat leaves in the city
        // The tip is sent away first, so that AssertHome finds the city as it is without it.
        MainModule.instance!.tips!.Send("OnClick");
        AssertHome();
        Assert.Equal(gold, Gold);
    }

    [Fact]
    public void ThePauseStopsEverythingAndCanChangeTheLayout()
    {
        Start(1001);
        Play(4);
        Tap("pause");
        // The values are taken once the pause page has been asked for. Life and time must match
        // exactly; the beat is a fraction and gets a tolerance of 0.1.
        var (life, time, beat) = (FoeLife, Fight.leftTimer, Beat.Count);
        Play(8);
        Assert.Equal((life, time), (FoeLife, Fight.leftTimer));
        Assert.Equal(beat, Beat.Count, 0.1f);

        // The drums are changed while the fight stands still. Afterwards the pattern JJFJ must
        // both win and build a combo, which shows that the new layout really takes the strokes.
        Tap("twoDrums");
        Tap("goonBtn");
        Play(0.1f);
        Assert.True(Visible("m_drums"));
        Assert.True(FightOut("JJFJ"));
        Assert.True(GameData.pianoController!.getComboCount() >= 3);
    }

    [Fact]
    public void AFightWaitsForWhoeverTurnsToAnotherWindow()
    {
        Start(1001);
        Play(4);
        // Stands for the player turning to another window. The game must open the pause page by
        // itself.
        Stage.IsUnattended = true;
        Play(0.1f);
        var life = FoeLife;
        Play(8);
        Assert.Equal(life, FoeLife);
        Stage.Touch(Find("goonBtn"));
        Play(0.5f);
        // Both the page and the static pause flag must be gone, or the fight would stay still
        // behind a closed page.
        Assert.False(UIManager.Instance.HasView(UIBaseType.BattlePause) || BattleUIView.isPauseTime);

        // While a lesson or a conversation holds the fight, the pause page stays shut.
        FightTime.Hold(this);
        // The hold comes first, so no pause page may open although nobody attends. The stage stays
        // unattended, and therefore the page appears as soon as the hold is released.
        Stage.IsUnattended = true;
        Play(1);
        Assert.False(UIManager.Instance.HasView(UIBaseType.BattlePause));
        FightTime.Release(this);
        Play(0.1f);
        Assert.True(UIManager.Instance.HasView(UIBaseType.BattlePause));
    }

    [Fact]
    public void WhomASmallStageSendsHomeIsBackOnceItsPageHasGone()
    {
        const int Small = 7004;
        var quartermaster = new Quartermaster(this);
        // Passes over every level before this one, so that the small stage can be opened.
        quartermaster.SkipOver(Enumerable.Range(1, 7).SelectMany(LevelSelectModelVo.LevelsOf).Where(level => level < Small));
        OpenLevel(Small);
        ReturnToTheWorld();
        quartermaster.LineUp(withCare: true);
        var build = SoulMasterVo.Instance;
        // Seated makes a new list on each call, so this one keeps the army as it was before the
        // page opened.
        var army = Seated();

        var campaign = LevelSelectModelVo.Instance;
        campaign.setCurChapterId(7);
        campaign.setCurLevelId(Small);
        UIManager.Instance.OpenPanel(UIConfig.BattleConfig, true);
        Play(1);
        // A slot is addressed by its own number, which is looked up through the unit that sits in
        // it.
        var seat = build.mainSkills.Find(slot => slot.UUID == army[0])!.slotID;
        DispatchMethod.dispatchEvent(SoulMasterEvents.CS_GO_INTO_BATTLE,
            new SoulMasterSkillOperationParam(SoulMasterSkillOperationType.Uninstall, seat, isMainSkill: true));
        Assert.Equal(army[1..], Seated());
        UIManager.Instance.GetPanel(UIConfig.BattleConfig)!.OnClose();
        Play(1);
        // Both lists are sorted, since this test only asks that nobody is missing; the places may
        // differ.
        Assert.Equal(army.Order(), Seated().Order());

        // Lists the partners in the main places by slot order. The player's own slot and empty
        // places are left out.
        List<string> Seated() => [.. build.mainSkills
            .Where(slot => slot is { sourceType: SoulMasterSkillSourceType.Partner, UUID: not "" }).Select(slot => slot.UUID)];
    }

    [Fact]
    public void OtherDrumSoundsBringTheirMusicWhenTheFightGoesOn()
    {
        Start(1001);
        Play(4);
        var (source, place) = (KesuSound.getInstance!.mBgSource, KesuSound.getInstance.mBgSource.Position);
        var usual = source.Clip;
        Choose("_oldMusicModel");
        Assert.False(GameMusicSpace.Static_IsPlayNewSound);
        // The same clip has simply played on. A restart would have thrown the position back to an
        // earlier one.
        Assert.True(source.Clip == usual && source.Position > place, "Without music of its own the choice moves no beat.");

        var level = LevelSelectModelVo.Instance.GetCurrentLevelDBNode()!;
        // The level gets music of its own just long enough for addBGM to read it; two lines on the
        // row is put back, so other tests do not find it changed.
        level.newLevelBGM = KesuSound.getInstance.JJCbgm;
        Stage.Root.Below<BattleUIView>()[0].addBGM();
        level.newLevelBGM = "";
        Choose("_newMusicMidel");
        Assert.True(GameMusicSpace.Static_IsPlayNewSound);
        Assert.Equal(KesuSound.getInstance.JJCbgm, source.Clip?.Name);

        // The choice is made on the pause page and is heard once the fight goes on, so the helper
        // always resumes before it returns. The half seconds let the page open and close.
        void Choose(string sounds)
        {
            Tap("pause");
            Play(0.5f);
            Tap(sounds);
            Tap("goonBtn");
            Play(0.5f);
        }
    }

    [Fact]
    public void NobodyGrowsBeyondTheLastLevel()
    {
        // Only the server knows of the new level until the client has logged in again.
        OnServer(player => player.Profile.Level = 80);
        ReturnToTheWorld();
        Start(1001);
        // The verdict is forced, since only the result page matters here. After three seconds its
        // bar must show the text for the highest level instead of a number.
        DecideForUs();
        Until(() => Visible("btnContinue"));
        Play(3);
        Assert.Equal(("Lv 80", "已满级"), (TextOf("m_levelText"), TextOf("m_expTf")));
    }

    [Fact]
    public void ThePauseMenuRestartsAndLeaves()
    {
        var gold = Gold;
        Start(1001);
        // The foe's life at the start is the measure for the restart: after six seconds of
        // fighting, a new fight must begin with the same value.
        var life = FoeLife;
        Play(6);
        Tap("pause");
        TapWhenShown("btnRestart");
        TapWhenShown("btnStart");
        UntilTheFightBegins();
        Assert.Equal(life, FoeLife);

        Play(4);
        // The card of the first unit opens its details in the middle of the fight. Once closed,
        // the key P must still bring up the pause page.
        Tap(Fight.getFightCardViewByRole(Fight.mys[0])!.Node);
        Play(0.2f);
        CloseWindow(UIManager.Instance.GetPanel(UIConfig.BattleMonsterDetail)!.Node);
        Stage.Press("P");
        TapWhenShown("btnLeave");
        AssertHome();
        Assert.Equal(gold, Gold);
        // Whoever leaves gets nothing, so no reward may even be asked for.
        Assert.Empty(Sent(StageEvents.CS_GetReward));
    }

    [Fact]
    public void AMedicGetsSomeOfHisLifeBackEachSecond()
    {
        const int medic = 2007;
        OnServer(player =>
        {
            player.Bag.Add(medic, 1);
            // The row is copied, changed and then imposed, so the server applies it as a whole.
            // The medic was added last, which makes him the last of the goods.
            var row = player.State<LineUpState>().Copy();
            row.Main[0] = player.Bag.Goods[^1].Uuid;
            player.Realm.Feature<LineUp>().Impose(player, row);
        });
        Start(1001);
        var life = Fight.mys.Single(own => own.mEntity!.getDBID() == medic).foeControl!.foeData!.attribute_FoeData;
        // Half of his life is taken, which leaves room for the healing to show in full.
        life.ChangeLife(-life.maxLife / 2);
        var hurt = life.foeAttribute.Hp;
        // Ends at the first gain and allows little more than a second for it. The gain must be
        // exactly one hpRegen; a second helping would make it twice as much.
        Until(() => life.foeAttribute.Hp > hurt, seconds: 1.1f);
        Assert.Equal(life.foeAttribute.hpRegen, life.foeAttribute.Hp - hurt);
    }

    [Fact]
    public void TheNextFightFollowsTheLineUpEvenAfterTheProgramWasClosed()
    {
        OpenLineUp(1001);
        // These two places are still closed to a new role and show the level that opens them.
        // Growing to level 10 below opens both.
        Assert.Equal(["Lv6", "Lv8"], new[] { "slot4", "slot5" }.Select(place => Find(place).Below<Label>()[0].Text));
        UIManager.Instance.ClosePanel(UIConfig.BattleConfig);

        OnServer(player =>
        {
            player.Grow(10);
            player.Bag.Add(Shield, 1);
        });
        OpenLineUp(1001);
        Drag(Find("skillIcons").Children[2].Find("passive")!, Find("passive1"));
        // Sent and settled before the two drags that follow. Those come right before the new
        // login, so they must survive the closing of the program.
        SoulMasterVo.Instance.SyncToServer();
        Settle();
        Drag(Find("slot3"), Find("slot2"));
        Drag(Find("slot4"), Find("slot5"));

        ReturnToTheWorld();
        Start(1001);
        Play(1);
        // Pairs of model and station, so the gap counts as well: nobody stands at 4, because the
        // drummer was dragged on to 5.
        Assert.Equal([(Shield, 1), (Lian, 2), (Spear, 3), (Ming, 5)], Army);
        var drummer = FightCardVo.Of(Fight.mys.Single(own => own.mEntity is PlayerEntity))!;
        Assert.True(drummer.attributeData.Parry > 0, "The borrowed passive works.");
        Assert.True(FightOut());
    }

    /// <summary>
    /// The deeds are done one after another, and then the fight shows who came. With "choose" the
    /// friend takes the second place; with "link choose" the player has already seated Lisheng
    /// there, and the friend must not push him out.
    /// </summary>
    [Theory]
    [InlineData("choose", Spear, Manman)]
    [InlineData("arrange choose", Manman, Spear)]
    [InlineData("choose invite", Spear, Huniu)]
    [InlineData("link choose", Spear, Lisheng)]
    [InlineData("replace choose", Spear, Shield)]
    [InlineData("update choose", Spear, Manman)]
    public void APickedFriendComesToTheNextFightUnlessThePlayerHasSeatedAnother(string deeds, int first, int second)
    {
        // Second is the option picked from the gift, Place the seat that the player fills himself.
        const int FriendToChoose = 600010, Invitation = 600013, Second = 2, Place = 2;
        OnServer(player => player.Bag.Add([new(FriendToChoose, 1), new(Lisheng, 1), new(Shield, 1)]));
        // Each deed is settled and its notice checked before the line-up opens, because opening it
        // could cover or change what is shown.
        foreach (var deed in deeds.Split(' '))
        {
            Toasts.Clear();
            if (deed == "choose") Choose(FriendToChoose);
            if (deed == "invite") Choose(Invitation);
            if (deed == "update")
            {
                OnServer(player => player.State<LineUpState>().Unasked = null);         // older saves don't have it
                ReturnToTheWorld();
            }
            if (deed is "link" or "replace")
            {
                var uuid = BagVo.Instance.GetUUID(second);
                // Linking is an extra step before the seat is taken; "replace" goes to the seat
                // directly.
                if (deed == "link")
                    DispatchMethod.dispatchEvent(SoulMasterEvents.CS_LINK_PARTNER, new SoulMasterLinkPartnerParam(1, uuid!));
                DispatchMethod.dispatchEvent(SoulMasterEvents.CS_GO_INTO_BATTLE,
                    new SoulMasterSkillOperationParam(SoulMasterSkillOperationType.Equip, Place, isMainSkill: true, uuid!));
            }
            Settle();
            Play(0.6f);
            // A notice is due only when a friend was chosen or invited and the player has not
            // seated somebody himself. It may appear as a toast or on a label, so either is
            // enough.
            Assert.Equal(deed is "choose" or "invite" && second is not (Lisheng or Shield),
                Toasts.Exists(IsTold) || (Visible("labelTips") && IsTold(TextOf("labelTips"))));
            OpenLineUp(1001);
            // Swaps the first two seats, which is why the expected order in this case is Manman
            // before Spear.
            if (deed == "arrange") Drag(Find("slot2"), Find("slot1"));
            UIManager.Instance.ClosePanel(UIConfig.BattleConfig);
            Settle();
        }
        // Pages that show received goods come one after another and would cover the start button.
        while (BagReceive.IsBusy)
        {
            Stage.Press("Return");
            Play(0.5f);
        }
        Start(1001);
        Assert.Equal([first, second, Ming], Army.Select(own => own.Item1));
        Assert.Empty(Errors);

        static bool IsTold(string text) => text.Contains("去后备歇着");

        static void Choose(int item)
        {
            var gift = BagVo.Instance.CreateGoods(item, 1)!;
            // Takes one piece of option 2 out of the gift, the same answer that the choice page
            // would give.
            BagVo.Instance.CS_OPEN_ANY_SELECT_GIFT(gift, 1, new GoodUse(gift, GoodAbilityType.Optional, 1, new() { [Second] = 1 }));
        }
    }

    [Fact]
    public void ALevelThatLendsItsArmyShowsItFixedAndFightsWithIt()
    {
        const int Heming = 3043, AuntZhu = 3034;
        // Everything up to 4006 counts as won, which makes 4007 the next level.
        OnServer(player => player.Grow(36, wonThrough: 4006));
        ReturnToTheWorld();
        LevelSelectModelVo.Instance.setCurChapterId(4);
        OpenLineUp(4007);
        // Neither the drag nor the event may move a lent army: the shield bearer is still in the
        // first slot afterwards.
        Drag(Find("slot2"), Find("slot1"));
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_GO_INTO_BATTLE);
        Assert.Equal(Shield, Find("slot1").Below<LineUpCard>()[0].CardVo.iconID);
        Tap(Find("slot4").Children[0]);
        Play(0.5f);
        var page = UIManager.Instance.GetPanel(UIConfig.BattleMonsterDetail)!.Node;
        Assert.All(page.Below<BattleSoulPartTip>().Single().soulStamps, mark => Assert.Contains("%", mark.Text));
        CloseWindow(page);

        Tap("btnStart");
        UntilTheFightBegins();
        Assert.Equal([(Shield, 1), (Heming, 2), (AuntZhu, 3), (Ming, 4)], Army);
        var drummer = Fight.mys.Single(own => own.mEntity is PlayerEntity);
        // The drummer must also fight with the skill shown first on his card, not with another of
        // his own.
        Assert.Equal(FightCardVo.Of(drummer)!.skillDataList[0].Id, drummer.mEntity!.getActiveSkill());
        Assert.True(FightOut($"{Pad.Attack} {Pad.Break} {Pad.Defend}"));
        UntilReported();
        // The lent fighters took part, but they must not end up in the player's bag.
        OnServer(player => Assert.DoesNotContain(player.Bag.Goods, goods => goods.ItemId is Heming or AuntZhu));
    }

    /// <summary>
    /// Each case swaps one piece of the saved text: a unit on a main place that should be empty, a
    /// line-up without the player, the spear bearer in a passive slot while he already fights, and
    /// a missing fifth place.
    /// </summary>
    [Theory]
    [InlineData("4,1,0,0,True", "4,1,SPEAR,0,True")]
    [InlineData("3,2,player", "3,1,0")]
    [InlineData("2,1,0,0,False", "2,1,SPEAR,1,False")]
    [InlineData("|5,1,0,0,True", "")]
    public void TheServerRefusesALineUpThatCannotBe(string part, string forged)
    {
        var (sync, spear) = (DataSyncModule.Instance, SoulMasterVo.Instance.mainSkills[0].UUID);
        var real = sync.GetFromLocal(DataSyncSource.SoulMaster);
        var text = real.Replace(part.Replace("SPEAR", spear), forged.Replace("SPEAR", spear));
        // Replace does nothing when the piece is not found. Without this check such a case would
        // pass without having forged anything.
        Assert.NotEqual(real, text);
        sync.SaveToLocal(DataSyncSource.SoulMaster, text);

        ReturnToTheWorld();
        Settle();
        // The client asks for the server's data once and takes it over: its local text is the real
        // one again, and the server's first place is unchanged.
        Assert.Single(Sent(NetEvents.CS_GET_DATA));
        Assert.Equal(real, DataSyncModule.Instance.GetFromLocal(DataSyncSource.SoulMaster));
        OnServer(player => Assert.Equal(spear, player.State<LineUpState>().Main[0]));
    }

    /// <summary>A new server may give another role the same number.</summary>
    [Fact]
    public void ALineUpThatWasKeptForAnotherRoleIsNotSent()
    {
        var (sync, spear) = (DataSyncModule.Instance, SoulMasterVo.Instance.mainSkills[0].UUID);
        var real = sync.GetFromLocal(DataSyncSource.SoulMaster);
        // The unit's id is exchanged for one that this role does not own, as a save left by
        // another role would have it.
        sync.SaveToLocal(DataSyncSource.SoulMaster, real.Replace(spear, "somebody-elses"));

        ReturnToTheWorld();
        Settle();
        // Unlike a forged line-up this one must not even be sent; the client drops it and takes
        // the server's.
        Assert.Empty(Sent(NetEvents.CS_SYNC_DATA));
        Assert.Equal(real, sync.GetFromLocal(DataSyncSource.SoulMaster));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALineUpThatWasChangedOnAnotherComputerIsTakenOver(bool closedInTheMiddle)
    {
        OpenLineUp(1001);
        Drag(Find("slot2"), Find("slot1"));
        SoulMasterVo.Instance.SyncToServer();
        Settle();
        // In this case there is also a change that was not synced by hand. Even so the newer order
        // on the server must win.
        if (closedInTheMiddle) Drag(Find("slot3"), Find("slot2"));
        List<string> others = [];
        OnServer(player =>
        {
            var main = player.State<LineUpState>().Main;
            (main[0], main[1]) = (main[1], main[0]);
            // A copy, because main is the server's own list and may change later.
            others = [.. main];
        });

        ReturnToTheWorld();
        Settle();
        Assert.Equal(others[0], SoulMasterVo.Instance.mainSkills[0].UUID);
        OnServer(player => Assert.Equal(others, player.State<LineUpState>().Main));
    }

    /// <summary>Two changes have been sent, and the connection breaks after the answer to the first.</summary>
    [Fact]
    public void ALineUpThatTheServerNeverGotIsKept()
    {
        var (store, stored) = (SoulMasterVo.Instance, "");
        OnServer(player =>
        {
            var main = player.State<LineUpState>().Main;
            (main[0], main[1]) = (main[1], main[0]);
            // The server's state after the first change alone. Its table serves as the late answer
            // that the client gets below.
            stored = Lantern.Server.LineUp.TableOf(player).ToString();
        });
        foreach (var place in new[] { 2, 3 })
        {
            // The player starts third. Exchanging 1 with 2 and then 1 with 3 turns A, B, player
            // into B, A, player and then player, A, B.
            store.OperateSkill(new(SoulMasterSkillOperationType.Exchange, 1, isMainSkill: true, targetPos: place));
            store.SyncToServer();
        }
        // Confirms one of the two changes. The data that follows is older than the second, so it
        // must not overwrite it: the player stays in front.
        store.OnStored();
        store.OnGetData(stored, forceMode: false);
        Assert.Equal(SoulMasterSkillSourceType.Role, store.mainSkills[0].sourceType);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhomASmallStageHasSentHomeIsBackAlsoAfterTheProgramWasClosed(bool inTheFight)
    {
        OnServer(player =>
        {
            player.Grow(60, wonThrough: 7003);
            player.Bag.Add(Shield, 1);
        });
        ReturnToTheWorld();
        // Opens and closes the page of an ordinary level once, so that the army is seated before
        // it is written down.
        OpenLineUp(1001);
        UIManager.Instance.ClosePanel(UIConfig.BattleConfig);
        var army = SoulMasterVo.Instance.mainSkills.ConvertAll(slot => slot.UUID);
        Assert.Equal(4, army.Count(uuid => uuid != ""));
        Play(0.5f);
        LevelSelectModelVo.Instance.setCurChapterId(7);
        OpenLineUp(7004);
        Drag(Find("slot1"), Find("bench"));
        // The program is closed either with the page still open or in the middle of the fight; the
        // second case goes through the start as well, with three on the stage.
        if (inTheFight)
        {
            Tap("btnStart");
            UntilTheFightBegins();
            Assert.Equal(3, Army.Count);
        }

        ReturnToTheWorld();
        // Unlike the test that only closes the page, this one asks for the same order too. The
        // server must count four fighters again.
        Until(() => army.SequenceEqual(SoulMasterVo.Instance.mainSkills.Select(slot => slot.UUID)));
        Settle();
        OnServer(player => Assert.Equal(4, player.Realm.Feature<LineUp>().Fighters(player).Count));
    }

    /// <summary>
    /// The level is set before the page opens, because the page shows the line-up for the current
    /// level. The short wait lets it appear, so that taps and drags find their targets.
    /// </summary>
    private void OpenLineUp(int levelId)
    {
        LevelSelectModelVo.Instance.setCurLevelId(levelId);
        UIManager.Instance.OpenPanel(UIConfig.BattleConfig);
        Play(0.2f);
    }

    private void Start(int levelId)
    {
        OpenLineUp(levelId);
        Tap("btnStart");
        UntilTheFightBegins();
    }

    /// <summary>
    /// Home means more than the city being shown: time runs at normal speed again, neither the
    /// fight nor its result is left open, and nothing has been logged as an error.
    /// </summary>
    private void AssertHome()
    {
        UntilInTheCity();
        Assert.Equal(1, Now.Scale);
        Assert.False(UIManager.Instance.HasView(UIBaseType.ScreenModule) || UIManager.Instance.HasView(UIBaseType.BattleResult));
        Assert.Empty(Errors);
    }
}
