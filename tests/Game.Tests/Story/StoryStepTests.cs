using System.IO.Compression;

namespace Lantern.Game.Tests;

/// <summary>The kinds of step and of remark that a level may use, put into a real level.</summary>
public class StoryStepTests : BattlePlayThrough
{
    private const int Level = 1003, Talk = 10081;

    protected override bool TellsStories => true;

    public StoryStepTests()
    {
        NewRoleInTheWorld();
        OpenLevel(Level);
    }

    private static bool IsTalking => UIManager.Instance.HasView(UIBaseType.DialogueView);

    private static StoryVo Story => StoryVo.Instance;

    [Fact]
    public void StepsActCreateAndGiveTheBattleBackThoughNoGuideAnswers()
    {
        Story.GetStoryNodesByLevelId(Level);
        Story.storyMap[Level] =
        [
            new() { TriggerPoint = "1", TriggerType = 1, TeamType = 1, TargetId = 1, DialogueBubble = "看这边", WaitTime = 1000 },
            new() { TriggerPoint = "11", TriggerType = 2, CreateId = "ChouJiang_2@01", movePos = "123,45,0,1" },
            new() { TriggerPoint = "3,-9000", TriggerType = 4, DialogueId = Talk, WaitTime = 500 },
            new() { TriggerPoint = "11", TriggerType = 3 },
        ];
        EnterLevel(Level);
        Until(() => Stage.Root.Below<StoryDialogueBubble>().Exists(bubble => bubble.m_dialogueTf.Text == "看这边"), seconds: 1);
        Until(() => IsTalking, seconds: 3);
        Assert.Equal(new Vector3(123, 45, 0), Find("ChouJiang_2@01(Clone)").Position);
        Stage.Press("Escape");
        Until(() => Story.curLevelId == 0, seconds: 1);
        Assert.True(FightOut("F F J"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void GuideStepsPlayAStorysStepAConversationAndAFilm()
    {
        EnterLevel(Level);
        Story.GetStoryDBNodeById(Talk)!.TriggerType = (int)StoryAction.DialogueThenGuide;
        var told = Start(new() { guideType = (int)GuideType.StartStoryBaseGuide, triggerInfo = $"{Talk}", dialogueID = Talk + 1 });
        foreach (var id in new[] { Talk, Talk + 1 })
        {
            Until(() => UIManager.Instance.GetView(UIBaseType.DialogueView) is PlotDialogueView view && view.curDialogueDBNode!.id == id);
            Assert.False(told.IsEnd());
            TapWhenShown("btnSkip");
        }
        Assert.True(told.IsEnd());
        Assert.False(GuideVo.IsAnyPlaying);

        var film = Start(new() { showMode = -1, showTime = 2, showVideo = MakeFilm() });
        Until(() => GameData.isMusicVideo);
        Play(1.5f);
        Shoot("film");
        Stage.Press("Escape");
        Play(0.1f);
        Assert.Equal((0, false), (Now.Scale, film.IsEnd()));
        Play(1);
        Stage.Press("Return");
        Play(0.1f);
        Assert.Equal((1, true, false), (Now.Scale, film.IsEnd(), GameData.isMusicVideo));

        var lesson =
            Start(new() { guideType = (int)GuideType.DisplayVideo, triggerInfo = "740018,1,2", finishInfo = "fever", videoID = 100 });
        Until(() => VideoSystemPanel.PlayVideoItem is { player.Playing: true });
        Play(1);
        Stage.Press("Return");
        Play(0.1f);
        Assert.Equal((0, false), (Now.Scale, lesson.IsEnd()));
        Play(1.5f);
        Stage.Press("Return");
        Play(0.3f);
        Assert.Equal((1, true, false), (Now.Scale, lesson.IsEnd(), GuideVo.IsAnyPlaying));

        var missing = Start(new() { guideType = (int)GuideType.DisplayVideo, triggerInfo = "0,0", finishInfo = "no such film" });
        Until(missing.IsEnd, seconds: 100);           // the film is looked for in the background
        Assert.Equal(1, Now.Scale);
    }

    [Fact]
    public void OnTwoDrumsAStepAboutAFoeEndsWithItsFilm()
    {
        (PianoInputVo.OneButton, PianoInputVo.keyCount) = (false, PianoInputVo.DrumTaps);
        EnterLevel(Level);
        var foe = Fight.enemys[0].Node;
        var step =
            Start(new() { guideType = (int)GuideType.KeyInputGuide, arrowType = 3, isEnforce = 1, isPlayVideo = 1, finishInfo = foe.Name });
        Until(() => GuideVo.IsAnyPlaying);
        Play(0.5f);
        ((BaseViewGuideObserve)step).TargetGuideEnd();
        Until(() => VideoSystemPanel.PlayVideoItem is { player.Playing: true });
        Assert.False(step.IsEnd());
        Play(5);
        Stage.Press("Return");
        Play(0.3f);
        Assert.True(step.IsEnd());
        Assert.Empty(Errors);
    }

    [Fact]
    public void RowsFollowTasksMovesAndDeathsAndKeepTheirCounts()
    {
        var rows = ConfigManager.Instance.getAllBattleStoryDBNodeById(Level);
        rows.AddRange([Row(8, "7,-1", "1,1"), Row(8, "7,2", "2,1", times: 2), Row(8, "7,-2", "3,=5"), Row(1, "-9000", "4,1")]);
        rows.Add(Row(2, "1", "5,1", needs: "4=1", line: 500));
        EnterLevel(Level);
        var task = new TaskDBNode { id = 7 };
        PVEObjectsManager.Instance.AddLevelTask(task);
        Until(() => Stage.Root.Below<MainScenarioBubble>().Count > 0, seconds: 3);
        StoryDialogueBubble.CreateDialogueBubble(BattleStoryManager.riziz!, @"[iconID]yuanxiao-happy[\iconID][txt]你好,0,0[\txt]",
            "Hello", 2, null, false, false);
        var bubble = StoryDialogueBubble.Of(BattleStoryManager.riziz)!;
        Play(0.6f);
        Assert.Equal("你好", bubble.m_dialogueTf.Text);
        Stage.Tap(bubble.m_changeLanguage);
        Play(0.2f);
        Assert.Equal(("Hello", true), (bubble.m_dialogueTf.Text, bubble.m_dialogueIcon.Image != null));
        Shoot("bubbles");
        Play(5);
        Assert.Empty(Stage.Root.Below<MainScenarioBubble>());
        PVEObjectsManager.Instance.FinishSomeLevelTask(task);
        Assert.Equal([1, 2, 5, 1, 1], Enumerable.Range(1, 5).Select(id => BattleStoryManager.GlobalVariables.GetValueOrDefault(id)));

        var own = BattleStoryManager.mTeam1.First(member => member != RoleProbe.Instance.ccLeader);
        BattleStoryManager.TypeList[BattleStoryType.TeamRoleDeath] = [Row(7, $"{own.mEntity!.getModelId()}", "6,1")];
        own.foeControl!.foeDeath();
        Until(() => BattleStoryManager.GlobalVariables.ContainsKey(6), seconds: 3);
    }

    private static BattleStoryDBNode Row(int kind, string arguments, string changes, int times = 1, string needs = "-1", int line = 0)
    {
        var row = new BattleStoryDBNode
        {
            isplayer = 1, playerType = kind, playerEvent = arguments, motherType = "0", isBuff = -1, isWeather = -1,
            isRepeat = 1, repeatType = 3, repeatEvent = times, variableTable = needs, finishVariable = changes,
            bubbleType = line > 0 ? 2 : 0, bubbleDBId = $"{line}",
        };
        row.Resolve();
        return row;
    }

    private static IGuideObserve Start(GuideDBNode step)
    {
        step.triggerType = "1";
        var observer = GuideObserveUtils.GetObserveAction(step);
        observer.StartGuide();
        return observer;
    }

    private string MakeFilm()
    {
        var path = Path.Combine(Folder, "film");
        using var zip = ZipFile.Open(path, ZipArchiveMode.Create);
        using var frame = zip.CreateEntry("1.jpg").Open();
        frame.Write(Stage.Picture(0.2f).Encode("jpg"));
        return path;
    }
}
