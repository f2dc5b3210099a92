namespace Lantern.Game.Story;

// What a line reads from the tables, and the commands that the teaching levels show.
public partial class GuideVo
{
    private const int CommandNamesText = 210000;

    public SystemGuideDBNode? GetSystemGuideDBNode(int id) => ConfigManager.Instance.GetAllSystemGuideDBNode().GetValueOrDefault(id);

    public GuideDBNode? GetGuideDBNode(int subId) => ConfigManager.Instance.GetAllGuideDBNode().GetValueOrDefault(subId);

    public DialogueDBNode? GetDialogueDBNode(int id) => ConfigManager.Instance.GetAllDialogueDBNode().GetValueOrDefault(id);

    public SystemGuideDBNode? GetSystemGuideDBNodeByMaxLevel(int maxLevelId) =>
        ConfigManager.Instance.GetAllSystemGuideDBNode().Values.FirstOrDefault(guide => guide.levelId == maxLevelId && IsOwn(guide));

    public GuideDBNode? GetNextGuideNode() => StepAt(curSubIndex + 1);

    /// <summary>The first step of the current system guide that waits for a story belongs to the current level.</summary>
    public bool CheckCurrentGuideLevel() => curSystemGuideNode?.guideIdList.Select(GetGuideDBNode)
        .FirstOrDefault(step => step?.IntTriggerType == GuideDBNode.TriggerType.theGuide2TheStory) is { } first
        && LevelOfStory(ColumnText.Int(first.triggerInfo)) == Campaign.getCurrentLevelId();

    /// <summary>False while the campaign stands at the system guide's own level and that level has stars, or no record.</summary>
    public bool CanBackGuide() => curSystemGuideNode is not { } guide || guide.levelId != Campaign.getCurrentLevelId()
        || Campaign.GetChapterInfoById(Campaign.getCurChapterId())?.GetLevelDataByLevelId(guide.levelId)?.levelStarMap.Count == 0;

    /// <summary>The four drums of the command that a level teaches: "btn1" is the first drum, "btn2" the second.</summary>
    public string[] GetOrderDotCombo(int levelId) =>
        [.. BattleUISkillCombo.comboStr[BattleUISkillCombo.GetOrderIndex(levelId)].Select(drum => "btn" + drum)];

    public string GetOrderName(int levelId) => this.GetText(CommandNamesText, BattleUISkillCombo.GetOrderIndex(levelId));

    /// <summary>The same for the level of a story's step.</summary>
    public string[] GetKeyOrder(int storyId) => GetOrderDotCombo(LevelOfStory(storyId));

    public string GetKeyOrderName(int storyId) => GetOrderName(LevelOfStory(storyId));

    private GuideDBNode? StepAt(int place) =>
        curSystemGuideNode?.guideIdList is { } ids && place >= 0 && place < ids.Count ? GetGuideDBNode(ids[place]) : null;

    private static int LevelOfStory(int storyId) =>
        ConfigManager.Instance.GetAllStoryDBNode().Find(step => step.id == storyId)?.LevelId ?? 0;
}
