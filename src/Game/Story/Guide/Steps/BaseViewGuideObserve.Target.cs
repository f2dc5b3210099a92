namespace Lantern.Game.Story;

// Finding what a step points at, and showing it.
public partial class BaseViewGuideObserve
{
    private const int LoadedTarget = 2;
    private const float GlanceSeconds = 1;
    private const string UnitName = "Role_", UnitEnding = "@01(Clone)";

    /// <summary>A target that begins with one of these is the tile whose text holds the second entry.</summary>
    private static readonly string[] Tiles = ["GoodsItem@01", "ShopItem@01", "MailItem@02"];

    // The steps that have shown beside the game in this login.
    [Lasts(One.Login)] private static readonly HashSet<int> Glimpsed = [];

    private bool _isShowing;

    protected string[] TargetNames => field ??= hasGuideItem() ? m_Data.finishInfo.Split(',') : [];

    public bool hasGuideItem() => IsSet(m_Data.finishInfo);

    /// <summary>The first of the step's targets that can be seen.</summary>
    public Node? GetGuideItem()
    {
        if (TargetNames is [var tile, var text, ..] && Tiles.Contains(tile)) return FindTile(tile, text);
        return TargetNames.SelectMany(Spellings).Select(name => GuideTargets.findGameObjectByUI(name, m_Data))
            .FirstOrDefault(node => node is { Active: true });
    }

    public bool CheckCloneItem() => m_Data.finishType == LoadedTarget && hasGuideItem() && Content.HasTemplate(TargetNames[0]);

    public Node? CloneGuideItem() => CheckCloneItem() ? Content.Make(TargetNames[0], UIManager.Instance.GetView(m_OpenUI)?.Node) : null;

    public virtual void PreFindGuideTarget()
    {
        if (m_Data.scrollViewValue < 0) return;
        if (m_Data.deleteUI == 1) UIManager.Instance.RemoveAllPanel(UIBaseType.MainView);
        ScrollView();
    }

    /// <summary>Moves the list on the step's screen to the target: 0 is its start, 1 its end.</summary>
    private void ScrollView() => DispatchMethod.dispatchEvent(StoryEvents.SetScroolBar, m_Data.scrollViewValue);

    public virtual void FindGuideTarget()
    {
        LiftTouchBlock();

        // The screen may have changed during the step's delay.
        if (GuideVo.IsAnyPlaying || IsAfterItsFight || !(IsReady || SearchesAtOnce))
        {
            WatchFrames();
            return;
        }
        PreFindGuideTarget();
        if (m_Data.dialogueID > 0)
        {
            ShowDialogue();
            return;
        }
        if ((hasGuideItem() ? HasTarget() : HasWords) is false || ShowView() is not { } view)
        {
            TargetGuideEnd();
            return;
        }
        (m_GuideView, _isShowing, Line.isPlaying, view.Displaced) = (view, true, true, WaitAgain);
        view.Decline = GuideLineID >= 0 ? () => Line.FirstGuideComplete(false) : null;
        if (m_Data.isStop != 0) GameData.pianoController?._isFlushMode = true;

        // What shows beside the game may be gone with the next key. The second time it counts at once, or it would come at every fight.
        // Under a mask, the step counts when the player ends it.
        if (!view.m_IsLock && !Glimpsed.Add(m_Data.id)) Seen?.Invoke();
        else if (!view.m_IsLock) view.Later(() => Seen?.Invoke(), FightTime.ToRead(GlanceSeconds));

        // While the player reads, the combo's timers stand still. Where a drum is shown, BeatHold stops time itself.
        if (view.m_IsLock && !hasGuideItem()) GameData.pianoController?.pauseInputController();
    }

    /// <summary>The step has something to show beside a target.</summary>
    protected virtual bool HasWords => IsSet(m_Data.descripe);

    protected virtual bool HasTarget() => GetGuideItem() != null || CheckCloneItem();

    /// <summary>Puts the step on the screen; null skips the step.</summary>
    protected virtual GuideOverlay? ShowView() => NewGuideTopView.CreateGuide(GetGuideItem() ?? CloneGuideItem(), m_Data, TargetGuideEnd);

    /// <summary>The step's screen was closed or covered, or its target has gone.</summary>
    private void WaitAgain()
    {
        TakeDown();
        WatchFrames();
    }

    protected virtual void TakeDown()
    {
        if (!_isShowing) return;
        _isShowing = Line.isPlaying = false;
        if (_dialogue.Alive()) _dialogue.Node.Destroy();
        m_GuideView?.Hide();
        m_GuideView = null;
        if (m_Data.isStop != 0) GameData.pianoController?._isFlushMode = false;
        GameData.pianoController?.resumeInputController();
    }

    private Node? FindTile(string template, string text) => UIManager.Instance.GetView(m_OpenUI)?.Node.Below<UIBasePanel>()
        .Find(tile => tile.Node.Name.StartsWith(template, StringComparison.Ordinal) && tile.getContext().Contains(text))?.Node;

    // The player's own units carry the player's id in their names.
    private static string[] Spellings(string name) => name.Contains(UnitName) && name.EndsWith(UnitEnding, StringComparison.Ordinal)
        ? [$"{name}_{RoleManager.Instance.getEntityID()}", name + "_0"]
        : [name];
}
