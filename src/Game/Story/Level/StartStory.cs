namespace Lantern.Game.Story;

/// <summary>Plays one step of a story from a level's tree. It fails when the player has seen that before.</summary>
public class StartStory : TreeTask
{
    private const string Flags = "isGlobalStoryID";

    public int storyID = -1;

    /// <summary>The step runs only while its flag is 1.</summary>
    public bool isGlobalStoryID;
    public int globalStoryIdx, globalStoryValue;

    private BaseViewStoryObserve? story;

    public override void OnStart()
    {
        var flags = Tree.Global.NeedVar(Flags, new List<int>()).Value;
        var hasFlag = globalStoryIdx >= 0 && globalStoryIdx < flags.Count;
        if (!GuideVo.isTeaching || !(isGlobalStoryID ? hasFlag && flags[globalStoryIdx] == 1 : storyID > 0)) return;
        if (StoryVo.Instance.StartOnce(storyID) is not { } step) return;
        (story, storyID) = (step, -1);
        if (hasFlag) flags[globalStoryIdx] = globalStoryValue;
    }

    public override Status OnTick() => story == null ? Status.Failure : story.IsEnd ? Status.Success : Status.Running;
}

/// <summary>Whether the player has yet to see that step of a story.</summary>
public class IsNewStory : TreeCheck
{
    public int storyID;

    public override Status OnTick() => When(!StoryVo.IsTold(storyID));
}

/// <summary>Whether the stage has a unit or prop of that row.</summary>
public class IsOnStage : TreeCheck
{
    public int id;

    public override Status OnTick() => When(PVEObjectsManager.Instance.GetScriptsCollectionByID(id, true) != null);
}
