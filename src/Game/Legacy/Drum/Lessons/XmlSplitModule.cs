using System.Xml.Linq;

namespace Lantern.Game.Legacy.Drum;

/// <summary>Texts that are kept in documents instead of the text table: lines of the army, and lessons.</summary>
public class XmlSplitModule
{
    private const string EnglishShowText = "MyXml/EnglishShowText";

    private static XmlSplitModule? _instance;

    private readonly bool _english = Content.English;
    private readonly Dictionary<string, string[]> mLanguageDic;

    /// <summary>The steps of each lesson, by their numbers.</summary>
    private readonly Dictionary<string, Dictionary<string, GUIMainUIVo>> mMainuiDic;

    private XmlSplitModule()
    {
        mLanguageDic = Read(_english ? EnglishShowText : GameData.ChinaShowText).Elements().ToDictionary(
            IdOf, text => text.Elements().Select(line => line.Value.Replace('+', '\n')).ToArray());
        mMainuiDic = Read(GameData.guiTouchMainUI).Elements().ToDictionary(
            IdOf, lesson => lesson.Elements().ToDictionary(step => step.Element("id")!.Value, step => new GUIMainUIVo(step)));

        static string IdOf(XElement element) => element.Attribute("id")!.Value;
    }

    /// <summary>Read anew after a change of language.</summary>
    public static XmlSplitModule instance => _instance?._english == Content.English ? _instance : _instance = new XmlSplitModule();

    public GUIMainUIVo getMainUIVo(string lesson, int step) => mMainuiDic[lesson][$"{step}"];

    public string getText(string id, int index) => mLanguageDic[id][index];

    /// <summary>One of the lines, each as likely.</summary>
    public string getRandomText(string id) => mLanguageDic[id][Chance.Int(0, mLanguageDic[id].Length)];

    private static XElement Read(string document) => XDocument.Parse(Content.Text(document)!).Root!;
}
