namespace Lantern.Game.Features.Army;

/// <summary>All about one unit, with arrows to the other kinds that are owned, or to those that are not.</summary>
public class MercenaryTipsView : UIBaseView
{
    public const string PATH = "MercenaryTipsView@1";

    private const int VirtuesText = 9040;

    [Bound] public MercenaryStand m_Stand = null!;
    [Bound] public MercenarySkills m_Skills = null!;
    [Bound] public List<Label> m_AttrNames = [], m_AttrValues = [];
    [Bound] public Label m_LabelVirtues = null!, m_LabelIntroductionDes = null!;

    public BattleQueueBaseVO m_BQBaseVO = null!;

    public MercenaryTipsView() => m_UIBaseType = UIBaseType.PartnerInfoPanel;

    private static BattleQueueVo Store => BattleQueueVo.Instance;

    public static void Open(BattleQueueBaseVO unit) => UIManager.Instance.OpenPanel(PATH, unit);

    [Op]
    public void SetChangeMercenary(int step)
    {
        var type = m_BQBaseVO.isHero ? IllustratedHandbookType.Hero : IllustratedHandbookType.NPC;
        var units = m_BQBaseVO.isServerData ? Store.GetHasOrMaxPowerVOList(type) : Store.GetNoHasVOList(type);
        if (units.Count > 0) Show(units[(units.FindIndex(unit => unit.sID == m_BQBaseVO.sID) + step + units.Count) % units.Count]);
    }

    [Op] public void OnClickOriglBtn() => Tips.CreateSourceTips(m_BQBaseVO.sID);

    [Op]
    public void OnClickGradeBtn() => AppraiseVO.Instance.OpenAppraiseModel(m_BQBaseVO.monsterDBNode!.evaluate,
        m_BQBaseVO.isHero ? AppraiseVO.AppraiseType.Hero : AppraiseVO.AppraiseType.Mercenary);

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(PATH);

    protected override void OnInit()
    {
        if (_data is not BattleQueueBaseVO unit) return;
        Listen(ArmyEvents.UpdateSingleData, _ => InitUI());
        Show(unit);
    }

    private void Show(BattleQueueBaseVO unit)
    {
        m_BQBaseVO = unit;
        InitUI();
        if (!unit.isServerData) return;
        if (unit.isHero) Store.CS_GetHeroInfo(unit.ID);
        else Store.CS_GetSoldierInfo(unit.ID);
    }

    private void InitUI()
    {
        var unit = m_BQBaseVO;
        m_Stand.Show(unit);
        m_Skills.Show(unit);
        foreach (var (index, type) in BattleQueueBaseVO.AttrTypes.Index())
            (m_AttrNames[index].Text, m_AttrValues[index].Text) = (GamePropName.GetAttrName(type), ValueText(type));
        m_LabelIntroductionDes.Text = this.GetText(unit.monsterDBNode!.storyID);
        int[] virtues = unit is BattleQueueNPCVO soldier ? [soldier.justice, soldier.hope, soldier.brave] : [];
        m_LabelVirtues.Text = string.Join("    ", virtues.Select((value, part) => $"{this.GetText(VirtuesText, part)} {value}"));
    }

    private string ValueText(AttrType type) => m_BQBaseVO.GetAttrValue(type) switch
    {
        var amount when type <= AttrType.ROLE_DF => $"{amount:0}",
        0 when m_BQBaseVO is { isServerData: false, isHero: false } => "???%",
        var rate => $"{rate * 100:0.00}%",
    };
}
