namespace Lantern.Game.Features.HeroRoom;

/// <summary>What a hero is good at: three meters, the profession, and the skills.</summary>
public class HeroDetailInfo : Component
{
    private const int FirstMeterName = 9911, TradesText = 120011;

    [Bound] public Grid m_SkillGrid = null!;
    [Bound] public Label m_SkillName = null!, m_SkillDes = null!, m_Properties = null!;
    [Bound] public List<Label> m_MeterNames = [], m_MeterNumbers = [];
    [Bound] public List<Slider> m_Meters = [];

    public BattleQueueHeroVO? heroVo;

    public void SetData(BattleQueueHeroVO? hero)
    {
        heroVo = hero;
        InitUI();
    }

    public void InitUI()
    {
        if (heroVo?.monsterDBNode is not { } row) return;
        foreach (var (index, name) in m_MeterNames.Index()) name.SetText(FirstMeterName + index);
        foreach (var (index, value) in (row.getattrShow() ?? []).Take(m_Meters.Count).Index())
            (m_Meters[index].Value, m_MeterNumbers[index].Text) = (value / 100f, $"{value}");
        m_Properties.Text = $"[b]{(Content.English ? this.GetText(TradesText, row.vocationType - 1) : row.properties)}";

        foreach (var old in m_SkillGrid.Node.Children.ToList()) old.DestroyNow();
        foreach (var (index, skill) in heroVo.getRealSkills().Index())
        {
            var cell = GoodsLook.Make<SkillItem>(SkillItem.ITEM_PATH, m_SkillGrid.Node);
            cell.SetData(skill);
            cell.Node.Need<Listener>().onClick = _ => OnClickSkillItem(cell);
            if (index == 0) OnClickSkillItem(cell);
        }
        m_SkillGrid.LayOut();
    }

    [Op]
    public void OnClickHeroDetailInfo()
    {
        if (heroVo == null) return;
        MercenaryModel.UnitPower = 1;
        MercenaryTipsView.Open(heroVo);
    }

    private void OnClickSkillItem(SkillItem cell)
    {
        cell.SetSelectState(true);
        if (cell.m_SkillDBNode is { } skill)
            (m_SkillName.Text, m_SkillDes.Text) = (SkillIcon.NameOf(skill), SkillIcon.DescriptionOf(skill));
    }
}

/// <summary>Whenever it is shown, the wardrobe's detail page goes back to its top.</summary>
public class HeroCkeckDetailAble : Component
{
    protected override void OnShown() => DispatchMethod.dispatchEvent(HeroRoomEvents.UI_UpdateHeroDetailPanel);
}
