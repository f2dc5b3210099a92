namespace Lantern.Game.Features.Competition;

/// <summary>The foes of a floor. Its data is the level's row.</summary>
public class TrialEnemyLineupPopup : UIBaseView
{
    [Bound] public Grid enemys = null!;

    public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.TrialEnemyLineupPopup);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TrialEnemyLineupPopup;

    protected override void OnInit()
    {
        if (_data is LevelDBNode level) LineUpCard.RefreshMonster(enemys, level);
    }
}
