namespace Lantern.Game.Features.Competition;

/// <summary>The card of a player on a board, with the army and a way to make friends.</summary>
public class RankLookAt : UIBaseView
{
    public const string Template = "RankLookAt@01";
    public const int NoGuildText = 9057;

    private const int NotYourselfText = 260014, ChatTexts = 250003;

    [Bound] public Picture head = null!;
    [Bound] public Label playerName = null!, level = null!, guild = null!;
    [Bound] public Grid army = null!;

    private int _roleId;
    private RankLookAtInfo _info = null!;

    public void Init(RankLookAtInfo info, IEnumerable<int> units)
    {
        (_roleId, head.Name, level.Text) = (info.roleSID, Contenders.Portrait(info.picture), Contenders.Level(info.lvl));
        _info = info;
        guild.Text = info.facName is "" or "null" ? this.GetText(NoGuildText) : info.facName;
        Contenders.ShowName(playerName, info.name, info.roleSID);
        Contenders.ShowArmy(army, units);
    }

    [Op]
    public void OnAddFriend()
    {
        if (CommonFunction.IsMyId(_roleId)) this.CreateTipsText(NotYourselfText);
        else DispatchMethod.dispatchEvent(SocialEvents.CS_ApplyFriend, _roleId);
    }

    [Op]
    public void OnWhisper()
    {
        if (CommonFunction.IsMyId(_roleId))
        {
            this.CreateTipsText(ChatTexts, 4);
            return;
        }
        CloseView();
        ChatSystemMoudle.Whisper(_roleId, _info.name, _info.picture);
    }

    public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.VipView;
}
