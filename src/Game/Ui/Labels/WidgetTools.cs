using System.Text;

namespace Lantern.Game.Ui;

/// <summary>Colours and grey for widgets, and the measuring of labels.</summary>
public static class WidgetTools
{
    private static Label? label;

    /// <summary>An unseen label with which texts are measured.</summary>
    public static Label Getlabel
    {
        get
        {
            if (label.Alive()) return label;
            var holder = UIManager.Instance.UIRoot?.Find(GamePerfabConfig.HolderName);
            return label = new Node("GetLabelWidth", holder) { Scale = Vector3.Zero }.Add<Label>();
        }
    }

    /// <summary>Shows the first <paramref name="count"/> nodes of a row, such as stars, and hides the rest.</summary>
    public static void ShowFirst(this IEnumerable<Node> row, int? count)
    {
        foreach (var (place, node) in row.Index()) node.Shown = place < count;
    }

    public static void CreateTipsText(this object obj, int ID, int index = 0) => Tips.CreateTipsText(obj.GetText(ID, index));

    /// <summary>The label markup of a colour: "[ff8000]".</summary>
    public static string ConvertColorToString(Color c) =>
        $"[{CommonFunction.IntToString((int)(c.R * 255))}{CommonFunction.IntToString((int)(c.G * 255))}{
            CommonFunction.IntToString((int)(c.B * 255))}]";

    /// <summary>The colour of a label markup; white for a text of another length.</summary>
    public static Color ConvertStringToColor(string? code)
    {
        if (code?.Length != 8) return new Color(1, 1, 1);
        var channels = Convert.FromHexString(code.AsSpan(1, 6));
        return new Color(channels[0] / 255f, channels[1] / 255f, channels[2] / 255f);
    }

    public static void SetUILabel(Label? targetLabel, string? content)
    {
        if (content != null) targetLabel?.Text = content;
    }

    public static void SetUISprite(Picture? target, string? name)
    {
        if (name != null) target?.Name = name;
    }

    public static void SetLabelColor(Color top, Color bottom, params Label?[] target)
    {
        foreach (var text in target.OfType<Label>()) (text.Upper, text.Lower) = (top, bottom);
    }

    public static void SetLabelColor2(Color c, params Label[] target)
    {
        foreach (var text in target) text.Color = text.OutlineColor = c;
    }

    public static void SetSpriteSetColor(Color c, params Picture?[] target)
    {
        foreach (var picture in target) picture?.Color = c;
    }

    public static void SetSpriteSetBlack(bool isgary, params Picture?[] target) =>
        SetSpriteSetColor(isgary ? new Color(0.4f, 0.4f, 0.4f) : Color.White, target);

    public static void SetSpriteSetGray(bool isgary, params Picture?[] target)
    {
        foreach (var picture in target) picture?.Gray = isgary;
    }

    public static void SetSpriteSetGray(bool isgary, params Node[] target)
    {
        foreach (var node in target) node.Need<SetGray>().SetGaryItemUptade(isgary);
    }

    public static void SetSprite_shaderSetGray(bool isgary, params Node[] target)
    {
        foreach (var node in target) node.Need<SetGray>().SetGarySprite_shaderUpdata(isgary);
    }

    public static void SetActive(bool isActive, params Node?[] go) => Active.AllSetActive(isActive, go);

    public static void SetAlpha(Node? go, float form, float to, float time, float delay = 0) =>
        go?.Add<AddAlpha>().OnPlay(form, to, time, delay);

    /// <summary>All nodes below <paramref name="target"/>, depth first.</summary>
    public static List<Node> GetChildFormList(Node? target) =>
        [.. target?.Children.SelectMany(child => GetChildFormList(child).Prepend(child)) ?? []];

    public static List<T> GetComponentsInChildren<T>(Node? target) where T : class =>
        [.. target?.Children.SelectMany(child => child.Below<T>(hidden: true)) ?? []];

    /// <summary>Pads a text with blanks until it is <paramref name="Length"/> wide.</summary>
    public static string ModifyLabelLength(string str, int fontSize, int Length)
    {
        while (fontSize > 0 && WidthOf(str, fontSize) < Length) str += " ";
        return str;
    }

    /// <summary>Pads a text to the next multiple of <paramref name="Length"/>.</summary>
    public static string ModifyLabelLength2(string str, int fontSize, int Length) =>
        ModifyLabelLength(str, fontSize, ((int)WidthOf(str, fontSize) / Length + 1) * Length);

    /// <summary>Cuts a text into lines no wider than <paramref name="limit"/>; a line holds at least one character.</summary>
    public static List<string> CutLabel(string? str, int fontSize, int limit)
    {
        if (str == null) return [];
        List<string> lines = [""];
        foreach (var sign in str.EnumerateRunes())
        {
            if (lines[^1] != "" && WidthOf(lines[^1] + sign, fontSize) > limit) lines.Add("");
            lines[^1] += sign;
        }
        return lines;
    }

    /// <summary>One uncut line. Characters between angle brackets get the highlight colour.</summary>
    public static List<string> CutLabelTurnning(string? str, int fontSize, int limit)
    {
        if (str == null) return [];
        var line = new StringBuilder();
        var marked = false;
        foreach (var sign in str)
        {
            if (sign is '<' or '>') marked = sign == '<';
            else line.Append(marked ? $"{GameColor.Static_GetTurningColor()}{sign}[-]" : sign);
        }
        return [line.ToString()];
    }

    private static float WidthOf(string text, int fontSize)
    {
        (Getlabel.Size, Getlabel.Text) = (fontSize, text);
        return Getlabel.TextWidth;
    }
}
