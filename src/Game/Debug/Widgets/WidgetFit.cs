namespace Lantern.Game.Debug;

/// <summary>The bench's page of widgets that fit themselves to the screen or to a setting.</summary>
public class WidgetFit : Component
{
    private const float GiftSeconds = 3;

    [Bound] public Node m_sprite = null!, m_bar = null!, m_ahead = null!;
    [Bound] public Picture m_speaker = null!, m_gift = null!;
    [Bound] public Label m_lines = null!, m_prefab = null!;

    [Op]
    public void OnNotch() =>
        (AppConfig.Instance.topSafeSize, AppConfig.Instance.bottomSafeSize) = AppConfig.Instance.topSafeSize == 0 ? (120, 60) : (0, 0);

    [Op]
    public void OnSprite()
    {
        var sprite = m_sprite.Get<ZSprite>()!;
        sprite.haveSelectIndext = (sprite.haveSelectIndext + 1) % sprite.sprites.Count;
        sprite.CheckSprite();
    }

    [Op]
    public void OnWindow(string template)
    {
        UIManager.Instance.OpenPanel(template);
        if (UIManager.Instance.GetView(UIBaseType.UITransitionEffect) is not { } curtain) return;
        curtain.m_UIBaseType = UIBaseType.MaxView;      // the bench itself lies above all curtains
        curtain.UpdatePanel();
    }

    [Op] public void OnBlur() => BlurTextureMaker.Instance?.isRuntimeBlur = !BlurTextureMaker.Instance.isRuntimeBlur;

    [Op] public void OnMusic() => LocalDateManager.SetBool(LocalKey.Music, !LocalDateManager.GetBool(LocalKey.Music, true));

    [Op]
    public void OnGift()
    {
        if (!FlagManager.Instance.IsGift) FlagManager.Instance.StartGift(GiftSeconds);
    }

    [Op]
    public void OnLine()
    {
        MyConsole.Log($"{Now.Real:0.00} s · {MyMD5.Encrypt($"{Now.Real}")[..6]}");
        m_lines.Text = string.Join('\n', MyConsole.AllList[0].Split('\n').Take(5));
    }

    /// <summary>Fills the bar by a quarter; a full one goes, and the next tap brings it back.</summary>
    [Op]
    public void OnLoad()
    {
        var full = m_bar.Get<Slider>()!.Value >= 1;
        DispatchMethod.dispatchEvent(full ? UiEvents.mDisActiveCommonLoadingView : UiEvents.mActiveCommonLoadingView);
        m_bar.Get<UI_CommonLoadingViewProc>()!.progressProc(full ? 0 : m_bar.Get<Slider>()!.Value + 0.25f, 1);
    }

    /// <summary>Loads the skills of two partners, so that a battle need not.</summary>
    [Op]
    public void OnLoadAhead()
    {
        m_ahead.Shown = true;
        var unit = m_ahead.Get<LoadTeam1Tean2>()!;
        m_prefab.Text = $"{unit.prefabName} · {unit.m_dic?.Count ?? 0}";
    }

    protected override void OnFirst() => OnLine();

    protected override void OnFrame()
    {
        m_speaker.Name = m_speaker.Node.Get<Speaker>()!.Volume > 0 ? "glyph_sound" : "glyph_mute";
        m_gift.Gray = FlagManager.Instance.IsGift;
    }

    protected override void OnGone() => BlurTextureMaker.Instance?.isRuntimeBlur = false;
}
