namespace Lantern.Game.Features.Videos;

/// <summary>The land's lesson on the defeat page: a card in a row, which is enlarged while the film plays.</summary>
public class DefeatVideoControl : Component
{
    private const float Large = 2.4f, Rise = 250;

    [Bound] public Film player = null!;
    [Bound] public FilmBar bar = null!;
    [Bound] public Label VideoTitle = null!;
    [Bound] public Node card = null!, VideoView1 = null!, StartBtn = null!, caption = null!, CloseVideoBtn = null!, OthersVideoTtn = null!;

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
        if (curLevelNode is not { } level || VideoVo.Instance.LessonOfLand(level.AreaID) is not { } lesson)
        {
            Node.Shown = false;
            return;
        }
        VideoTitle.SetText(lesson.Title, lesson.TitleIndex);
        bar._mediaPlayer = player;
        player.Load(lesson.Path, play: false, isFilm => Node.Shown = isFilm);
        ShowLarge(false);
    }

    protected override void OnHidden() => FilmHush.End(this);

    private void ShowLarge(bool isLarge)
    {
        VideoView1.Position = isLarge ? new Vector3(-Node.Position.X, Rise, 0) : Vector3.Zero;
        VideoView1.Scale = new Vector3(isLarge ? Large : 1, isLarge ? Large : 1, 1);
        bar.Node.Shown = CloseVideoBtn.Shown = isLarge;
        card.Shown = StartBtn.Shown = caption.Shown = OthersVideoTtn.Shown = !isLarge;
    }
}
