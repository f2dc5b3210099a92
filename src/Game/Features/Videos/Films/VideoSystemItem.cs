namespace Lantern.Game.Features.Videos;

/// <summary>A shared film: a picture of it, who made it, and what players think.</summary>
public class VideoSystemItem : AppraiseItem
{
    private const int TakeDown = 740013;

    [Bound] public Picture VideoTexture = null!;
    [Bound] public Label m_videoSize = null!;

    protected override int Question => TakeDown;

    public override void SetInit(object obj)
    {
        base.SetInit(obj);
        var info = appraiseInfo;
        VideoTexture.Name = "videos";
        ShowSize();
        SaveToJPG.Show(info, image =>
        {
            if (!this.Alive() || appraiseInfo != info) return;
            VideoTexture.Image = image;
            ShowSize();
        });
    }

    protected override AppraiseInfo? Find(long uuid) => VideoVo.Instance.GetOpinionInfoByUUID(uuid);

    private void ShowSize() => m_videoSize.Text =
        string.Join(" · ", new[] { appraiseInfo.videoLength > 0 ? appraiseInfo.videoLengthDes : "", appraiseInfo.videoSixeDes }.Where(part => part != ""));
}
