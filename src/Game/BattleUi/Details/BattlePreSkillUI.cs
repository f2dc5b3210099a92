namespace Lantern.Game.BattleUi;

/// <summary>A small popup about one skill; a tap anywhere closes it.</summary>
public class BattlePreSkillUI : UIBaseView
{
    [Bound] public SkillIcon skillIcon = null!;

    public static void Open(SkillDBNode skill) => UIManager.Instance.OpenPanel(UIConfig.BattlePartnerSkill, skill);

    [Op] public void OnClick() => UIManager.Instance.ClosePanel(UIConfig.BattlePartnerSkill);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TipsBattleDetail;

    protected override void OnInit() => skillIcon.Init(((SkillDBNode)_data!).Id);
}
