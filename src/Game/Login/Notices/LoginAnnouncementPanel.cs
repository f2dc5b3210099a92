/*
 * Makes one tab for each login notice when the page opens, earliest start time first, and shows
 * the paragraphs of the chosen one. A tab's click comes back to OnClickTab with the index it was
 * given in OnInit, so that index must keep matching the order of _notices.
 */
namespace Lantern.Game.Login;

/// <summary>The login notices: tabs at the left, the chosen one at the right.</summary>
public class LoginAnnouncementPanel : UIBaseView
{
    [Bound] public LoginAnnouncementTabItem itemPrefab = null!;
    [Bound] public Grid gridTabs = null!, tableContent = null!;
    [Bound] public Scroller scrollViewLeft = null!, scrollViewRight = null!;
    [Bound] public Label labelTitle = null!, labelContentPrefab = null!;

    private readonly List<LoginAnnouncementTabItem> _tabItems = [];
    private readonly List<Label> _labelContents = [];
    private List<NoticeInfo> _notices = [];

    protected override void OnAwake() => m_UIBaseType = UIBaseType.LoginAnnouncementPanel;

    protected override void OnInit()
    {
        _notices =
            [.. BusinessVo.Instance.GetNoticeInfoByType(BusinessVo.AnnouncementType.LoginAnnouncement).OrderBy(one => one.startTime)];
        foreach (var (i, notice) in _notices.Index())
        {
            var tab = itemPrefab.Node.Copy(gridTabs.Node).Get<LoginAnnouncementTabItem>()!;
            tab.Node.Shown = true;
            tab.Init(i, notice);
            _tabItems.Add(tab);
        }
        gridTabs.LayOut();
        scrollViewLeft.ToStart();
        OnClickTab(_notices.Count > 0 ? 0 : -1);
    }

    /// <summary>Shows one notice; -1 shows none.</summary>
    public void OnClickTab(int index)
    {
        // An index outside the list, such as -1, gives null: the title is then empty, no paragraph
        // shows and no tab is lit.
        var notice = _notices.ElementAtOrDefault(index);
        foreach (var tab in _tabItems) tab.SetSelected(tab.index == index);
        labelTitle.Text = DisplayLanguage.Half(notice?.title ?? "");
        var paragraphs = notice?.Paragraphs ?? [];
        while (_labelContents.Count < paragraphs.Length) _labelContents.Add(labelContentPrefab.Node.Copy(tableContent.Node).Get<Label>()!);
        // Labels are added but not removed. After a notice of five paragraphs, one of two fills
        // labels 0 and 1 and hides 2 to 4.
        foreach (var (i, label) in _labelContents.Index())
        {
            label.Node.Shown = i < paragraphs.Length;
            // Cleared first, so that a reused label does not keep the link of an earlier
            // paragraph.
            label.Node.Need<OnClickLink>().SetURL("");
            if (i < paragraphs.Length) LabelFactory.Static_Process(paragraphs[i], label);
        }
        tableContent.LayOut();
        scrollViewRight.ToStart();
    }

    [Op] public void OnClickClose() => CloseView("", 0.2f);
}
