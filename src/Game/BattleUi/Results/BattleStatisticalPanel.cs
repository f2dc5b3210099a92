namespace Lantern.Game.BattleUi;

/// <summary>What has dealt the damage: a row for each skill or buff, and the average per second over time.</summary>
public class BattleStatisticalPanel : UIBaseView
{
    private const float RefreshRate = 1;

    [Bound] public Grid grid = null!;
    [Bound] public DamageChart chart = null!;
    [Bound] public Label total = null!;
    [Bound] public Node nothing = null!;

    private float tpTime;

    private static bool isOutFight => Combat.Fight is not { isFighting: true };

    public override bool ClosesWithTheFight => true;

    [Op]
    public override void OnClose()
    {
        var statistics = CombatStatisticsVo.Instance;
        MyDebug.Log($"测试采集的信息\n{string.Join('\n', statistics.points)}\n 结束时间{statistics.stopTime}");
        UIManager.Instance.ClosePanel(UIConfig.BattleStatistical);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BattleStatistical;

    protected override void OnInit() => Refresh();

    protected override void OnFrame()
    {
        if (isOutFight || (tpTime += Now.GameStep) < RefreshRate) return;
        tpTime = 0;
        Refresh();
    }

    private void Refresh()
    {
        var statistics = CombatStatisticsVo.Instance;
        foreach (var row in grid.Node.Children) row.Destroy();
        var sources = statistics.DamageList.Where(source => source.totalDamage > 0)
            .OrderByDescending(source => source.totalDamage).ToList();
        foreach (var source in sources)
        {
            var row = ResourcesManager.Load(UIConfig.BattleStatisticalItem)!;
            row.Put(grid.Node);
            row.Get<BattleStatisticalItem>()!.Init(source, statistics.AllDamage > 0 ? source.totalDamage / statistics.AllDamage : 0);
        }
        grid.LayOut();
        nothing.Shown = sources.Count == 0;
        total.Text = CommonFunction.ChangeNumber((long)statistics.AllDamage);
        chart.InitLineChart(statistics.points);
    }
}

/// <summary>One source of damage.</summary>
public class BattleStatisticalItem : Component
{
    [Bound] public SkillIcon skillIcon = null!;
    [Bound] public Label count = null!, averageDamage = null!, proportion = null!;
    [Bound] public Slider share = null!;

    /// <param name="item">Its key is the skill id, for a buff "," and the buff id, and one last digit for the kind of source.</param>
    public void Init(DamageStaticticsItem item, float pervent)
    {
        var ids = ColumnText.Ints(item.skillID[..^1], ",");
        skillIcon.Init(ids.FirstOrDefault());
        if (ids is [_, var buffId] && SkillSystem.getInstance.getBuffDBNodeByID(buffId) is { } buff)
            skillIcon.labelName!.Text = this.GetText(buff.NameID) + DisplayLanguage.Pick("·持续", " (over time)");
        count.Text = $"{item.totleCount}";
        averageDamage.Text = BattleViewUtility.ChangeNumUnit(item.totleCount > 0 ? item.totalDamage / item.totleCount : 0);
        proportion.Text = $"{pervent * 100:f2}%";
        share.Value = pervent;
    }
}
