namespace Lantern.Game.Features.Guild;

/// <summary>A line of the log; an offer of a post can be answered.</summary>
public class FamilyDynamicItem : PoolItemBase
{
    private const int LongestLine = 170;

    [Bound] public Picture m_Icon = null!, m_Flag = null!;
    [Bound] public Label m_time = null!, m_des = null!;
    [Bound] public Node m_button = null!;

    private GuildDynamicInfo m_GuildDynamicInfo = null!;

    public override void SetInit(object obj)
    {
        var line = m_GuildDynamicInfo = (GuildDynamicInfo)obj;
        m_des.Markup = line.dynamicType != GuildDynamicType.Notice;
        (m_time.Text, m_des.Text) =
            (line.Time, !m_des.Markup && line.m_des.Length >= LongestLine ? line.m_des[..LongestLine] + "..." : line.m_des);
        m_Icon.Name = PersonalInfo.PortraitOf(line.incon);
        m_Flag.Name = line.incon < 0 ? $"{line.flag}" : "";
        m_button.Shown = line.dynamicType == GuildDynamicType.InviteToTeam;
    }

    [Op] public void OnAnswer() => GuildScreens.Open<FamilySubordinatePage2>(m_GuildDynamicInfo);
}
