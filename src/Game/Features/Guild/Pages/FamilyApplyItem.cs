namespace Lantern.Game.Features.Guild;

/// <summary>An applicant.</summary>
public class FamilyApplyItem : PoolItemBase
{
    [Bound] public Label m_name = null!;
    [Bound] public Node m_answers = null!;

    private int _id;

    public override void SetInit(object obj)
    {
        var applicant = (GuildApplyInfo)obj;
        (_id, m_name.Text) = (applicant.ID, $"{$"Lv{applicant.level}".In(colour.yellow)} {Contenders.Name(applicant.PlayerName)}");
        m_answers.Shown = FamilyVo.Instance.Rights.recruit == 1;
    }

    [Op] public void OnAnswer(int accepts) => GuildScreens.Raise(GuildEvents.CS_Request_Approval, new[] { _id, accepts });
}
