namespace Lantern.Game.Features.SoulMaster;

/// <summary>One soul weapon in the collection's list; grey until it is cast.</summary>
public class WeaponSoulItemToggel : Component
{
    [Bound] public Picture m_WeaponIcon = null!;
    [Bound] public Label m_Name = null!;
    [Bound] public Node m_NotCast = null!, m_Cast = null!, m_Used = null!, m_SelectFrame = null!;
    [Bound] public RedPointItem m_Badge = null!;

    private SoulVo? curSoulVo;

    public void InitData(SoulVo soul, bool isSelected)
    {
        (curSoulVo, Node.Name) = (soul, $"soul{soul.soulID}");
        (m_WeaponIcon.Name, m_WeaponIcon.Gray, m_Name.Text) = (soul.soulDB!.Image03, soul.soulState == SoulState.Not, soul.Name);
        (m_NotCast.Shown, m_Cast.Shown) = (soul.soulState == SoulState.Not, soul.soulState == SoulState.Cast);
        (m_Used.Shown, m_SelectFrame.Shown) = (soul.soulState == SoulState.Use, isSelected);
        m_Badge.InitData(soul);
    }

    [Op] public void OnClickType() => DispatchMethod.dispatchEvent(SoulMasterEvents.CC_CHANGE_SOUL, curSoulVo?.soulID);
}
