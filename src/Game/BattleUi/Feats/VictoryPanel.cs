namespace Lantern.Game.BattleUi;

/// <summary>The settlement of a won level: its feats row by row, then score, time and title. A tap leads on to the box.</summary>
public class VictoryPanel : UIBaseView
{
    public const string ITEM_PATH = "VictorySettlement@01";

    // Places in the sound set of the results.
    private const int RowSound = 0, LastButOneSound = 1, LastRowSound = 2, TotalSound = 3, BoxSound = 4;
    private const float TotalSoundDelay = 1, ReadingSeconds = 4, SecondsForARow = 0.8f;

    /// <summary>With fewer feats, their page would be nearly empty and is skipped.</summary>
    private const int FewFeats = 3;

    [Bound] public Label m_timer = null!, m_markingIndex = null!, m_PlayerTitle = null!;
    [Bound] public Node m_Score = null!, m_Flag = null!, m_Time = null!, m_TipsParent = null!, m_SpeedUpBtn = null!;

    /// <summary>The box that was won, or the line that says how to earn one.</summary>
    [Bound] public Picture box = null!;
    [Bound] public Node boxWon = null!, boxMissed = null!;

    /// <summary>At a feast, the box that is opened next. Otherwise it is open already, and the level's best combos are shown.</summary>
    [Bound] public Node prize = null!, board = null!;

    [Bound] public TurnsByItself goOn = null!;

    /// <summary>Seconds before the first row and between two rows.</summary>
    public float Delaytime = 0.2f, time = 0.3f;

    /// <summary>The height of a row, and how many fit before the list scrolls.</summary>
    public int height = 80, TipsCount = 4;

    /// <summary>The rows shown so far.</summary>
    public int lenght;
    public VictoryRewardDBNode? node;

    /// <summary>The server has granted the box of this fight.</summary>
    public static bool HasBox => Feats.isHaveDate && Feats.BoxReward.Count > 0;

    private static VictoryModuleVo Feats => VictoryModuleVo.Instance;
    private int Missing => Feats.VictoryFinishFlag.Count - lenght;
    private Vector3 Scrolled => new(0, Math.Max(0, lenght - TipsCount) * height, 0);

    /// <summary>Begins the pages of a feast: feats, box, new units or rare goods, and the land's closing story.</summary>
    public static void Begin()
    {
        if (Feats.VictoryFinishFlag.Count >= FewFeats) UIManager.Instance.OpenPanel(ITEM_PATH);
        else if (HasBox) UIManager.Instance.OpenPanel(TipsTreasureBox.ITEM_PATH);
        else VictoryAward.Begin();
    }

    /// <summary>After a first win, tells the land's closing story, then leaves. That of the last land came before the result.</summary>
    public static void TurnThePage()
    {
        if (!BattleResultVo.Instance.isFirstWin || RoadHome.IsTheEnd) RoadHome.Leave();
        else TurningView.Tell(LevelSelectModelVo.Instance.getCurrentLevelId(), DiaryDBNodeType.end, RoadHome.Leave);
    }

    public void StartCraateItem()
    {
        m_SpeedUpBtn.Shown = true;
        DelayFixed.getInstance.RestartFunctionLoop(CraateItem, Node, time);
    }

    public void CraateItem()
    {
        if (Missing <= 0)
        {
            ShowTotals();
            return;
        }
        AddRow();
        PlaySound(Missing switch { 0 => LastRowSound, 1 => LastButOneSound, _ => RowSound });
        m_TipsParent.MoveTo(Scrolled, time);
    }

    [Op]
    public void SpeedUpCreate()
    {
        while (Missing > 0) AddRow().End();
        m_TipsParent.StopTweens();
        m_TipsParent.Position = Scrolled;
        ShowTotals();
    }

    [Op]
    public void OnClick()
    {
        if (Missing > 1 || IsClosing) return;
        CloseView(delayTime: 0);
        if (!RoadHome.IsFeast) return;              // opened from the victory page, which is still there
        if (HasBox)
        {
            UIManager.Instance.OpenPanel(TipsTreasureBox.ITEM_PATH);
            PlaySound(BoxSound);
        }
        else
        {
            VictoryAward.Begin();
        }
    }

    public void DisplayTitle()
    {
        m_Flag.Shown = true;
        if (node != null) GetPlayerTitle(this.GetText(node.titleID));
    }

    public void DisplayTimer()
    {
        m_Time.Shown = true;
        m_timer.Text = CommonFunction.IntChooseTime2((int)Feats.m_CustomsTime);
    }

    public void GetPlayerTitle(string name) => m_PlayerTitle.Text = name;

    protected override void OnInit()
    {
        node = VictoryModuleVo.ScanfVictoryRewardDBNode(Feats.VictoryScore);        // the box has a tier of its own
        m_markingIndex.Text = $"[b][i]{Feats.VictoryScore}";
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(StartCraateItem, Node, Delaytime);
    }

    private static void PlaySound(int place) => GameMusicSpace.Static_PlayAudio(place, MusicSpaceType.ZhanGuo);

    private VictorySettlementTips AddRow()
    {
        var row = ResourcesManager.Load(VictorySettlementTips.Template)!.Get<VictorySettlementTips>()!;
        row.Parent(m_TipsParent);
        row.Node.Position = new Vector3(0, -lenght * height, 0);
        row.SetInit(Feats.VictoryFinishFlag[lenght++]);
        return row;
    }

    private bool IsExplaining() => Node.Parent!.Below<VictoryTipsExplainTips>().Count > 0;

    private void ShowTotals()
    {
        DelayFixed.getInstance.RemoveRunFunctionLoop(CraateItem);
        (m_SpeedUpBtn.Shown, m_Score.Shown) = (false, true);
        DisplayTitle();
        DisplayTimer();
        (prize.Shown, board.Shown) = (RoadHome.IsFeast, !RoadHome.IsFeast);
        (boxWon.Shown, boxMissed.Shown) = (HasBox, !HasBox);
        if (HasBox && Feats.m_VictoryRewardDBNode is { } tier) box.Name = tier.StartBox;
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => PlaySound(TotalSound), Node, TotalSoundDelay);

        // The pages of a feast turn by themselves after the time that it takes to read them; a press turns them at once.
        if (RoadHome.IsFeast) goOn.After((int)(ReadingSeconds + SecondsForARow * lenght), OnClick, IsExplaining);
    }
}
