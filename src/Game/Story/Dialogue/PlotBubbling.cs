using System.Text.RegularExpressions;

namespace Lantern.Game.Story;

public enum BubblingKey { none, bg, txt, img }

public enum PlotBubbleEffectType { None, ShakeVertically, ShakeHorizontally, ImageFadeIn, ImageFadeOut }

/// <summary>A full-screen card of a plot. A page holds one background, text and picture at most, and turns on a tap or by itself.</summary>
public partial class PlotBubbling : PlotLayer
{
    private const float ShakeReach = 24;

    [Bound] public Node GraySprite = null!, BlackSprite = null!;
    [Bound] public Picture TextureBg = null!, TextureImg = null!;
    [Bound] public Label LabelContent = null!;

    /// <summary>Gets the number of each page, and whether the card is over.</summary>
    public Action<int, bool>? callFunc;

    private Queue<(BubblingKey Key, string[] Fields)> list = [];
    private float[] ShowTimes = [];
    private string[] BgmList = [];
    private float showTime;
    private int curBubblingId, curShowIdx;

    public static PlotBubbling? currBubbling { get => field.Alive() ? field : null; private set; }

    /// <summary>The pieces of a row's text, such as <c>[txt]Hello,0,50[\txt]</c>, in their order.</summary>
    public static IEnumerable<(BubblingKey Key, string[] Fields)> Pieces(string text) =>
        Piece().Matches(text).Select(match => (Enum.Parse<BubblingKey>(match.Groups[1].Value), Fields(match.Groups[2].Value)));

    /// <summary>Turns the page of the open card with this row, or opens one. Null if there is no such row.</summary>
    public static PlotBubbling? getCurr(int bubblingId, float[] ShowTimes, float showTime)
    {
        if (currBubbling?.curBubblingId != bubblingId) Create(bubblingId, ShowTimes, showTime);
        currBubbling?.ShowDialogue();
        return currBubbling;
    }

    public static void Create(int bubblingId, float[] ShowTimes, float showTime)
    {
        Clean();
        if (ConfigManager.Instance.GetBubbleDBNode(bubblingId) is not { } row) return;
        var card = currBubbling = ResourcesManager.Load("PlotBubbling@01")!.Get<PlotBubbling>()!;
        (card.curBubblingId, card.ShowTimes, card.showTime) = (bubblingId, ShowTimes, showTime);
        card.initData(row);
    }

    public static void Clean() => currBubbling?.Node.Destroy();

    /// <summary>Shows a picture at its own size; "pack/name" names one of another pack than the widget's.</summary>
    public static void Place(Picture widget, string picture, Vector3? at)
    {
        if (picture.Split('/') is [var pack, var name]) (widget.Pack, widget.Name) = (pack, name);
        else widget.Name = picture;
        widget.NativeSize();
        if (at is { } place) widget.Node.Position = place;
    }

    public void setEffectType(PlotBubbleEffectType etype, float etime)
    {
        switch (etype)
        {
            // The names tell the axis that keeps still.
            case PlotBubbleEffectType.ShakeVertically: Node.Shake(new Vector3(2 * ShakeReach, 0, 0), etime); break;
            case PlotBubbleEffectType.ShakeHorizontally: Node.Shake(new Vector3(0, ShakeReach, 0), etime); break;
            case PlotBubbleEffectType.ImageFadeIn or PlotBubbleEffectType.ImageFadeOut:
                TextureImg.Alpha = etype == PlotBubbleEffectType.ImageFadeIn ? 0 : 1;
                TextureImg.Node.FadeTo(1 - TextureImg.Alpha, etime);
                break;
        }
    }

    [Op]
    public void OnClickFrame()
    {
        Cancel(OnClickFrame);
        if (list.Count > 0) ShowDialogue();
        else callFunc?.Invoke(curShowIdx, true);
    }

    [GeneratedRegex(@"\[(bg|txt|img)]([^()\[\]^]*)\[\\\1]")]
    private static partial Regex Piece();

    // The text or the name of a picture, which may hold commas, and the numbers that follow it.
    private static string[] Fields(string body)
    {
        var parts = body.Split(',');
        var numbers = parts.Skip(1).Reverse()
            .TakeWhile(part => float.TryParse(part, System.Globalization.CultureInfo.InvariantCulture, out _)).Count();
        return [string.Join(',', parts[..^numbers]), .. parts[^numbers..]];
    }

    private static float? Number(string[] fields, int place) =>
        float.TryParse(fields.ElementAtOrDefault(place), System.Globalization.CultureInfo.InvariantCulture, out var number) ? number : null;

    private void initData(BubbleDBNode row) => (list, BgmList) = (new(Pieces(BubbleControl.TextOf(row))), row.Bgm.Split('|'));

    private void ShowDialogue()
    {
        GraySprite.Shown = BlackSprite.Shown = LabelContent.Node.Shown = TextureImg.Node.Shown = false;
        var onPage = new HashSet<BubblingKey>();
        while (list.TryPeek(out var piece) && onPage.Add(piece.Key)) Apply(piece.Key, list.Dequeue().Fields);

        var currShowTime = curShowIdx < ShowTimes.Length ? ShowTimes[curShowIdx] : showTime;
        if (BgmList.ElementAtOrDefault(curShowIdx) is { Length: > 0 } voice)
        {
            GameMusicSpace.Static_PlayAudioByName(voice, MusicSpaceType.dialogAudioClip);
            currShowTime = Math.Max(currShowTime, GameMusicSpace.Static_GetPlayingAudioTime(MusicSpaceType.dialogAudioClip));
        }
        if (currShowTime > 0) Later(OnClickFrame, currShowTime);
        callFunc?.Invoke(curShowIdx, false);
        curShowIdx++;
    }

    private void Apply(BubblingKey key, string[] fields)
    {
        Vector3? at = (Number(fields, 1), Number(fields, 2)) is ({ } x, { } y) ? new Vector3(x, y, 0) : null;
        switch (key)
        {
            case BubblingKey.bg:
                (GraySprite.Shown, BlackSprite.Shown) = (fields[0] == "", fields[0] == "black");
                Place(TextureBg, BlackSprite.Shown ? "" : fields[0], at);
                break;
            case BubblingKey.img:
                Place(TextureImg, fields[0], at);
                TextureImg.Node.Shown = true;
                break;
            case BubblingKey.txt:
                (LabelContent.Text, LabelContent.Node.Shown) = (fields[0].Replace(@"\n", "\n"), true);
                if (at is { } place) LabelContent.Node.Position = place;
                if (Number(fields, 3) is { } width) LabelContent.Wrap = width;
                if (Number(fields, 4) is { } align)
                    LabelContent.Align = align switch { 1 => Align.Left, 3 => Align.Right, _ => Align.Centre };
                if (Number(fields, 5) is { } size) LabelContent.Size = size;
                if (Number(fields, 6) is { } dark) LabelContent.Color = dark == 1 ? new Color(0, 0, 0) : new Color(1, 1, 1);
                break;
        }
    }
}
