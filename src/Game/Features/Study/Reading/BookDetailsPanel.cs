/*
 * Lists articles by tab, for a book or for what an exploration found. Calling refresh takes the
 * names and rows by key, builds the tabs and then calls showPage, which fills the grid for one
 * key; a tap on a tab calls showPage directly. Both sources share the tabs and the current key,
 * and last_refresh_time tells which result they hold.
 */
namespace Lantern.Game.Features.Study;

/// <summary>The articles of one book, under their tabs.</summary>
public class BookDetailsPanel : Component
{
    [Bound] public Grid TypeGrid = null!, ArticleGrid = null!;
    [Bound] public Scroller ArticleScrollView = null!;
    [Bound] public Label TitleLabel = null!;
    [Bound] public Picture land = null!;

    public Dictionary<string, List<Dictionary<string, string>>> dataDict = [];
    public string currKey = "";

    private readonly Dictionary<string, TypeSprite> typeDict = [];

    // Which result of an exploration is shown; 0 for the list of a book.
    private long last_refresh_time;

    /// <summary>Shows one tab of what the exploration has found.</summary>
    public void showPage2(string key)
    {
        currKey = key;
        // The tabs are rebuilt only if they hold another result or a book's list; otherwise
        // changing the page is enough.
        if (last_refresh_time != 0 && last_refresh_time == StudyModule.refreshTime) showPage(key);
        else refreshPage();
    }

    /// <summary>Shows what the exploration has found, on the tab that was open.</summary>
    public void refreshPage()
    {
        refresh(StudyModule.keyDict, StudyModule.dataDict);
        // Must follow the call above, since refresh sets the time back to 0.
        last_refresh_time = StudyModule.refreshTime;
    }

    public void refresh(Dictionary<string, string> keyDict, Dictionary<string, List<Dictionary<string, string>>> dataDict)
    {
        (this.dataDict, last_refresh_time) = (dataDict, 0);
        TypeGrid.Node.clearAllChild();
        typeDict.Clear();
        // A key without an entry in dataDict gets no tab.
        foreach (var key in keyDict.Keys.Where(dataDict.ContainsKey))
            (typeDict[key] = TypeGrid.Node.AddRow<TypeSprite>("StudyTab@01")).setData(key, StudyReply.InOwnLanguage(keyDict[key]));
        TypeGrid.LayOut();
        // The open tab survives a new list if its key is still there; otherwise the first tab
        // opens, or an empty page if there is none.
        showPage(typeDict.ContainsKey(currKey) ? currKey : typeDict.Keys.FirstOrDefault(""));
    }

    public void showPage(string key)
    {
        (currKey, TitleLabel.Text) = (key, typeDict.GetValueOrDefault(key)?.TypeLabel[0].Text ?? "");
        foreach (var tab in typeDict.Values) tab.setChoose(tab.key == key);
        // The picture follows the first article's number divided by 1000, rounded down: 12005
        // gives land_12.
        land.Name = dataDict.GetValueOrDefault(key, []) is [var first, ..] ? $"land_{ColumnText.IntOrZero(first["_id"]) / 1000}" : "";
        ArticleGrid.Node.clearAllChild();
        foreach (var row in dataDict.GetValueOrDefault(key, [])) ArticleGrid.Node.AddRow<ArticleSprite>("StudyArticle@01").refresh(row);
        ArticleGrid.LayOut();
        ArticleScrollView.ToStart();
    }
}

/// <summary>A tab of a book.</summary>
public class TypeSprite : Component
{
    [Bound] public List<Label> TypeLabel = [];
    [Bound] public Node ChooseSprite = null!;

    public string key = "";

    public void setData(string key, string label)
    {
        this.key = Node.Name = key;
        TypeLabel.ForEach(look => look.Text = label);
    }

    public void setChoose(bool isChoose) => ChooseSprite.Shown = isChoose;

    [Op] public void clickArticleType() => Node.Above<BookDetailsPanel>()!.showPage(key);
}
