namespace Lantern.Game.Features.Videos;

/// <summary>The land's lesson on the defeat page: small beside the advice, and larger while it plays.</summary>
public class DefeatVideoControl : Component
{
    private const float Large = 1.6f, Rise = 30;

    [Bound] public Film player = null!;
    [Bound] public FilmBar bar = null!;
    [Bound] public Label VideoTitle = null!;
    [Bound] public Node VideoView1 = null!, StartBtn = null!, CloseVideoBtn = null!, OthersVideoTtn = null!;

    private static LevelDBNode? curLevelNode => LevelSelectModelVo.Instance.GetCurrentLevelDBNode();

    [Op]
    public void StartVideo()
    {
        FilmHush.Begin(this);
        player.Play();
        ShowLarge(true);
    }

    [Op]
    public void CloseVideo()
    {
        FilmHush.End(this);
        player.Stop();
        ShowLarge(false);
    }

    /// <summary>What players say about the level.</summary>
    [Op] public void GotoVideoPage() => AppraiseVO.Instance.OpenAppraiseModel(curLevelNode!.evaluate, AppraiseVO.AppraiseType.Level);

    protected override void OnFirst()
    {
        if (curLevelNode is not { } level || VideoInfo.OfLand(level.AreaID) is not { } lesson)
        {
            Node.Shown = false;
            return;
        }
        VideoTitle.SetText(lesson.Title, lesson.TitleIndex);
        bar._mediaPlayer = player;
        player.Load(VideoInfo.PathOf(lesson.name), play: false, isFilm => Node.Shown = isFilm);
        ShowLarge(false);
    }

    protected override void OnHidden() => FilmHush.End(this);

    private void ShowLarge(bool isLarge)
    {
        VideoView1.Position = new Vector3(0, isLarge ? Rise : 0, 0);
        VideoView1.Scale = new Vector3(isLarge ? Large : 1, isLarge ? Large : 1, 1);
        bar.Node.Shown = CloseVideoBtn.Shown = isLarge;
        StartBtn.Shown = VideoTitle.Node.Shown = OthersVideoTtn.Shown = !isLarge;
    }
}
