namespace Lantern.Game.Features.SoulMaster;

/// <summary>Celebrates the new star with what it gave the soul whose id it is opened with.</summary>
public class WeaponSoulSuccessStarUp : GrowthPage
{
    [Bound] public ComparisonStar m_ComparisonStar = null!;
    [Bound] public Picture weapon = null!;

    protected override Grid Lines => m_ComparisonStar.m_AttList;

    protected override void OnAwake() => m_UIBaseType = UIBaseType.WeaponSoulSuccessStarUp;

    protected override void OnInit()
    {
        m_ComparisonStar.SetData((int)_data!);
        weapon.Name = SoulVo.Of((int)_data!).soulDB?.Image01 ?? "";
        Celebrate("soulweapons_starup_01_001");
    }
}
