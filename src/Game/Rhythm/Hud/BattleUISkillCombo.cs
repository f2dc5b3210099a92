namespace Lantern.Game.Rhythm;

/// <summary>Shows the commands that the level allows, as hints or as pads, and lights the hints that the taps so far may become.</summary>
public class BattleUISkillCombo : UIBasePanel
{
    public const int Weather = 6, Dazhao = 7;
    public const string comboAIBase = "My Team {0} AI", NoviceActivate = "BattleUIModelNoviceActivate ";

    /// <summary><see cref="PianoInputVo.CommandDrums"/> with 1 for Tiko and 2 for Zum.</summary>
    public static readonly string[] comboStr = [.. PianoInputVo.CommandDrums.Select(drums => Digits(DrumKeys.Of(drums)))];

    /// <summary>Their names in the tasks of the army's tree "auto".</summary>
    public static readonly string[] comboAI = ["Attack", "Move", "Defend", "PoFang", "Jump", "Dodge", "Weather", "Dazhao"];

    /// <summary>The hints of the two-drum layout and the pads of the other, in the order of <see cref="comboStr"/>.</summary>
    [Bound] public List<BattleSingleSkillCombo> m_comboSkillList = [];
    [Bound] public List<Node> m_comboSkillList2 = [];

    [Bound] public Grid m_grid = null!;

    /// <summary>Over the ultimate's hint and its pad, while the player has none.</summary>
    [Bound] public Node m_SkillLock = null!, m_SkillLock2 = null!;

    /// <summary>The command that was completed last.</summary>
    public int curComboIdex;

    private bool _hasWeather, _isAuto;

    /// <summary>Has the automatic fight give a command next.</summary>
    public static void Call(int command) =>
        SceneManager.curScene?.mGetMyPlayer()?.notifyBehaviorAction(TaskOf(command), "auto");

    /// <summary>The name of a command's task in that tree.</summary>
    public static string TaskOf(int command) => string.Format(comboAIBase, comboAI[command]);

    /// <summary>The player has an ultimate, and its gauge is full.</summary>
    public static bool IsUltimateReady => PianoInputController._IsdazhaoEnable && PianoInputUI.DazhaoKey;

    /// <summary>The first levels show neither the ultimate nor its gauge: there it cannot be full, and they have enough to teach.</summary>
    public static bool KnowsUltimate => GameData.fightType != FightType.PVE || PianoInputController._IsdazhaoEnable
        || LevelSelectModelVo.Instance.maxNormalLevelId >= TeachingLevels[Dazhao] - 1;

    /// <summary>Applies the chosen layout and the level's open commands.</summary>
    public void ShowSkillOrder()
    {
        if (!PianoInputVo.OneButton) PianoInputVo.keyCount = PianoInputVo.DrumTaps;
        GameData.pianoController?.mVo?.init();

        var open = PianoInputUI.Instance.GetList();
        for (var i = 0; i < comboStr.Length; i++)
        {
            var shown = i == Weather ? _hasWeather : (i >= open.Count || open[i]) && (i != Dazhao || KnowsUltimate);
            m_comboSkillList[i].Node.Shown = m_comboSkillList2[i].Shown = shown;
            m_comboSkillList[i].Open(i);
            if (_isAuto) m_comboSkillList[i].SetNovite();
        }
        m_grid.LayOut();
    }

    public void ShowPVPDazhao() => m_SkillLock.Shown = m_SkillLock2.Shown = !PianoInputUI.DazhaoKey;

    public void ShowOrHideSkillOrder(object? _) => ShowSkillOrder();

    // The level that teaches each command.
    private static List<int> TeachingLevels =>
        ColumnText.Ints(ConfigManager.Constant("comboLevelId"), ",");

    /// <summary>The command that a level teaches; the attack for a level that teaches none.</summary>
    public static int GetOrderIndex(int levelId) => Math.Max(TeachingLevels.IndexOf(levelId), 0);

    /// <summary>The level brings a command that the player has not had yet. The very first ones are the tutorial's to teach.</summary>
    public static bool IsNewIn(int levelId) =>
        TeachingLevels.IndexOf(levelId) > 0 && LevelSelectModelVo.Instance.RecordOf(levelId).levelStarMap.Count == 0;

    /// <summary>Presents the command of a story step's level, and flies it to its place in the chosen layout.</summary>
    public void ShowSingleSkillOrder(object? storyId)
    {
        var id = Convert.ToInt32(storyId);
        if (Combat.IsRelayed || ConfigManager.Instance.GetAllStoryDBNode().Find(step => step.id == id) is not { } story) return;
        var index = GetOrderIndex(story.LevelId);
        var place = PianoInputVo.OneButton ? m_comboSkillList2[index] : m_comboSkillList[index].Node;
        BattleInputOrderView.CreateKeyGuide(id, m_comboSkillList[index].sign.Name, place, ShowSkillOrder);
    }

    public void OnNoviceActivate(object? _) => m_comboSkillList.ForEach(item => item.PlayTween());

    public void onBattleCommondSingleResult(object? result)
    {
        if (result is (int)BattleCommondSingleResult.RESET) m_comboSkillList.ForEach(item => item.ReSet());
    }

    /// <summary>Follows the drums' window: taps that begin no command are dropped from the front.</summary>
    public void ResetPianoShine(object? taps)
    {
        var entered = Digits(taps as List<string>);
        while (entered != "" && !m_comboSkillList.Exists(item => Begins(item, entered))) entered = entered[1..];
        foreach (var item in m_comboSkillList) item.ShowEffects(Begins(item, entered) ? entered.Length : 0);
    }

    /// <summary>Its four drums stay lit until the army acts, one beat later; then the sparks fly.</summary>
    public void ShowSuccessEffect(object? taps)
    {
        if (Array.IndexOf(comboStr, Digits(taps as List<string>)) is not (>= 0 and var index)) return;
        curComboIdex = index;
        m_comboSkillList[index].ShowEffects(PianoInputVo.DrumTaps);
        Cancel(onShowSuccessEffect);
        Later(onShowSuccessEffect, PianoInputController.InGameTime(PianoInputController.intervalTime));
    }

    public void onShowSuccessEffect()
    {
        m_comboSkillList.ForEach(item => item.ClearAllEffects());
        m_comboSkillList[curComboIdex].ShowSuccessEffect();
    }

    protected override void RegistEvent()
    {
        Listen(RhythmEvents.UI_UPDATE_PIANO_LIST, ResetPianoShine);
        Listen(RhythmEvents.UI_SUCCESS_PIANO_END, ShowSuccessEffect);
        Listen(RhythmEvents.BATTLE_COMMOND_SINGLE_RESULT, onBattleCommondSingleResult);
        Listen(NoviceActivate, OnNoviceActivate);
        Listen(RhythmEvents.PVE_OPEN_KEY_ORDER, ShowSingleSkillOrder);
    }

    protected override void OnFrame()
    {
        ShowPVPDazhao();
        // The weather's command is always open, but offered only while there is a weather to call.
        if (_hasWeather == ChangeWeather.Standing.Count > 0 && _isAuto == BattleUIView.isAutoFight) return;
        (_hasWeather, _isAuto) = (ChangeWeather.Standing.Count > 0, BattleUIView.isAutoFight);
        ShowSkillOrder();
    }

    private static bool Begins(BattleSingleSkillCombo item, string entered) =>
        item.Node.Shown && comboStr[item.index].StartsWith(entered);

    private static string Digits(IEnumerable<string>? taps) =>
        string.Concat((taps ?? []).Select(tap => tap.Contains(DrumKeys.Tiko) ? "1" : tap.Contains(DrumKeys.Zum) ? "2" : ""));
}
