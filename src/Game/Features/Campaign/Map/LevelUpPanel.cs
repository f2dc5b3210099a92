namespace Lantern.Game.Features.Campaign;

/// <summary>Shows the levels gained in a sweep, on the same page as after a battle.</summary>
public class LevelUpPanel : UIBaseView
{
    [Bound] public BattleLevelUpPage m_page = null!;

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TipsLevelUp;

    protected override void OnInit()
    {
        BattleResultVo.Instance.currentPlayerLevel = LevelSelectModelVo.Instance.levelBeforeSweep;
        BattleResultVo.Instance.isFirstWin = false;
        m_page.Node.Shown = true;
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "level_up_01_001");
    }

    // The page hides itself at a tap.
    protected override void OnFrame()
    {
        if (!m_page.Node.Shown) DispatchMethod.dispatchEvent(CampaignEvents.LEVEL_SWEEP_LV_UP_VIEW_REMOVE);
    }
}
