/*
 * Fills one row from an AchieveInfo and keeps that object, so that a click can hand it to the
 * popup of stages.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>The row of one achievement, with the picture of each stage.</summary>
public class AchieveItem : Component
{
    [Bound] public Picture m_Row = null!, m_Icon = null!;
    [Bound] public Label m_Title = null!, m_Content = null!;
    [Bound] public List<SubAchieveItem> m_SubAchieves = [];

    public AchieveInfo? m_Ainfo;

    public void SetData(AchieveInfo info)
    {
        m_Ainfo = info;
        (m_Title.Text, m_Content.Text) = (this.GetText(info.AchieveDB.name), info.Description());
        m_Icon.Name = info.AchieveDB.icon;
        // The waiting reward is tested first; "row_off" needs each stage to be claimed.
        m_Row.Name = info.NotYetClaimed() ? "row_own" : info.AllClaimed() ? "row_off" : "row";
        // The row has a fixed set of slots: spare ones are hidden, and stages beyond the last slot
        // are not drawn.
        foreach (var (index, stage) in m_SubAchieves.Index())
        {
            stage.Node.Shown = index < info.SubAchieveInfos.Count;
            if (stage.Node.Shown) stage.SetData(info.SubAchieveInfos[index]);
        }
    }

    [Op] public void OnClickBtn() => UIManager.Instance.OpenPanel(UIConfig.SubAchievetDetails, m_Ainfo);
}
