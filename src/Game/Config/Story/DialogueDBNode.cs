/*
 * Turns a conversation's columns into lists as they are assigned: each setter splits its text at
 * "|" and replaces the list behind it. Entries at the same index belong to the same line, but
 * nothing here checks that the lists are equally long.
 */
namespace Lantern.Game.Config;

/// <summary>A conversation; every list holds one entry per line.</summary>
public class DialogueDBNode
{
    public int id { get; set; }
    public float dialogueSpeed { get; set; }

    /// <summary>
    /// A list stays empty until its column is set, so check its length before indexing by line.
    /// </summary>
    public List<int> iconIdList = [], iconDirList = [], iconPosList = [];
    public List<string> dialogueList = [], nameList = [], BGMList = [], EngBGMList = [], ENGList = [], ENGNameList = [];

    public string iconId { set => iconIdList = ColumnText.Ints(value, "|"); }
    public string iconDir { set => iconDirList = ColumnText.Ints(value, "|"); }
    public string iconPos { set => iconPosList = ColumnText.Ints(value, "|"); }
    public string dialogue { set => dialogueList = ColumnText.Texts(value, "|").ConvertAll(LookUp); }
    public string name { set => nameList = ColumnText.Texts(value, "|").ConvertAll(LookUp); }
    public string bgm { set => BGMList = ColumnText.Texts(value, "|"); }
    public string engbgm { set => EngBGMList = ColumnText.Texts(value, "|"); }
    public string eng { set => ENGList = ColumnText.Texts(value.Replace('’', '\''), "|"); }
    public string engname { set => ENGNameList = ColumnText.Texts(value, "|"); }

    /// <summary>
    /// An id without a language row, or whose row has no first text, comes back unchanged, so the
    /// line keeps its place in the list.
    /// </summary>
    private static string LookUp(string textId) =>
        textId != "" && ConfigManager.Instance.GetLanguageDBNodeByID(ColumnText.Int(textId)) is { _temp: [var text, ..] } ? text : textId;
}
