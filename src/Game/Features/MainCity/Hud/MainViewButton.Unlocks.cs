namespace Lantern.Game.Features.MainCity;

// The announcement of features that have opened, and the door of the fairs.
public partial class MainViewButton
{
    public CityEntry? sevenDayTrans;

    /// <summary>The player is in the city with no window open.</summary>
    public bool IsUncovered => page.Shown && IsOnCityTab && !LoadingView.isShow && UIManager.Instance.isOnlyMainView;

    /// <summary>The door of a feature or, if it is folded away or has none, the button that unfolds the other doors.</summary>
    public Node DoorOf(OpenFunctionDBNode feature) =>
        _entries.Find(entry => entry.Node.Active && entry.Leads(feature))?.Node ?? openNavigation;

    private void OnActivityUpdate() =>
        sevenDayTrans?.IsOver = !ActivityVo.Instance.IsFairOpen;

    private void JudgeActiveSystemAnimator()
    {
        if (UIManager.Instance.HasView(UIBaseType.ActiveSystemAnimation) || !IsUncovered || SoulMasterVo.Instance.DueLevelUp != null)
            return;
        if (MainModule.instance is { IsSeeingOff: true }) return;
        if (ActiveSystemVo.Instance.Unannounced() is { } needOpenSystemList)
            UIManager.Instance.OpenPanel(UIConfig.ActiveSystemAnimation, needOpenSystemList);
    }
}
