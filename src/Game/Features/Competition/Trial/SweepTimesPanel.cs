namespace Lantern.Game.Features.Competition;

/// <summary>Asks how often to sweep a floor. It is opened with the floor.</summary>
public class SweepTimesPanel : UIBaseView
{
    public const string Template = "SweepTimesPanel@01";

    private const int ConsumeText = 11522014;

    [Bound] public Slider slider = null!;
    [Bound] public Label count = null!, consume = null!;
    [Bound] public Button btnLess = null!, btnMore = null!, btnLeast = null!, btnMost = null!;

    public int m_NeedNum = 1;

    private int Runs => (_data as TrialLevelInfo)?.Sweeps ?? 0;

    [Op] public void OnAdd() => Choose(m_NeedNum + 1);

    [Op] public void OnCut() => Choose(m_NeedNum - 1);

    [Op] public void OnLeast() => Choose(1);

    [Op] public void OnMost() => Choose(Runs);

    [Op] public void OnSlide() => Choose((int)MathF.Round(slider.Value * Runs));

    [Op]
    public void OnConfirm()
    {
        UIManager.Instance.ClosePanel(SweepResultPanel.Template);
        if (m_NeedNum > 0) DispatchMethod.dispatchEvent(CompetitionEvents.CS_DIVINE_PURGE, m_NeedNum);
        OnClose();
    }

    public override void OnClose() => UIManager.Instance.ClosePanel(Template);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SweepTimesPanel;

    protected override void OnInit() => Choose(1);

    private void Choose(int times)
    {
        if (_data is not TrialLevelInfo level) return;
        m_NeedNum = Math.Min(Math.Max(times, 1), Runs);
        btnLess.Enabled = btnLeast.Enabled = m_NeedNum > 1;
        btnMore.Enabled = btnMost.Enabled = m_NeedNum < Runs;
        (count.Text, consume.Text) = (Runs == 0 ? $"{m_NeedNum}/{Runs}".In(colour.red) : $"{m_NeedNum}/{Runs}",
            this.GetText(ConsumeText, 0, m_NeedNum * level.Cost));
        slider.Value = (float)m_NeedNum / Math.Max(Runs, 1);
    }
}
