namespace Lantern.Game.Features.Campaign;

/// <summary>The page of the current level on the chapter map: foes, stars, rewards and line-up, with fight and sweep.</summary>
public partial class LevelDetailPage : UIBaseView
{
    public const string ITEM_PATH = "LevelDetailPanel@01";

    /// <summary>Raised when the player has bought more fights.</summary>
    public const string ResetFightCount = "LevelDetailPage_ResetFightCount@01";

    private const int Captions = 170010, SweepCaption = 4, EncoreRoad = 4;
    private const float CardWidth = 78, LineUpWidth = 412;

    private static readonly Vector3 LineUpButtonsWay = new(0, -22, 0);

    [Bound] public Label m_nameTf = null!, m_descriptionTf = null!, m_kindTf = null!, m_battleTime = null!, m_limitTf = null!;
    [Bound] public Label m_expLabel = null!, m_expLabel2 = null!, m_goldLabel = null!, m_drainFatigue = null!, m_sweepTimesName = null!;
    [Bound] public Label m_tickets = null!, m_dropsTitle = null!, m_foeLevel = null!;
    [Bound] public Picture m_LevelType = null!, m_land = null!, m_foe = null!;
    [Bound] public List<StarGoal> m_stars = [];
    [Bound] public Grid m_UIGridRewards = null!, m_UIGridBattleQueues = null!;

    /// <summary>The places that open at higher player levels, and those that this level of the campaign closes.</summary>
    [Bound] public Grid m_UIGridBattleLimit = null!, m_UILimitPeople = null!;

    /// <summary>The vocations that a level lets in. The labels say that it lets in all.</summary>
    [Bound] public Grid m_UIHeroLimitGrid = null!, m_UISoldierLimitGrid = null!;

    /// <inheritdoc cref="m_UIHeroLimitGrid"/>
    [Bound] public Label m_heroLimitAll = null!, m_SoldierLimitAll = null!;

    [Bound] public Node m_sweeps = null!, m_sweepMany = null!, m_sweepHint = null!, btnLineUp = null!, m_limits = null!;
    [Bound] public PlayVideoButton btnFilms = null!;

    public LevelDBNode curLevelNode = null!;

    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;
    private CoolDownTool m_coolDownTool => field ??= Sweeps.GateOf(this);
    private LevelData Record => Campaign.RecordOf(curLevelNode.id);

    /// <summary>The level brings its own line-up, which the player cannot change.</summary>
    private bool IsArmyLent => BattleConfigInfo.Of(curLevelNode) != null;

    [Op] public void onClickWeepOne() => m_coolDownTool.Execute(() => Sweeps.Ask(LevelSelectModelVo.SweepType.One));

    [Op] public void onClickWeepTen() => m_coolDownTool.Execute(() => Sweeps.Ask(LevelSelectModelVo.SweepType.Ten));

    [Op] public void onClickFoes() => UIManager.Instance.OpenPanel(UIConfig.BattlePreUI01, curLevelNode);

    [Op] public void onClickAppraise() => AppraiseVO.Instance.OpenAppraiseModel(curLevelNode.evaluate, AppraiseVO.AppraiseType.Level);

    [Op]
    public void onClickChangeBattleArray()
    {
        OnClose();
        OpenLineUp();
    }

    /// <summary>The map makes way for the line-up, and comes back with the level's page unless the fight begins there.</summary>
    /// <param name="isFromTheCity">Whoever closes the line-up without a fight returns to the city.</param>
    public static void OpenLineUp(bool isFromTheCity = false)
    {
        DispatchMethod.dispatchEvent(CampaignEvents.HIDE_LEVEL_SELECT_VIEW);
        UIManager.Instance.Open<UIBaseView>(UIConfig.BattleConfig)!.onDestory += _ =>
        {
            if (LevelSelectPanel.Open is not { } map) return;
            if (isFromTheCity && !LoadingView.isShow)
            {
                map.onClickCloseButton();
                return;
            }
            DispatchMethod.dispatchEvent(CampaignEvents.SHOW_LEVEL_SELECT_VIEW);
            if (!LoadingView.isShow) DispatchMethod.dispatchEvent(CampaignEvents.level_detail_page_add);
        };
    }

    [Op]
    public override void OnClose()
    {
        Campaign.SetTargetLevelId(0);
        Node.Destroy();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        m_UIBaseType = UIBaseType.BatlleLevelPop;
    }

    protected override void RegistEvent()
    {
        Listen(CampaignEvents.UI_UPDATE_SWEEP_END, UpdateSweepEndUI);
        Listen(CampaignEvents.UI_GET_CHAPTER_DATA, UpdateSweepEndUI);
        Listen(PropIDType.PLAYER_POWER, UpdateSweepEndUI);
        Listen(ResetFightCount, UI_ResetFightCount);
        Listen(ArmyEvents.Update_BattleQueueData, _ => ResetBattleQueueUI());
        Listen(PropIDType.ROLE_LEVEL, _ =>
        {
            ResetBattleQueueUI();
            ShowPace();
        });
    }

    protected override void RemoveEvent() => Campaign.isInDetailPanel = false;

    public override void OnInFront() => BattleQueueVo.Instance.CS_GetBattleQueueData();

    protected override void OnInit()
    {
        if (Campaign.GetCurrentLevelDBNode() is not { } level)
        {
            OnClose();
            return;
        }
        (curLevelNode, Campaign.isInDetailPanel) = (level, true);
        // If fights are being bought for the level shown before, the answer must not fill up this one.
        Campaign.m_resetFightCount = false;
        SetLables();
        LevelDrops.Show(m_UIGridRewards, level, room: 540);
        if (BattleConfig.FillNewPlaces(level)) SoulMasterVo.Instance.SyncToServer();
        ResetBattleQueueUI();
        SetLimitItem();
        UpdateSweepEndUI(null);
        BattleQueueVo.Instance.CS_GetBattleQueueData();
    }

    private void SetLables()
    {
        var (level, record) = (curLevelNode, Record);
        var road = (int)record.chapterNode!._mode;
        LevelTexts.ShowTitle(m_nameTf, level);
        DrumAdvice.Show(m_descriptionTf, level);
        StarGoal.Show(m_stars, level, record.levelStarMap.ContainsKey);
        if (road == EncoreRoad) m_kindTf.Text = DisplayLanguage.Pick("加演", "Encore");
        else m_kindTf.SetText(Captions, road);
        m_LevelType.Name = road switch { 2 => "tag_plum", 3 => "tag_red", EncoreRoad => "tag_gold", _ => "tag_jade" };
        (m_land.Name, m_foe.Name) = ($"Chapter{level.AreaID}", LevelTexts.CreatHeadIcon(level));
        ShowPace();
        m_limitTf.Text = CommonFunction.ShortTime(level.limitTime);
        m_expLabel2.Text = $"{level.soliderExp}";
        if (record.isWon) m_dropsTitle.Text = DisplayLanguage.Pick("再胜奖励", "Every win");
        m_sweeps.Shown = record.isWon;
        m_sweepHint.Shown = !m_sweeps.Shown;
        btnFilms.name = VideoVo.SystemOf(level.AreaID);
        btnFilms.Node.Shown = record.isWon && VideoVo.Instance.LessonOfLand(level.AreaID) != null;
    }

    /// <summary>Shows what depends on the foes' level, which rises with the player's on the harder roads.</summary>
    private void ShowPace()
    {
        var (level, isWon) = (curLevelNode, Record.isWon);
        var foes = LevelTexts.FoeLevel(level);
        m_foeLevel.Text = DisplayLanguage.Pick($"对手 {foes} 级", $"Foes: level {foes}");
        m_expLabel.Text = $"{Reward(isWon ? level.exp : level.firstExp)}";
        m_goldLabel.Text = isWon
            ? string.Join('-', level.ResolveCoin().Distinct().Select(coins => Reward(ColumnText.Int(coins))))
            : $"{Reward(level.firstCoin)}";

        int Reward(int amount) => LevelTexts.Reward(level, amount);
    }

    private void ResetBattleQueueUI()
    {
        SetBattleQueues();
        SetBattleQueuesLimit();
        SetBattleQueuesLimitPeople();
        var (army, closed) = (m_UIGridBattleQueues.Node.Children.Count, m_UILimitPeople.Node.Children.Count);
        var all = Math.Max(army + m_UIGridBattleLimit.Node.Children.Count, closed > 0 ? BattleQueueVo.GRID_NUM : 1);
        var width = Math.Min(CardWidth, LineUpWidth / all);
        LayOut(m_UIGridBattleQueues, 0);
        LayOut(m_UIGridBattleLimit, army);
        LayOut(m_UILimitPeople, BattleQueueVo.GRID_NUM - closed);

        void LayOut(Grid row, int place)
        {
            row.Node.Position = m_UIGridBattleQueues.Node.Position + Vector3.UnitX * width * place;
            row.Cell = new Vector2(width / row.Node.Scale.X, row.Cell.Y);
            row.LayOut();
        }
    }

    // The army faces right, so its front stands last.
    private void SetBattleQueues()
    {
        foreach (var shown in m_UIGridBattleQueues.Node.Children) shown.Destroy();
        btnLineUp.Shown = !IsArmyLent;
        var army = BattleConfigInfo.Of(curLevelNode) is { } lent
            ? lent.activeSkillInfos.Select(slot => FightCardVo.InSlot(slot, lent))
            : SoulMasterVo.Instance.mainSkills.Select(FightCardVo.InSlot);
        foreach (var unit in army.OfType<PartnerDetail>().Reverse()) LineUpCard.Make(m_UIGridBattleQueues.Node, unit, true);
    }

    private void SetBattleQueuesLimit()
    {
        foreach (var shown in m_UIGridBattleLimit.Node.Children) shown.Destroy();
        if (IsArmyLent) return;
        foreach (var level in BattleQueueVo.Instance.GetQueueLimit().Levels)
            GoodsLook.Make<BattleQueueLimit>(BattleQueueLimit.ITEM_PATH, m_UIGridBattleLimit.Node).SetInit($"Lv{level}");
    }

    private void SetBattleQueuesLimitPeople()
    {
        foreach (var shown in m_UILimitPeople.Node.Children) shown.Destroy();
        if (curLevelNode.m_limitTeam is not { isLimitPeople: true, LimitPeople: > 0 and < BattleQueueVo.GRID_NUM and var people }) return;
        for (var closed = people; closed < BattleQueueVo.GRID_NUM; closed++)
            ResourcesManager.Load(BattleQueueLimit.ITEM_PATHPeople)!.Put(m_UILimitPeople.Node);
    }

    private void SetLimitItem()
    {
        var limit = curLevelNode.m_limitTeam;
        m_limits.Shown = limit.isLimitHero || limit.isLimitSoldier;
        if (m_limits.Shown) btnLineUp.Position += LineUpButtonsWay;
        Show(limit.HeroList, m_UIHeroLimitGrid, m_heroLimitAll);
        Show(limit.SoldierList, m_UISoldierLimitGrid, m_SoldierLimitAll);

        static void Show(List<int> professions, Grid grid, Label all)
        {
            foreach (var profession in professions)
                GoodsLook.Make<LevelLimitItem>("LevelLimitItem@01", grid.Node).SetInit((LimitProfession)profession);
            grid.LayOut();
            all.Node.Shown = professions.Count == 0;
        }
    }

    private void UpdateSweepEndUI(object? _)
    {
        m_drainFatigue.Text = $"{Record.FightsLeft}/{curLevelNode.passLimit}";
        var sweeps = Sweeps.GetLeftSweepTimes();
        m_sweepMany.Shown = sweeps > 1;
        m_sweepTimesName.Text = $"{this.GetText(Captions, SweepCaption)} ×{sweeps}";
        m_tickets.Text = $"{BagVo.Instance.GetGoodsNum(Sweeps.Ticket)}";
        m_battleTime.Text =
            RoleManager.Instance.GetPower() >= curLevelNode.cost ? $"{curLevelNode.cost}" : $"[FFD24A]{curLevelNode.cost}![-]";
    }

    private void UI_ResetFightCount(object? _)
    {
        Record.levelCount = 0;
        UpdateSweepEndUI(null);
    }
}
