namespace Lantern.Game.Features.Social;

/// <summary>The players on the blacklist, each with a button to remove it.</summary>
public class PersonalBlackList : PersonalBase
{
    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public Node m_nobody = null!;

    protected override void RegistEvent() => Listen(SocialEvents.PersonalBlackListUI_UPDATE, _ => OnUI_Uptade());

    protected override void OnInit() => OnUI_Uptade();

    private void OnUI_Uptade()
    {
        var blocked = FriendModuleVo.Instance.GetBlackList();
        m_loopPool.Show(blocked);
        m_nobody.Shown = blocked.Count == 0;
    }
}

/// <summary>Somebody on the blacklist; the button takes the name off.</summary>
public class BlackList : PoolItemBase
{
    [Bound] public Label m_name = null!;
    [Bound] public Picture m_online = null!;

    private BlackListInfo _info = null!;

    public override void SetInit(object obj)
    {
        _info = (BlackListInfo)obj;
        (m_name.Text, m_online.Name) = (Contenders.Name(_info.name), _info.onLine ? "online" : "offline");
    }

    [Op]
    public void Btn_Remove() =>
        DispatchMethod.dispatchEvent(SocialEvents.CS_AddRemoveBlack, new object[] { _info.roleSID, 0, _info.name });
}
