namespace Lantern.Game.Features.Partners;

/// <summary>Celebrates a level that broke through or changed a skill: first the numbers come in, then the skill.</summary>
public class PartnerLevelUpSuccessPanel : UIBaseView
{
    private const int TitleText = 11500015;
    private const float Pause = 0.3f, SkillSeconds = 0.35f;

    [Bound] public Label labelTitle = null!;
    [Bound] public StageFigure figure = null!;
    [Bound] public Grid gridAttrs = null!;
    [Bound] public PartnerSkillChange skillChange = null!;
    [Bound] public Node btnClose = null!;

    public PartnerLevelUpSuccessPanel() => m_UIBaseType = UIBaseType.PartnerLevelUpSuccessPanel;

    [Op]
    public void OnClick()
    {
        if (btnClose.Shown) Node.Destroy();
    }

    protected override void OnInit() => Run(Present(PartnerBagVo.Instance.CurrentPartner));

    private IEnumerator<Rest> Present(PartnerInfo partner)
    {
        btnClose.Shown = false;
        figure.Show(partner.partnerID);
        var (former, row) = (partner.LevelRow(-1), partner.LevelRow());
        labelTitle.Text = former is { isBreakConfig: true } ? DisplayLanguage.Pick("英灵突破", "Breakthrough") : this.GetText(TitleText);
        var gains = PartnerViewUtility.GetLevelUpAttrs(partner);
        PartnerChangedAttrItem.Fill(gridAttrs, gains, UIConfig.PartnerChangedAttrItemForLevelUp);
        gridAttrs.SetAlpha0();
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "partner_starup_01_001");
        yield return Rest.Seconds(Pause);
        yield return Rest.Seconds(gridAttrs.PlayTween() / 2);

        if (former != null && row != null && skillChange.Show(former, row) != PartnerSkillChangedState.None)
        {
            skillChange.Node.Scale = new Vector3(0.01f);
            skillChange.Node.ScaleTo(Vector3.One, SkillSeconds, Ease.OutBack);
            yield return Rest.Seconds(SkillSeconds);
        }
        btnClose.Shown = true;
    }
}
