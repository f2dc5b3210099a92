namespace Lantern.Game.BattleUi;

/// <summary>Flashes the marks of a combo late in each beat. Each mark has a child "Sprite" for its flash.</summary>
public class LianJiFlicker : UIBasePanel
{
    public const string Flicker = "TikoFlickerFlicker";

    private const float FlashFrom = 0.7f, FlashAlpha = 0.6f;

    [Bound] public List<Picture> spriteList = [];

    /// <summary>Nothing is drawn.</summary>
    public bool iconItem;

    /// <summary>Beats since the last reset.</summary>
    private float m_index;

    private List<Picture> maskList = [];

    public void Reset(object? _) => m_index = 0;

    protected override void RegistEvent() => DispatchMethod.registerEvent(Flicker, Reset);

    protected override void RemoveEvent() => DispatchMethod.removeEvent(Flicker, Reset);

    protected override void OnInit() => maskList = spriteList.ConvertAll(mark => mark.Node.Find("Sprite")!.Get<Picture>()!);

    protected override void OnFrame()
    {
        m_index += Now.GameStep * (GameData.pianoController?.getMusicTimeScale() ?? 1) / PianoInputController.intervalTime;
        if (iconItem) return;
        foreach (var (mark, flash) in spriteList.Zip(maskList))
            (flash.Name, flash.Alpha) = ("s_" + mark.Name.Replace("_", ""), m_index % 1 < FlashFrom ? 0 : FlashAlpha);
    }
}
