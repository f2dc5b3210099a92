namespace Lantern.Game.BattleUi;

/// <summary>Lists the skills and ultimates that the player owns, to choose the ultimate from.</summary>
public class SpecialSkillView : UIBaseView
{
    public const string PATH = "SpecialSkillView@1";

    private const string ItemTemplate = "SpecialSkillItem@01";
    private const int NoSkillText = 60013;

    /// <summary>Listed only while the spirit that grants it is worn.</summary>
    private const int SpiritsOwnSkill = 1000101;

    [Bound] public Grid m_UIGrid = null!;
    [Bound] public Label m_LabelDesTitle = null!, m_LabelDes = null!;

    private SkillItem? m_SelectItem;

    public SpecialSkillView() => m_UIBaseType = UIBaseType.PartnerInfoPanel;

    private static List<SpiritDBNode> Spirits => ConfigManager.Instance.GetSpiritInfoDENodeAll().GetValueOrDefault(0, []);

    public void InitUI()
    {
        foreach (var old in m_UIGrid.Node.Children) old.Destroy();
        m_SelectItem = null;
        (m_LabelDesTitle.Text, m_LabelDes.Text) = ("", this.GetText(NoSkillText));
        if (RoleManager.Instance.entity is not { } player) return;

        var current = BattleQueueVo.Instance.m_BigSkillID is > 0 and var chosen ? chosen : player.getBigSkill();
        var won = ColumnText.Ints(player.GetAttrValueFromString("PLAYER_ULTIMATES"), ",");
        var owned = player.getSkillsList().Union(won).Union([current]).Where(id => id > 0)
            .Where(id => id != SpiritsOwnSkill || IsGrantedByWornSpirit(id));
        foreach (var (place, skill) in SkillSystem.getInstance.GetSkillDBNodes(owned).OfType<SkillDBNode>().Index())
        {
            var item = MakeItem(place, skill);
            if (place == 0 || skill.Id == current) OnClickSkillItem(item.Node);
        }
        m_UIGrid.LayOut();
    }

    public void OnClickSkillItem(Node tapped)
    {
        if (tapped.Get<SkillItem>() is not { m_SkillDBNode: { } skill } item) return;
        (m_SelectItem = item).SetSelectState(true);
        (m_LabelDesTitle.Text, m_LabelDes.Text) = ($"[FEBE22]{SkillIcon.NameOf(skill)}[-]", SkillIcon.DescriptionOf(skill));
    }

    [Op]
    public void OnUseButton()
    {
        if (m_SelectItem?.m_SkillDBNode is { } skill)
        {
            BattleQueueVo.Instance.CS_SetBigSkill(skill.Id);
            DispatchMethod.dispatchEvent(BattleUiEvents.UpdateQuality, m_SelectItem.quality);
        }
        OnClose();
    }

    [Op]
    public override void OnClose()
    {
        UIManager.Instance.ClosePanel(PATH);
        DispatchMethod.dispatchEvent(ArmyEvents.REMOVE_BATTLEQUEUE_CHILD_VIEW, PATH);
    }

    protected override void OnInit() => InitUI();

    private static bool IsGrantedByWornSpirit(int skillId) =>
        BagVo.Instance.m_SpiritSlotVOList.Values.Any(worn => Spirits.Exists(row => row.id == worn.goodsID && row.skillId == skillId));

    private SkillItem MakeItem(int place, SkillDBNode skill)
    {
        var item = ResourcesManager.Load(ItemTemplate)!.Get<SkillItem>()!;
        item.Node.Put(m_UIGrid.Node);
        item.Node.Name = $"SpecialSkillItem_{place}";
        item.Node.Need<Listener>().onClick = OnClickSkillItem;
        item.SetData(skill);
        item.quality = Spirits.FindLast(spirit => spirit.skillId == skill.Id)?.quality ?? item.quality;
        return item;
    }
}
