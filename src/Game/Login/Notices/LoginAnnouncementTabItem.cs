/*
 * Shows a tab's title and whether it is chosen, and passes a click with its index to the
 * LoginAnnouncementPanel above. The click does not light the tab itself; the panel calls
 * SetSelected on all its tabs.
 */
namespace Lantern.Game.Login;

/// <summary>The tab of one login notice.</summary>
public class LoginAnnouncementTabItem : Component
{
    [Bound] public Node nodeSelected = null!, nodeNotSelected = null!;
    [Bound] public Label labelTitle = null!;

    public int index;

    public void Init(int place, NoticeInfo notice)
    {
        index = place;
        labelTitle.Text = DisplayLanguage.Half(notice.tabTitle);
        SetSelected(false);
    }

    public void SetSelected(bool selected)
    {
        nodeSelected.Shown = selected;
        nodeNotSelected.Shown = !selected;
        labelTitle.Color = WidgetTools.ConvertStringToColor(selected ? "[FFF7C1]" : "[7F5B27]");
    }

    [Op] public void OnClick() => Node.Above<LoginAnnouncementPanel>()?.OnClickTab(index);
}
