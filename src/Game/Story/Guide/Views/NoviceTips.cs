namespace Lantern.Game.Story;

/// <summary>Explains the four ways to drum, each with a moving example, and lets the player take one. The battle waits meanwhile.</summary>
public class NoviceTips : UIBaseView
{
    public const string Template = "NoviceTips@0";

    /// <summary>Opened with this, the page has the two drums chosen.</summary>
    public const string WithTwoDrums = "two drums";

    private const int OnlyKeys = 0, OnlyDrums = 1;

    [Lasts(One.Login)] public static bool IsNovicePlaying;

    /// <summary>The cards of one, two and four taps on a pad, and of the two drums.</summary>
    [Bound] public Toggle xinshouTf = null!, xinshou2Tf = null!, xinshou3Tf = null!, gaoshouTf = null!;
    /// <summary>The choices of one key and of two drums. A server may limit a player to one of them.</summary>
    [Bound] public Node xinshou = null!, gaoshou = null!;

    [Bound] public Toggle gushiTf = null!, jingdianTf = null!;

    /// <summary>The taps of an attack, which bounce in turn.</summary>
    [Bound] public List<Picture> example = [];
    [Bound] public Grid exampleRow = null!;

    /// <summary>Shows a fight that is drummed in the chosen way.</summary>
    [Bound] public Film _mediaPlayer = null!;

    // What was chosen before the page offered the two drums.
    private Toggle? _earlier;

    private bool _isReady, _hadNewMusic;
    private string _playing = "";

    [Op] public void OnXinshou() => Choose(HideEvent.新手高亮, taps: 1);
    [Op] public void OnNormal() => Choose(HideEvent.普通高亮, taps: 2);
    [Op] public void OnMiddle() => Choose(HideEvent.中级高亮, taps: 4);
    [Op] public void OnGaoshou() => Choose(HideEvent.高手高亮, taps: null);
    [Op] public void OnGuShi() => ChooseSounds(isNew: true);
    [Op] public void OnJingDian() => ChooseSounds(isNew: false);

    /// <summary>Shows the film once more.</summary>
    [Op]
    public void OnFilm()
    {
        _mediaPlayer.Position = 0;
        _mediaPlayer.Play();
    }

    /// <summary>Closes the page by its cross: whoever was only offered the two drums goes on as before.</summary>
    [Op]
    public void Leave()
    {
        if (_earlier != null && gaoshouTf.Value)
        {
            _earlier.Value = true;
            GameMusicSpace.Static_IsPlayNewSound = _hadNewMusic;
        }
        Back();
    }

    [Op]
    public void Back()
    {
        GiveBack();
        // The pause menu takes care of the music itself.
        if (Now.Scale > 0 && _hadNewMusic != GameMusicSpace.Static_IsPlayNewSound)
            DispatchMethod.dispatchEvent(BattleUiEvents.BATTLE_COMMOND_FIRST_CORRECT_INPUT, true);
        if (!PianoInputVo.OneButton) DispatchMethod.dispatchEvent(StoryEvents.UpdateRightIcon);
        CloseView();
    }

    protected override void OnAwake() => (m_UIBaseType, IsNovicePlaying) = (UIBaseType.Option, true);

    protected override void OnInit()
    {
        _hadNewMusic = GameMusicSpace.Static_IsPlayNewSound;
        FightTime.Hold(this);
        var taps = PianoInputVo.OneButton ? PianoInputVo.keyCount : 0;
        var chosen = taps switch { 0 => gaoshouTf, 1 => xinshouTf, 2 => xinshou2Tf, _ => xinshou3Tf };
        chosen.Value = true;
        var faction = RoleManager.Instance.entity?.GetAttrValue(PropIDType.ROLE_FACTION);
        (xinshou.Shown, gaoshou.Shown) = (faction != OnlyDrums, faction != OnlyKeys);
        ShowChoices();
        _isReady = true;
        if (_data is WithTwoDrums && gaoshou.Shown) (_earlier, gaoshouTf.Value) = (chosen, true);
    }

    protected override void RemoveEvent()
    {
        IsNovicePlaying = false;
        GiveBack();
    }

    private void GiveBack()
    {
        FilmHush.End(this);
        FightTime.Release(this);
    }

    /// <param name="taps">How often a pad is struck for a command; null for the two drums.</param>
    private void Choose(HideEvent highlight, int? taps)
    {
        if (!_isReady) return;
        HideGameObjectManager.dispatchEvent(highlight, true);
        PVEManager.Instance.newMode = GameMusicSpace.Static_IsPlayNewSound = taps != null;
        PianoInputVo.keyCount = taps ?? PianoInputVo.DrumTaps;
        GameData.pianoController?.mVo?.init();
        if (taps is null or 1)
        {
            RankingVo.Instance.resetLianji();
            DispatchMethod.dispatchEvent(StageEvents.CS_ReqLevelPassRank);
        }
        ShowChoices();
    }

    private void ChooseSounds(bool isNew)
    {
        if (!_isReady) return;
        HideGameObjectManager.dispatchEvent(isNew ? HideEvent.故事高亮 : HideEvent.经典高亮, true);
        GameMusicSpace.Static_IsPlayNewSound = isNew;
    }

    private void ShowChoices()
    {
        (GameMusicSpace.IsNewSetChosen ? gushiTf : jingdianTf).Value = true;
        foreach (var (tap, picture) in example.Index())
        {
            picture.Node.Shown = false;             // so that all begin their bounce together
            picture.Node.Shown = !PianoInputVo.OneButton || tap < PianoInputVo.keyCount;
            picture.Name = PianoInputVo.OneButton ? "pad_attack" : BattleUISkillCombo.comboStr[0][tap] == '1' ? "drum_tiko" : "drum_zum";
        }
        exampleRow.LayOut();
        PlayFilm();
    }

    private void PlayFilm()
    {
        var films = PlayVideo.strBtnVideoNames;
        if (films.Length == 0 || _playing == films[PianoInputVo.OneButton ? 0 : ^1]) return;
        _playing = films[PianoInputVo.OneButton ? 0 : ^1];
        FilmHush.Begin(this);
        _mediaPlayer.Load(VideoInfo.PathOf(_playing), play: true, isFilm => _mediaPlayer.Node.Parent!.Shown = isFilm);
    }
}
