namespace Lantern.Game.Features.SoulMaster;

/// <summary>What the next star gives the soul that it is opened with, what it costs, and the button that asks for it.</summary>
public class WeaponSoulStarUp : UIBaseView
{
    private const int TooFewText = 11500061;

    [Bound] public AscentStar m_AscentStar = null!;
    [Bound] public Picture m_Weapon = null!;

    private SoulVo m_SoulVo => (SoulVo)_data!;

    [Op]
    public void OnClickConfirm()
    {
        if (!WeaponSoulVo.Instance.CanStarUp)
        {
            this.CreateTipsText(TooFewText);
            return;
        }
        WeaponSoulVo.Instance.CS_SOUL_WEAPON_UP_STAR(m_SoulVo);
        CloseView(delayTime: 0);
    }

    [Op] public void OnClick() => CloseView(delayTime: 0);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.WeaponSoulStarUp;

    protected override void OnInit()
    {
        m_Weapon.Name = m_SoulVo.soulDB?.Image01 ?? "";
        m_AscentStar.SetData(m_SoulVo.soulID);
    }
}
