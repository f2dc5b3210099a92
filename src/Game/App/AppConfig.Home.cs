namespace Lantern.Game.App;

// What a tap on a prop of the companion's home does: an English word to hear, an item to ask for, colour to give.
public partial class AppConfig
{
    public const string ItemRequestNote = "请求获取物品";

    private const int HomeTourSlot = 2, FirstStageOfReading = 2;

    private static readonly string[] InterfaceControls =
    [
        "Icon Head", "Button Add", "integral", "SkillTree", "ChatBtn", "BagBtn", "ShopBtn", "LevelBtn", "Button2", "Button1",
        "SmallChatBg", "BuffItem", "Arrow", "GrowValue", "physiology", "psychological", "inteligence",
    ];

    /// <summary>Whether the ray met a control of the interface, which then takes the tap.</summary>
    public static bool CheckHit(IEnumerable<Hit> hits) => hits.Any(hit => InterfaceControls.Any(hit.Volume.Node.Name.Contains));

    public static void GetLongPressObjectName(Node prop) => OnLongPressGetItem(prop);

    /// <summary>Asks the server for what the prop holds, unless the tutorial is busy elsewhere.</summary>
    public static void OnLongPressGetItem(Node prop)
    {
        MyDebug.Log("长按了" + prop.Name);
        var isNew = RoleManager.Instance.GetLevel() <= 1;
        if (isNew && PropertyPanel.chooseOjbect.Alive() && PropertyPanel.chooseOjbect != prop) return;
        if (TutorialAllowsProps()) RoleManager.Request(AppEvents.CS_GetItem, prop.Name);
    }

    /// <summary>Shows and speaks the English word of a prop, then asks for its item; later only once the word is read aloud.</summary>
    public void GetEnglishLangugeSet(Node prop, int depth)
    {
        if (prop.Below<EnglishLangugeSet>() is not [var word, ..]) return;
        if (RoleManager.Instance.GetLevel() < 2 && (!HasReached(word.showUpLevel) || !TutorialAllowsProps())) return;

        var teacher = TipsTeacher.Open(word.value, word.audio, depth);
        tips = teacher.Node;
        if (HasReached(FirstStageOfReading)) teacher.Record(word.value, () => GetLongPressObjectName(prop));
        else GetLongPressObjectName(prop);
    }

    /// <summary>Shows a prop in colour or in grey. Unless that only <paramref name="restores"/> it, it counts for its area.</summary>
    public static void ChangeColor(Node prop, int show, bool restores)
    {
        var coloured = show != 0;
        if (Child(prop, "color") is { } colour)
        {
            colour.Shown = coloured;
            ShowOwnPicture(prop, !coloured);
            if (!restores) ColorShowManager.MarkColoured(prop);
        }
        Child(prop, "black")?.Shown = !coloured;

        if (prop.Name is "couch1" or "couch2" or "coffeeTable1" or "coffeeTable2")
            Child(Child(prop, "broken"), "brokencolor")?.Shown = coloured;
        else if (prop.Name == "baseToilet")
            ColourToilet(prop, coloured);
    }

    private static void ColourToilet(Node seat, bool coloured)
    {
        if (Child(seat.Parent?.Parent, "potty") is { } potty && Child(potty, "color") is { } colour)
        {
            var cover = Child(colour, "cover");
            Active.AllSetActive(coloured, colour, cover, Child(cover, "base"));
            colour.Get<Drawn>()?.Enabled = !coloured;
            ShowOwnPicture(potty, !coloured);
        }
        Child(seat.Parent, "cover")?.Shown = !coloured;
    }

    private static void ShowOwnPicture(Node prop, bool shown)
    {
        if (prop.Name != "colorPlane") prop.Get<Drawn>()?.Enabled = shown;
    }

    private static Node? Child(Node? parent, string part) => parent?.Search(part, hidden: true);

    private static bool HasReached(int stage) =>
        LevelSelectModelVo.Instance.maxNormalLevelId is > 0 and var won && won >= ConfigManager.Instance.GetLevelID(stage);

    private static bool TutorialAllowsProps() =>
        GlobalGuideIds.List.Count > HomeTourSlot && (GlobalGuideIds.List[HomeTourSlot] is 0 or 1 || !Instance.isPublish);
}
