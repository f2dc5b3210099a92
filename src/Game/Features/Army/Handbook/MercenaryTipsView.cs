namespace Lantern.Game.Features.Army;

/// <summary>All about one unit. If it is owned, the arrows lead to the other kinds that are; if not, to the others that are not.</summary>
public class MercenaryTipsView : UIBaseView
{
    public const string PATH = "MercenaryTipsView@1";

    [Bound] public MercenaryStand m_Stand = null!;
    [Bound] public MercenarySkills m_Skills = null!;
    [Bound] public List<Label> m_AttrNames = [];
    [Bound] public Label m_LabelLife = null!, m_LabelAttack = null!, m_LabelDef = null!;
    [Bound] public Label m_LabelParry = null!, m_LabelBrokenParry = null!, m_LabelParryStrength = null!;
    [Bound] public Label m_LabelCrit = null!, m_LabelCritReduce = null!, m_LabelCritStrength = null!;
    [Bound] public Label m_LabelHurtAdd = null!, m_LabelHurtReduce = null!;
    [Bound] public Label m_LabeJustice = null!, m_LabeHope = null!, m_LabeBrave = null!, m_LabelIntroductionDes = null!;

    /// <summary>The attributes for how far blows throw in relayed fights (Push, Ram …), each with its explanation.</summary>
    [Bound] public List<Label> ListLabel = [];
    [Bound] public Grid m_labelTabel = null!, m_attrTabel = null!;
    [Bound] public Node m_throws = null!;

    private const int ThrowTexts = 3001;
    private const string Nothing = "0.00%";

    public BattleQueueBaseVO m_BQBaseVO = null!;

    // The kinds that the arrows lead through.
    private List<BattleQueueBaseVO>? listVO;

    public MercenaryTipsView() => m_UIBaseType = UIBaseType.PartnerInfoPanel;

    private static BattleQueueVo Store => BattleQueueVo.Instance;

    public static void Open(BattleQueueBaseVO unit) => UIManager.Instance.OpenPanel(PATH, unit);

    [Op] public void OnClickLastButton() => SetChangeMercenary(-1);

    [Op] public void OnClickNextButton() => SetChangeMercenary(1);

    private void SetChangeMercenary(int step)
    {
        SetData(listVO![(listVO.FindIndex(unit => unit.sID == m_BQBaseVO.sID) + step + listVO.Count) % listVO.Count]);
        m_attrTabel.Node.Above<Scroller>()!.ToStart();
    }

    private void ListKinds()
    {
        var type = m_BQBaseVO.isHero ? IllustratedHandbookType.Hero : IllustratedHandbookType.NPC;
        listVO = m_BQBaseVO.isServerData ? Store.GetHasOrMaxPowerVOList(type) : Store.GetNoHasVOList(type);
        m_Stand.previous.Shown = m_Stand.next.Shown = listVO.Exists(unit => unit.sID != m_BQBaseVO.sID);
    }

    [Bound] public Node btnSource = null!;

    [Op] public void OnClickOriglBtn() => Tips.CreateSourceTips(m_BQBaseVO.sID);

    [Op]
    public void OnClickGradeBtn() => AppraiseVO.Instance.OpenAppraiseModel(m_BQBaseVO.monsterDBNode!.evaluate,
        m_BQBaseVO.isHero ? AppraiseVO.AppraiseType.Hero : AppraiseVO.AppraiseType.Mercenary);

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(PATH);

    protected override void OnInit()
    {
        if (_data is not BattleQueueBaseVO unit) return;
        Listen(ArmyEvents.UpdateSingleData, _ => InitUI());
        SetData(unit);
        ListKinds();
    }

    private static void GetServerInfo(BattleQueueBaseVO unit)
    {
        if (unit.isHero) Store.CS_GetHeroInfo(unit.ID);
        else Store.CS_GetSoldierInfo(unit.ID);
    }

    private void SetData(BattleQueueBaseVO unit)
    {
        m_BQBaseVO = unit;
        InitUI();
        if (unit.isServerData) GetServerInfo(unit);
    }

    private void InitUI()
    {
        var unit = m_BQBaseVO;
        m_Stand.Show(unit);
        btnSource.Shown = !unit.IsOwnFigure;
        m_Skills.Show(unit);
        SetAttrs();
        SetThrows();
        SetVirtue(m_LabeJustice, 0, (unit as BattleQueueNPCVO)?.justice);
        SetVirtue(m_LabeHope, 1, (unit as BattleQueueNPCVO)?.hope);
        SetVirtue(m_LabeBrave, 2, (unit as BattleQueueNPCVO)?.brave);
        m_LabelIntroductionDes.Text = this.GetText(unit.monsterDBNode!.storyID);
    }

    private void SetAttrs()
    {
        (Label Value, AttrType Type)[] lines =
        [
            (m_LabelLife, AttrType.ROLE_MAX_HP), (m_LabelAttack, AttrType.ROLE_AT), (m_LabelDef, AttrType.ROLE_DF),
            (m_LabelCrit, AttrType.ROLE_CRI), (m_LabelCritReduce, AttrType.ROLE_CRI_DF), (m_LabelCritStrength, AttrType.ROLE_ADD_CRI),
            (m_LabelHurtAdd, AttrType.ROLE_ADD_AT), (m_LabelHurtReduce, AttrType.ROLE_ADD_DF),
            (m_LabelParry, AttrType.ROLE_PARRY), (m_LabelBrokenParry, AttrType.ROLE_PARRY_DF),
            (m_LabelParryStrength, AttrType.ROLE_PARRYPOWER),
        ];
        foreach (var (index, (value, type)) in lines.Index())
        {
            m_AttrNames[index].Text = GamePropName.GetAttrName(type);
            value.Text = (type <= AttrType.ROLE_DF ? $"{m_BQBaseVO.GetAttrValue(type):0}" : SetPercentValue(type))
                + UpdateEqupStonNum(type);
            value.Node.Parent!.Shown = value.Text != Nothing;
        }
        m_attrTabel.LayOut();
    }

    private void SetThrows()
    {
        foreach (var (place, label) in ListLabel.Index())
        {
            var rate = m_BQBaseVO.GetAttrValue(AttrType.ROLE_ATT_HEAL + place);
            label.Node.Shown = rate != 0;
            label.Text =
                $"[A5482A]{this.GetText(ThrowTexts + 2 * place)}[-]\n{this.GetText(ThrowTexts + 2 * place + 1, 0, $"{rate * 100:0}%")}";
        }
        m_labelTabel.LayOut();
        m_throws.Shown = ListLabel.Exists(label => label.Node.Shown);
        m_throws.Position = new Vector3(0, m_attrTabel.Node.Position.Y
            - (m_AttrNames.Count(name => name.Node.Parent!.Shown) + 0.5f) * m_attrTabel.Cell.Y, 0);
    }

    // Heroes have no virtues.
    private void SetVirtue(Label label, int part, int? value) =>
        label.Text = value == null ? "" : $"{this.GetText(TeamAttributeTotalView.VirtuesText, part)} {value}";

    private string SetPercentValue(AttrType type) => m_BQBaseVO.GetAttrValue(type) switch
    {
        0 when m_BQBaseVO is { isServerData: false, isHero: false } => "???%",
        var rate => $"{rate * 100:0.00}%",
    };

    /// <summary>On a page opened from the dressing room: the share that the lamps and stones there add to the attribute.</summary>
    private static string UpdateEqupStonNum(AttrType type) =>
        MercenaryModel.UnitPower != 1 || Store.UpdateHeroPower.GetValueOrDefault(type) is not (> 0 and var share) ? ""
            : $" [2E7D4F](+{share * 100:0.##}%)[-]";
}
