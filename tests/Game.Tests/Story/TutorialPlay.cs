using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>A play-through on a server that gives new roles the tutorial.</summary>
public abstract class TutorialPlay : BattlePlayThrough
{
    protected static GuideVo Line => GuideVo.Instance(0);
    protected static int? Step => Line.curGuideNode?.id;
    protected static bool BeatWaits => Visible("now");

    protected override bool ShowsLevelUps => true;

    protected override bool TellsStories => true;

    protected override ServerOptions Configure(ServerOptions options) => options with { HasTutorial = true };

    protected void UntilShown(int step)
    {
        Until(() => Step == step && Line.isPlaying, 30, $"step {step} shows");
        Play(0.4f);
        Shoot($"{step}");
    }

    /// <summary>Closes rewards and announcements as they come, until the step shows.</summary>
    protected void UntilShownPastPopups(int step)
    {
        for (var tries = 0; tries < 20 && !(Step == step && Line.isPlaying); tries++)
        {
            if (!GuideVo.IsAnyPlaying && !UIManager.Instance.isOnlyMainView) Press("Escape");
            Play(1);
        }
        UntilShown(step);
    }

    protected void RestartAt(int guide, int step)
    {
        OnServer(player => player.State<GuideState>().Lines[0] = new GuidePlace(guide, step));
        ReturnToTheWorld();
    }

    /// <summary>Taps where a control stands, and so its copy above the mask.</summary>
    protected void TapLifted(string path)
    {
        Stage.Tap(Find(path));
        Frame();
    }

    protected void Press(string key)
    {
        Stage.Press(key);
        Frame();
    }

    /// <summary>Presses the keys that a lesson asks for, each a while after the beat has stopped for it.</summary>
    protected void PressAsTaught(string keys, float after)
    {
        foreach (var key in keys)
        {
            Until(() => BeatWaits);
            Play(after);
            Press($"{key}");
        }
    }

    protected void ReadTheLetter()
    {
        NewRoleInTheWorld();
        Until(() => Visible(StartAnimation.startAnimation + "(Clone)"));
        Play(1);
        Stage.Press("Escape");
        Until(() => Visible("btnOpen"));
        Play(0.5f);
        Shoot("100");
        Tap("btnOpen");
        Play(1);
        Shoot("101");
        TapWhenShown("btnConfirm");
    }

    /// <summary>By keys, from the city to the first beat that waits.</summary>
    protected void MarchToTheFirstBeat()
    {
        UntilShown(201);
        Press("Return");
        UntilShown(202);
        Press("Return");
        UntilTheFightBegins();
        UntilShown(300);
        Until(() => BeatWaits);
    }
}
