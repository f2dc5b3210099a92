namespace Lantern.Game.Features.Equipment;

/// <summary>Opens the preset screen when its data is fresh, and handles the names of presets.</summary>
public class BuildConfigView : ViewBase<BuildConfigModule>
{
    private const int MostNamed = 3;

    [Lasts(One.Login)] private bool _isWaitOpenPanel;
    [Lasts(One.Login)] private UIBaseView? _askedFrom;

    private static BuildConfigVo Vo => BuildConfigVo.Instance;

    public static bool IsConfigNameDuplicated(string name) => Vo.configList.Values.Any(preset => preset.name == name);

    public static string GetDefaultCnfigName()
    {
        var plain = DisplayLanguage.Pick("方案", "Preset ") + (Vo.configList.Count + 1);
        var name = plain;
        for (var suffix = 1; IsConfigNameDuplicated(name); suffix++) name = $"{plain}({suffix})";
        return name;
    }

    /// <summary>The phrase that says in which presets something is.</summary>
    public static string ConcatBuildConfigNames(List<BuildConfigInfo> presets)
    {
        var named = presets.Take(MostNamed).Select(preset => DisplayLanguage.Quoted(preset.name)).ToList();
        return DisplayLanguage.Pick(string.Join(',', named) + (presets.Count < MostNamed ? "中" : "等方案中"),
            string.Join(", ", named) + (presets.Count > MostNamed ? " and others" : ""));
    }

    public override void addEvents()
    {
        Listen(EquipmentEvents.CC_BUILD_INFO, OnGetBuildConfigInfo);
        Listen(UIConfig.SoulMasterPanel, OnBuildChanged);
        Listen(UIConfig.WeaponSoulDepository, OnBuildChanged);
    }

    /// <summary>Only the server knows whether the live build is still the saved one, so it is asked first.</summary>
    public void OpenBuildConfigPanel()
    {
        (_isWaitOpenPanel, _askedFrom) = (true, UIManager.Instance.FrontPage);
        SoulMasterVo.Instance.SyncToServer();
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_BUILD_INFO);
    }

    private void OnGetBuildConfigInfo(object? _)
    {
        var isAwaited = _isWaitOpenPanel && UIManager.Instance.FrontPage == _askedFrom;
        _isWaitOpenPanel = false;
        if (isAwaited) UIManager.Instance.OpenPanel(UIConfig.BuildConfigPanel);
    }

    // The links or the soul weapon may have changed since the open preset screen was filled.
    private static void OnBuildChanged(object? _)
    {
        if (UIManager.Instance.GetPanel(UIConfig.BuildConfigPanel) == null) return;
        SoulMasterVo.Instance.SyncToServer();
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_BUILD_INFO);
    }
}
