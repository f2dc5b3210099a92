namespace Lantern.Game.App;

// A tap on a prop in the companion's home speaks its English word, asks for its item and gives it its colour.
public partial class AppConfig
{
    private const int HomeTourSlot = 2, FirstStageOfReading = 2;

    /// <summary>Asks the server for the prop's item, unless the tutorial is at another step or another prop.</summary>
    public static void OnLongPressGetItem(Node prop)
    {
        MyDebug.Log("长按了" + prop.Name);
        var isNew = RoleManager.Instance.GetLevel() <= 1;
        if (isNew && PropertyPanel.chooseOjbect.Alive() && PropertyPanel.chooseOjbect != prop) return;
        if (TutorialAllowsProps()) RoleManager.Request(AppEvents.CS_GetItem, prop.Name);
    }

    /// <summary>Shows and speaks the prop's English word, then asks for its item; later only if the player reads the word aloud.</summary>
    public void GetEnglishLangugeSet(Node prop, int depth)
    {
        if (prop.Below<EnglishLangugeSet>() is not [var word, ..]) return;
        if (RoleManager.Instance.GetLevel() < 2 && (!HasReached(word.showUpLevel) || !TutorialAllowsProps())) return;

        var teacher = TipsTeacher.Open(word.value, word.audio, depth);
        tips = teacher.Node;
        if (!HasReached(FirstStageOfReading))
        {
            OnLongPressGetItem(prop);
            return;
        }

        // The item is asked for when the page has closed: the prop then gains its colour, which the page would cover.
        var isRead = false;
        teacher.Record(word.value, () => isRead = true);
        tips.Get<DisappearTips>()!.onDestory += _ =>
        {
            if (isRead) OnLongPressGetItem(prop);
        };
    }

    /// <summary>Shows a prop in grey (0) or in colour; celebrates, unless this only <paramref name="restores"/> an earlier state.</summary>
    public static void ChangeColor(Node prop, int show, bool restores) =>
        prop.Get<HomeProp>()?.Paint(isGrey: show == 0, celebrates: show != 0 && !restores);

    private static bool HasReached(int stage) =>
        LevelSelectModelVo.Instance.maxNormalLevelId is > 0 and var won && won >= ConfigManager.Instance.GetLevelID(stage);

    private static bool TutorialAllowsProps() =>
        GlobalGuideIds.List.Count > HomeTourSlot && (GlobalGuideIds.List[HomeTourSlot] is 0 or 1 || !Instance.isPublish);
}
