/*
 * Brings the box of old plays into one chosen state for each class, from the logo to a fight in
 * full swing, and checks a few of these states with facts. OldPlaysScene.Open starts the services,
 * lets Begins write saved values and create modules, and then opens Scene. Subclasses override
 * Begins for what the scene must find when it opens, and Open, after base.Open, for what needs its
 * live objects. The values are static, mostly in ZGameClass, so a scene finds them without being
 * handed anything.
 */
using Lantern.Game.Legacy.Drum;

namespace Lantern.Game.Tests;

/// <summary>A scene of the box of old plays, with the services that it counts on.</summary>
public abstract class OldPlaysScene : TestScene
{
    /// <summary>
    /// The logo runs for a moment before Begins, so the services have started by the time values
    /// are written. Begins in turn must come before the second Stage.Open, or the scene would start
    /// without those values.
    /// </summary>
    protected override void Open()
    {
        new Node("App") { Survives = true }.Add<GameInit>();
        new Node("Main") { Survives = true }.Add<MainScript>();
        ZGameClass.gameLanguage = Content.English ? GameLanguage.En : GameLanguage.Ch_S;
        Stage.Open(DrumBox.Logo);
        Play(0.1f);
        Begins();
        Stage.Open(Scene);
        Play(0.1f);
    }

    protected abstract string Scene { get; }

    /// <summary>Writes what was saved before the scene begins.</summary>
    protected virtual void Begins() { }
}

/// <summary>
/// The digits belong to the plays in order from index 0: five with 2 or 3, four with 1, and the
/// rest 0.
/// </summary>
public class OldMenuScene : OldPlaysScene
{
    protected override string Scene => DrumBox.Menu;

    protected override void Begins()
    {
        ZGameClass.SetLevelUnlock("3233311110000000000000000");
        ZGameClass.menuShowPanel = 1;
    }
}

/// <summary>How a play is chosen.</summary>
public class OldFirstMenuScene : OldPlaysScene
{
    protected override string Scene => DrumBox.Menu;
    protected override void Begins() => _ = new GUIModule();

    /// <summary>
    /// ZMenu can be found only once the scene is open, so the step to the choice of plays follows
    /// base.Open.
    /// </summary>
    protected override void Open()
    {
        base.Open();
        DrumBox.Find<ZMenu>()!.ToGameLevel();
    }
}

public class OldMenuFrontScene : OldPlaysScene
{
    protected override string Scene => DrumBox.Menu;
    /// <summary>
    /// Play 0 counts as the one given last, and that is why againObject is shown at first. NoLevel
    /// would hide it.
    /// </summary>
    protected override void Begins() => ZGameClass.level = 0;

    /// <summary>
    /// The hand must be nearest to the first slip after a new game, and back at the front the last
    /// play must be forgotten. xUnit runs inherited facts too, so this one also starts from the
    /// open album in OldAlbumScene.
    /// </summary>
    [Fact]
    public void ANewGameKnowsNoPlayGivenLast()
    {
        var menu = DrumBox.Find<ZMenu>()!;
        Assert.True(menu.againObject.Shown);
        menu.NewGameOk();
        Play(0.1f);
        Assert.Equal(menu.levelButton[0],
            menu.levelButton.MinBy(slip => Vector3.Distance(slip.Node.WorldPosition, menu.showHitObject.WorldPosition)));
        menu.LevelBack();
        Assert.Equal((false, ZGameClass.NoLevel), (menu.againObject.Shown, ZGameClass.level));
    }
}

public class OldFightScene : OldPlaysScene
{
    protected override string Scene => DrumBox.Fight;

    protected override void Begins()
    {
        ZGameClass.level = 3;
        ZGameClass.SetHavePlayerCount(1, 2);
        ZGameClass.SetHavePlayerCount(2, 1);
        ZGameClass.SetHavePlayerCount(3, 1);
    }
}

/// <summary>
/// Opens a fight, lets it run for 1.5 seconds and ends it through Ends, which subclasses override
/// for other endings. The last 2 seconds give the end time to appear.
/// </summary>
public class OldVictoryScene : OldFightScene
{
    protected override void Open()
    {
        base.Open();
        Play(1.5f);
        ZGameClass.levelFerverUnlock = 1;
        Ends();
        Play(2);
    }

    protected virtual void Ends() => DrumBox.Find<GUICamera>()!.TryWin();

    /// <summary>
    /// One press or two may be needed, and the loop stops as soon as the menu is there. It runs for
    /// the subclasses as well, so each ending must let the player out within two presses.
    /// </summary>
    [Fact]
    public void EscapeLeadsBackToTheBox()
    {
        for (var press = 0; press < 2 && DrumBox.Find<ZMenu>() == null; press++)
        {
            Stage.Press("Escape");
            Play(0.5f);
        }
        Assert.NotNull(DrumBox.Find<ZMenu>());
    }
}

public class OldDefeatScene : OldVictoryScene
{
    protected override void Ends() => DrumBox.Find<GUICamera>()!.TryLost();
}

public class OldLossesScene : OldVictoryScene
{
    protected override void Ends()
    {
        // Two losses are reported straight to the prompt, so the TryLost that follows is the
        // third.
        for (var loss = 0; loss < 2; loss++) DrumBox.Find<EndPrompt>()!.GameEnd(GUICamera.Lost);
        DrumBox.Find<GUICamera>()!.TryLost();
    }

    /// <summary>
    /// The restart button is there, but a tap on it lands on something else until Escape has
    /// answered the question in front. Only then does the second tap reach it.
    /// </summary>
    [Fact]
    public void NobodyLeavesBeforeHeHasAnswered()
    {
        var again = Find("f_fail_restart");
        Assert.NotSame(again, Stage.Tap(again));
        Stage.Press("Escape");
        Play(0.1f);
        Tap(again);
        Assert.False(EndPrompt.canToAdd);
    }
}

/// <summary>
/// The base class opens the logo ahead of any scene, so here it is opened twice in a row.
/// </summary>
public class OldLogoScene : OldPlaysScene
{
    protected override string Scene => DrumBox.Logo;
}

/// <summary>
/// The choice of roles is brought up over the menu by events, not by opening a scene. So its values
/// may be written after base.Open, but they and both modules must be there before the events go
/// out.
/// </summary>
public class OldRolesScene : OldMenuScene
{
    protected override void Open()
    {
        base.Open();
        ZGameClass.level = 5;
        ZGameClass.SetHavePlayerCount(1, 2);
        ZGameClass.SetPlayerLevel(1, 3);
        ZGameClass.SetMoney(20);
        _ = new RoleSelectModule();
        _ = new GUIModule();
        DispatchMethod.dispatchEvent(DrumEvents.GUI_MODEL_ADD);
        DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_MODEL_ADD);
        Play(0.5f);
    }
}

public class OldShopScene : OldPlaysScene
{
    protected override string Scene => DrumBox.Shop;

    protected override void Begins()
    {
        ZGameClass.SetLevelUnlock("3233311110000000000000000");
        ZGameClass.level = 4;
        ZGameClass.SetHavePlayerCount(1, 2);
        ZGameClass.SetPlayerLevel(1, 3);
        ZGameClass.SetPlayerLevel(2, 4);
        ZGameClass.SetMoney(20);
    }
}

/// <summary>
/// Both modules must exist before the lesson opens, as in the tests of the lessons.
/// </summary>
public class OldLessonScene : OldPlaysScene
{
    protected override string Scene => DrumBox.Lesson;
    protected override void Begins() => _ = (new GUIModule(), new FightModule());
}

/// <summary>The lesson on the drums where the spear joins.</summary>
public class OldMeetingScene : OldLessonScene
{
    protected override void Open()
    {
        base.Open();
        // Four events skip the steps before the meeting, and the 6 seconds after them let the walk
        // get under way.
        for (var step = 1; step < 5; step++) DispatchMethod.dispatchEvent(DrumEvents.GUI_NEXT_STEP);
        Play(6);
    }
}

/// <summary>The second play where its first foe stands in the way.</summary>
public class OldFirstFoeScene : OldPlaysScene
{
    protected override string Scene => DrumBox.Fight;

    protected override void Begins()
    {
        ZGameClass.level = 1;
        ZGameClass.SetHavePlayerCount(1, 2);
        _ = (new GUIModule(), new FightModule());
    }

    protected override void Open()
    {
        base.Open();
        DrumBox.Find<ShowMovies>()!.MovieEnd();
        Play(1.5f);
        // Marches until the game opens the attack, 4 seconds for each pass: four taps of half a
        // second and 2 seconds of marching.
        while (PlayerControl.attackLock)
        {
            foreach (var key in "FFFJ")
            {
                Stage.Press($"{key}");
                Play(0.5f);
            }
            Play(2);
        }
        // Only the first tap of an attack, so the scene stops 0.2 seconds into it with the command
        // unfinished.
        Stage.Press("J");
        Play(0.2f);
    }
}

/// <summary>Where the player tries the special move.</summary>
public class OldThunderScene : OldRolesScene
{
    /// <summary>
    /// Builds on the open choice of roles: the first entry is picked, and two events then lead to
    /// the step wanted.
    /// </summary>
    protected override void Open()
    {
        base.Open();
        DrumBox.Find<RoleSelectView>()!.clickHandler(0);
        for (var step = 1; step < 3; step++) DispatchMethod.dispatchEvent(DrumEvents.GUI_NEXT_STEP);
    }
}

public class OldAlbumScene : OldMenuFrontScene
{
    protected override void Open()
    {
        base.Open();
        DrumBox.Find<ZMenu>()!.Album();
        Play(0.5f);
    }
}

/// <summary>The flag bearer is about to set out without any soldiers.</summary>
public class OldCompanyScene : OldRolesScene
{
    protected override void Open()
    {
        base.Open();
        DispatchMethod.dispatchEvent(DrumEvents.GUI_FIGHT_SKIP);
        // The base class gave two units of kind 1. They are taken away only after the lesson has
        // been skipped and right before the start, so that START_FIGHT finds none.
        ReadEntity.setHavePlayerCount(1, 0);
        DispatchMethod.dispatchEvent(DrumEvents.START_FIGHT);
    }
}

/// <summary>How the commands go, asked for in a pause.</summary>
public class OldPauseScene : OldFightScene
{
    protected override void Open()
    {
        base.Open();
        Play(1.5f);
        DrumBox.Find<GUICamera>()!.StopButton();
        DrumBox.Find<GUICamera>()!.GuidButton();
    }
}

/// <summary>A play in full swing: the army in fever before its foes.</summary>
public abstract class OldSwingScene(int level) : OldPlaysScene
{
    protected override string Scene => DrumBox.Fight;

    /// <summary>
    /// Two units of each kind, with levels that rise with the kind: kind 1 has level 2, kind 2 has
    /// level 3.
    /// </summary>
    protected override void Begins()
    {
        ZGameClass.level = level;
        for (var oc = 1; oc < ZGameClass.UnitClasses; oc++)
        {
            ZGameClass.SetHavePlayerCount(oc, 2);
            ZGameClass.SetPlayerLevel(oc, oc + 1);
        }
        ZGameClass.setSpaceKey("0", 1);
        _ = new FightModule();
    }

    protected override void Open()
    {
        base.Open();
        Play(1.5f);
        // Six commands, each chosen once before its four taps: the attack if a foe is near,
        // otherwise the march. The last pause is 0.7 seconds instead of 2, so the scene stops
        // while the army is still acting. Altogether about 24 seconds of the fight have passed.
        for (var command = 0; command < 6; command++)
        {
            var isNear = DrumBox.Find<SceneStart>()!.GetNearEnermy() != null;
            foreach (var key in isNear ? "JJFJ" : "FFFJ")
            {
                Stage.Press($"{key}");
                Play(0.5f);
            }
            Play(command < 5 ? 2 : 0.7f);
        }
    }
}

/// <summary>
/// The number is the play that Begins writes to ZGameClass.level; the rest comes from
/// OldSwingScene.
/// </summary>
public class OldSiegeScene() : OldSwingScene(6);

/// <summary>A boulder on its way from the roof of a camp.</summary>
public class OldLookoutScene() : OldSwingScene(12)
{
    protected override void Open()
    {
        base.Open();
        // Hides all foes but the last, so that only he is seen.
        DrumBox.Find<StageFoes>()!.foes[..^1].ForEach(foe => foe.Node.Shown = false);
        // Ends when a shot of the enemies is free to move. Until then the army marches without a
        // pause: within each 2 seconds of game time the presses at 0, 0.5 and 1 are F, and the one
        // at 1.5 is J.
        while (!Stage.Root.Below<ArrowMove>().Exists(shot => shot.team == PlayersProperty.Enemies && shot.canMove))
        {
            Stage.Press(Now.Game % 2 < 1.5f ? "F" : "J");
            Play(0.5f);
        }
    }
}

/// <summary>The first fever after the special move has been learnt.</summary>
public class OldFeverScene() : OldSwingScene(6)
{
    /// <summary>
    /// Adds the lessons to the fight module of the base class, which is the only difference from
    /// OldSiegeScene.
    /// </summary>
    protected override void Begins()
    {
        base.Begins();
        _ = new GUIModule();
    }
}

/// <summary>The wind over the stage, once everything has been learnt.</summary>
public class OldWindScene() : OldSwingScene(12)
{
    protected override void Open()
    {
        base.Open();
        // The move is chosen first, then the fever is switched on, and only then is the skill
        // called. The 0.4 seconds after it catch the wind while it blows.
        ZGameClass.SpaceNum = (int)SpecialMove.Wind;
        SkillPlayManager.getInstace()!.ferverHandler(true);
        SkillPlayManager.getInstace()!.skill(null);
        Play(0.4f);
    }
}

public class OldHuntScene() : OldSwingScene(8);

public class OldHomeWatchScene() : OldSwingScene(7);

public class OldFlightScene() : OldSwingScene(5);

public class OldBossScene() : OldSwingScene(4);
