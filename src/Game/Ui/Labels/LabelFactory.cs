using System.Text.RegularExpressions;

namespace Lantern.Game.Ui;

/// <summary>Styles a label by the tags in front of its text, as in "&lt;fontsize=30&gt;&lt;centre&gt;Hello".</summary>
public static class LabelFactory
{
    public static void Static_Process(string content, Label? label)
    {
        if (label == null) return;
        var tags = TakeTags(ref content);
        var values = new Dictionary<string, string>();
        foreach (var (key, value) in tags) values[key] = value;

        if (values.ContainsKey("link")) label.Node.Need<OnClickLink>().SetURL(content);
        if (values.TryGetValue("fontsize", out var size)) label.Size = CommonFunction.ConvertInt(size);
        if (values.ContainsKey("centre")) label.Pivot = Pivot.Centre;
        if (values.ContainsKey("right")) label.Pivot = Pivot.Right;
        if (values.TryGetValue("spacingX", out var x)) label.Spacing = label.Spacing with { X = CommonFunction.ConvertInt(x) };
        if (values.TryGetValue("spacingY", out var y)) label.Spacing = label.Spacing with { Y = CommonFunction.ConvertInt(y) };
        if (values.ContainsKey("clearColor")) label.Color = Color.White;
        if (values.GetValueOrDefault("Gradient") is { Length: 16 } colors)
        {
            label.Upper = WidgetTools.ConvertStringToColor(colors[..8]);
            label.Lower = WidgetTools.ConvertStringToColor(colors[8..]);
        }

        if (values.TryGetValue("shadow", out var effect)) SetEffect(label, Outline.Shadow, effect);
        else if (values.TryGetValue("outline", out effect)) SetEffect(label, Outline.Outline, effect);
        else if (values.TryGetValue("outline8", out effect)) SetEffect(label, Outline.Outline8, effect);

        label.Text = Styled(content, [.. tags.Where(tag => tag.Key == "style").Select(tag => tag.Value)]);
    }

    // Whatever stands before a tag is dropped; the text is what follows the last one.
    private static List<(string Key, string Value)> TakeTags(ref string rest)
    {
        var tags = new List<(string, string)>();
        while (true)
        {
            var (start, end) = (rest.IndexOf('<') + 1, rest.IndexOf('>'));
            if (start >= end) return tags;
            tags.Add(Split(rest[start..end]));
            rest = rest[(end + 1)..];
        }
    }

    private static (string Key, string Value) Split(string tag) =>
        tag.Replace(" ", "").Split('=', 2) is [{ Length: > 0 } key, var value] ? (key, value) : (tag, "");

    // "[000000][x=1][y=2]": colour and distance.
    private static void SetEffect(Label label, Outline kind, string value)
    {
        if (Regex.Matches(value, @"\[([^\]]*)\]") is not [var color, var x, var y]) return;
        label.Outline = kind;
        label.OutlineColor = WidgetTools.ConvertStringToColor(color.Value);
        label.OutlineDistance = new Vector2(Distance(x), Distance(y));

        static float Distance(Match part) => CommonFunction.Convertfloat(Split(part.Groups[1].Value).Value);
    }

    // "[ff0000][-]0110": opening code, closing code, and a 1 for each character to wrap; no mask wraps all.
    private static string Styled(string text, List<string> values)
    {
        var styles = values.ConvertAll(value => Regex.Match(value, @"^[^\[\]]*(\[[^\]]*\])[^\[\]]*(\[[^\]]*\])(.*)$").Groups);
        if (styles.Count == 0 || styles.Any(style => !style[0].Success)) return text;
        return string.Concat(text.Select((sign, place) =>
        {
            var own = styles.FindAll(style => style[3].Value is var mask && (mask == "" || mask.ElementAtOrDefault(place) == '1'));
            return string.Concat(own.Select(style => style[1])) + sign + string.Concat(own.Select(style => style[2]));
        }));
    }
}
