namespace Lantern.Game.Features.Videos;

// The comment's film: a picture of it, and what can be done with it.
public partial class AppraiseItem
{
    private const int Watch = 0, Fetch = 1, Add = 2, InReview = 3, Follow = 4, Actions = 740010, LeaveText = 740024;

    [Bound] public Picture VideoBgSprite = null!, VideoTexture = null!;
    [Bound] public Node StartVideoBtn = null!, DownLoading = null!, UpLoading = null!, Checking = null!, Linked = null!;
    [Bound] public TransferBar transfer = null!;

    /// <summary>Plays the film. One that is not on this machine yet is fetched first.</summary>
    [Op]
    public void OnStartVideoBtn()
    {
        var info = appraiseInfo;
        if (info.IsHasLocalVideo) VideoModule.Watch(info);
        else FilmPicker.OnThisLine(() => VideoModule.See(info, () => info.DownLoad(() => VideoModule.Watch(info))));
    }

    [Op]
    public virtual void OnDownLoading()
    {
        var info = appraiseInfo;
        FilmPicker.OnThisLine(() => VideoModule.See(info, () => info.DownLoad()));
    }

    /// <summary>Adds a film to the player's own comment.</summary>
    [Op]
    public void OnUpLoading()
    {
        var info = appraiseInfo;
        FilmPicker.OnThisLine(() => FilmPicker.ChooseFor(info, info.UpLoad));
    }

    /// <summary>Opens a link out of the game, after the player has seen where it leads.</summary>
    [Op]
    public void OnLink()
    {
        var address = appraiseInfo.url;
        Tips.CreateTipsBox(() => Device.OpenLink(address), this.GetText(LeaveText, 0, address));
    }

    private void ShowFilm()
    {
        var info = appraiseInfo;
        VideoBgSprite.Node.Shown = info.IsHasVideo || info.IsLink || info.IsMyItem;
        var action = info.IsLink ? Follow : !info.IsHasVideo ? Add
            : info.IsHasLocalVideo ? Watch
            : info.status != AppraiseInfo.Passed ? InReview
            : AppConfig.Instance.DownLoadingVideo ? Fetch : Watch;
        foreach (var (place, button) in new[] { StartVideoBtn, DownLoading, UpLoading, Checking, Linked }.Index())
            button.Shown = place == action;
        VideoBgSprite.Name = info.downloadCost > 0 && info.IsHaveBuyVideo ? "item4" : "Inforbox_green";
        transfer.Show(info, this.GetText(Actions, action));
        VideoTexture.Name = "videos";
        info.OnTextrueCallBack = image =>
        {
            if (this.Alive() && appraiseInfo == info) OnPicture(image);
        };
        info.SaveJpg();
        info.StartLoadPic();
    }

    protected virtual void OnPicture(Image image) => VideoTexture.Image = image;
}
