namespace Lantern.Game.Features.Army;

/// <summary>The page on which five spare soldiers become a new one.</summary>
public class MercenaryCompound : Component
{
    private const int Size = 5, m_QualityMaxValue = 5;
    private const float SendAfter = 2.9f, ReadyAfter = 3.9f;
    private const int SixthText = 150009, TooFewText = 150010, NoQualityText = 150013, FullText = 150016;
    private const int NobodyText = 1059, PassedOverText = 150021, NoBetterText = 150022, TrainedText = 150023;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];
    [Bound] public List<MercenaryCompoundItem> m_LeftItemList = [];
    [Bound] public List<Toggle> m_Checkboxes = [];
    [Bound] public List<Label> m_LabelPercents = [];
    [Bound] public Node m_enable = null!, m_Empty = null!;

    /// <summary>No merge is under way.</summary>
    private bool m_coodTimeBnt = true;

    /// <summary>The qualities that the automatic choice may take.</summary>
    private readonly HashSet<QualityType> m_QualityTypes = [QualityType.Quality1];

    public List<BattleQueueNPCVO> m_SelectListVO = [], m_NPCListVO = [];

    private enum QualityType { Quality1 = 1, Quality2, Quality3, Quality4, Quality5 }

    private static BattleQueueVo Store => BattleQueueVo.Instance;

    private CellRows<MercenaryCompoundItem, BattleQueueNPCVO> Cells =>
        field ??= new(m_UIWrapcontent, m_UIViewContents, 4, MakeItem, (cell, unit) =>
        {
            cell.SetDate(unit);
            cell.SetSelectState(m_SelectListVO.Contains(unit));
        });

    /// <summary>
    /// The chance of each quality in percent, 100 together. The best qualities take theirs first. One that needs 0 cannot come out.
    /// </summary>
    public static int[] Chances(float worth, IReadOnlyList<int> needed)
    {
        var (chances, left) = (new int[needed.Count], 1f);
        for (var quality = needed.Count - 1; quality >= 0; quality--)
        {
            var chance = needed[quality] > 0 ? Math.Min(worth / needed[quality], left) : 0;
            chances[quality] = Percent(left) - Percent(left - chance);
            left -= chance;
        }
        return chances;

        static int Percent(float share) => (int)MathF.Round(share * 100);
    }

    public void Init()
    {
        m_SelectListVO = [];
        Refresh();
    }

    /// <summary>Shows the army as it is now. Whoever is chosen and still there stays chosen.</summary>
    public void Refresh()
    {
        InitRightItems();
        m_SelectListVO.RemoveAll(unit => !m_NPCListVO.Contains(unit));
        foreach (var (index, box) in m_Checkboxes.Index()) box.Node.Shown = Needed(index + 1) > 0;
        UpdateLeftItems();
    }

    public void UpdateInfo(int newSoldierId)
    {
        Cancel();           // or the end of this merge would free the page in the middle of the next one
        SetReady(true);
        Init();
        UIManager.Instance.OpenPanel(MercenaryModelShow.ITEM_PATH, newSoldierId);
    }

    [Op] public void OnClickCheckbox1() => Tick(QualityType.Quality1);
    [Op] public void OnClickCheckbox2() => Tick(QualityType.Quality2);
    [Op] public void OnClickCheckbox3() => Tick(QualityType.Quality3);
    [Op] public void OnClickCheckbox4() => Tick(QualityType.Quality4);
    [Op] public void OnClickCheckbox5() => Tick(QualityType.Quality5);

    [Op]
    public void OnClickAutoCompoundBtn()
    {
        if (m_SelectListVO.Count == Size || m_QualityTypes.Count == 0)
        {
            this.CreateTipsText(m_SelectListVO.Count == Size ? FullText : NoQualityText);
            return;
        }
        var ticked = m_NPCListVO.Except(m_SelectListVO).Where(unit => m_QualityTypes.Contains((QualityType)unit.quality)).ToList();
        m_SelectListVO.AddRange(ticked.Where(unit => !unit.IsTrained).Take(Size - m_SelectListVO.Count));
        if (m_SelectListVO.Count == 0) this.CreateTipsText(NobodyText);
        if (m_SelectListVO.Count < Size && ticked.Exists(unit => unit.IsTrained)) this.CreateTipsText(PassedOverText);
        UpdateLeftItems();
    }

    [Op]
    public void OnClickCompoundBtn()
    {
        if (!m_coodTimeBnt) return;
        if (m_SelectListVO.Count < Size) this.CreateTipsText(TooFewText);
        else CertenCombine();
    }

    protected override void OnMade() => m_LeftItemList.ForEach(slot => slot.onTap = OnClickLeftItem);

    private static int Needed(int quality) => ConfigManager.Instance.GetSoldierComposeDBNode(quality)?.uiSuccessRatio ?? 0;

    private void Tick(QualityType quality)
    {
        if (!m_QualityTypes.Remove(quality)) m_QualityTypes.Add(quality);
    }

    private MercenaryCompoundItem MakeItem(Node row)
    {
        var cell = GoodsLook.Make<MercenaryCompoundItem>(MercenaryCompoundItem.ITEM_PATH, row);
        cell.onTap = OnClickRightItem;
        return cell;
    }

    /// <summary>Asks first if five soldiers of one kind cannot become a better one, or if training would be lost.</summary>
    private void CertenCombine()
    {
        if (m_SelectListVO[0].monsterDBNode is { quality: m_QualityMaxValue - 1 } row && m_SelectListVO.All(unit => unit.sID == row.id)
            && !ConfigManager.Instance.MonsterIsHaveFiveQulity(row.modelID))
            Tips.CreateTipsBox(PlayEffect, this.GetText(NoBetterText));
        else if (m_SelectListVO.FindLast(unit => unit.IsTrained) is { } trained)
            Tips.CreateTipsBox(PlayEffect, this.GetText(TrainedText, 0, trained.Name));
        else PlayEffect();
    }

    private void PlayEffect()
    {
        List<BattleQueueNPCVO> chosen = [.. m_SelectListVO];
        SetReady(false);
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Compose);
        Later(() => Store.CS_SoldierCompound(chosen), SendAfter);
        Later(() => SetReady(true), ReadyAfter);
    }

    private void SetReady(bool isReady) => (m_coodTimeBnt, m_enable.Shown) = (isReady, !isReady);

    private void OnClickRightItem(BattleQueueItemBase card)
    {
        var soldier = (BattleQueueNPCVO)card.m_BQBaseVO!;
        if (m_SelectListVO.Contains(soldier))
        {
            OnClickLeftItem(card);
            return;
        }
        if (!m_coodTimeBnt) return;
        if (m_SelectListVO.Count == Size) this.CreateTipsText(SixthText);
        else m_SelectListVO.Add(soldier);
        UpdateLeftItems();
    }

    private void OnClickLeftItem(BattleQueueItemBase card)
    {
        if (!m_coodTimeBnt) return;
        m_SelectListVO.Remove((BattleQueueNPCVO)card.m_BQBaseVO!);
        UpdateLeftItems();
    }

    private void InitRightItems()
    {
        m_NPCListVO = Store.GetCompoundNPCListSortVO();
        if (HangUpModeleVo.Instance.IsDisConvey) m_NPCListVO.RemoveAll(Store.DiscoveryListDate.Contains);
        m_Empty.Shown = m_NPCListVO.Count == 0;
    }

    private void UpdateLeftItems()
    {
        m_SelectListVO = Store.GetQualityOrPowerSortVO(m_SelectListVO);
        foreach (var (index, slot) in m_LeftItemList.Index()) slot.SetDate(m_SelectListVO.ElementAtOrDefault(index));
        Cells.Show(m_NPCListVO, stay: true);
        SetLabelPercents();
    }

    private void SetLabelPercents()
    {
        var worth = m_SelectListVO.Count == Size ? m_SelectListVO.Sum(unit => unit.GetSoldierComposeDBNode()?.uiRatio ?? 0) : 0;
        foreach (var (index, chance) in Chances(worth, [.. Enumerable.Range(1, m_QualityMaxValue).Select(Needed)]).Index())
            m_LabelPercents[index].Text = chance > 0 ? $"{chance}%" : "";
    }
}
