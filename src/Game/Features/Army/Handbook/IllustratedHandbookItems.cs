namespace Lantern.Game.Features.Army;

/// <summary>One kind in the handbook, with the way to train it or to find it.</summary>
public class IllustratedHandbookItems : Component
{
    private const int TrainText = 9011, FindText = 9005;

    [Bound] public BattleQueueItemBase m_Card = null!;
    [Bound] public Label m_LabelStory = null!, m_ButtonName = null!;

    /// <param name="unit">None for a place that stays free.</param>
    public void SetDate(BattleQueueBaseVO? unit)
    {
        Node.Shown = unit != null;
        if (unit == null) return;
        m_Card.SetDate(unit);
        m_Card.onTap = MercenaryTipsView.Open;
        m_LabelStory.Text = this.GetText(unit.monsterDBNode!.storyID);
        m_ButtonName.Text = this.GetText(unit.isServerData ? TrainText : FindText);
    }

    [Op]
    public void OpenIntensifyView()
    {
        var unit = m_Card.m_BQBaseVO!;
        if (!unit.isServerData)
        {
            Tips.CreateSourceTips(unit.sID);
        }
        else if (unit.isHero)
        {
            if (HeroPanel.TryOpen(unit, ArmyEvents.Remove_IllustratedhandbookView, ArmyEvents.Add_IllustratedhandbookView)) return;
            ModulesManager.Instance.ClearSavePanel();
            DispatchMethod.dispatchEvent(ArmyEvents.Remove_IllustratedhandbookView);
            UIManager.Instance.OpenPanel(unit.IsOwnFigure ? "CharacterPanel@01" : "PartnerListPanel@02");
        }
        else
        {
            MercenaryIntensify.selectBattleQueueNPCVO = unit;
            ModulesManager.Instance.OpenPanel(
                ArmyEvents.OPEN_MERCENARY_VIEW, ArmyEvents.Remove_IllustratedhandbookView, ArmyEvents.Add_IllustratedhandbookView);
        }
    }
}
