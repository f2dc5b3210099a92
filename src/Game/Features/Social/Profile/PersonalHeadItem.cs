namespace Lantern.Game.Features.Social;

/// <summary>One portrait; a tap asks the server for it.</summary>
public class PersonalHeadItem : Component
{
    public const string personalHeadItem = "personalHeadItem@01";

    [Bound] public Picture m_head = null!;
    [Bound] public Node m_worn = null!;

    private int _id;

    public void Init(int id) => (_id, m_head.Name, Node.Name) = (id, PersonalInfo.Portraits[id], "portrait" + id);

    [Op]
    public void Btn_OnHead()
    {
        PersonalShowVo.Instance.m_head = _id;
        DispatchMethod.dispatchEvent(SocialEvents.CS_ChangePicture, _id);
    }

    protected override void OnFrame() => m_worn.Shown = m_head.Name == PersonalShowVo.Instance.Info.Portrait;
}
