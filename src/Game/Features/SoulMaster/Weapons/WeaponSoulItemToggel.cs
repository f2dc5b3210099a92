namespace Lantern.Game.Features.SoulMaster;

/// <summary>One soul weapon in the collection's list; grey until it is cast.</summary>
public class WeaponSoulItemToggel : UIBasePanel
{
    [Bound] public Picture m_WeaponIcon = null!;
    [Bound] public Label m_Name = null!;
    [Bound] public Node m_NotCast = null!, m_Cast = null!, m_Used = null!, m_SelectFrame = null!;
    [Bound] public RedPointItem m_Badge = null!;

    private SoulVo? curSoulVo;

    public void InitData(SoulVo soul)
    {
        (curSoulVo, Node.Name, m_Name.Text) = (soul, $"soul{soul.soulID}", soul.Name);
        UpdataItem();
    }

    public void SetToggleState(bool isSelected) => m_SelectFrame.Shown = isSelected;

    [Op] public void OnClickType() => DispatchMethod.dispatchEvent(SoulMasterEvents.CC_CHANGE_SOUL, curSoulVo?.soulID);

    protected override void RegistEvent()
    {
        Listen(SoulMasterEvents.CC_WEAPONSOUL_REDPOIN, _ => InitRedPoint());
        Listen(SoulMasterEvents.CC_UPDATA_VIEW_SOUL_STATE, _ => UpdataItem());
    }

    private void UpdataItem()
    {
        if (curSoulVo is not { } soul) return;
        (m_WeaponIcon.Name, m_WeaponIcon.Gray) = (soul.soulDB!.Image03, soul.soulState == SoulState.Not);
        (m_NotCast.Shown, m_Cast.Shown, m_Used.Shown) =
            (soul.soulState == SoulState.Not, soul.soulState == SoulState.Cast, soul.soulState == SoulState.Use);
        InitRedPoint();
    }

    private void InitRedPoint() => m_Badge.InitData(curSoulVo);
}
