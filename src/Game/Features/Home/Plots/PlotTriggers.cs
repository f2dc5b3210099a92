namespace Lantern.Game.Features.Home;

public enum PlotEatType { None, EatLove, EatHate, EatGiven }

/// <summary>A check that asks the plot runner on the tree's node.</summary>
public abstract class PlotCheck : TreeCheck
{
    protected PlotControl Runner => field ??= Node.Get<PlotControl>()!;
}

/// <summary>A check that begins the plot when it holds.</summary>
public abstract class PlotTrigger : PlotCheck
{
    protected abstract bool Holds { get; }

    public override Status OnTick()
    {
        if (!Holds) return Status.Failure;
        OnTriggered();
        Runner.BeginPlot(Tree);
        return Status.Success;
    }

    protected virtual void OnTriggered() { }
}

/// <summary>The player has come back from a battle.</summary>
public class IsUpdateOut : PlotTrigger
{
    protected override bool Holds => Runner.isUpdateOut;
}

/// <summary>The ship has brought stories home.</summary>
public class IsExploreBack : PlotTrigger
{
    protected override bool Holds => Runner.isExploreBack;
}

/// <summary>The ship has come home while the player is there.</summary>
public class IsShipHome : PlotTrigger
{
    protected override bool Holds => Runner.isShipHome;
}

/// <summary>A story's question is still open.</summary>
public class IsExploreAnswer : PlotTrigger
{
    protected override bool Holds => Runner.isPlotUnanswer;
}

/// <summary>The level has just been entered for the first time.</summary>
public class IsPlotBegin : PlotTrigger
{
    public int levelID;

    protected override bool Holds => Runner.isPlotBegin(levelID);
}

/// <summary>The companion has been given this food. EatLove and EatHate never hold, as he has no such tastes.</summary>
public class CheckFeedingFood : PlotTrigger
{
    public PlotEatType EType;
    public int ItemID;

    protected override bool Holds => EType == PlotEatType.EatGiven && Runner.isEatGiven(ItemID);
}

/// <summary>A piece of furniture has broken.</summary>
public class CheckFurniture : PlotTrigger
{
    protected override bool Holds => Runner.isBrokenFurniture;

    protected override void OnTriggered() => Runner.CleanBrokenStatus();
}

/// <summary>So many droppings have not been cleaned up.</summary>
public class CheckNoCleanNum : PlotTrigger
{
    public int num;

    protected override bool Holds => Runner.GetNoCleanShit == num;

    protected override void OnTriggered() => Runner.CleanShipNum();
}

/// <summary>The player has seen such a scene before.</summary>
public class HasSeenPlot : TreeCheck
{
    public PlotTriggerKey TriggerKey;
    public string OtherData = "";

    public override Status OnTick() => When(CheckTriggerTime.HasSeen(TriggerKey, OtherData));
}

/// <summary>The player has won this level.</summary>
public class HasWon : TreeCheck
{
    public int levelID;

    public override Status OnTick() => When(ConfigManager.Instance.getLevelByDBNode(levelID) is { } level
        && LevelSelectModelVo.Instance.isWonLevelByChapterIDAndLevelID(level.chapterId, levelID));
}

/// <summary>The companion has learnt a spell.</summary>
public class KnowsASpell : TreeCheck
{
    public override Status OnTick() => When(CompanionVo.Instance.getActiveSkillList().Any());
}

/// <summary>The ship may sail now.</summary>
public class CanExplore : TreeCheck
{
    public override Status OnTick() => When(ClickViewOutDoor.IsShipReady);
}

/// <summary>This was the companion's last motion, be it one of the plot or his own.</summary>
public class CheckDazeAction : PlotCheck
{
    public RoleMotionType RMType;

    public override Status OnTick() => When(Runner.isDazeAction(RMType));
}

/// <summary>The passive spell fires.</summary>
public class TriggerPassiveSkill : PlotCheck
{
    public int skillID;

    public override Status OnTick() => When(Runner.onTriggerPassiveSkill(skillID));
}

/// <summary>The player has accepted the offered spell.</summary>
public class UserChooseOkey : PlotCheck
{
    public override Status OnTick() => When(Runner.IsUserChoose(PassiveChooseType.Okey));
}

/// <summary>The player has declined the offered spell.</summary>
public class UserChooseCanel : PlotCheck
{
    public override Status OnTick() => When(Runner.IsUserChoose(PassiveChooseType.Canel));
}
