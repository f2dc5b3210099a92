/*
 * Fills a row from a list entry whose sign tells where the film is: above 0 it is a shared one,
 * below 0 the player's own, and Find looks it up in VideoVo. A click to play goes through
 * VideoModule.See, which asks the server, and then as an event to VideoSystemPanel, which plays
 * the film. The panel also uses such a row beside its large player.
 */
namespace Lantern.Game.Features.Videos;

/// <summary>A shared film: a picture of it, who made it, and what players think; of the player's own, what the review says.</summary>
public class VideoSystemItem : AppraiseItem
{
    private const int TakeDown = 740013, Size = 740020, SizeAndPrice = 740025, AlreadyLiked = 290005, Review = 740021;

    [Bound] public Label m_videoSize = null!, m_videoLenght = null!, m_isverify = null!;
    [Bound] public Node my_DelButton = null!, my_likeButton = null!;

    private static readonly Color[] Verdicts = [Color.Parse("8A5A00"), Color.Parse("2F7A3B"), Color.Parse("B3261E")];

    private long m_UUID;

    private Picture m_PlayVideo => StartVideoBtn.Get<Picture>()!;

    public override void SetInit(object obj)
    {
        m_UUID = (long)obj;
        base.SetInit(obj);
        my_DelButton.Shown = m_isverify.Node.Shown = m_UUID < 0;
        my_likeButton.Shown = m_UUID > 0;
        SetVideoInfo();
        SetIsverify();
    }

    /// <summary>Shows what has changed.</summary>
    public void OnResetUI()
    {
        // Still 0 if no film has been shown here, as in the panel's player row before its first
        // film.
        if (m_UUID != 0) SetInit(m_UUID);
    }

    /// <summary>Shows the film large. One that is not here yet has to be fetched first.</summary>
    [Op]
    public void OnClickPlayVideo()
    {
        // Held in locals, since the row may show another film by the time the server answers or
        // the download ends.
        var (info, entry) = (appraiseInfo, m_UUID);
        if (info.status == AppraiseInfo.Refused) return;
        // See asks about a price itself. For a film still to be fetched, one box names size and
        // price together, so See is told that the player has agreed.
        if (info.IsHasLocalVideo) VideoModule.See(info, Play);
        else if (!info.DownLoading) Tips.CreateTipsBox(() => VideoModule.See(info, () => info.DownLoad(Play), isAsked: true),
            VideoModule.Costs(info) ? this.GetText(SizeAndPrice, 0, info.videoSixeDes, info.downloadCost)
                : this.GetText(Size, 0, info.videoSixeDes));

        void Play() => DispatchMethod.dispatchEvent(VideosEvents.UI_PlayerMyOfficial, entry);
    }

    [Op]
    public void OnDeletVideo()
    {
        var info = appraiseInfo;
        Tips.CreateTipsBox(() => Delet(info), this.GetText(TakeDown));
    }

    [Op]
    public void OnClickLike()
    {
        if (appraiseInfo.havePraise) this.CreateTipsText(AlreadyLiked);
        else OnClickPraiseIcon();
    }

    private static void Delet(AppraiseInfo info) => AppraiseModule.RequestDelete(info);

    protected override AppraiseInfo? Find(long entry) => VideoVo.Instance.Of(entry);

    protected override void OnPicture(Image image)
    {
        base.OnPicture(image);
        // Film.Still gives the length together with the picture, so the length may be new here.
        SetVideoInfo();
    }

    private void SetVideoInfo()
    {
        m_videoSize.Text = appraiseInfo.videoSixeDes;
        m_videoLenght.Text = appraiseInfo.videoLength > 0 ? appraiseInfo.videoLengthDes : "";
    }

    private void SetIsverify()
    {
        // The verdict picks both the text and the colour, so this range has to match the three
        // entries of Verdicts.
        if (appraiseInfo.status is not (>= 0 and < 3 and var verdict)) return;
        m_isverify.SetText(Review, verdict);
        m_isverify.Color = Verdicts[verdict];
        m_PlayVideo.Name = verdict == AppraiseInfo.Refused ? "round_disabled" : "round";
    }
}
