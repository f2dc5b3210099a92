namespace Lantern.Game.Features.SoulMaster;

/// <summary>Opens the level-up page, and works out what the attribute screens show.</summary>
public partial class SoulMasterView : ViewBase<SoulMasterModule>
{
    private const float LevelUpDelay = 0.1f;

    /// <summary>Fixed messages pass through here; they are shown as written.</summary>
    public static string GetText(string text) => text;

    public static CharacterRaceDBNode? RaceRow => ConfigManager.Instance.GetCharacterRaceDBNode(RoleManager.Instance.GetRaceId());

    public override void addEvents() => Listen(SoulMasterEvents.CC_LEVEL_UP, OnLevelUp);

    // Levels gained while the page is still waiting are added to it.
    private void OnLevelUp(object? payload)
    {
        if (payload is not SoulMasterLevelUpParam step) return;
        var store = SoulMasterVo.Instance;
        if (store.DueLevelUp == null) DelayFixed.getInstance.Run(OpenLevelUp());
        store.DueLevelUp = step with { oldLevel = store.DueLevelUp?.oldLevel ?? step.oldLevel };
    }

    private IEnumerator<Rest> OpenLevelUp()
    {
        yield return Rest.Seconds(LevelUpDelay);
        while (UIManager.Instance.HasView(UIBaseType.LoadingView) || UIManager.Instance.HasView(UIBaseType.ScreenModule)
            || UIManager.Instance.HasView(UIBaseType.SweepResultPanel) || BagReceive.IsBusy)
            yield return Rest.Seconds(LevelUpDelay);
        if (SoulMasterVo.Instance.DueLevelUp is { } due)
            UIManager.Instance.OpenPanel(UIConfig.SoulMasterLevelUpPanel, due, asyncTask: true);
        SoulMasterVo.Instance.DueLevelUp = null;
    }
}
