namespace Lantern.Game.Story;

/// <summary>Plays one step of a story from a level's tree, once.</summary>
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
        if (!GuideVo.IsTeaching || !(isGlobalStoryID ? hasFlag && flags[globalStoryIdx] == 1 : storyID > 0)) return;
        if (StoryVo.Instance.StartSingleStep(storyID) is not { } step) return;
        (story, storyID) = (step, -1);
        if (hasFlag) flags[globalStoryIdx] = globalStoryValue;
    }

    public override Status OnTick() => story == null ? Status.Failure : story.IsEnd ? Status.Success : Status.Running;
}
