namespace Lantern.Game.Features.Economy;

/// <summary>The row of one achievement, with a star for each stage.</summary>
public class AchieveItem : Component
{
    [Bound] public Picture m_Row = null!, m_Icon = null!;
    [Bound] public Label m_Title = null!, m_Content = null!;
    [Bound] public List<Picture> m_SubAchieves = [];
    [Bound] public Node m_RedPoint = null!;

    public AchieveInfo? m_Ainfo;

    public void SetData(AchieveInfo info)
    {
        m_Ainfo = info;
        (m_Title.Text, m_Content.Text) = (this.GetText(info.AchieveDB.name), info.Description());
        (m_Icon.Name, m_RedPoint.Shown) = (info.AchieveDB.icon, info.NotYetClaimed());
        m_Row.Name = info.NotYetClaimed() ? "row_own" : info.AllClaimed() ? "row_off" : "row";
        foreach (var (index, star) in m_SubAchieves.Index())
        {
            star.Name = info.SubAchieveInfos.ElementAtOrDefault(index)?.Finish switch
            {
                RewardState.NotClaim => "star_dark",
                RewardState.CanClaim => "star_flame",
                RewardState.Claimed => "star_bright",
                _ => "",
            };
        }
    }

    [Op] public void OnClickBtn() => UIManager.Instance.OpenPanel(UIConfig.SubAchievetDetails, m_Ainfo);
}
