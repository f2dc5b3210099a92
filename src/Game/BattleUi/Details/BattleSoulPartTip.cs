namespace Lantern.Game.BattleUi;

/// <summary>
/// Beside the player's details: the soul weapon in use, with its star, everyday skill, marks and effect; before one is awake,
/// the weapon in hand and what it gives.
/// </summary>
public class BattleSoulPartTip : Component
{
    public const int MAXSOULSTAMP = 5;

    private const int StarText = 10000135, SkillText = 10000136, FirstStampText = 10000138, EffectText = 10000143, LockedText = 10000149;
    private const float LockedAlpha = 0.55f, WeaponsHead = 168;

    [Bound] public Picture ItemIcon = null!;
    [Bound] public Label soulName = null!, soulLevel = null!, soulCDLabel = null!, skillDes = null!, basicEff = null!;
    [Bound] public List<Label> soulStamps = [];

    /// <summary>All that stands on the panel, and the part of it that only a soul weapon fills.</summary>
    [Bound] public Node content = null!, soulOnly = null!;

    [Bound] public Grid weaponAttrs = null!;
    [Bound] public EquipAttrItem weaponAttr = null!;

    /// <summary>Shows a soul at the player's star, or at the highest if it is a lent one. Answers how many marks are listed.</summary>
    public int Init(SoulVo soulVo, bool isFull)
    {
        var souls = WeaponSoulVo.Instance;
        if (soulVo.soulDB is not { } row || souls.GetStarInfo(row.id, souls.ShownStar(isFull)) is not { } star) return 0;
        (ItemIcon.Name, soulName.Text) = (row.Image01, soulVo.Name);
        soulLevel.SetText(StarText, 0, star.Star);
        if (SkillSystem.getInstance.getSkillDBNodeBySkillId(star.NormalAt) is { } skill)
            skillDes.SetText(SkillText, 0, SkillIcon.DescriptionOf(skill));
        var inFight = RoleProbe.Instance.ccLeader is { } drummer && drummer.Alive() ? drummer.getMySkillBase(star.WeaSoSkill) : null;
        SetSkillCD((SkillSystem.getInstance.getSkillDBNodeBySkillId(star.WeaSoSkill)?.skillCD ?? 0) / (inFight?.mTimeScale ?? 1));
        basicEff.SetText(EffectText, 0, this.GetText(row.BasicEffTxt));

        var (owned, opensAt) = (star.ArrStampID, souls.StampLock(row.id));
        foreach (var (index, label) in soulStamps.Index())
        {
            var stamp = index < owned.Count ? ConfigManager.Instance.GetWeaponSoulStampDBNode(owned[index]) : null;
            var text = stamp != null ? this.GetText(stamp.UnlockTxt) : this.GetText(LockedText, 0, opensAt.ElementAtOrDefault(index));
            label.SetText(FirstStampText + index, 0, text);
            label.Alpha = stamp != null ? 1 : LockedAlpha;
        }
        return MAXSOULSTAMP;
    }

    /// <summary>How often the weapon's own card strikes.</summary>
    public void SetSkillCD(float seconds) =>
        soulCDLabel.Text = seconds > 0 ? DisplayLanguage.Pick($"{seconds:0.#}秒一次", $"Every {seconds:0.#} s") : "";

    public void Init(EquipInfo weapon)
    {
        soulOnly.Shown = false;
        ItemIcon.Image = GoodsLook.Icon(weapon.m_ItemDBNode!);
        (soulName.Text, soulLevel.Text) = (GoodsLook.Name(weapon), DisplayLanguage.Pick("手中兵器", "In hand"));
        EquipAttrItem.RefreshBaseAttrs(weapon.GetBaseAttrs(false), weaponAttrs.Node, weaponAttr);
        weaponAttrs.LayOut();

        var (panel, height) = (Node.Get<Picture>()!, WeaponsHead + weaponAttrs.Cell.Y * weaponAttrs.Node.Children.Count);
        content.Position -= Vector3.UnitY * (panel.Height - height) / 2;
        panel.Height = height;
    }
}
