namespace Lantern.Game.Story;

// The steps that show a feature when the player's level opens it. They run on the main line, after its current system guide.
public partial class GuideVo
{
    /// <summary>The lists that are due, by player level.</summary>
    public readonly OrderedDictionary<int, List<FunctionOpenDBNode>> listLevelNodes = [];

    /// <summary>The list that runs, or runs next.</summary>
    public List<FunctionOpenDBNode>? curLevelNodes;

    /// <summary>How many steps of that list have been taken, and its player level.</summary>
    public int curlevelIndex, curlevel;

    /// <summary>While lists are due: the level up to which this role has been taught. A list that was cut short is due again.</summary>
    private const string TaughtKey = "LocalKeyTaughtLevel";
    private const int NoneDue = -1;

    private FunctionOpenDBNode? _functionStep;

    // The server also tells the level at login; only a rise opens features.
    private int? _knownLevel;

    public Dictionary<int, List<FunctionOpenDBNode>> functionNodesMap => field ??= ConfigManager.Instance.GetAllFunctionOpenDBNode().Values
        .GroupBy(step => ColumnText.Int(step.triggerInfo)).ToDictionary(steps => steps.Key, steps => steps.ToList());

    private static int PlayerLevel => RoleManager.Instance.GetLevel();

    public void init() => DispatchMethod.registerEvent(PropIDType.ROLE_LEVEL, onCheckLevel);

    public List<FunctionOpenDBNode>? GetFunctionOpenNodes(int level) => functionNodesMap.GetValueOrDefault(level);

    public void addLevelGuide(int level, List<FunctionOpenDBNode> list) => listLevelNodes.TryAdd(level, list);

    public void removeLevelGuide(int level) => listLevelNodes.Remove(level);

    /// <summary>The lowest due list that the level has reached; its key becomes <see cref="curlevel"/>.</summary>
    public List<FunctionOpenDBNode>? getFirstLevelGuide(int level)
    {
        curlevel = listLevelNodes.Keys.Append(level).Min();
        return listLevelNodes.GetValueOrDefault(curlevel);
    }

    /// <summary>Whether the list holds the step; if so it is the next to be taken.</summary>
    public bool findLevelNode(List<FunctionOpenDBNode> list, double levelGuide)
    {
        var place = list.FindIndex(step => step.id == (int)levelGuide);
        if (place >= 0) curlevelIndex = place;
        return place >= 0;
    }

    public void onCheckLevel(object? _)
    {
        if (curSystemGuideId == 0) return;          // no tutorial, or none yet
        var level = PlayerLevel;
        var before = _knownLevel ?? (LocalDateManager.GetIntById(TaughtKey, NoneDue) is > NoneDue and var taught ? taught : level);
        _knownLevel = level;
        for (var reached = before + 1; reached <= level; reached++)
        {
            if (GetFunctionOpenNodes(reached) is { } list) addLevelGuide(reached, list);
        }
        KeepTaughtLevel();
        curLevelNodes ??= getFirstLevelGuide(level);
        if (curSystemGuideId < LastGuide || curLevelNodes == null) return;

        // A line that has ended is set back to the end of its last guide but one, so it ends again after the list.
        curSystemGuideId = LastGuide - 1;
        (curSubIndex, curlevelIndex, IsUseGuide) = (curSystemGuideNode!.guideIdList.Count - 1, 0, true);
        StartGuide();
        KeepToServer(false);
    }

    private bool TakeFunctionStep()
    {
        if (curLevelNodes?.ElementAtOrDefault(curlevelIndex) is not { } step) return false;
        _functionStep = step;
        curlevelIndex++;
        return true;
    }

    /// <summary>The cursor has passed a system guide's last step: it stays there while function-open steps are due.</summary>
    private void LeaveSystemGuide()
    {
        if (!TakeFunctionStep())
        {
            if (curLevelNodes != null) removeLevelGuide(curlevel);
            KeepTaughtLevel();
            (curLevelNodes, curlevelIndex, _functionStep) = (getFirstLevelGuide(PlayerLevel), 0, null);
            TakeFunctionStep();
        }
        if (_functionStep != null) curSubIndex--;
        else (curSystemGuideId, curSubIndex) = (curSystemGuideId + 1, 0);
    }

    private void KeepTaughtLevel()
    {
        if (currentLineID == 0) LocalDateManager.SetIntById(TaughtKey, listLevelNodes.Count > 0 ? listLevelNodes.Keys.Min() - 1 : NoneDue);
    }

    // The player may have gained levels since the place was saved: the lists of those levels are due too.
    private void SelectListOf(double stepId)
    {
        var (level, list) = functionNodesMap.FirstOrDefault(entry => findLevelNode(entry.Value, stepId));
        if (list == null) return;
        (curlevel, curLevelNodes, _knownLevel) = (level, list, level);
        addLevelGuide(level, list);
    }

    private void ForgetFunctionSteps()
    {
        listLevelNodes.Clear();
        (curLevelNodes, curlevelIndex, _functionStep, _knownLevel) = (null, 0, null, null);
    }
}
