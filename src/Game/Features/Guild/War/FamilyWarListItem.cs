namespace Lantern.Game.Features.Guild;

/// <summary>A seat of a war team, in the lobby and on the screens before and after a fight.</summary>
public class FamilyWarListItem : UIBasePanel
{
    private const int PowerText = 9023;

    [Bound] public Picture m_Icon = null!, m_post = null!;
    [Bound] public Label m_roleName = null!, m_level = null!, m_seat = null!;
    [Bound] public Node m_empty = null!, m_ready = null!, m_kick = null!, m_lineUp = null!, m_turn = null!;
    [Bound] public Picture m_vip = null!;

    private GuildWarListInfo? _seat;
    private int _position;

    public void SetInit(GuildWarListInfo? seat, int position)
    {
        (_seat, _position) = (seat, position);
        ShowPost(position);
        (m_Icon.Name, m_roleName.Text) = seat == null ? ("", "") : (PersonalInfo.PortraitOf(seat.icon), colour.Member(seat.name, seat.sId));
        m_level.Text = seat == null ? "" : seat.level > 0 ? $"Lv{seat.level}" : $"{this.GetText(PowerText)} {seat.totalBattle}";
        (m_empty.Shown, m_ready.Shown) = (seat == null, seat?.isReady == true);
        m_vip.Name = seat is { vip: > 0 } ? $"Vip{seat.vip}" : "";
        m_lineUp.Shown = seat is { level: > 0 } && CommonFunction.IsMyId(seat.sId);
        m_kick.Shown = seat is { sId: not 0 } && FamilyVo.Instance.IsCaptain && position != GuildWarListInfo.CaptainsPosition;
    }

    /// <summary>Shows one who has come to the fight.</summary>
    public void SetInit(Entity leader, int position)
    {
        ShowPost(position);
        (m_Icon.Name, m_roleName.Text) =
            (PersonalInfo.PortraitOf(leader.GetAttrValue(PropIDType.PLAYER_PICTUREID)), Contenders.Name(leader.GetAttrValueFromString(PropIDType.ROLE_NAME)));
        m_level.Text = $"{this.GetText(PowerText)} {leader.GetAttrValue(PropIDType.ROLE_FIGHT)}";
        m_turn.Shown = leader.GetAttrValue(PropIDType.PLAYER_IS_GUILD_WAR_FIGHTING) == 1;
        m_empty.Shown = false;
    }

    /// <summary>Before and after a fight, the own team's cards are blue and the others red.</summary>
    public void Colour(bool isOwn) => Node.Get<Picture>()!.Name = isOwn ? "frame_blue" : "frame_red";

    private void ShowPost(int position) => (m_post.Name, m_seat.Text) =
        ($"{(GuildWarListType)(GuildWarListInfo.CaptainsPosition - position)}", GuildWarListInfo.SeatName(position));

    [Op] public void OnLineUp() => ModulesManager.Instance.OpenPanel(ArmyEvents.Add_BattleQueueModel, saveName: "");

    [Op]
    public void OnClick()
    {
        if (_seat == null && FamilyVo.Instance.IsCaptain) GuildScreens.Open<FamilyWarAllPage>(_position);
    }

    [Op] public void OnKick() => GuildScreens.Raise(GuildEvents.CS_Request_KickOutTeam, _seat!.sId);
}
