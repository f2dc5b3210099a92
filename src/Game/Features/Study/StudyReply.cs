namespace Lantern.Game.Features.Study;

/// <summary>A table of the study's replies. These begin with a code, above 0 for success; a failure may bring a text.</summary>
public sealed class StudyReply(Dictionary<object, object> table)
{
    public bool IsEmpty => table.Count == 0;

    /// <summary>A missing field reads as "". Quotes travel in their full-width form.</summary>
    public string this[string field] => (table.GetValueOrDefault(field) as string ?? "").Replace('＂', '"');

    /// <summary>Whether the reply reports success; if not, its text is shown.</summary>
    public static bool Succeeded(object? payload)
    {
        if (Number(payload, 0) > 0) return true;
        if (payload is List<object> and [_, string text, ..]) Tips.CreateTipsText(InOwnLanguage(text.TrimEnd('\0')));
        return false;
    }

    /// <summary>The table of a successful reply.</summary>
    public static StudyReply? Accepted(object? payload) => Succeeded(payload) ? At(payload, 1) : null;

    public static StudyReply At(object? payload, int index) =>
        Of(Value(payload, index) is string text ? CSerialize.Decode(text, isResolveName: true).GetValueOrDefault(1) : null);

    public static int Number(object? payload, int index) => ColumnText.IntOrZero($"{Value(payload, index)}".TrimEnd('\0'));

    /// <summary>One side of a text "Chinese|English".</summary>
    public static string InOwnLanguage(string text) =>
        text.Split('|') is [var chinese, var english] ? DisplayLanguage.Pick(chinese, english) : text;

    public bool Has(string field) => table.ContainsKey(field);
    public int Int(string field) => ColumnText.IntOrZero(this[field]);
    public long Long(string field, long none) => long.TryParse(this[field], out var value) ? value : none;
    public float Float(string field) =>
        float.TryParse(this[field], System.Globalization.CultureInfo.InvariantCulture, out var value) ? value : 0;
    public bool Flag(string field) => bool.TryParse(this[field], out var value) && value;

    public StudyReply Table(string field) => Of(table.GetValueOrDefault(field));
    public List<StudyReply> Rows(string field) => [.. Table(field).Entries().Select(entry => Of(entry.Value))];
    public List<Dictionary<string, string>> Records(string field) => Rows(field).ConvertAll(row => row.Fields());
    public Dictionary<string, string> Fields() => table.Keys.OfType<string>().ToDictionary(key => key, key => this[key]);

    /// <summary>Of a study list: the title of each tab.</summary>
    public Dictionary<string, string> ContentNames() => Table("studyContentName").Fields();

    /// <summary>Of a study list: the articles of each tab.</summary>
    public Dictionary<string, List<Dictionary<string, string>>> Contents()
    {
        var lists = Table("studyContentArr");
        return lists.Entries().Keys.OfType<string>().ToDictionary(key => key, lists.Records);
    }

    private Dictionary<object, object> Entries() => table;
    private static StudyReply Of(object? value) => new(value as Dictionary<object, object> ?? []);
    private static object? Value(object? payload, int index) => (payload as List<object>)?.ElementAtOrDefault(index);
}
