/*
 * Lays the known books and then the closed ones over numbered pages of twelve. Calling refresh
 * builds the full row list, where null stands for a closed book, and goes to page 1. ShowPage then
 * refills the same book objects for whichever page is current, and a tap on a book asks for its
 * articles by event or says that it is not found yet.
 */
namespace Lantern.Game.Features.Study;

/// <summary>The shelves: the book of each land, and the closed ones of those that are still to be found.</summary>
public class BookcasePanel : Component
{
    private const int PAGE_NUM = 12, ToyShelf = 8;

    [Bound] public Grid PagePanel = null!;
    [Bound] public List<BookSprite> books = [];
    [Bound] public Node LastPageButton = null!, NextPageButton = null!, toys = null!;
    [Bound] public Label CurrPageLabel = null!;

    public int currPageNum, sumPageNum;

    private List<Dictionary<string, string>?> _rows = [];

    public void refresh(List<Dictionary<string, string>> list)
    {
        // One value of the enum is not counted as a book: 15 values and 5 known books leave 9
        // closed, so 14 rows on 2 pages. The count is kept from going below 0 because Repeat
        // throws on a negative one.
        var closed = Enum.GetValues<CountryID>().Length - 1 - list.Count;
        _rows = [.. list, .. Enumerable.Repeat<Dictionary<string, string>?>(null, Math.Max(0, closed))];
        (currPageNum, sumPageNum) = (1, (_rows.Count + PAGE_NUM - 1) / PAGE_NUM);
        ShowPage();
    }

    [Op] public void clickLast() => TurnTo(currPageNum - 1);
    [Op] public void clickNext() => TurnTo(currPageNum + 1);

    /// <summary>
    /// Takes the page unchecked; ShowPage hides the arrows at both ends, which keeps taps within
    /// range.
    /// </summary>
    public void TurnTo(int page)
    {
        currPageNum = page;
        ShowPage();
    }

    private void ShowPage()
    {
        var first = (currPageNum - 1) * PAGE_NUM;
        foreach (var (place, book) in books.Index())
        {
            book.Node.Shown = first + place < _rows.Count;
            // The number runs on across pages from 1, so the first book of page 2 is number 13.
            if (book.Node.Shown) book.refresh(_rows[first + place], first + place + 1);
        }
        PagePanel.LayOut();
        (LastPageButton.Shown, NextPageButton.Shown) = (currPageNum > 1, currPageNum < sumPageNum);
        (CurrPageLabel.Text, CurrPageLabel.Node.Shown) = ($"{currPageNum}/{sumPageNum}", sumPageNum > 1);
        // The toys appear when at most 8 rows remain from this page on: 14 rows leave 2 on page 2.
        toys.Shown = _rows.Count - first <= ToyShelf;
    }
}

/// <summary>A book on the shelves; one without a row is closed.</summary>
public class BookSprite : Component
{
    private const int FULL_READ = 100;

    [Bound] public Picture cover = null!, land = null!;
    [Bound] public Node level = null!, LearnSprite = null!;
    [Bound] public Label TitleLabel = null!, CountryLabel = null!;
    [Bound] public Slider progress = null!;

    /// <summary>
    /// 0 marks a closed book, which has no articles to open.
    /// </summary>
    public int SiteID;

    public void refresh(Dictionary<string, string>? row, int number)
    {
        SiteID = row == null ? 0 : ColumnText.IntOrZero(row["siteID"]);
        (cover.Name, land.Name) = (SiteID == 0 ? "card_off" : "card", SiteID == 0 ? $"land_{number}_dark" : $"land_{SiteID}");
        CountryLabel.Text = row == null ? "?" : StudyReply.InOwnLanguage(row["siteName"]);
        level.Shown = progress.Node.Shown = row != null;
        // A closed book counts as fully read, so that LearnSprite stays hidden on it.
        var read = row == null ? FULL_READ : ColumnText.IntOrZero(row["read"]);
        (TitleLabel.Text, progress.Value, LearnSprite.Shown) = (row?["des"] ?? "", (float)read / FULL_READ, read < FULL_READ);
    }

    [Op]
    public void clickBookDetails()
    {
        if (SiteID == 0) SiteSprite.SayNotFound();
        else DispatchMethod.dispatchEvent(StudyCommand.Show_Book_Details, SiteID);
    }
}
