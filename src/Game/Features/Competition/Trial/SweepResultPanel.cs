namespace Lantern.Game.Features.Competition;

/// <summary>What the sweeps have brought, and a way to sweep again.</summary>
public class SweepResultPanel : UIBaseView
{
    public const string Template = "SweepResultPanel@01";

    [Bound] public Grid goods = null!;

    public static void OpenPanel(List<GoodsVO> rewards) => UIManager.Instance.OpenPanel(Template, rewards);

    [Op]
    public void OnContinue()
    {
        if (TrialManager.Instance.GetTrialInfo(-1) is { } level) SweepPanel.AskTimes(level);
    }

    public override void OnClose() => UIManager.Instance.ClosePanel(Template);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SweepResultPanel;

    protected override void OnInit()
    {
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "reward_gain_01_001");
        var rewardList = _data as List<GoodsVO> ?? [];
        RewardList.Show(goods,
            [.. rewardList.OrderByDescending(one => (one.m_ItemDBNode?.quality % 1000, one is EquipInfo, one.goodsNum))]);
    }
}
