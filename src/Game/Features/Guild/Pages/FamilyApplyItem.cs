namespace Lantern.Game.Features.Guild;

/// <summary>An applicant.</summary>
public class FamilyApplyItem : PoolItemBase
{
    [Bound] public Label m_name = null!;
    [Bound] public Node m_answers = null!;

    private GuildApplyInfo m_guildApplyInfo = null!;

    public override void SetInit(object obj)
    {
        m_guildApplyInfo = (GuildApplyInfo)obj;
        m_name.Text = $"{$"Lv{m_guildApplyInfo.level}".In(colour.greenInk)} {Contenders.Name(m_guildApplyInfo.PlayerName)}";
        m_answers.Shown = FamilyVo.Instance.getAuthority.recruit == 1;
    }

    [Op] public void OnAnswer(int accepts) => GuildScreens.Raise(GuildEvents.CS_Request_Approval, new[] { m_guildApplyInfo.ID, accepts });
}
