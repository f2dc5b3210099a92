namespace Lantern.Game.Battle.Units.Tasks;

// Tasks that let units speak.

/// <summary>Shows the unit's next riddle, once the last has been answered.</summary>
public class RotateAndScaleMysteryContext : TreeTask
{
    public float showTime = 2;

    /// <summary>Shows the riddle even if the last one has not been answered.</summary>
    public bool isFlush;

    public override void OnStart()
    {
        var isAnswered = Tree.NeedVar(TreeVariables.IsFinishInput, true);
        if ((Node.Get<FoeControl>() ?? Node.Parent?.Get<FoeControl>()) is not { } unit || !(isAnswered.Value || isFlush)) return;
        Ask(unit);
        isAnswered.Value = false;
    }

    protected virtual void Ask(FoeControl unit) => unit.showMysteryContext(showTime, -1, true);
}

/// <summary>Shows a riddle, which may turn and grow, or hold the game until it is tapped.</summary>
public class ShowMysteryContext : RotateAndScaleMysteryContext
{
    public bool isRotateAndScale, isCenter, pauseGame, isAddIdx = true;
    public Vector3 rotate, rotateStep, scale, scaleStep;
    public int dialogIdx = -1;

    protected override void Ask(FoeControl unit)
    {
        unit.showMysteryContext(showTime, dialogIdx, isAddIdx);
        if (isRotateAndScale) unit.rotateAndScaleMysteryContext(rotate, rotateStep, scale, scaleStep, isCenter);
        if (pauseGame) unit.showPanel();
    }
}

/// <summary>Waits for so many seconds of the player's, at whatever speed the fight runs: to read, or until the next sign.</summary>
public class WaitForPlayer : TreeWait
{
    public override void OnStart()
    {
        base.OnStart();
        waitDuration = FightTime.ToRead(waitDuration);
    }
}

/// <summary>Who speaks: the task's unit, the player, the hero, or any mercenary.</summary>
public enum BubbleDialogueType { Oneself = 0, Riziz = 1, Hero = 2, Random = 6 }

/// <summary>Lets somebody say a line of the bubble table, or several lines in turn, which begin at <see cref="BubbleId"/>.</summary>
public class CreateBubbleDialogue : MyAction
{
    public BubbleDialogueType type;
    public int BubbleId, lines = 1;

    /// <summary>Seconds; 0 for the time to read it, below 0 until the end of the <see cref="Asks"/> around it.</summary>
    public float showTime;

    private int _said;

    public override void OnStart() => BubbleControl.Instance.ShowRoleBubble(type == BubbleDialogueType.Oneself
        ? role ?? Node.Get<MySkillBase>()?.mRole        // in a skill's tree, its owner
        : Combat.Scene?.GetRoleByType((HeroType)type).FirstOrDefault(), BubbleId + _said++ % lines, showTime);
}

/// <summary>Counts a puzzle, and lets somebody remark on it.</summary>
public class PuzzleCount : CreateBubbleDialogue
{
    public PuzzleCount() => BubbleId = 999043;

    public override void OnStart()
    {
        PVEObjectsManager.Instance.puzzleCount++;
        base.OnStart();
    }
}

/// <summary>Shows a picture over the unit's head while it waits, so that the player sees what is coming.</summary>
public class ShowSign : TreeWait
{
    private const string Template = "FoeSign@01", Danger = "effects/warning";
    private const float Gap = 70, HalfSign = 36, ABar = 0;

    // The highest place of a sign above the ground. A taller foe has its sign before its head.
    private const float Highest = HudEdge.Low - 28 - HudEdge.Ground;

    /// <summary>A picture of content/art: "effects/warning".</summary>
    public string sign = "";

    private Node? _sign;

    public ShowSign() => waitTime = ABar;

    public override void OnStart()
    {
        base.OnStart();
        if (waitTime.Value == ABar) waitDuration = TwoDrums.Bar;
        if (Node.Get<Role>() is not { } unit || ResourcesManager.Load(Template) is not { } shown) return;
        _sign = shown;
        shown.Put(Node);
        shown.Find("danger")?.Shown = sign == Danger;
        shown.Position = Vector3.UnitY * Math.Min(unit.Height / Node.Scale.Y + Gap, Highest / Node.Scale.Y);
        unit.SignRoom = shown.Position.Y * Node.Scale.Y - unit.Height + HalfSign;
        // The unit may be turned about, its sign never.
        shown.Angles = -Node.Angles;
        if (sign.Split('/') is [var pack, var name] && shown.Find("picture")?.Get<Picture>() is { } picture)
            (picture.Pack, picture.Name) = (pack, name);
    }

    public override void OnEnd()
    {
        _sign?.Destroy();
        if (Node.Get<Role>() is { } unit) unit.SignRoom = 0;
    }
}
