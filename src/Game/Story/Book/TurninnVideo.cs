namespace Lantern.Game.Story;

/// <summary>Plays a film, or a scene that is played live, over the whole screen. It counts down, and then offers to go on.</summary>
public class TurninnVideo : UIBaseView
{
    public const string Template = "TurningVideo@01";

    private const int ClearVideoSeconds = 15;

    /// <summary>The seconds that a scene stays on the screen after its end.</summary>
    private const float LastLook = 15;

    [Bound] public Film _mediaPlayer = null!;

    /// <summary>What the film is shown on, or the stage of a scene.</summary>
    [Bound] public Node MoveTexture = null!;

    [Bound] public Label tips = null!;
    [Bound] public Node btn = null!;

    /// <summary>The seconds still to count down.</summary>
    public int index = ClearVideoSeconds;

    private Action? fun;

    // A scene can be left once its guest sits, a film only after the countdown.
    private bool _isScene;

    private int _wonLevel;

    public TurninnVideo() => m_UIBaseType = UIBaseType.TurnningVideo;

    /// <param name="won">The level whose first win it celebrates.</param>
    public static void Open(string path, Action? goOn, int showTime, LevelDBNode? won = null)
    {
        Stage.Current.KeepPicture();                    // the city would show between the page before and this one
        if (UIManager.Instance.Open<TurninnVideo>(Template) is { } screen)
        {
            screen._wonLevel = won?.id ?? 0;
            screen.SetInit(path, goOn, showTime);
            foreach (var row in screen.MoveTexture.Below<FrontRow>()) row.Land = won?.AreaID ?? 0;
        }
        else
        {
            goOn?.Invoke();
        }
    }

    /// <summary>Plays the film of a level that was just won for the first time, once the city has loaded.</summary>
    public static void PlayClearVideoInTheCity()
    {
        if (!TurningItem2.IsNotSratCanCreateVideo) return;
        if (LevelSelectModelVo.Instance.GetCurrentLevelDBNode() is not { clearVideo.Length: > 0 } won) return;
        DispatchMethod.registerEvent(MainCityEvents.MAIN_MODEL_FINISH, Play);

        void Play(object? _)
        {
            DispatchMethod.removeEvent(MainCityEvents.MAIN_MODEL_FINISH, Play);
            LoadingView.Then(() => Celebrate(won));
        }
    }

    /// <summary>Plays the film of the first win over this level.</summary>
    public static void Celebrate(LevelDBNode won, Action? then = null) => Open(won.clearVideo, then, ClearVideoSeconds, won);

    public void SetInit(string path, Action? fun, int showTime)
    {
        (this.fun, index) = (fun, showTime);
        _isScene = Content.HasTemplate(path);
        if (_isScene)
        {
            index = Math.Min(index, FrontRow.Seconds);
            Content.Make(path, MoveTexture);
            DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => btn.Shown = true, Node, FrontRow.Settled);
            DelayFixed.getInstance.RunFunctionLoopUnscaledTime(CountDown, Node, 1, 1);
            CountDown();
            return;
        }
        if (!_mediaPlayer.Open(path, play: true))
        {
            OnQiut();
            return;
        }
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.dialog);
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.dialogbgm);
        FilmHush.Begin(this);
        DelayFixed.getInstance.RunFunctionLoopUnscaledTime(CountDown, Node, 1, 1);
        CountDown();
    }

    public void CountDown()
    {
        if (index < 0) return;
        tips.Text = $"{index--}";
        tips.Node.Shown = index >= 0 && !_isScene;
        btn.Shown |= index < 0;
        if (index < 0 && _isScene) DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(OnQiut, Node, LastLook);
    }

    /// <summary>After the story's last level, the great lamp comes first.</summary>
    [Op]
    public void OnQiut()
    {
        if (!Node.Alive()) return;
        FilmHush.End(this);
        Node.Destroy();
        LastPages.Turn(LastPages.Page.FrontRow);
        if (_wonLevel == GameConfigSpace.Static_GetWuTaiJu) LastPages.LightTheLamp(fun);
        else fun?.Invoke();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        FilmHush.End(this);
    }
}
