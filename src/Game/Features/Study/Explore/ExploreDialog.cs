namespace Lantern.Game.Features.Study;

/// <summary>What the last exploration found: its story, and the tabs of the bookcase that it filled.</summary>
public class ExploreDialog : Component
{
    [Bound] public Picture site = null!;
    [Bound] public Label heading = null!, siteName = null!, invitation = null!, shelved = null!;
    [Bound] public Node ExploreSprite = null!;
    [Bound] public Grid ExploreGrid = null!;

    public void refresh(Dictionary<string, string> keyDict, Dictionary<string, List<Dictionary<string, string>>> dataDict)
    {
        StudyModule.ExlopreIsOpen = true;
        var story = StudyModule.PlotRow(StudyModule.currentNationNumber);
        (site.Name, siteName.Text) = (story?.img_light ?? "", StudyReply.InOwnLanguage(story?.site_name ?? ""));
        var isKnown = StudyModule.plotList.TrueForAll(plot =>
            !IsNew(plot) || StudyModule.StarsOf(ColumnText.IntOrZero(plot["plotID"])) > 0);
        heading.Text = isKnown ? DisplayLanguage.Pick("故事", "Story") : DisplayLanguage.Pick("找到新故事", "A New Story");
        invitation.Text = isKnown ? DisplayLanguage.Pick("再读一遍", "Read Again") : DisplayLanguage.Pick("读故事", "Read It");
        shelved.Text = dataDict.Values.Any(articles => articles.Exists(IsNew)) ? DisplayLanguage.Pick("书柜里也添了", "Also new in the bookcase")
            : DisplayLanguage.Pick("书柜里还有", "In the bookcase");
        ExploreSprite.Shown = StudyModule.plotList.Count > 0;
        ExploreGrid.Node.clearAllChild();
        foreach (var key in keyDict.Keys.Where(dataDict.ContainsKey))
            ExploreGrid.Node.AddRow<ExploreSprite>("BookDetailsSprite@01")
                .setData(key, DisplayLanguage.Pick("去书柜看", "Bookcase: ") + StudyReply.InOwnLanguage(keyDict[key]));
        ExploreGrid.LayOut();
    }

    public static bool IsNew(Dictionary<string, string> entry) => entry["isRead"] != "true";

    public void clickBook(string key) => Leave(StudyCommand.Show_Book_Details2, key);

    [Op] public void clickExplore() => Leave(StudyCommand.Show_Plot_Dialog, StudyModule.plotList);

    [Op] public void clickClose() => Node.Shown = StudyModule.ExlopreIsOpen = false;

    private void Leave(string next, object data)
    {
        Node.Shown = false;
        DispatchMethod.dispatchEvent(next, data);
    }
}

/// <summary>Leads from a finding to one tab of the bookcase.</summary>
public class ExploreSprite : Component
{
    private string key = "";

    public void setData(string key, string title) => (this.key, Node.Name, Node.Below<Label>()[0].Text) = (key, key, title);

    [Op] public void OnClick() => Node.Above<ExploreDialog>()!.clickBook(key);
}
