using System.Globalization;

namespace Lantern.Game.Story;

/// <summary>A bubble's line, parted from its blocks. Each block is the list of its fields; empty when the line has none.</summary>
/// <param name="Icon">"[iconID]picture,x,y[\iconID]"</param>
/// <param name="Backdrop">"[bg]picture,x,y[\bg]"</param>
/// <param name="Layout">"[txt]text,x,y,width,alignment[\txt]"</param>
public record BubbleMarkup(string Text, string[] Icon, string[] Backdrop, string[] Layout)
{
    public static BubbleMarkup Read(string line)
    {
        var icon = Take(ref line, "iconID", keepsFirst: false);
        var backdrop = Take(ref line, "bg", keepsFirst: false);
        var layout = Take(ref line, "txt", keepsFirst: true);
        return new BubbleMarkup(line.Replace("\\n", "\n"), icon, backdrop, layout);
    }

    public static Vector3 PlaceOf(string[] block) => new(Number(block, 1), Number(block, 2), 0);

    /// <summary>0 for a field that is missing or no number.</summary>
    public static float Number(string[] block, int field) =>
        float.TryParse(block.ElementAtOrDefault(field), CultureInfo.InvariantCulture, out var number) ? number : 0;

    private static string[] Take(ref string line, string tag, bool keepsFirst)
    {
        if (line.Split($"[{tag}]", 2) is not [var before, var rest] || rest.Split($"[\\{tag}]", 2) is not [var block, var after]) return [];
        var fields = block.Split(',');
        line = before + (keepsFirst ? fields[0] : "") + after;
        return fields;
    }
}
