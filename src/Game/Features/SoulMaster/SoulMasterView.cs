namespace Lantern.Game.Features.SoulMaster;

/// <summary>Opens the level-up page, and works out what the attribute screens show.</summary>
public partial class SoulMasterView : ViewBase<SoulMasterModule>
{
    private const float LevelUpDelay = 0.1f;

    [Lasts(One.Login)] private static SoulMasterLevelUpParam? _dueLevelUp;

    /// <summary>The level-up page waits for its turn; announcements come after it.</summary>
    public static bool IsLevelUpDue => _dueLevelUp != null;

    /// <summary>Fixed messages pass through here; they are shown as written.</summary>
    public static string GetText(string text) => text;

    public static CharacterRaceDBNode? RaceRow => ConfigManager.Instance.GetCharacterRaceDBNode(RoleManager.Instance.GetRaceId());

    public override void addEvents() => Listen(SoulMasterEvents.CC_LEVEL_UP, OnLevelUp);

    /// <summary>Another page has told of the levels that wait to be announced.</summary>
    public static void Told() => _dueLevelUp = null;

    // Levels that come while the page waits join it.
    private void OnLevelUp(object? payload)
    {
        if (payload is not SoulMasterLevelUpParam step) return;
        if (_dueLevelUp == null) DelayFixed.getInstance.Run(OpenLevelUp());
        _dueLevelUp = step with { oldLevel = _dueLevelUp?.oldLevel ?? step.oldLevel };
    }

    private IEnumerator<Rest> OpenLevelUp()
    {
        yield return Rest.Seconds(LevelUpDelay);
        while (UIManager.Instance.HasView(UIBaseType.LoadingView) || UIManager.Instance.HasView(UIBaseType.ScreenModule)
            || UIManager.Instance.HasView(UIBaseType.SweepResultPanel) || BagReceive.IsBusy)
            yield return Rest.Seconds(LevelUpDelay);
        if (_dueLevelUp != null) UIManager.Instance.OpenPanel(UIConfig.SoulMasterLevelUpPanel, _dueLevelUp, asyncTask: true);
        _dueLevelUp = null;
    }
}
