/*
 * Drives the lessons of the drum plays with key presses, taps and dispatched events, and checks
 * what they change: the calls an outer keyboard gets, the steps that end, the command the army
 * hears and what counts as learnt. Services go onto surviving nodes and the UI root is made before
 * a scene opens; inside a play, OldPlayer.Enter does this. Modules are created for their effect
 * alone, also before the scene. Progress lives in static classes such as ZGameClass and GameData,
 * and Play moves time by hand, so the order of calls and the seconds between them both matter.
 */
using System.Xml.Linq;
using Lantern.Game.Legacy.Drum;

namespace Lantern.Game.Tests;

/// <summary>What the lessons of the old plays do besides showing texts.</summary>
public class OldLessonTests : GameTest
{
    [Fact]
    public void AnOuterKeyboardShowsHowACommandGoes()
    {
        var keyboard = new Node("App") { Survives = true }.Add<Lights>();
        keyboard.Node.Add<GameInit>();
        keyboard.Node.Add<MainScript>();
        _ = (new GUIModule(), new FightModule());
        UIManager.MakeRoot();
        Stage.Open(DrumBox.Lesson);
        Play(1);
        Assert.Contains("openAllWhiteLightToSdk", keyboard.Told);
        for (var step = 1; step < 4; step++) DispatchMethod.dispatchEvent(DrumEvents.GUI_NEXT_STEP);
        // Drops what the earlier steps sent, so that Keys counts only presses from the step that
        // the three events led to.
        keyboard.Told.Clear();
        Play(1.2f);
        Assert.Equal(["5", "5"], keyboard.Keys);

        // After a mistake the command is shown again from the start. When its time is over, the keyboard rests and then comes back.
        OldPlayer.Tap(this, "J");
        // With the half second inside Tap, this is 2.1 seconds after the mistake. The two presses
        // from before are still listed, and the whole command, 5, 5, 5 and 17, has joined them.
        Play(1.6f);
        Assert.Equal(["5", "5", "5", "5", "5", "17"], keyboard.Keys);
        Play(3);
        Assert.Equal(6, keyboard.Keys.Count());
        Play(2);
        Assert.True(keyboard.Keys.Count() > 6);
    }

    /// <summary>A command is tapped to its end. Without a length, any one of the drums will do.</summary>
    [Theory]
    [InlineData("2", DrumKeys.Tiko, null)]
    [InlineData("2", DrumKeys.Zum, false)]
    [InlineData("", DrumKeys.Zum, true)]
    [InlineData("", DrumKeys.Defend, false)]
    public void ALessonAsksForACommandOrForAnyDrum(string length, string tapped, bool? isRight)
    {
        // The keys T and Z allow Tiko and Zum. With length 2 they must come in that order: Tiko
        // alone leaves the command open, while Zum first is wrong at once. With an empty length
        // one tap decides: Zum is right, and Defend is wrong because it is not among the keys.
        var asked = new GUIMainUIVo(new("step", new XElement("keys", "TZ"), new XElement("keysLengLimit", length))).GetCommand();
        // Stays null while the command has not been judged, which is a different result from
        // false.
        bool? judged = null;
        DispatchMethod.registerEvent(asked.mComand, _ => judged = asked.right);
        var taps = new LessonTaps();
        taps.Ask(asked);
        taps.Take(tapped);
        Assert.Equal(isRight, judged);
    }

    /// <summary>Besides a tap on the drums, a step may wait for a key, or for a tap on something in the scene.</summary>
    [Fact]
    public void AKeyOrSomethingInTheSceneEndsAStep()
    {
        UIManager.MakeRoot();
        Stage.Open(DrumBox.Lesson);
        Play(0.1f);
        var (steps, view) = (0, new GUIMainUIView());
        DispatchMethod.registerEvent(DrumEvents.GUI_NEXT_STEP, _ => steps++);
        // One step with two ways out, the key and the click. The view gets no other step, so both
        // ways can be tried on it in turn and steps counts 1, then 2.
        view.update(new GUIMainUIVo(new("step", new XElement("nextStep", "rightMove"), new XElement("tipClickTarget", "GUIElves"))));
        Stage.Press("Left");
        Play(0.1f);
        Assert.Equal(0, steps);
        Stage.Press("Right");
        Play(0.1f);
        Assert.Equal((1, "GUIElves"), (steps, Pointer.Selected?.Name));
        // Calls the handler that the view has put on its target, so no position on the screen is
        // involved.
        MyEventListener.Get(Pointer.Selected!).onClickBackGUI!(Pointer.Selected!);
        Assert.Equal(2, steps);
    }

    /// <summary>The foe comes near while the army is drummed up to him.</summary>
    [Fact]
    public void TheLessonOnTheAttackHearsAMarchToItsEnd()
    {
        _ = (new GUIModule(), new FightModule());
        OldPlayer.Enter(this, 1);
        OldPlayer.Tap(this, "F", "F");
        // The foe jumps 9 nearer between the second and the third tap. The command must still be
        // heard as the march it began as, not judged anew by the distance.
        DrumBox.Find<StageFoes>()!.foes[0].Node.WorldPosition -= new Vector3(9, 0, 0);
        OldPlayer.Tap(this, "F", "J");
        Assert.Equal(PlayerControl.March, DrumBox.Find<PlayerControl>()!.hitDrumsType);
        Assert.False(PlayerControl.attackLock);
    }

    [Fact]
    public void GuideAndSpearWalkFaceForwardToTheFlag()
    {
        new Node("App") { Survives = true }.Add<GameInit>();
        new Node("Main") { Survives = true }.Add<MainScript>();
        _ = (new GUIModule(), new FightModule());
        UIManager.MakeRoot();
        Stage.Open(DrumBox.Lesson);
        Play(1);
        for (var step = 1; step < 5; step++) DispatchMethod.dispatchEvent(DrumEvents.GUI_NEXT_STEP);
        List<Node> walkers = [Node.Named("GUIElves")!, Node.Named("Player_1")!];
        // Counts the frames in which each walker moves left. Without it the test would also pass
        // if nobody ever turned round, as the check on facing would then see one direction only.
        var backSteps = new int[2];
        // 900 frames of a sixtieth make 15 seconds, enough for the walk there and back.
        for (var frame = 0; frame < 900; frame++)
        {
            var places = walkers.ConvertAll(walker => walker.WorldPosition.X);
            Play(1 / 60f);
            foreach (var (index, walker) in walkers.Index())
            {
                // 1 is a move to the right, -1 to the left. At 0 the walker stands still, and
                // neither its facing nor its motion is checked.
                var way = MathF.Sign(walker.WorldPosition.X - places[index]);
                if (way < 0) backSteps[index]++;
                if (way != 0) Assert.Equal((way, "NormalMove"), (MathF.Sign(walker.Scale.X), walker.Below<Puppet>()[0].Motion));
            }
        }
        Assert.All(backSteps, steps => Assert.True(steps > 10));
        Assert.All(walkers, walker => Assert.True(walker.Scale.X > 0));
    }

    [Fact]
    public void TheFirstFoeTeachesTheAttack()
    {
        _ = new GUIModule();
        OldPlayer.Enter(this, 1);
        Assert.Equal(GameData.guiAttack, GameData.guiCurrent);
        var army = DrumBox.Find<PlayerControl>()!;
        OldPlayer.Tap(this, "J");
        Assert.Equal(PlayerControl.Wrong, army.hitDrumsType);
        Play(2);
        // Each pass takes 4 seconds, four taps of half a second and 2 seconds for the army to
        // carry out the march. The game itself opens the lock, so the number of marches is not
        // fixed here.
        while (PlayerControl.attackLock)
        {
            OldPlayer.Tap(this, "F", "F", "F", "J");
            Play(2);
        }
        var foe = DrumBox.Find<StageFoes>()!.foes[0];
        // F began a right command in the loop above. Now that the lock is open the lesson wants
        // the attack, so the same tap is wrong, and the foe must not suffer from it.
        OldPlayer.Tap(this, "F");
        Assert.Equal((PlayerControl.Wrong, false), (army.hitDrumsType, foe.isDie));

        // One blow is enough for the first foe. All later foes take their usual damage.
        foe.Harm(1);
        Assert.True(foe.isDie);
        Play(0.1f);
        Assert.Equal((false, -1f), (PlayerControl.moveLock, PlayersProperty.mHurtLockValue));
        // The locks go soon after the blow, but the lesson is noted as learnt only later, hence
        // the longer wait.
        Play(5);
        Assert.True(ZGameClass.getGuiSuc(GameData.guiAttack));
        Assert.Null(GameData.guiCurrent);
    }

    [Fact]
    public void TheFirstFeverTeachesTheSpecialMove()
    {
        _ = new GUIModule();
        ZGameClass.setSpaceKey("0", 1);
        OldPlayer.Enter(this, 6);
        // The check comes before each march, so no lesson may be running after none, one, two or
        // three of them. The fourth brings it up.
        for (var command = 0; command < 4; command++)
        {
            Assert.Null(GameData.guiCurrent);
            OldPlayer.Tap(this, "F", "F", "F", "J");
            Play(2);
        }
        Assert.Equal(GameData.guiSkill, GameData.guiCurrent);
        OldPlayer.Tap(this, "U", "U", "F", "J");
        Play(5);
        Assert.Null(GameData.guiCurrent);
        Assert.True(ZGameClass.getGuiSuc(GameData.guiSkill));
    }

    /// <summary>The lesson begins with the page, before its slips have been laid out.</summary>
    [Fact]
    public void TheSlipThatALessonShowsStaysInItsPlace()
    {
        new Node("App") { Survives = true }.Add<GameInit>();
        new Node("Main") { Survives = true }.Add<MainScript>();
        UIManager.MakeRoot();
        var lessons = new GUIModel();
        ZGameClass.SetLevelUnlock("2222210000000000000000000");
        Stage.Open(DrumBox.Menu);
        Play(0.1f);
        DrumBox.Find<ZMenu>()!.ToGameLevel();
        // Called with no Play since ToGameLevel, so that the lesson takes its slip before a frame
        // has passed. A Play in between would hide the case tested here.
        lessons.chapter();
        Play(0.1f);
        var (shown, neighbour) = (Find("Button_5").WorldPosition, Find("Button_6").WorldPosition);
        Assert.Equal(neighbour.Y, shown.Y, 3);
        Assert.True(shown.X < neighbour.X && shown.X > Find("Button_4").WorldPosition.X);
    }

    /// <summary>From the front of the box, too, the hand points a beginner to the next play, but not a player who has won a few.</summary>
    [Theory, InlineData("1", true), InlineData("21", true), InlineData("2221", false), InlineData("222222222222222222222222", false)]
    public void TheHandPointsToTheFirstPlaysOnly(string won, bool isShown)
    {
        new Node("App") { Survives = true }.Add<GameInit>();
        UIManager.MakeRoot();
        // One digit for each play, filled up with zeros. The last digit given belongs to the next
        // play, so "21" must bring the hand to index 1.
        ZGameClass.SetLevelUnlock(won.PadRight(34, '0'));
        Stage.Open(DrumBox.Menu);
        Play(0.5f);
        var menu = DrumBox.Find<ZMenu>()!;
        menu.ToGameLevel();
        Play(0.1f);
        Assert.Equal(isShown, menu.showHitObject.Shown);
        // The hand is matched to a slip by position alone. When it is hidden its place means
        // nothing, so the index is checked only when it is shown.
        var nearest = menu.levelButton.MinBy(slip => Vector3.Distance(slip.Node.WorldPosition, menu.showHitObject.WorldPosition))!;
        if (isShown) Assert.Equal(won.Length - 1, nearest.indext);
    }

    /// <summary>
    /// Stands in for the connection to the keyboard: each call is written down as text and goes no
    /// further.
    /// </summary>
    private sealed class Lights : PianoAndroidConnect
    {
        public readonly List<string> Told = [];

        /// <summary>
        /// Worked out anew from Told at each use, so it follows Clear and later calls. It takes the
        /// second word of a line, which is the first argument of the call.
        /// </summary>
        public IEnumerable<string> Keys =>
            Told.Where(line => line.StartsWith("sendKeyEventToSdk", StringComparison.Ordinal)).Select(line => line.Split(' ')[1]);

        public override void call(string methodName, params object[] arguments) => Told.Add(string.Join(' ', [methodName, .. arguments]));
    }
}
