namespace Lantern.Game.Features.Guild;

/// <summary>A line of the log; an offer of a post can be answered.</summary>
public class FamilyDynamicItem : PoolItemBase
{
    private const int LongestLine = 170;

    [Bound] public Picture m_Icon = null!, m_Flag = null!;
    [Bound] public Label m_time = null!, m_des = null!;
    [Bound] public Node m_button = null!;

    private GuildDynamicInfo _line = null!;

    public override void SetInit(object obj)
    {
        _line = (GuildDynamicInfo)obj;
        var text = _line.m_des;
        m_des.Markup = _line.dynamicType != GuildDynamicType.Notice;
        (m_time.Text, m_des.Text) = (_line.Time, !m_des.Markup && text.Length >= LongestLine ? text[..LongestLine] + "..." : text);
        m_Icon.Name = PersonalInfo.PortraitOf(_line.incon);
        m_Flag.Name = _line.incon < 0 ? $"{_line.Flag}" : "";
        m_button.Shown = _line.dynamicType == GuildDynamicType.InviteToTeam;
    }

    [Op] public void OnAnswer() => GuildScreens.Open<FamilySubordinatePage2>(_line);
}
