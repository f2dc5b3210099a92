namespace Lantern.Game.BattleUi;

/// <summary>A won level, and which kinds of stars it was won with.</summary>
public record PVEVictoryModelVo(LevelDBNode Level, Func<int, bool> IsEarned);

/// <summary>An older page of a victory, with the level's goals alone. The developers' workbench opens it, and a tap closes it.</summary>
public class PVEVictoryView(PVEVictoryModelVo won) : ViewBase<PVEVictoryModelVo>(won)
{
    private const string Template = "PVECheckout@VictoryView";
    private const int FirstLevel = 1001;

    private Node m_VictoryView = null!, m_AccomplishGrid = null!;

    /// <summary>Shows the stars of the campaign's current level.</summary>
    public static void Open()
    {
        var campaign = LevelSelectModelVo.Instance;
        if ((campaign.GetCurrentLevelDBNode() ?? ConfigManager.Instance.getLevelByDBNode(FirstLevel)) is { } level)
            _ = new PVEVictoryView(new PVEVictoryModelVo(level, campaign.RecordOf(level.id).levelStarMap.ContainsKey));
    }

    public override void create(PVEVictoryModelVo data)
    {
        m_VictoryView = ResourcesManager.Load(Template)!;
        m_VictoryView.Put(UIManager.Instance.UIRoot);
        m_AccomplishGrid = m_VictoryView.Find("AccomplishGrid")!;
        StarGoal.Show(m_AccomplishGrid.Below<StarGoal>(), data.Level, data.IsEarned);
        base.create(data);
    }

    public override void addEvents() => m_VictoryView.Need<Listener>().onClick = CloseVictoryView;

    public override void removeEvents() => m_VictoryView.Need<Listener>().onClick = null;

    public override void dispose()
    {
        base.dispose();
        m_VictoryView.Destroy();
    }

    private void CloseVictoryView(Node tapped)
    {
        MyDebug.Log("PVEVictryView closed!!");
        dispose();
    }
}
