namespace Lantern.Game.App;

/// <summary>The opening story: four pictures, each with a text that types itself, and two more behind a button.</summary>
public class StartAnimation : UIBaseView
{
    public const string startAnimation = "StartAnimation@01";
    private const string Pictures = "startAnimation_bg_Common";
    private const int FirstText = 500000, TopDepth = 100;
    private const float ReadingSeconds = 5, TurningSeconds = 2, TextWait = 2.5f;

    // How far the text moves up for each page, from where it stood.
    private static readonly float[] TextSteps = [407, -53, 50, 3];

    [Bound] public Picture m_texture = null!;
    [Bound] public Label m_Label = null!;
    [Bound] public Node? m_index5, m_index6, btnNext, btnBack, btnMore;
    [Bound] public Typewriter? m_typewriterEffectindex5, m_typewriterEffectindex6;

    public int m_index;
    public bool isDestroy;

    private Typewriter m_typewriterEffect = null!;
    private Panel? _panel;
    private bool _turning;

    protected override void LoadResource() => ResourcesManager.LoadOrAddPath(Pictures);
    protected override void RemoveResource() => ResourcesManager.Remove(Pictures);

    protected override void OnInit()
    {
        m_typewriterEffect = m_Label.Node.Need<Typewriter>();
        _panel = Node.Get<Panel>();
        ResetUI();
        DispatchMethod.dispatchEvent(AppEvents.BGM_UI, BGMType.OpenStory);
    }

    protected override void OnFrame()
    {
        _panel?.Depth = TopDepth;
        if (m_typewriterEffect.Done && !_turning && m_Label.Node.Shown
            && !GameMusicSpace.Static_isPlayAudio(MusicSpaceType.dialog)) PlayDelay();
    }

    protected override void RemoveEvent()
    {
        RemoveResource();
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.dialog);
        DispatchMethod.dispatchEvent(AppEvents.BGM_UI, BGMType.UIBgm);
    }

    [Op]
    public void PlayDelay()
    {
        if (isDestroy) return;
        _turning = true;
        Later(NextAnimation, ReadingSeconds);
    }

    [Op]
    public void NextAnimation()
    {
        Cancel(NextAnimation);
        _turning = false;
        if (++m_index < TextSteps.Length) ResetUI();
        else pass();
    }

    /// <summary>Turns back one page, which then stays until the player turns it.</summary>
    [Op]
    public void TurnBack()
    {
        Cancel(NextAnimation);
        _turning = true;
        m_Label.Node.Position -= new Vector3(0, TextSteps[m_index] + TextSteps[--m_index], 0);
        ResetUI();
    }

    /// <summary>The arrow of every page: the first press writes the words out, the next one goes on.</summary>
    [Op]
    public void ReadOn()
    {
        var (words, goOn) = m_index5 is { Shown: true } ? (m_typewriterEffectindex5!, PlayIndex5)
            : m_index6 is { Shown: true } ? (m_typewriterEffectindex6!, DelayPass)
            : (m_typewriterEffect, (Action)NextAnimation);
        if (words.Done)
        {
            goOn();
            return;
        }
        words.Node.Shown = true;
        words.ShowAll();
        _turning = true;        // by the player: text that appears all at once takes its time to read
    }

    [Op] public void PlayIndex4() => ShowExtra("4", m_index5, m_index6, m_typewriterEffectindex5);
    [Op] public void PlayIndex5() => Later(() => ShowExtra("5", m_index6, m_index5, m_typewriterEffectindex6), TurningSeconds);
    [Op] public void DelayPass() => Later(pass, TurningSeconds);
    [Op] public void Colse() => pass();

    [Op]
    public void pass()
    {
        if (isDestroy) return;
        isDestroy = true;
        Node.Destroy();
        DispatchMethod.dispatchEvent(StoryEvents.UI_BEGINNING_PICTURES_END);
    }

    private void ResetUI()
    {
        m_Label.Text = "[b]    " + this.GetText(FirstText + m_index);
        m_texture.Image = ResourcesManager.LoadTexture(Pictures, $"{m_index}");
        m_Label.Node.Position += new Vector3(0, TextSteps[m_index], 0);
        m_typewriterEffect.Restart();
        GameMusicSpace.Static_PlayAudioByName($"v-opening-{m_index}-{DisplayLanguage.Pick("zh", "en")}", MusicSpaceType.dialog);
        btnBack?.Shown = m_index > 0;
        btnMore?.Shown = m_index == TextSteps.Length - 1;
    }

    private void ShowExtra(string picture, Node? group, Node? other, Typewriter? text)
    {
        Cancel(NextAnimation);
        m_texture.Image = ResourcesManager.LoadTexture(Pictures, picture);
        group?.Shown = true;
        Active.AllSetActive(false, other, m_Label.Node, btnNext, btnBack, btnMore);
        Later(() => text?.Node.Shown = true, TextWait);
    }
}
