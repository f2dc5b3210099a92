namespace Lantern.Game.Features.SoulMaster;

/// <summary>The details of a weapon, and beside them the soul weapon that it carries.</summary>
public class WeaponEquipTipsPanel : BaseEquipInfoPanel
{
    private const int LevelText = 11000082, NameText = 11520058, OrdinaryText = 11520059, AttachedText = 11520060;

    [Bound] public Label labelWeaponSoulName = null!, labelAttrDesc = null!;
    [Bound] public Label labelSkillName = null!, labelSkillDesc = null!, labelEffectName = null!, labelEffectDesc = null!;
    [Bound] public Picture btnWeaponSoulTips = null!;

    private SoulVo? _weaponSoulVo;

    public override void RefreshPanel()
    {
        base.RefreshPanel();
        var souls = WeaponSoulVo.Instance;
        _weaponSoulVo = souls.CurrentEnableSoul;
        if (_weaponSoulVo?.soulDB is not { } row || souls.GetStarInfo(row.id, souls.SystemStar) is not { } star) return;
        (labelWeaponSoulName.Text, btnWeaponSoulTips.Name) = (this.GetText(NameText, 0, _weaponSoulVo.Name), row.Image01);
        labelAttrDesc.SetText(row.BasicEffTxt);
        ShowSkill(OrdinaryText, star.NormalAt, star.AttLv, labelSkillName, labelSkillDesc);
        ShowSkill(AttachedText, star.WeaSoSkill, star.SkillAttLv, labelEffectName, labelEffectDesc);
    }

    [Op]
    public void OnClickWeaponSoulTips()
    {
        if (_weaponSoulVo is { soulID: var id })
            UIManager.Instance.OpenPanel(UIConfig.WeaponSoulSuccessControl, new ShowSoulSkill(id, true));
    }

    private void ShowSkill(int text, int skillId, int level, Label name, Label description)
    {
        if (SkillSystem.getInstance.getSkillDBNodeBySkillId(skillId) is not { } skill) return;
        (name.Text, description.Text) =
            (this.GetText(text, 0, SkillIcon.NameOf(skill)) + this.GetText(LevelText, 0, level), SkillIcon.DescriptionOf(skill));
    }
}
