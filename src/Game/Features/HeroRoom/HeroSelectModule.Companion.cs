/*
 * Ties the companion's events to his figure and to the lessons about his health. ListenToCompanion
 * registers the handlers; those that move the figure or make it speak do nothing while getHero
 * returns null. Three fields carry state between events: heroState and sick hold the last report,
 * curFoodName the last food used. OnUserGoods notes what was eaten, and a later OnHeroStateChange
 * compares the illness with the previous one and lets TeachIllness choose a lesson from those
 * notes. Lasting progress is kept in GlobalGuideIds.
 */
namespace Lantern.Game.Features.HeroRoom;

// Turns the server's messages about the companion into motions, words and changes of the room. Illness and recovery bring lessons.
public partial class HeroSelectModule
{
    /// <summary>
    /// Keys into GlobalGuideIds. RepeatedPork holds a count, while the others are flags that are
    /// read as set when they hold 1.
    /// </summary>
    private const int RepeatedPork = 19, PorkEaten = 9, MedicineTaught = 2, IllnessTaught = 3, PorkIllnessTaught = 6,
        Cured = 8, Searched = 15;
    private const int WrongMedicineLesson = 9004, IllnessLesson = 9002, HealthLesson = 9003, PorkIllnessLesson = 9005;
    private const int RawPorkIllness = 15, Food = 10, FirstLevelWithBowl = 1002;
    private const int HomeLine = 1, CureStep = 1107;
    /// <summary>
    /// These go out as whole numbers on C_Hero_Food, the event on which OnPlayFood also passes the
    /// server's own state as a double, so a listener has to cope with both.
    /// </summary>
    private const int BowlFull = -1, BowlLeft = -2;
    private const float SpeechSeconds = 4;

    private static readonly Dictionary<int, string> Changes = new()
    {
        [1040] = HomeEvents.C_Change_Teapoy, [1041] = HomeEvents.C_Change_Sofa, [1042] = HomeEvents.C_Change_Cabiner,
        [1043] = HomeEvents.C_Change_Light, [1044] = HomeEvents.C_Change_PhotoFrame, [1045] = HomeEvents.C_Change_Freezer,
        [1046] = HomeEvents.C_Change_Grass,
    };

    /// <summary>
    /// An empty heroState means that no report has come yet.
    /// </summary>
    [Lasts(One.Login)] public string curFoodName = "", heroState = "";
    /// <summary>
    /// The illness of the last report; -1 stands for none.
    /// </summary>
    [Lasts(One.Login)] public int sick = -1;

    /// <summary>The companion, while his home is open.</summary>
    public static CompanionFigure? getHero() => CompanionFigure.Current;

    /// <summary>Plays one lesson, even if it has been played before. At home the companion says its text himself.</summary>
    public static void ShowRepeatGuide(int index)
    {
        // Without a companion on stage, or without a row for the lesson, the story plays it as a
        // single step instead.
        if (getHero() is { } hero && StoryVo.Instance.GetStoryDBNodeById(index) is { } lesson)
            hero.Say(DisplayLanguage.Pick(lesson.DialogueBubble, lesson.EngDialogueBubble), SpeechSeconds);
        else StoryVo.Instance.StartSingleStep(index);
    }

    private void ListenToCompanion()
    {
        Listen(HomeEvents.SC_Hero_PlayAction, OnPlayAction);
        Listen(HomeEvents.SC_Hero_Food, OnPlayFood);
        Listen(HomeEvents.SC_Hero_Shit, OnPlayShit);
        Listen(HomeEvents.SC_Hero_ShowContext, OnShowContext);
        Listen(HomeEvents.SC_Hero_Props, OnProps);
        Listen(StoryEvents.CC_Hero_Daze_Pause, OnDazePause);
        Listen(StudyCommand.CC_Hero_Daze_Resume, OnDazeResume);
        Listen(HomeEvents.SC_SickMedicineError, OnMedicineError);
        Listen(HomeEvents.CC_SickMedicineError, OnMedicineError);
        Listen(StudyCommand.Search_SC_End, OnSearch_SC_End);
        Listen(WorldEvents.CC_Hero_State_ChangeInfo, OnHeroStateChange);
        Listen(ActorsEvents.DazeDoChangeEnd, OnHeroActionFinish);
        Listen(PlotCommand.UseGoods, OnUserGoods);
    }

    // The payload: a motion and whether it repeats, the same for the motion after it, then a position and the angles.
    private static void OnPlayAction(object? payload)
    {
        if (getHero() is not { } hero) return;
        var told = new Reply(payload);
        // MotionAt gives -1 for a place beyond the payload's end, so a short payload simply has no
        // motion to follow.
        var (motion, next) = ((RoleMotionType)MotionAt(0), MotionAt(2));
        MyDebug.Log($"{motion}");
        hero.Play($"{motion}", told.Int(1) == 1, next >= 0 ? $"{(RoleMotionType)next}" : null, told.Int(3) == 1);
        if (motion is RoleMotionType.watchingTV_in or RoleMotionType.death) DispatchMethod.dispatchEvent(HomeEvents.C_OpenTV, true);
        if (LevelSelectModelVo.Instance.getCurrentLevelId() > FirstLevelWithBowl)
        {
            // Every motion sends one of the two values: a motion of eating BowlFull, any other
            // BowlLeft.
            var eats = motion is RoleMotionType.eat_in or RoleMotionType.eat or RoleMotionType.taoyanchi_1_in or RoleMotionType.taoyanchi_1;
            DispatchMethod.dispatchEvent(HomeEvents.C_Hero_Food, eats ? BowlFull : BowlLeft);
        }
        if (motion == RoleMotionType.death)
            DispatchMethod.dispatchEvent(UnitsEvents.UI_MONSTER_DIED, new List<object> { (int)CompanionVo.UnitId, 0 });
        // Six fields are enough for x and y, with z at 0; from eight fields on, field 6 gives z.
        if (told.Count >= 6) hero.Node.Position = new Vector3(told.Number(4), told.Number(5), told.Count >= 8 ? told.Number(6) : 0);
        // The angles follow the same pattern: nine fields give two of them, and field 9 is read as
        // the third only if there are at least eleven.
        if (told.Count >= 9) hero.Node.Angles = new Vector3(told.Number(7), told.Number(8), told.Count >= 11 ? told.Number(9) : 0);

        int MotionAt(int place) => place < told.Count ? (int)told.Number(place) : -1;
    }

    private static void OnPlayFood(object? payload) => Pass(payload, HomeEvents.C_Hero_Food);

    private static void OnPlayShit(object? payload) => Pass(payload, HomeEvents.C_Hero_Shit);

    private static void Pass(object? payload, string name)
    {
        // An empty list, another type of payload or a closed home is passed over silently.
        if (getHero() != null && payload is List<object> and [var state, ..]) DispatchMethod.dispatchEvent(name, Convert.ToDouble(state));
    }

    private static void OnShowContext(object? payload)
    {
        if (payload is not (List<object> and [var id, ..]) || getHero() is not { } hero) return;
        var (text, clip) = (CommonTool.ToInt32(id), hero.GetEnglishLanguageAudio(CommonTool.ToInt32(id)));
        // English always comes first; the second line is added only when the game is not set to
        // English.
        hero.Say(hero.GetEnglishText(text) + (Content.English ? "" : "\n" + hero.GetText(text)), SpeechSeconds);
        // If the figure has no clip for the text, the name is built from its id: text 12 plays
        // "text-12".
        GameMusicSpace.Static_PlayAudioByName(clip == "" ? $"text-{text}" : clip, MusicSpaceType.teacherAudioClip);
    }

    // The payload: the kind of a thing, which one of its kind, and whether it is broken.
    private static void OnProps(object? payload)
    {
        if (payload is not (List<object> and [var kind, .. var rest]) || getHero() == null) return;
        // A kind without an entry changes nothing here, yet can still be reported as broken below.
        if (Changes.GetValueOrDefault(CommonTool.ToInt32(kind)) is { } change) DispatchMethod.dispatchEvent(change, rest);
        if (rest.Count > 1 && CommonTool.ToInt32(rest[1]) != 0)
            DispatchMethod.dispatchEvent(PlotCommand.BrokenRoom, CommonTool.ToInt32(kind));
    }

    private static void OnDazePause(object? payload) => RoleChecks.SendMessage(HeroRoomEvents.CS_Hero_Pause, "暂停卡尔", payload);

    private static void OnDazeResume(object? payload) => RoleChecks.SendMessage(HeroRoomEvents.CS_Hero_resume, "恢复卡尔", payload);

    private static void OnMedicineError(object? _)
    {
        // The lesson would make no sense before the use of medicine has been taught.
        if (GlobalGuideIds.Get(MedicineTaught) == 1) ShowRepeatGuide(WrongMedicineLesson);
    }

    private static void OnSearch_SC_End(object? _)
    {
        if (GlobalGuideIds.Get(Searched) == -1) GlobalGuideIds.Set(Searched, 1);
    }

    private static void OnHeroActionFinish(object? _) { }

    private void OnHeroStateChange(object? payload)
    {
        if (payload is not (List<string> and [var state, .. var more])) return;
        // A report without a second entry means that the companion is well.
        var illness = more is [var text, ..] ? ColumnText.IntOrZero(text) : -1;
        // Read before heroState is overwritten: the first report only sets the starting point, so
        // an illness that already existed does not bring a lesson.
        var isKnown = heroState != "";
        heroState = state;
        // Comes before the test below, so that a change arriving just after the home's own lessons
        // have ended is already taught here.
        NoteLesson();
        if (isKnown && illness != sick && GlobalGuideIds.Get(IllnessTaught) == 1)
        {
            if (illness != -1) TeachIllness(illness);
            else ShowRepeatGuide(HealthLesson);
        }
        // Stored last, because the comparison above needs the previous illness.
        sick = illness;
    }

    // The home's own lessons cover the first illness. Once they are past it, later illnesses are taught here.
    private static void NoteLesson()
    {
        var home = GuideVo.Instance(HomeLine);
        // While there is no current guide node, the comparison with CureStep is false, so only a
        // finished guide sets the flag.
        if (GlobalGuideIds.Get(IllnessTaught) == -1 && (home.curSystemGuideId == GuideVo.Finished || home.curGuideNode?.id > CureStep))
            GlobalGuideIds.Set(IllnessTaught, 1);
    }

    private void TeachIllness(int illness)
    {
        // The pork lesson needs this illness, pork as the last food, and a count of exactly 2; at
        // 3 the general lesson is given. Its flag lets it be taught only once.
        var isPork = illness == RawPorkIllness && GlobalGuideIds.Get(PorkIllnessTaught) == -1
            && curFoodName.Contains("生猪肉", StringComparison.Ordinal) && GlobalGuideIds.Get(RepeatedPork) == 2;
        if (isPork) GlobalGuideIds.Set(PorkIllnessTaught, 1);
        ShowRepeatGuide(isPork ? PorkIllnessLesson : IllnessLesson);
    }

    private void OnUserGoods(object? payload)
    {
        if (payload is not System.Collections.IDictionary map || map["gvo"] is not GoodsVO { m_ItemDBNode: { } row }) return;
        // Only food replaces the name, so medicine taken in between does not hide what was eaten
        // before it.
        if (row.type == Food) curFoodName = row.name;
        if (row.name.Contains("生猪肉", StringComparison.Ordinal))
        {
            if (GlobalGuideIds.Get(1) == 1 && GlobalGuideIds.Get(PorkEaten) != 1) GlobalGuideIds.Set(PorkEaten, 1);
            // Counts up from the stored value, with null taken as 0; TeachIllness compares the
            // result with 2.
            GlobalGuideIds.Set(RepeatedPork, (GlobalGuideIds.Get(RepeatedPork) ?? 0) + 1);
        }
        // What follows matters only between the lesson on medicine and the first cure.
        if (GlobalGuideIds.Get(MedicineTaught) != 1 || GlobalGuideIds.Get(Cured) == 1) return;
        // Either of these goods counts as the cure, whether or not the companion is sick. Other
        // goods used while he is sick, if COption.Cures rejects them, lead through
        // CC_SickMedicineError to OnMedicineError.
        if (row.name.Contains("苦荞茶", StringComparison.Ordinal) || row.name.Contains("生命果", StringComparison.Ordinal))
            GlobalGuideIds.Set(Cured, 1);
        else if (getHero() != null && CompanionVo.Instance.IsSick && !COption.Cures(row.id))
            DispatchMethod.dispatchEvent(HomeEvents.CC_SickMedicineError);
    }
}
