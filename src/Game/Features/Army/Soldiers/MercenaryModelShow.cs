namespace Lantern.Game.Features.Army;

/// <summary>Presents the soldier that a merge has brought. A tap leads on to the goods that came with it.</summary>
public class MercenaryModelShow : UIBaseView
{
    public const string ITEM_PATH = "MercenaryModelShow@01";

    [Bound] public Picture m_IconModel = null!, m_IconQuality = null!;
    [Bound] public Label m_LabelModelName = null!, m_LabelStory = null!;

    public MercenaryModelShow() => m_UIBaseType = UIBaseType.PartnerInfoPanel;

    [Op]
    public void OnClick()
    {
        CloseView();
        if (BattleQueueVo.Instance.newGoodsDic.Count > 0) UIManager.Instance.OpenPanel(MercenaryGoodsShow.ITEM_PATH);
    }

    protected override void OnInit()
    {
        if (_data is not int Model_ID || BattleQueueVo.Instance.GetBattleQueueBaseVO(Model_ID) is not { monsterDBNode: { } row } soldier)
            return;
        (m_IconModel.Name, m_LabelModelName.Text, m_LabelStory.Text) = ($"{row.modelID}", soldier.Name, this.GetText(row.storyID));
        m_IconQuality.Name = row.QualitySign;
        BattleResultPanel.PlaySound("Gethero");
    }
}
