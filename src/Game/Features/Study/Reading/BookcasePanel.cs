namespace Lantern.Game.Features.Study;

/// <summary>The shelves: a place for the book of each land, empty until the land is found.</summary>
public class BookcasePanel : Component
{
    [Bound] public List<BookSprite> books = [];

    public void refresh(List<Dictionary<string, string>> list)
    {
        foreach (var (place, book) in books.Index()) book.refresh(list.ElementAtOrDefault(place));
    }
}

/// <summary>A book on the shelves.</summary>
public class BookSprite : Component
{
    private const int FULL_READ = 100;

    [Bound] public Node cover = null!, LearnSprite = null!;
    [Bound] public Picture land = null!;
    [Bound] public Label TitleLabel = null!, CountryLabel = null!;
    [Bound] public Slider progress = null!;

    public int SiteID;

    public void refresh(Dictionary<string, string>? row)
    {
        cover.Shown = row != null;
        if (row == null) return;
        var read = ColumnText.IntOrZero(row["read"]);
        (SiteID, TitleLabel.Text, CountryLabel.Text) = (ColumnText.IntOrZero(row["siteID"]), row["des"], row["siteName"]);
        (land.Name, progress.Value, LearnSprite.Shown) = ($"land_{SiteID}", (float)read / FULL_READ, read < FULL_READ);
    }

    [Op] public void clickBookDetails() => DispatchMethod.dispatchEvent(StudyCommand.Show_Book_Details, SiteID);
}
