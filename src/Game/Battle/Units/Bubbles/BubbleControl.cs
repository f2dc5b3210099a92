namespace Lantern.Game.Battle.Units;

/// <summary>Where the stage asks for speech bubbles. Each instance also keeps a queue of hints that it plays one by one.</summary>
public class BubbleControl
{
    public const string SHOW_TASK_BUBBLES = "SHOW_TASK_BUBBLES";

    private const float HintSeconds = 2;

    /// <summary>A row names its speaker by a kind of hero, or by a foe's id.</summary>
    private const int OwnSide = 1, StageUnit = 2;

    [Lasts(One.Login)] private static readonly Dictionary<int, BubbleControl> Instances = [];

    /// <summary>The next hint to play.</summary>
    public int m_taskMarks;

    private readonly List<BubbleDBNode> _hints = [];

    public static BubbleControl Instance => getInstance(-1);

    public static BubbleControl getInstance(int index) =>
        Instances.TryGetValue(index, out var control) ? control : Instances[index] = new BubbleControl();

    /// <summary>Drops the hints that the fight has not shown.</summary>
    public static void ResetAll()
    {
        foreach (var control in Instances.Values) control.ResetTasks();
    }

    /// <summary>The row's line in the player's language, for the drums or pads that he has.</summary>
    public static string TextOf(BubbleDBNode row) =>
        DrumAdvice.ForLayout(row.Eng == "" ? row.DialogueBubble : DisplayLanguage.Pick(row.DialogueBubble, row.Eng));

    /// <summary>Queues hints. With <paramref name="inSight"/> the caller plays them itself.</summary>
    public void ShowTaskBubbles(IEnumerable<int>? ids, bool inSight)
    {
        ResetTasks();
        _hints.AddRange((ids ?? []).Select(ConfigManager.Instance.GetBubbleDBNode).OfType<BubbleDBNode>());
        if (_hints.Count > 0 && !inSight) LoopListener.getInstance.addTimeLoopListener(SHOW_TASK_BUBBLES, HintSeconds, PlayTaskBubbles, 0);
    }

    public void ResetTasks()
    {
        _hints.Clear();
        m_taskMarks = 0;
        LoopListener.getInstance?.removeTimeLoopListener(SHOW_TASK_BUBBLES, PlayTaskBubbles, true);
    }

    public List<BubbleDBNode> getTaskBubbleNodes() => _hints;

    public void removeTaskBubbleNodeByIndex(int index) => _hints.RemoveAt(index);

    public void PlayTaskBubbles(object? payload = null)
    {
        if (m_taskMarks >= _hints.Count || PVEManager.Instance.isPveGameOver)
        {
            ResetTasks();
            return;
        }
        var row = _hints[m_taskMarks++];
        PlaySingleBubble(row.TeamType, row.TargetId, TextOf(row), true);
    }

    public void PlaySingleBubble(int teamType, int targetId, string text, bool isAllWave) =>
        ShowDialogueBubble(getPlaySingleBubble(teamType, targetId, isAllWave), text);

    /// <summary>The speaker that a row names. A mercenary speaks for a hero who is not there.</summary>
    public Role? getPlaySingleBubble(int teamType, int targetId, bool isAllWave)
    {
        if (targetId == 0 || Combat.Scene is not { } scene) return null;
        return teamType switch
        {
            StageUnit => PVEObjectsManager.Instance.GetScriptsCollectionByID(PVEObjectsManager.FoeOf(targetId), isAllWave)?.myRole,
            OwnSide => scene.GetRoleByType((HeroType)targetId).FirstOrDefault()
                ?? (targetId == (int)HeroType.Hero ? scene.GetRoleByType(HeroType.Mercenary).FirstOrDefault() : null),
            _ => null,
        };
    }

    /// <param name="showTime">Seconds; 0 for the time to read it.</param>
    public void ShowDialogueBubble(Role? role, string text, float showTime = 0, string? audio = null,
        bool isPlot = false, bool isBubble = false)
    {
        if (role.Alive()) StoryDialogueBubble.CreateDialogueBubble(role, text, showTime, audio, isPlot, isBubble);
    }

    /// <summary>Lets the role say a line, unless another is just saying the same: foes of a kind often come to it at once.</summary>
    public void ShowRoleBubble(Role? role, int bubbleId, float showTime = 0)
    {
        if (bubbleId < 0 || ConfigManager.Instance.GetBubbleDBNode(bubbleId) is not { } row) return;
        if (!StoryDialogueBubble.IsSaidBeside(role, TextOf(row))) ShowDialogueBubble(role, TextOf(row), showTime);
    }

    public void HideRoleBubble(Role? role, float delay) => StoryDialogueBubble.HideDialogueBubble(role, delay);

    public void RotateDialogueBubble(Role? role, Vector3 rotate, Vector3 step, bool isCenter) =>
        StoryDialogueBubble.RotateDialogueBubble(role, rotate, step, isCenter);

    public void ScaleDialogueBubble(Role? role, Vector3 scale, Vector3 step, bool isCenter) =>
        StoryDialogueBubble.ScaleDialogueBubble(role, scale, step, isCenter);

    public void showPanel(Role? role) => StoryDialogueBubble.showPanel(role);

    public void hidePanel(Role? role) => StoryDialogueBubble.hidePanel(role);
}
