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

    public void refresh(Dictionary<string, string> keyDict, Dictionary<string, List<Dictionary<string, string>>> dataDict)
    {
        this.dataDict = dataDict;
        var keys = keyDict.Keys.Where(dataDict.ContainsKey).ToList();
        TypeGrid.Node.RemoveRows();
        foreach (var key in keys) TypeGrid.Node.AddRow<TypeSprite>("StudyTab@01").setData(key, StudyReply.InOwnLanguage(keyDict[key]));
        TypeGrid.LayOut();
        showPage(keys.Contains(currKey) ? currKey : keys.FirstOrDefault(""));
    }

    public void showPage(string key)
    {
        (currKey, TitleLabel.Text) = (key, "");
        foreach (var tab in TypeGrid.Node.Below<TypeSprite>(hidden: true))
        {
            tab.setChoose(tab.key == key);
            if (tab.key == key) TitleLabel.Text = tab.TypeLabel[0].Text;
        }
        land.Name = dataDict.GetValueOrDefault(key, []) is [var first, ..] ? $"land_{ColumnText.IntOrZero(first["_id"]) / 1000}" : "";
        ArticleGrid.Node.RemoveRows();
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
