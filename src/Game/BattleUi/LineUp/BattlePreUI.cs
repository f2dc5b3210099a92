namespace Lantern.Game.BattleUi;

/// <summary>The foes of a level, each with a line about it, and on the stage as they will stand. Its data is the level's row.</summary>
public class BattlePreUI : UIBaseView
{
    private const int MostBesideTheStage = 4;

    [Bound] public Grid enemys = null!, line = null!;
    [Bound] public Node stage = null!;
    [Bound] public Picture land = null!;

    public override bool ClosesWithTheFight => true;

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.BattlePreUI01);

    [Op] public void OnClick() => OnClose();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BattlePreview;

    protected override void OnInit()
    {
        var level = (LevelDBNode)_data!;
        var foes = FightCardVo.FoesOf(level);
        // Several foes of a kind, such as a captain's helpers, share one line.
        foreach (var foe in foes.DistinctBy(static foe => (foe.name, foe.About)))
        {
            var row = ResourcesManager.Load("BattlePreFoe@01")!;
            row.Put(enemys.Node);
            LineUpCard.MakeLarge(row.Find("card")!, foe);
            row.Find("tipsObg")!.Get<Label>()!.Text = foe.About;
            row.Find("skill")!.Get<Label>()!.Text = foe.skillDataList.Count > 0 ? SkillIcon.DescriptionOf(foe.skillDataList[0]) : "";
        }
        enemys.LayOut();
        stage.Shown = enemys.Node.Children.Count <= MostBesideTheStage;
        land.Name = $"Stage_{level.AreaID}";
        foreach (var foe in foes) LineUpCard.MakeOnStage(line.Node, foe);
        line.LayOut();
    }
}
