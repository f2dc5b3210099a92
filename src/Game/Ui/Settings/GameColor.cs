namespace Lantern.Game.Ui;

/// <summary>The colours that screens look up by number. The static lookups never load the table; without it all is white.</summary>
public class GameColor : Component
{
    public const string ITEM_PATH = "GameColor@01";
    private const string WhiteMarkup = "[FFFFFF]";

    private static GameColor? _Instance;

    // Floating numbers, by colour index: upper and lower colour of the figures, then upper, lower and base colour of their label.
    public List<Color> PropPiaoZiTop = [], PropPiaoZiButtom = [];
    public List<Color> PropPiaoZiLabelTop = [], PropPiaoZiLabelButtom = [], PropPiaoZiLabelBase = [];
    public List<Color> HangUpMap = [];              // by quality
    public List<Color> EventScript = [];
    public List<Color> ButtonLabel = [];            // by button state
    public Color Turning = Color.White;             // marked words of a picture book

    private readonly Dictionary<int, List<Color>> PropPiaoDic = [];

    public static GameColor? Instance => _Instance ??= ResourcesManager.Load3(ITEM_PATH, false)?.Get<GameColor>();

    public static Color Static_GetButtonLabelColor(int index) => Pick(_Instance?.ButtonLabel, index);
    public static Color Static_GetEventScriptColor(int number) => Pick(_Instance?.EventScript, number);
    public static Color Static_GetHangUpMapColor(int index) => Pick(_Instance?.HangUpMap, index);
    public static string Static_GetTurningColor() => _Instance?.GetTurningColor() ?? WhiteMarkup;
    public static string Static_GetQualityColor(int quality) => _Instance?.GetQualityColor(quality) ?? WhiteMarkup;
    public static List<Color> Static_GetPropZiInfo(int index) => _Instance?.GetPropZiInfo(index) ?? [.. Enumerable.Repeat(Color.White, 5)];

    public Color GetEventScriptColor(int number) => Pick(EventScript, number);
    public Color GetHangUpMapColor(int index) => Pick(HangUpMap, index);
    public string GetTurningColor() => WidgetTools.ConvertColorToString(Turning);
    public string GetQualityColor(int quality) => WidgetTools.ConvertColorToString(GetHangUpMapColor(quality));

    /// <summary>The five colours of a floating number, or none of them when a list is too short.</summary>
    public List<Color> GetPropZiInfo(int i)
    {
        if (PropPiaoDic.TryGetValue(i, out var known)) return known;
        List<Color>[] lists = [PropPiaoZiTop, PropPiaoZiButtom, PropPiaoZiLabelTop, PropPiaoZiLabelButtom, PropPiaoZiLabelBase];
        if (i < 0 || lists.Any(list => i >= list.Count)) return [];
        return PropPiaoDic[i] = [.. lists.Select(list => list[i])];
    }

    private static Color Pick(List<Color>? colors, int index) => index >= 0 && index < colors?.Count ? colors[index] : Color.White;
}
