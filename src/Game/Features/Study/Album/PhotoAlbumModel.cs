namespace Lantern.Game.Features.Study;

/// <summary>The album of the study: a photo of each place on the lands that have been found, which a tap enlarges.</summary>
public class PhotoAlbumModel : UIBaseView
{
    public const string Template = "PhotoAlbumView@01";

    [Bound] public Grid PhotoAlbumPanel = null!;
    [Bound] public Node PhotoDetailPanel = null!;
    [Bound] public Picture detail = null!;
    [Bound] public Label caption = null!, empty = null!;

    public void ShowDetail(string photo)
    {
        (PhotoDetailPanel.Shown, detail.Name) = (true, photo);
        caption.Text = EntityManager.getInstance().getSearchResultPlotNodeByLight(detail.Name) is [var story, ..]
            ? StudyReply.InOwnLanguage(story.site_name) : "";
    }

    /// <summary>Leaves the photo, and then the album.</summary>
    [Op]
    public void close()
    {
        if (PhotoDetailPanel.Shown) PhotoDetailPanel.Shown = false;
        else CloseView();
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.StudyView;

    protected override void OnInit()
    {
        Listen(StudyCommand.Show_World_Map_Details, _ => refresh());
        RoleManager.Request(StudyCommand.Search_CS_GetWinAllSite);
        refresh();
    }

    private void refresh()
    {
        PhotoAlbumPanel.Node.clearAllChild();
        foreach (var land in StudyModule.siteList)
        {
            for (var site = 1; site <= 3; site++)
                PhotoAlbumPanel.Node.AddRow<AlbumPhoto>("AlbumPhoto@01").photo.Name = $"site_{land["siteID"]}_{site}";
        }
        PhotoAlbumPanel.LayOut();
        empty.Node.Shown = StudyModule.siteList.Count == 0;
    }
}

public class AlbumPhoto : Component
{
    [Bound] public Picture photo = null!;

    [Op] public void OnClick() => Node.Above<PhotoAlbumModel>()!.ShowDetail(photo.Name);
}
