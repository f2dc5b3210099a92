/*
 * Plays whole levels through simulated key presses and frames, and checks when story lines appear,
 * what they halt and what is left once they close. A test enters a level, brings about the event a
 * line waits for, polls with Until until the line is up, then dismisses it and looks at the fight
 * again. Two kinds of speech are covered: dialogues, which are followed by id through Talk, and
 * bubbles over the stage, which are matched by their text through Says. The helpers that press
 * keys inside a wait return false, so only the awaited state can end it.
 */
namespace Lantern.Game.Tests;

/// <summary>The scenes for which a fight waits: before the first beat, or by what the player or a foe does there.</summary>
public class LevelSceneTests : WalkInLevelTest
{
    protected override bool TellsStories => true;

    /// <summary>
    /// Null means that no dialogue view is up, since both a missing view and a view of another type
    /// fall through the cast. The tests therefore use it both to await a line and to await its end.
    /// </summary>
    private static int? Talk => (UIManager.Instance.GetView(UIBaseType.DialogueView) as PlotDialogueView)?.curDialogueDBNode!.id;

    /// <summary>
    /// The talk id is the level number followed by 4: level 2007 gives 2007 * 10 + 4 = 20074.
    /// </summary>
    [Theory]
    [InlineData(2007, 20074), InlineData(3002, 30024), InlineData(3006, 30064), InlineData(5005, 50054), InlineData(7008, 70084)]
    [InlineData(1005, 10054), InlineData(8003, 80034), InlineData(8007, 80074)]
    public void ASceneIsToldOnceWhileTheFightWaits(int level, int talk)
    {
        if (level == 3002) EnterRoad("""<include template="RoadRing@01"/>""", "minds = '1:Charger'", level);
        else if (level == 3006) EnterRoad("""<include template="RoadOrder@01"/>""", "minds = '3:Captain'", level);
        else if (level == 2007) Enter(level, playerLevel: 20);
        else EnterGrown(level, skipsTalk: level == 5005);
        // A level may open with a talk of its own, numbered with a final 1 (20071 for level 2007).
        // It has to be closed first, or the wait below would be spent on the wrong dialogue.
        if (Talk == level * 10 + 1) Stage.Press("Escape");
        Play(1);
        // Only these levels need a deed to set off the scene: a foe's fall, a captain worn down to
        // 0.4, or a jump. In the others, playing on is enough.
        switch (level)
        {
            case 2007:
                Until(() => Foes.Exists(foe => foe.Foe_Data_LevelNode!.ID == 20071));
                WoundTo(Foes.Find(foe => foe.Foe_Data_LevelNode!.ID == 20071)!, 0);
                break;
            case 3006:
                WoundTo(Foes.Find(foe => foe.Foe_Data_LevelNode!.ID == 30063)!, 0.4f);
                break;
            case 5005:
                Drum(Pad.Jump);
                break;
        }
        Until(() => Talk == talk);
        if (level == 8007) Assert.Equal(3, StoryDoAnimation.pauseMonsters.Count);
        // Taken as soon as the talk is up and compared after the 0.6 s shot, so time or wounds
        // that leak through the pause show up as a difference.
        var (elapsed, life) = (Fight.elapsedTime, ArmyLife);
        Shoot($"{talk}", after: 0.6f);
        Assert.Equal((elapsed, life, 0), (Fight.elapsedTime, ArmyLife, Now.Scale));
        Until(() => Talk == null || TapOn());
        Play(0.5f);
        if (level == 3002)
        {
            Until(() => Visible("now"));        // the next lesson stops the beat until the right key is pressed
            Shoot("9012");
            Stage.Press(Pad.Defend);
            Play(0.2f);
        }
        Assert.DoesNotContain(Foes, foe => foe.isPaused);
        Assert.True(Now.Scale > 0 && Visible("m_commonObject") && !Visible(StoryPanel.Template + "(Clone)"));
        // The talk has already been told in this run, so asking for it again must yield nothing.
        Assert.Null(StoryVo.Instance.StartOnce(talk));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoSpeaksInEnglishIsHeardWhileTheBattleIsSilent()
    {
        Prefs.Set("displayLanguage", (int)AppConfig.LanguageType.English);
        EnterGrown(7008);
        Until(() => Talk == 70084);
        Play(0.3f);
        Assert.Equal("v-70084-1", GameMusicSpace.Static_GetAudioSource(MusicSpaceType.dialogAudioClip)!.Clip?.Name);
        Assert.True(GameMusicSpace.Static_isPlayAudio(MusicSpaceType.dialogAudioClip));
        Until(() => Talk == null || TapOn());
        Play(0.5f);
        Assert.False(GameMusicSpace.Static_isPlayAudio(MusicSpaceType.dialogAudioClip));
    }

    [Fact]
    public void ATallSpeakerLeavesTheHintOverTheStageFree()
    {
        EnterGrown(6008);
        var speaker = Fight.enemys[0];
        BubbleControl.Instance.ShowDialogueBubble(speaker, "冬天坐过站了，穿厚点！");
        Play(0.3f);
        // Lifting the speaker by 200 would carry the bubble up with him. The bubble's top edge
        // must still end at most 60 below the hint's lower edge and never above it.
        speaker.Node.Position += Vector3.UnitY * 200;
        Stage.Frame();
        var (bubble, hint) = (StoryDialogueBubble.Of(speaker)!.m_dialogueSp, Find("notes").Get<Picture>()!);
        var lowest = Stage.ScreenPoint(hint.Node).Y - hint.Height / 2;
        Assert.InRange(Stage.ScreenPoint(bubble.Node).Y + bubble.Height / 2, lowest - 60, lowest);
    }

    [Fact]
    public void ATeahouseStandsByTheRoadTwice()
    {
        Enter(2002, playerLevel: 14);
        Drum(Pad.March + Pad.March);
        Until(() => Says("茶馆。"), seconds: 3);
        var house = Find("Prop_Teahouse@01(Clone)");
        Assert.InRange(house.Position.X - RoleProbe.Instance.ccLeader!.X, 500, 900);
        Shoot("20025", after: 0.6f);
        Stage.Tap(OnStage<StoryDialogueBubble>().Find(bubble => bubble.m_dialogueTf.Text == "茶馆。")!.m_dialogueSp.Node);
        Play(0.1f);
        Assert.False(Says("茶馆。"));
        Foes.Take(3).ToList().ForEach(foe => WoundTo(foe, 0));
        Drum(Pad.March + Pad.March + Pad.March);
        Until(() => Says("又是茶馆。老板，你跟着我们？"), seconds: 3);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheSunIsSpokenOfWhenItHasBeenCalled()
    {
        EnterGrown(2006);
        // Call never ends the wait itself; it only keeps pressing keys until the talk opens or 60
        // s run out.
        Until(() => Talk != null || Call(Pad.Weather), seconds: 60);
        Assert.Equal(20064, Talk);
        Shoot("20064", after: 0.6f);

        // One line, which passes by itself when it has been read.
        Stage.IsUnattended = true;
        // While unattended the line must outlast these 6 s; once that is lifted, it has to go
        // within another 6 s without a key press.
        Play(6);
        Assert.Equal(20064, Talk);
        Stage.IsUnattended = false;
        Until(() => Talk == null, seconds: 6);
        Assert.Equal(1, Now.Scale);
    }

    [Fact]
    public void NobodySpeaksInAnUltimateNorWhileTheArmyIsAskedForACommandNorSoonAfterAnother()
    {
        EnterGrown(2006);
        Play(1.5f);
        DispatchMethod.dispatchEvent(BattleUiEvents.BATTLE_DAZHAO_LIANJI_INPUT_VIEW_SHOW);
        DispatchMethod.dispatchEvent(UnitsEvents.UI_WEATHEA_ONCLICK, 9001);
        // At 60 frames a second the requests start at about 8.35 s, just ahead of the 8.75 s mark,
        // so no gap opens between the two in which a line could slip through.
        for (var frame = 0; frame < 720; frame++)
        {
            // The ultimate's roll and blows take 8.75 s, and the request begins before their end.
            if (frame > 500) Prompter.Ask(this, Urgency.Calm);
            Stage.Frame();
            Assert.Null(Talk);
        }
        Until(() => Talk == 20064, seconds: 20);
        Until(() => Talk == null || TapOn());

        // Counted in game time from the close of the previous talk; the next one may not open
        // until nearly 8 s later.
        var since = Now.Game;
        StoryVo.Instance.StartSingleStep(10054);
        Until(() => Talk == 10054, seconds: 30);
        Assert.True(Now.Game - since >= 7.9f, $"after {Now.Game - since} s");
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoWinsBeforeAnybodySpeaksSeesOnlyTheResult()
    {
        EnterGrown(2006);
        DispatchMethod.dispatchEvent(UnitsEvents.UI_WEATHEA_ONCLICK, 9001);
        Play(0.1f);
        // The loop runs over a copy, because a death may change the list of enemies during the
        // walk.
        foreach (var foe in Fight.enemys.ToList()) foe.foeControl!.foeDeath();
        UntilReported();
        Play(1.5f);
        Assert.Null(Talk);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ABrokenComboIsMendedByTheArmy()
    {
        EnterGrown(4001);
        for (var command = 0; command < 3; command++) Drum(Pad.Attack);
        // The three attacks may have left Attack here, which would satisfy the later wait at once.
        // After the reset, only a new attack by the army can.
        RoleProbe.Instance.LastAct = RoleState.Idle;
        GameData.pianoController!.resetComboCount(true, true, false, true);
        Until(() => Says("别管它们笑。我们替你起个头。"), seconds: 3);
        Shoot("40014", after: 0.6f);
        Until(() => RoleProbe.Instance.LastAct == RoleState.Attack, seconds: 3);
        Assert.True(Now.Scale > 0);
    }

    [Fact]
    public void AFingerShowsHowToLightTheFireAndTheFoesWaitForIt()
    {
        ChangeLine(6003, "props = 'fire'");
        EnterGrown(6003);
        Until(() => GuideVo.IsAnyPlaying, seconds: 40);
        Shoot("60034", after: 0.6f);
        Drum(Pad.Attack);
        Until(() => !GuideVo.IsAnyPlaying, seconds: 3);
        Play(0.5f);
        Assert.True(Visible("m_commonObject"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoJoinsAfterABossIsDealtAsACardAndNotWelcomedTwice()
    {
        EnterGrown(1008);
        PVEObjectsManager.Instance.IsCombo = false;
        // Foes that arrive later are felled in the next round, one second apart, until the talk
        // opens or ten rounds have passed.
        for (var second = 0; second < 10 && Talk == null; second++)
        {
            foreach (var foe in Fight.enemys.ToList()) foe.foeControl!.foeDeath();
            Play(1);
        }
        Until(() => Talk == 10082);
        Tap("btnSkip");
        Until(() => Visible("ExtractOne@01(Clone)"));
        Play(0.8f);
        Shoot("10083", after: 0.6f);
        Assert.Equal("弓兵", TextOf("Name"));
        Stage.Press("Return");
        UntilReported();
        // The newcomer is in the reward's goods but not among the treasures of the victory, so the
        // card is the only welcome.
        Assert.True(BattleResultVo.Instance.pveRewardInfo!.goodsMap.ContainsKey(2004));
        Assert.Empty(VictoryAward.Treasures);
        Assert.Empty(Errors);
    }

    private static bool Says(string line) => OnStage<StoryDialogueBubble>().Exists(bubble => bubble.m_dialogueTf.Text == line);

    /// <summary>
    /// Returns false so that "Talk == null || TapOn()" presses Return at each check and ends only
    /// when the dialogue has closed.
    /// </summary>
    private bool TapOn()
    {
        Stage.Press("Return");
        return false;
    }

    /// <summary>
    /// Presses only on the player's beats, within the first twentieth of the beat. Chance mixes the
    /// given pad with Defend, so a full command may take many tries, hence the caller's long limit.
    /// </summary>
    private bool Call(string pad)
    {
        if (Beat.IsPlayers(0) && Beat.Phase < 0.05f) Stage.Press(Chance.Int(0, 2) == 0 ? pad : Pad.Defend);
        return false;
    }
}
