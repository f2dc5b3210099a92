namespace Lantern.Game.Features.Partners;

/// <summary>The page of the current partner, owned or not: who it is, what it can do, and the buttons to read more.</summary>
public abstract class PartnerPage : PartnerBaseInfoPanel
{
    [Bound] public Label labelLevel = null!, labelAttack = null!;
    [Bound] public List<SkillIcon> skills = [];
    [Bound] public SkillIcon knack = null!;
    [Bound] public Node btnLast = null!, btnNext = null!;
    [Bound] public RedPointItem storyBadge = null!;

    protected PartnerPage() => _partnerPortraitDir = UIConfig.PartnerPortrait_InfoPanel;

    protected static PartnerInfo Partner => Roster.CurrentPartner;

    [Op] public void OnClickLast() => Turn(-1);
    [Op] public void OnClickNext() => Turn(1);
    [Op] public void OnClickStory() => UIManager.Instance.OpenPanel(UIConfig.PartnerStoryPanel, Partner.goodsID);
    [Op] public void OnClickSkill() => UIManager.Instance.OpenPanel(UIConfig.PartnerSkillPanel);
    [Op] public void OnReInit() => RefreshPanel();

    [Op]
    public void OnClickFinalAttr() =>
        UIManager.Instance.OpenPanel(UIConfig.PartnerAttrPanel, PartnerViewUtility.GetFinalAttrs(Partner.InTheArmy()));

    /// <summary>The entry so many steps from a place, going round at the ends; from place -1 (not listed), the first or the last.</summary>
    protected static T Beside<T>(List<T> entries, int place, int step) =>
        entries[place < 0 && step < 0 ? entries.Count - 1 : (place + step + entries.Count) % entries.Count];

    /// <summary>Makes the next or the previous partner the current one.</summary>
    protected abstract void OnClickLastOrNext(int step);

    protected override void OnInit()
    {
        foreach (var skill in skills.Append(knack)) (skill.ClickReceiver, skill.ClickEvent) = (Node, nameof(OnClickSkill));
        RefreshPanel();
    }

    protected virtual void RefreshPanel()
    {
        RefreshBaseInfo();
        var fighter = Partner.InTheArmy();
        labelLevel.Text = $"{fighter.level}";
        labelAttack.Text = PartnerViewUtility.AttackOf(fighter);
        foreach (var (icon, skillId) in skills.Zip(ColumnText.Ints(fighter.LevelRow()?.skillIds ?? "", ","))) icon.Init(skillId);
        knack.Init(UnitKnack.OfPartner(fighter.partnerID, fighter.star, fighter.level)[0]);
        storyBadge.InitData(Partner.goodsID);
    }

    private void Turn(int step)
    {
        OnClickLastOrNext(step);
        RefreshPanel();
    }
}
