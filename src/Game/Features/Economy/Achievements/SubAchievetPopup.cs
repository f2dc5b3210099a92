/*
 * Builds one SubAchieveDetail for each stage of the achievement in _data, then only refills them
 * when CC_ACHIEVEMENT_INFO comes.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>The stages of one achievement, each with its box.</summary>
public class SubAchievetPopup : UIBaseView
{
    [Bound] public Label m_Title = null!, m_Content = null!;
    [Bound] public Grid m_ItemList = null!;

    private AchieveInfo m_AchieveInfo = null!;
    private List<SubAchieveDetail> m_SubAchieves = [];

    public SubAchievetPopup() => m_UIBaseType = UIBaseType.SubAchievetPopup;

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.SubAchievetDetails);

    protected override void OnInit()
    {
        // Without an achievement no listener is added, so RefreshPanel never runs with
        // m_AchieveInfo unset.
        if (_data is not AchieveInfo info) return;
        m_AchieveInfo = info;
        m_SubAchieves = info.SubAchieveInfos.ConvertAll(_ => GoodsLook.Make<SubAchieveDetail>(UIConfig.SubAchieveDetail, m_ItemList.Node));
        m_ItemList.LayOut();
        Listen(EconomyEvents.CC_ACHIEVEMENT_INFO, _ => RefreshPanel());
        RefreshPanel();
    }

    private void RefreshPanel()
    {
        (m_Title.Text, m_Content.Text) = (this.GetText(m_AchieveInfo.AchieveDB.name), m_AchieveInfo.Description());
        // Details and stages share their order, so one index serves both. The stages read their
        // state from AchieveVo at each call, so the same objects give the new state.
        foreach (var (index, detail) in m_SubAchieves.Index()) detail.SetData(m_AchieveInfo.SubAchieveInfos[index], index);
    }
}
