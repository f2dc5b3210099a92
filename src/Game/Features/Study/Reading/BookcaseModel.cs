/*
 * Moves between three pages, shelves, a book's articles and one article, of which Show leaves only
 * one visible. Opening a page sends a request, and the handler of the reply fills it later.
 * Leaving an article reports it as read; the reply to that report, like the end of a cool-down,
 * has the list fetched again. The fields lastCountry and lastContentID remember what those later
 * requests are about.
 */
namespace Lantern.Game.Features.Study;

/// <summary>The bookcase: leads from the shelves to a book's articles and to the page of one, and back.</summary>
public class BookcaseModel : HearingPart
{
    [Bound] public BookcasePanel BookcasePanel = null!;
    [Bound] public BookDetailsPanel BookDetailsPanel = null!;
    [Bound] public BookPagePanel BookPagePanel = null!;

    /// <summary>The open book; 0 is that of the latest story.</summary>
    public int lastCountry;

    /// <summary>
    /// Set when an article is opened and sent again when it is left, to report which one was read.
    /// </summary>
    public string lastContentID = "";
    /// <summary>
    /// Set once a list was fetched again after reading or a cool-down; hiding the bookcase then
    /// asks for the plot information and clears it.
    /// </summary>
    public bool haveRefrsh;

    protected override (string, MethodDelgate)[] Handlers =>
    [
        (StudyCommand.Show_Bookcase_Details, refreshBookcase),
        (StudyCommand.Show_Book_Details, showBookDetails),
        (StudyCommand.Show_Book_Read_Page, showBookReadPage),
        (StudyCommand.Search_SC_GetSiteStudyList_Ret, refreshBookDetails),
        (StudyCommand.Search_SC_GetCurPlotStudyList_Ret, refreshBookDetails),
        (StudyCommand.Search_SC_GetStudyContentByID_Ret, refreshBookReadPage),
        (StudyCommand.Search_SC_ReadFinishContent_Ret, readContentFinish),
        (StudyCommand.Read_Content_Over, readContentOver), (StudyCommand.Refresh_Book_Details, refreshDetailsCool),
        (StudyCommand.Refresh_Book_Details2, refreshBookDetails2),
    ];

    public void showBookcaseDetails()
    {
        // The shelves appear at once with the rows they have; refreshBookcase fills them anew when
        // it is called with the new list.
        RoleManager.Request(StudyCommand.Search_CS_GetWinAllSite);
        BookcasePanel.TurnTo(1);
        backToBookCase();
    }

    /// <summary>Shows one tab of what the exploration found.</summary>
    public void showBookDetails2(string key)
    {
        Show(BookDetailsPanel);
        BookDetailsPanel.showPage2(key);
    }

    public void showBookDetails3() => showBookDetails(0);

    /// <summary>The back button, on each of the three pages.</summary>
    [Op]
    public void clickBack()
    {
        if (BookPagePanel.Node.Shown)
        {
            // Handlers of this event send lastContentID to the server, so going back is what
            // counts as finishing the article.
            DispatchMethod.dispatchEvent(StudyCommand.Read_Content_Over);
            backToBookDetails();
        }
        else if (BookDetailsPanel.Node.Shown) backToBookcase();
        else Node.Above<StudyView>()!.backToBookHouse();
    }

    /// <summary>From a book back to where it was opened: the home, the finding, or the shelves.</summary>
    public void backToBookcase()
    {
        // The shop is tested first, so it wins even if an exploration is open too.
        if (StudyModule.isClickShop) StudyModule.clear();
        else if (StudyModule.ExlopreIsOpen)
        {
            Node.Above<StudyView>()!.backToBookHouse();
            DispatchMethod.dispatchEvent(StudyCommand.Show_Explore_Dialog);
        }
        else showBookcaseDetails();
    }

    public void backToBookCase() => Show(BookcasePanel);

    public void backToBookDetails() => Show(BookDetailsPanel);

    protected override void OnHidden()
    {
        base.OnHidden();
        // A node that is hidden because it is going away sends no request.
        if (haveRefrsh && Node.Alive()) RoleManager.Request(StudyCommand.Search_CS_PlotInfo);
        haveRefrsh = false;
    }

    private void Show(Component page)
    {
        foreach (var panel in (Component[])[BookcasePanel, BookDetailsPanel, BookPagePanel]) panel.Node.Shown = panel == page;
    }

    // On a slow line the player may have turned the page since.
    private void refreshBookcase(object? _)
    {
        // The panel's refresh jumps to page 1, so the page is kept here and restored. It is 0
        // before the shelves were first filled, hence the minimum of 1.
        var page = BookcasePanel.currPageNum;
        BookcasePanel.refresh(StudyModule.siteList);
        BookcasePanel.TurnTo(Math.Max(page, 1));
    }

    private void showBookDetails(object? siteId)
    {
        lastCountry = CommonTool.ToInt32(siteId);
        Show(BookDetailsPanel);
        // Empties the page, so the articles of the book opened before do not show until the reply
        // comes.
        BookDetailsPanel.refresh([], []);
        AskForList();
    }

    private void showBookReadPage(object? studyId)
    {
        // The number is stored and sent in one step; the empty page below covers the wait for the
        // text.
        RoleManager.Request(StudyCommand.Search_CS_GetStudyContentByID, lastContentID = $"{studyId}");
        Show(BookPagePanel);
        BookPagePanel.refresh("", []);
    }

    private void refreshBookDetails(object? payload)
    {
        // A reply that is not accepted leaves the page as it is.
        if (StudyReply.Accepted(payload) is { } list) BookDetailsPanel.refresh(list.ContentNames(), list.Contents());
    }

    private void refreshBookDetails2(object? _)
    {
        // Redraws only while the articles are in view; otherwise showPage2 notices the newer
        // refresh time when it is next opened.
        if (StudyModule.ExlopreIsOpen && BookDetailsPanel.Node.Shown) BookDetailsPanel.refreshPage();
    }

    private void refreshBookReadPage(object? payload)
    {
        if (StudyReply.Accepted(payload) is { } page) BookPagePanel.refresh(page["plotTitle"], page.Table("contentItemArr").Rows);
    }

    private void readContentOver(object? _) => RoleManager.Request(StudyCommand.Search_CS_ReadFinishContent, lastContentID);

    // Whether or not the server has accepted the report, the list is fetched again: it says what counts as read.
    private void readContentFinish(object? payload)
    {
        // Called for its effect only; its result does not decide what follows.
        StudyReply.Succeeded(new Reply(payload));
        refreshDetailsCool(null);
    }

    private void refreshDetailsCool(object? _)
    {
        haveRefrsh = true;
        AskForList();
    }

    private void AskForList()
    {
        // An open exploration comes before any book, so lastCountry counts only without one.
        if (StudyModule.ExlopreIsOpen) RoleManager.Request(StudyCommand.Search_CS_PlotInfo);
        else if (lastCountry == 0) RoleManager.Request(StudyCommand.Search_CS_GetCurPlotStudyList);
        else RoleManager.Request(StudyCommand.Search_CS_GetSiteStudyList, lastCountry);
    }
}
