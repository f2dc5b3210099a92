namespace Lantern.Game.Features.Home;

public enum PlotState { normal, begin }

public enum PlotAction { none, update_out, explore_back, plot_unanswer }

/// <summary>What a role's motion does when its plot ends: stops, stays, or goes back to what it was.</summary>
public enum PlotOverAnimType { None, Curr, Back }

public enum PassiveChooseType { None, Okey, Canel }

/// <summary>Runs plots for the tasks of their trees: notes what may start one, carries out the steps, and cleans up at the end.</summary>
public partial class PlotControl : HomePiece
{
    private const int Passive = 2;
    private const float RoleBubbleSeconds = 2, RestSeconds = 6;

    /// <summary>Reward popups are being shown: plots wait.</summary>
    [Lasts(One.Login)] public static bool pause;

    /// <summary>A battle has ended since the last runner started.</summary>
    [Lasts(One.Login)] public static bool isUpdate;

    public PlotOverAnimType OverAnimType;

    // What to call when a tree's plot ends. Several trees may be waiting for their turn.
    private readonly Dictionary<Tree, Action> OverFunc = [];

    // The tree whose plot plays now, and the real time until which no other may begin.
    [Lasts(One.Login)] private static Tree? _stage;
    [Lasts(One.Login)] private static float _restEnds;

    private PlotState _PlotState;
    private PlotAction _PlotAction;
    private PassiveChooseType _UserChoose;
    private RoleMotionType? _BegMotionType;
    private RoleMotionType _DazeNearMotionType;
    private int _BegDialogueIdx, _EndDialogueIdx;

    // The latest story that this runner knows of.
    private int _latestStory;

    // The food that the companion was given last.
    private GoodsVO? NearFoodGVO;

    public bool IsBubblingRun { get; private set; }
    public bool IsDialogueRun { get; private set; }
    public int CurrShowIndex { get; private set; }
    public bool isBrokenFurniture { get; private set; }

    /// <summary>The droppings since the last cleaning.</summary>
    public int GetNoCleanShit { get; private set; }

    /// <summary>A plot of the home is playing.</summary>
    public static bool IsPlaying => _stage.Alive() && _stage.Running;

    /// <summary>A plot has only just ended, or there is something else to look at.</summary>
    public static bool IsHushed => Now.Real < _restEnds;

    public bool isExploreBack => !pause && _PlotAction == PlotAction.explore_back;
    /// <summary>The ship has come home during this visit.</summary>
    public bool isShipHome { get; private set; }

    public bool isPlotUnanswer => !pause && _PlotAction == PlotAction.plot_unanswer && StudyModule.inStudyHouse;
    public bool isUpdateOut => _PlotAction == PlotAction.update_out;
    public bool IsEndDazeCurrAction => CompanionFigure.Current is not { IsActing: true };
    public bool IsEndRoleCurrAction => Unit?.IsEndCurrMotionType ?? Figure?.IsStill ?? true;

    /// <summary>The node of the role that this runner moves: its own, or at home the companion's.</summary>
    public Node RoleNode => Unit == null && Figure is Component figure ? figure.Node : Node;

    private FoeControl? Unit => Node.Get<FoeControl>();
    private IPlotRole? Figure => Node.Get<IPlotRole>() ?? CompanionFigure.Current;
    private static int CurrentLevel => LevelSelectModelVo.Instance.getCurrentLevelId();

    public bool isPlotBegin(int levelID) =>
        _PlotState == PlotState.begin && GameData.CurrentScene != FightType.Main && levelID == CurrentLevel;

    public bool isEatGiven(int FoodID) => NearFoodGVO?.m_ItemDBNode?.id == FoodID;
    public bool isDazeAction(RoleMotionType RMType) => RMType == _DazeNearMotionType;
    public bool IsUserChoose(PassiveChooseType choose) => choose == _UserChoose;

    public void CleanShipNum() => GetNoCleanShit = 0;
    public void CleanBrokenStatus() => isBrokenFurniture = false;

    public void BeginPlot(Tree tree)
    {
        OverFunc.Remove(tree);
        (_PlotState, _PlotAction, _DazeNearMotionType) = (PlotState.normal, PlotAction.none, RoleMotionType.none);
        (_BegMotionType, NearFoodGVO, isShipHome) = (null, null, false);
    }

    /// <summary>
    /// Reserves the stage for a tree's plot. Answers false while another plot is playing or has only just ended, or while the player is
    /// reading a tip or reading aloud.
    /// </summary>
    public static bool TakeStage(Tree tree)
    {
        if (_stage != tree && (IsPlaying || IsHushed || TipsTeacher.curr.Alive() || CommonTipsView.CurrTips.Alive()))
            return false;
        _stage = tree;
        return true;
    }

    /// <summary>Lets no plot begin, nor the next talk of one, for so many seconds, as there is something else to look at.</summary>
    public static void Hush(float seconds) => _restEnds = Math.Max(_restEnds, Now.Real + seconds);

    public void setOverFunc(Tree tree, Action func) => OverFunc[tree] = func;

    public void OverPlot(Tree tree)
    {
        EndMusic();
        ClearLayers();
        if (_BegMotionType is { } before && OverAnimType != PlotOverAnimType.Curr)
            Play(OverAnimType == PlotOverAnimType.Back ? before : RoleMotionType.frame_none);
        (_stage, _restEnds) = (null, Now.Real + RestSeconds);
        (_DazeNearMotionType, Node.Scale) = (RoleMotionType.none, Vector3.One);
        if (OverFunc.Remove(tree, out var func)) func();
    }

    /// <summary>The first and the last line of the next dialogue; -1 stands for the row's last.</summary>
    public void setDialogueData(int BegIdx, int EndIdx) => (_BegDialogueIdx, _EndDialogueIdx) = (BegIdx, EndIdx);

    public void playPlotDialogue(int DialogueID, string bg, float x, float y)
    {
        PlotBubbling.Clean();
        var view = PlotDialogueView.CreatePlotDialogue(DialogueID, _BegDialogueIdx, _EndDialogueIdx + 1);
        IsDialogueRun = OnPage(0, view == null);
        view?.setClickCallFunc((page, isOver) => IsDialogueRun = OnPage(page, isOver));
        view?.setBg(bg, x, y);
    }

    public void playPlotBubbling(int BubblingID, float[] ShowTimes, PlotBubbleEffectType etype, float etime)
    {
        PlotBubbling.Clean();
        var card = PlotBubbling.getCurr(BubblingID, ShowTimes, etime > 0 ? etime : 1);
        IsBubblingRun = OnPage(0, card == null);
        card?.callFunc = (page, isOver) => IsBubblingRun = OnPage(page, isOver);
        card?.setEffectType(etype, etime);
    }

    /// <summary>Shows a speech bubble over the role or, if that is null, over the companion at home.</summary>
    public void playRoleBubbling(Role? role, int BubblingID)
    {
        if (ConfigManager.Instance.GetBubbleDBNode(BubblingID) is not { } row) return;
        GameMusicSpace.Static_PlayAudioByName(row.Bgm, MusicSpaceType.dialogAudioClip);
        var seconds = Content.HasSound(row.Bgm) ? Content.Clip(row.Bgm)!.Length : RoleBubbleSeconds;
        if (role != null) StoryDialogueBubble.CreateDialogueBubble(role, BubbleControl.TextOf(row), seconds, null, false, false);
        else CompanionFigure.Current?.Say(BubblingID);
        IsBubblingRun = true;
        Later(() => IsBubblingRun = false, seconds);
    }

    public void playRoleFrameAnim(RoleMotionType motionType, bool loop)
    {
        _BegMotionType ??= Unit?.GetCurrMotionType ?? Figure?.Motion;
        Play(motionType, loop);
    }

    public void ChangeRoleAction(RoleMotionType motionType) => Play(motionType);

    public void ChangeDazeAction(RoleMotionType motionType)
    {
        _DazeNearMotionType = motionType;
        CompanionFigure.Current?.Play(motionType, loop: false);
    }

    /// <summary>Whether a passive spell of the companion fires now.</summary>
    public bool onTriggerPassiveSkill(int skillID)
    {
        if (SkillSystem.getInstance.getSkillDBNodeBySkillId(skillID) is not { SkillType: Passive } skill) return false;
        var isReady = skill.CostMP <= Companion["ROLE_MP"] && Companion.getActiveSkillList()
            .Any(spell => spell.Skill == skillID && spell.CastAt + (long)skill.skillCD <= GodTreeModule.getSeverTime());
        var probability = skill.EventProbability * (1 + GodTreeModule.SkillPasProAdd);
        return isReady && Chance.Int(0, 100) < (int)(probability * 100);
    }

    public void UserChoosePassiveSkill(int SkillID)
    {
        _UserChoose = PassiveChooseType.None;
        ChoosePassiveSkill.Create(SkillID, accepted => _UserChoose = accepted ? PassiveChooseType.Okey : PassiveChooseType.Canel);
    }

    public void MoveFood(Vector3 apos, float ctime) =>
        DispatchMethod.dispatchEvent(HomeEvents.C_Move_Food, new List<object> { apos, ctime });

    public void GoToExplore()
    {
        (UIManager.Instance.GetView(UIBaseType.HomeView) as HomeView)?.GoOut();
        DispatchMethod.dispatchEvent(HomeEvents.GoToExplore);
    }

    protected override void OnShown()
    {
        _latestStory = StudyModule.currentNationNumber;
        Hear(StudyCommand.RefreshSearch, _ =>
        {
            isShipHome |= _latestStory != 0 && _latestStory != StudyModule.currentNationNumber;
            _latestStory = StudyModule.currentNationNumber;
        });
        Follow(StudyCommand.RefreshSearch,
            () => Note(PlotAction.explore_back, StudyModule.plotList.Exists(plot => plot.GetValueOrDefault("isRead") != "true")));
        Follow(PlotCommand.RefreshPlot, () => Note(PlotAction.plot_unanswer, StudyModule.inStudyHouse
            && StudyModule.dataDict.Values.Any(entries => entries.Exists(entry => entry.GetValueOrDefault("isQuestion") == "true"))));
        Hear(PlotCommand.LevelChange, OnLevelChange);
        if (GameData.CurrentScene != FightType.Main) OnLevelChange(null);           // the event may have come before this unit
        Hear(PlotCommand.UseGoods, goods => NearFoodGVO = (goods as System.Collections.IDictionary)?["gvo"] as GoodsVO ?? NearFoodGVO);
        Hear(PlotCommand.BrokenRoom, _ => isBrokenFurniture = true);
        Hear(PlotCommand.DazeDoChangeBeg, motion => _DazeNearMotionType = motion as RoleMotionType? ?? _DazeNearMotionType);
        GetNoCleanShit = Companion["dirty"];
        Hear(HomeEvents.C_Hero_Shit, dropping => GetNoCleanShit = CommonTool.ToInt32(dropping) < 0 ? 0 : GetNoCleanShit + 1);
    }

    // The home may be left in the middle of a plot.
    protected override void OnHidden()
    {
        base.OnHidden();
        if (_stage?.Node != Node) return;
        _stage = null;
        EndMusic();
        ClearLayers();
        (UIManager.Instance.GetView(UIBaseType.DialogueView) as PlotDialogueView)?.Node.Destroy();
    }

    protected override void OnFirst()
    {
        if (isUpdate && GameData.CurrentScene == FightType.Main) _PlotAction = PlotAction.update_out;
        isUpdate = false;
    }

    private void Play(RoleMotionType motion, bool loop = false)
    {
        if (Unit is { } unit) unit.PlayActionWithAnimationState(motion, loop);
        else Figure?.Play(motion, loop);
    }

    private static void ClearLayers()
    {
        PlotFakeBg.Remove();
        PlotBubbling.Clean();
        PlotFrameAnim.ClearFrameAnim();
    }

    private void Note(PlotAction action, bool holds)
    {
        if (holds) _PlotAction = action;
    }

    private void OnLevelChange(object? _)
    {
        var key = "Level_" + RoleManager.Instance.getEntityID();
        if (Prefs.Int(key) == CurrentLevel) return;
        _PlotState = PlotState.begin;
        Prefs.Set(key, CurrentLevel);
    }

    /// <summary>Answers whether there are more pages.</summary>
    private bool OnPage(int page, bool isOver)
    {
        CurrShowIndex = page;
        if (isOver) _MusicData.Clear();
        else if (_MusicData.TryGetValue(page, out var music)) ChangeMusic(music);
        return !isOver;
    }
}
