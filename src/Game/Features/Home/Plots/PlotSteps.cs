namespace Lantern.Game.Features.Home;

/// <summary>A step that the plot runner on the tree's node carries out.</summary>
public abstract class PlotStep : TreeTask
{
    protected PlotControl Runner => field ??= Node.Get<PlotControl>()!;

    protected virtual bool IsRunning => false;

    public override Status OnTick() => IsRunning ? Status.Running : Status.Success;
}

/// <summary>Waits until the companion is at home and awake, nothing lies over his home, and no other plot plays.</summary>
public class WaitForQuiet : PlotStep
{
    /// <summary>The plot plays in the study.</summary>
    public bool inStudy;

    /// <summary>The plot plays in the room, and waits while the player is in the garden.</summary>
    public bool indoors;

    /// <summary>The plot plays while the companion is asleep.</summary>
    public bool asleep;

    protected override bool IsRunning => PlotControl.pause || !CompanionVo.Instance.IsKnown || StudyModule.inStudyHouse != inStudy
        || (!inStudy && (CompanionVo.Instance.IsAsleep != asleep || ShieldRay.isShield
            || !UIManager.Instance.IsTopBelowGuide(UIBaseType.HomeView)))
        || (indoors && UIManager.Instance.GetView(UIBaseType.HomeView) is HomeView { room.Shown: false }) || !PlotControl.TakeStage(Tree);
}

/// <summary>Shows a full-screen card to its last page.</summary>
public class PlayBubling : PlotStep
{
    public int BublingID;
    public PlotBubbleEffectType etype;
    public float etime;
    public List<PlotMusicItem> paths = [];
    public float[] showTimes = [];

    protected override bool IsRunning => Runner.IsBubblingRun;

    public override void OnStart()
    {
        if (paths.Count > 0) Runner.ChangeMusic(paths);
        Runner.playPlotBubbling(BublingID, showTimes, etype, etime);
    }
}

/// <summary>Plays lines of a dialogue, once no prompt or shelf is open any more.</summary>
public class PlayDialogue : PlotStep
{
    public int DialogueID, BegDialogueIdx, EndDialogueIdx;
    public float x, y;
    public string BgStr = "";
    public List<PlotMusicItem> paths = [];

    private bool _isDue;

    protected override bool IsRunning => _isDue || Runner.IsDialogueRun;

    public override void OnStart()
    {
        _isDue = true;
        Begin();
    }

    public override Status OnTick()
    {
        if (_isDue) Begin();
        return base.OnTick();
    }

    private void Begin()
    {
        if (PlotControl.IsHushed || UIManager.Instance.UIRoot?.Below<DisappearTips>().Count > 0) return;
        _isDue = false;
        if (paths.Count > 0) Runner.ChangeMusic(paths);
        Runner.setDialogueData(BegDialogueIdx, EndDialogueIdx);
        Runner.playPlotDialogue(DialogueID, BgStr, x, y);
    }
}

/// <summary>Plays a full-screen animation.</summary>
public class PlayFrameAnim : PlotStep
{
    public PlotFrameType type;
    public PlotMusicPath path;
    public bool isLoop;

    protected override bool IsRunning => isLoop || PlotFrameAnim.currAnim?.isOver() == false;

    public override void OnStart()
    {
        PlotBubbling.Clean();
        PlotFrameAnim.PlayFrameAnim(type);
        Runner.ChangeMusic(path);
    }
}

/// <summary>Takes the full-screen animations away.</summary>
public class StopFrameAnim : TreeTask
{
    public override void OnStart() => PlotFrameAnim.ClearFrameAnim();
}

/// <summary>Covers the scene with a picture.</summary>
public class CreateFakeBg : TreeTask
{
    public string bgStr = "";

    public override void OnStart()
    {
        if (bgStr != "") PlotFakeBg.Create(bgStr);
    }
}

/// <summary>Plays one of the plots' sounds or pieces of music.</summary>
public class PlayPlotSound : PlotStep
{
    public PlotMusicPath path;

    public override void OnStart() => Runner.ChangeMusic(path);
}

/// <summary>Starts a timed sequence of sounds.</summary>
public class PlayWaitSound : PlotStep
{
    public List<PlotWaitSoundItem> wmusics = [];
    public bool EndIsLoop;

    public override void OnStart() =>
        Runner.SetWaitMusic([.. wmusics.Where(item => item.waitTime >= 0).Select(item => (item.path, item.waitTime))], EndIsLoop);
}

/// <summary>Gives the role a motion until the plot ends.</summary>
public class PlayRoleFrameAnim : PlotStep
{
    public RoleMotionType motionType;
    public bool loop;

    public override void OnStart() => Runner.playRoleFrameAnim(motionType, loop);
}

/// <summary>Lets the role say a line.</summary>
public class ShowRoleBubbling : PlotStep
{
    public int BubblingID;

    protected override bool IsRunning => Runner.IsBubblingRun;

    public override void OnStart() => Runner.playRoleBubbling(Node.Get<Role>(), BubblingID);
}

/// <summary>Lets the companion play a motion to its end.</summary>
public class ChangeDazeAction : PlotStep
{
    public RoleMotionType RMType;

    protected override bool IsRunning => !Runner.IsEndDazeCurrAction;

    public override void OnStart() => Runner.ChangeDazeAction(RMType);
}

/// <summary>Lets the role play a motion to its end.</summary>
public class ChangeRoleAction : PlotStep
{
    public RoleMotionType RMType;

    protected override bool IsRunning => !Runner.IsEndRoleCurrAction;

    public override void OnStart() => Runner.ChangeRoleAction(RMType);
}

/// <summary>Offers a passive spell and waits for the answer.</summary>
public class UserChoosePassiveSkill : PlotStep
{
    public int SkillID;

    protected override bool IsRunning => Runner.IsUserChoose(PassiveChooseType.None);

    public override void OnStart() => Runner.UserChoosePassiveSkill(SkillID);
}

/// <summary>Starts the ship.</summary>
public class GotoExplore : PlotStep
{
    public override void OnStart() => Runner.GoToExplore();
}

/// <summary>Shows the gifts that have waited for the end of the story, until the player has taken them.</summary>
public class ShowGifts : PlotStep
{
    protected override bool IsRunning => PlotControl.pause;

    public override void OnStart() => MainModule.instance?.HoldsRewards = false;
}

/// <summary>The last step of a plot.</summary>
public class EndCurrPlot : PlotStep
{
    public override void OnStart() => Runner.OverPlot(Tree);
}
