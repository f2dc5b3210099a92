using System.Xml.Linq;

namespace Lantern.Game.Legacy.Drum;

/// <summary>The lines that stand in documents instead of the text table, in the player's language.</summary>
public class XmlSplitModule
{
    private const string EnglishShowText = "MyXml/EnglishShowText";

    private static XmlSplitModule? _instance;

    private readonly bool _english = Content.English;
    private readonly Dictionary<string, string[]> mLanguageDic;

    private XmlSplitModule() => mLanguageDic = Read(_english ? EnglishShowText : GameData.ChinaShowText).Elements().ToDictionary(
        text => text.Attribute("id")!.Value, text => text.Elements().Select(line => line.Value.Replace('+', '\n')).ToArray());

    /// <summary>Read anew after a change of language.</summary>
    public static XmlSplitModule instance => _instance?._english == Content.English ? _instance : _instance = new XmlSplitModule();

    public string getText(string id, int index) => mLanguageDic[id][index];

    /// <summary>One of the lines, each as likely.</summary>
    public string getRandomText(string id) => mLanguageDic[id][Chance.Int(0, mLanguageDic[id].Length)];

    private static XElement Read(string document) => XDocument.Parse(Content.Text(document)!).Root!;
}
