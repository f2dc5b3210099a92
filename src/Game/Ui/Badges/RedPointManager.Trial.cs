namespace Lantern.Game.Ui;

// The checks of the trial. A badge for one floor has its record as data.
public partial class RedPointManager
{
    private void RegistTrialChecks()
    {
        When(RedPointType.TrialIntegral, data =>
            data is TrialLevelInfo level
                ? TrialManager.TrialIntegralReceivedForTrialInfo(level) : TrialManager.Instance.TrialIntegralReceived);
        When(RedPointType.TrialSweepTimes, data =>
            data is TrialLevelInfo level ? TrialManager.TrialCanSweepForTrialInfo(level) : TrialManager.Instance.TrialCanSweep);
        When(RedPointType.TrialMainBtn, _ => TrialManager.Instance.TrialIntegralReceived || TrialManager.Instance.TrialCanSweep);
    }
}
