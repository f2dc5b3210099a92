namespace Lantern.Game.Features.Competition;

/// <summary>
/// One floor: what its score brings, the handicaps to pick, and the way into the fight. The page stays open, but hidden, during the fight.
/// </summary>
public class TrialDetailsPanel : UIBaseView
{
    private const int LockedText = 11522019, NoScoreText = 11522020, BelowBestText = 11522021, EqualsBestText = 11522022;

    [Bound] public Picture m_TopBG = null!, m_LineHighest = null!, m_LineCurrent = null!, lantern = null!;
    [Bound] public Label title = null!, m_IntegralLabel = null!, best = null!, about = null!;
    [Bound] public TrialBoss boss = null!;
    [Bound] public Grid m_IntegralRewardItems = null!;

    /// <summary>One for each class of difficulty.</summary>
    [Bound] public List<Grid> m_SkillGrids = [];

    [Bound] public Node m_TipArea = null!, m_ResetBtn = null!;

    private TrialLevelInfo curTrial = null!;
    private bool _fightsAgain;

    public override bool StaysBehind => true;

    [Op] public void OnRules() => TrialManager.ShowRules();

    [Op] public void OnFoes() => UIManager.Instance.OpenPanel(UIConfig.TrialEnemyLineupPopup, curTrial.trialLevelDB);

    [Op] public void OnReset() => DispatchMethod.dispatchEvent(CompetitionEvents.CC_CHANGE_CLEAR_SKILL);

    [Op]
    public void OnBoard()
    {
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_ReqRank);
        UIManager.Instance.OpenPanel(UIConfig.TrialRankPanel, curTrial);
    }

    [Op]
    public void OnStart()
    {
        var (score, highest) = (curTrial.CurrentIntegral, curTrial.highestIntegral);
        if (curTrial.TrialType == TrialLevelState.Lock) this.CreateTipsText(LockedText);
        else if (score <= 0) this.CreateTipsText(NoScoreText);
        else if (score > highest) Fight();
        else Tips.CreateTipsBox(Fight, this.GetText(score < highest ? BelowBestText : EqualsBestText));
    }

    public override void OnClose()
    {
        (SceneManager.curScene as MainSceneModel)?.initChapterInfo();
        UIManager.Instance.ClosePanel(UIConfig.TrialDetailsPanel);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TrialDetailsPanel;

    protected override void OnInit()
    {
        if (_data is not TrialLevelInfo level) return;
        TrialManager.Instance.Visit(curTrial = level);
        Listen(CompetitionEvents.CC_CHANGE_ADD_SELECT_SKILL, skill => Change(picked => picked.Add(((PassiveSkill)skill!).id)));
        Listen(CompetitionEvents.CC_CHANGE_REMOVE_SELECT_SKILL, skill => Change(picked => picked.Remove(((PassiveSkill)skill!).id)));
        Listen(CompetitionEvents.CC_CHANGE_CLEAR_SKILL, _ => Change(picked => picked.Clear()));
        Listen(CompetitionEvents.CC_Refresh_Integral, _ => ShowRewards());
        Listen(CompetitionEvents.CC_Divine_Trial_Info, _ => ShowRewards());
        Listen(BattleUiEvents.CC_Hide_Interface, shown => Node.Shown = shown is not false);
        Listen(BattleUiEvents.CC_ReStartFight, _ => _fightsAgain = true);
        (m_TopBG.Name, title.Text) = ($"Stage_{level.trialLevelDB.AreaID}", level.trialName);
        boss.Init(level);
        foreach (var (column, grid) in m_SkillGrids.Index())
        {
            Contenders.Fill<PassiveSkillItem, PassiveSkill>(grid, "PassiveSkillToggleItem@01",
                level.LevelSkill.Values.Where(skill => skill.difficult == column + 1), (item, skill) => item.InitItem(skill));
        }
        Contenders.Fill<IntegralRewardItem, IntegralInfo>(
            m_IntegralRewardItems, "IntegralRewardItem@01", level.IntegralRewards, (item, info) => item.InitItem(info));
        ShowScore();
    }

    protected override void OnFrame()
    {
        if (_fightsAgain && SceneManager.curScene is MainSceneModel && !LoadingView.isShow) Fight();
    }

    private void Fight()
    {
        _fightsAgain = false;
        (RoleManager.Instance.entity as PlayerEntity)?.setTriggerMonster(null);       // no monster near by has started this fight
        UIManager.Instance.RemoveThePanel(UIBaseType.BattleQueueView);
        DispatchMethod.dispatchEvent(MainCityEvents.CC_OffBattlePopUI);
        LevelSelectModelVo.Instance.setCurChapterId(TrialManager.Instance.GetChapterID(curTrial.levelID));
        LevelSelectModelVo.Instance.setCurLevelId(curTrial.levelID);
        curTrial.lastIntegral = curTrial.highestIntegral;
        UIManager.Instance.OpenPanel(UIConfig.BattleConfig);
    }

    private void Change(Action<List<int>> change)
    {
        change(curTrial.currentPassiveSkill);
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_SET_TRIAL_SKILL, curTrial);
        ShowScore();
    }

    private void ShowRewards()
    {
        foreach (var (item, info) in m_IntegralRewardItems.Node.Below<IntegralRewardItem>(hidden: true).Zip(curTrial.IntegralRewards))
            item.InitItem(info);
        ShowScore();
    }

    private void ShowScore()
    {
        var (picked, length) = (curTrial.currentPassiveSkill, curTrial.MaxIntegral + 1f);
        (m_IntegralLabel.Text, best.Text) =
            ($"{curTrial.CurrentIntegral}", this.GetText(SweepPanel.BestScoreText, 0, curTrial.highestIntegral));
        (m_LineCurrent.Amount, m_LineHighest.Amount) = (curTrial.CurrentIntegral / length, curTrial.highestIntegral / length);
        (lantern.Amount, about.Text) = (m_LineCurrent.Amount, picked.Count > 0 ? PassiveSkillItem.About(picked[^1]) : "");
        (m_TipArea.Shown, m_ResetBtn.Shown) = (picked.Count == 0, picked.Count > 0);
        foreach (var item in Node.Below<PassiveSkillItem>(hidden: true)) item.picked?.Shown = picked.Contains(item.passive.id);
        boss.Dress();
    }
}
