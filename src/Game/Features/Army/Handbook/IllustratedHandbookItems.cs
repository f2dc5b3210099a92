namespace Lantern.Game.Features.Army;

/// <summary>Two kinds side by side in the handbook, each with the way to train it or to find it.</summary>
public class IllustratedHandbookItems : Component
{
    public const string ITEM_PATH_HeroItems = "IllustratedHandbookHeroItems@1", ITEM_PATH_NPCItems = "IllustratedHandbookNPCItems@1";

    private const int TrainText = 9011, FindText = 9005;

    [Bound] public List<BattleQueueItemBase> m_ListItem = [];
    [Bound] public List<Node> m_Entries = [];
    [Bound] public List<Label> m_LabelStories = [], m_LabelNums = [];
    [Bound] public Label m_ButtonName1 = null!, m_ButtonName2 = null!;

    private BattleQueueBaseVO m_Vo1 = null!;
    private BattleQueueBaseVO? m_Vo2;

    /// <summary>Either both units are owned, or neither is.</summary>
    /// <param name="second">Null if the list ends with half a row.</param>
    public void SetDate(BattleQueueBaseVO first, BattleQueueBaseVO? second)
    {
        (m_Vo1, m_Vo2) = (first, second);
        SetItem(0, first);
        SetItem(1, second);
        SetButtonName();
    }

    [Op] public void OnClickHeadIcon1() => OpenMercenaryTipsView(m_Vo1);

    [Op] public void OnClickHeadIcon2() => OpenMercenaryTipsView(m_Vo2!);

    [Op] public void OnClickIntensifyBtn1() => OpenIntensifyView(m_Vo1);

    [Op] public void OnClickIntensifyBtn2() => OpenIntensifyView(m_Vo2!);

    private static void OpenMercenaryTipsView(BattleQueueBaseVO unit)
    {
        MercenaryModel.UnitPower = 0;
        MercenaryTipsView.Open(unit);
    }

    private void SetButtonName() => m_ButtonName1.Text = m_ButtonName2.Text = this.GetText(m_Vo1.isServerData ? TrainText : FindText);

    private void SetItem(int place, BattleQueueBaseVO? unit)
    {
        m_Entries[place].Shown = unit != null;
        if (unit == null) return;
        m_ListItem[place].SetDate(unit);
        m_LabelStories[place].Text = this.GetText(unit.monsterDBNode!.storyID);

        // Only soldiers show a number: of each kind of partner, one is listed for all.
        m_LabelNums[place].Text = !unit.isHero && BattleQueueVo.Instance.GetNumByIDs(unit.sID) is > 0 and var owned
            ? DisplayLanguage.Pick($"有{owned}名", $"You have {owned}") : "";
    }

    private static void OpenIntensifyView(BattleQueueBaseVO unit)
    {
        if (unit.isServerData) BattleQueueItemBase.OpenOwnScreen(unit);
        else Tips.CreateSourceTips(unit.sID);
    }
}
