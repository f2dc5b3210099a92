namespace Lantern.Game.Features.Competition;

/// <summary>The tower of the trial, one floor a row.</summary>
public class TrialPanel : UIBaseView
{
    [Bound] public LoopPool m_Content = null!;

    public override bool StaysBehind => true;

    [Op] public void OnRules() => TrialManager.ShowRules();

    public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.TrialPanel);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TrialPanel;

    protected override void OnInit()
    {
        Listen(CompetitionEvents.CC_Divine_Trial_Info, _ => m_Content.UpdateUI());
        Listen(BattleUiEvents.CC_Hide_Interface, shown => Node.Shown = shown is not false);
        var trialInfos = TrialManager.Instance.TrialLevelOrder;
        var current = trialInfos.FindIndex(level => level.levelID == TrialManager.Instance.curTrailLevel);
        m_Content.SetList(trialInfos);
        m_Content.ReSet();
        if (current > 1) m_Content.SetProgress((float)current / (trialInfos.Count - 1));
    }
}
