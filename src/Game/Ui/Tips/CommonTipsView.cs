namespace Lantern.Game.Ui;

/// <summary>The box that shows and speaks a numbered tip in the player's language.</summary>
public class CommonTipsView : UIBaseView
{
    private const string Template = "CommonTipsView@01";
    private const int ToastKind = 1, ToastDepth = 100;

    [Lasts(One.Login)] public static CommonTipsView? CurrTips;

    [Bound] public Grid table = null!;
    [Bound] public Label label = null!, exLabel = null!;
    [Bound] public Node? LanguageChange, ItemBg, m_voice;

    public int TipsIndex;
    public bool isZhCn;

    public CommonTipsView() => m_UIBaseType = UIBaseType.TipsChapter;

    private TipsCodeDBNode? Row => ConfigManager.Instance.GetTipsCodeDBNode(TipsIndex);

    /// <summary>Shows a tip and returns its box; null if the tip is a toast or unknown.</summary>
    public static CommonTipsView? Create(int index)
    {
        if (ConfigManager.Instance.GetTipsCodeDBNode(index) is not { } row) return null;
        if (row.type == ToastKind)
        {
            var toast = Tips.CreateTipsText(DisplayLanguage.Pick(row.cnContent, row.enContent))?.Get<Panel>();      // toasts have no switch
            toast?.Depth = Math.Max(toast.Depth, ToastDepth);
            return null;
        }

        if (CurrTips.Alive()) CurrTips.Node.Destroy();
        CurrTips = ResourcesManager.Load(Template)?.Get<CommonTipsView>();
        CurrTips?.refresh(index);
        return CurrTips;
    }

    public void refresh(int index)
    {
        if (index > 0) TipsIndex = index;
        var row = Row;
        ItemBg?.Position = TipLanguage.KnobPlace(isZhCn);
        label.Text = InLanguage(row?.cnContent, row?.enContent);
        exLabel.Text = InLanguage(row?.cnTextEx, row?.enTextEx);
        exLabel.Node.Shown = exLabel.Text != "";
        m_voice?.Shown = InLanguage(row?.cnBgm, row?.enBgm) != "";
        table.LayOut();
        OnClickAudio();
    }

    [Op] public void OnClickAudio() => Speak(InLanguage(Row?.cnBgm, Row?.enBgm));

    [Op]
    public void OnChangeLanguageClick()
    {
        if (ItemBg != null)
        {
            isZhCn = !isZhCn;
            TipLanguage.MoveKnob(ItemBg, isZhCn);
            refresh(0);
        }
        TipLanguage.IsChinese = isZhCn;
    }

    [Op]
    public void OnClick()
    {
        Speak("");
        CloseView();
    }

    protected override void OnAwake() => isZhCn = TipLanguage.IsChinese;

    private static void Speak(string clip) => GameMusicSpace.Static_PlayAudioByName(clip, MusicSpaceType.commonTipsAudioClip);

    private string InLanguage(string? chinese, string? english) => (isZhCn ? chinese : english)?.Replace("\\n", "\n") ?? "";
}
