namespace Lantern.Game.Features.SoulMaster;

/// <summary>Celebrates the new star with what it gave the soul whose id it is opened with.</summary>
public class WeaponSoulSuccessStarUp : ComparisonStar
{
    protected override void OnAwake() => m_UIBaseType = UIBaseType.WeaponSoulSuccessStarUp;

    protected override void OnInit()
    {
        Compare((int)_data!, WeaponSoulVo.Instance.SystemStar);
        Celebrate("soulweapons_starup_01_001");
    }
}
