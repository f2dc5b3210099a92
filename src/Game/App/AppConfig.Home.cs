namespace Lantern.Game.App;

// What a tap on a prop of the companion's home does: an English word to hear, an item to ask for, colour to give.
public partial class AppConfig
{
    private const int HomeTourSlot = 2, FirstStageOfReading = 2;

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
        if (!HasReached(FirstStageOfReading))
        {
            OnLongPressGetItem(prop);
            return;
        }

        // The colour comes when the praise no longer covers it.
        var isRead = false;
        teacher.Record(word.value, () => isRead = true);
        tips.Get<DisappearTips>()!.onDestory += _ =>
        {
            if (isRead) OnLongPressGetItem(prop);
        };
    }

    /// <summary>Shows a prop in colour or in grey. Unless that only <paramref name="restores"/> it, the player has just earned it.</summary>
    public static void ChangeColor(Node prop, int show, bool restores) => prop.Get<HomeProp>()?.Paint(isGrey: show == 0, celebrates: show != 0 && !restores);

    private static bool HasReached(int stage) =>
        LevelSelectModelVo.Instance.maxNormalLevelId is > 0 and var won && won >= ConfigManager.Instance.GetLevelID(stage);

    private static bool TutorialAllowsProps() =>
        GlobalGuideIds.List.Count > HomeTourSlot && (GlobalGuideIds.List[HomeTourSlot] is 0 or 1 || !Instance.isPublish);
}
