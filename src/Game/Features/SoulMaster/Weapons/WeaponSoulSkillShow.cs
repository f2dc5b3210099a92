namespace Lantern.Game.Features.SoulMaster;

/// <summary>One skill of a soul weapon as it is, and at its next level. Its data is a <see cref="SoulSkillInfo"/>.</summary>
public class WeaponSoulSkillShow : UIBaseView
{
    /// <summary>The values of <see cref="SoulSkillInfo.Type"/>.</summary>
    public const int Ordinary = 0, Attached = 1;

    private const int AtStarText = 11500055;

    [Bound] public SkillIcon m_OldSkill = null!, m_NewSkill = null!;
    [Bound] public Label m_UpTips = null!;
    [Bound] public Node m_NextSkill = null!, m_AtTop = null!;

    [Op] public void OnClick() => Node.Destroy();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.WeaponSoulSkillShow;

    protected override void OnInit()
    {
        if (_data is not SoulSkillInfo(var soulId, var type, var isFull)) return;
        var (souls, star) = (WeaponSoulVo.Instance, WeaponSoulVo.Instance.ShownStar(isFull));
        var nextStar = (type == Ordinary ? souls.OrdinarySkillLock(soulId) : souls.AttachSkillLock(soulId)).Find(rise => rise > star);
        m_OldSkill.Init(SkillAt(star));
        (m_NextSkill.Shown, m_AtTop.Shown) = (nextStar != 0, nextStar == 0);
        if (nextStar == 0) return;
        m_NewSkill.Init(SkillAt(nextStar));
        m_UpTips.SetText(AtStarText, 0, nextStar);

        int SkillAt(int target) => souls.GetStarInfo(soulId, target) is { } row ? type == Ordinary ? row.NormalAt : row.WeaSoSkill : 0;
    }
}
