/*
 * Filters the spirits by star and quality, lets one be chosen and requests its next star. The
 * choice is kept in m_goodsItem, and Choose changes it, then redraws the gifts and costs and the
 * list with its marks. OnHardenClicked checks the choice and the means before Harden dispatches
 * the request, and OnRecHarden receives the hardened spirit.
 */
namespace Lantern.Game.Features.Equipment;

/// <summary>The page on which a spirit gains a star. Its filter is remembered for each role.</summary>
public class RizizHardenPage : RizizPage
{
    public const string LocalDataId = "RizizHardenPageLocalDataId";

    private const int ChooseOneText = 60006, TooFewStonesText = 60009;

    [Bound] public RizizSpiritItemBase m_goodsItem = null!;
    [Bound] public RizizAttrData m_attrDataFace = null!;
    [Bound] public Node mHardenPickPanel = null!;

    /// <summary>The stars from 0, the qualities from 1.</summary>
    [Bound] public List<Toggle> m_starTgs = [], m_qualityTgs = [];

    public SpiritVO? Chosen => m_goodsItem.spiritVO;

    private IEnumerable<Toggle> Picks => m_qualityTgs.Concat(m_starTgs);

    public override void InitUI()
    {
        // The toggles come first, because the list is filtered by their values.
        LoadPickToggels();
        InitScrollView();
    }

    public void LoadPickToggels()
    {
        // A toggle with nothing saved counts as on, so a role's first visit lists every star and
        // quality.
        foreach (var toggle in Picks) toggle.Set(LocalDateManager.GetBoolById(KeyOf(toggle), true), tell: false);
    }

    public void SavePickToggels()
    {
        foreach (var toggle in Picks) LocalDateManager.SetBoolById(KeyOf(toggle), toggle.Value);
    }

    /// <summary>
    /// Both toggles must be on: a spirit with star 2 and quality 3 reads index 2 in each list.
    /// Every star and quality that occurs therefore needs its toggle.
    /// </summary>
    public List<SpiritVO> GetPickSpirits() =>
        Store.GetHardenSpirits()
            .FindAll(spirit => m_starTgs[spirit.spiritDBNode!.star].Value && m_qualityTgs[spirit.spiritDBNode.quality - 1].Value);

    [Op]
    public void InitScrollView()
    {
        ShowList(GetPickSpirits());
        // The choice is dropped, as the spirit chosen before may not pass the filter now.
        Choose(null);
    }

    [Op] public void OnHardenPickClicked() => mHardenPickPanel.Shown = true;

    [Op]
    public void OnPickOKClicked()
    {
        mHardenPickPanel.Shown = false;
        SavePickToggels();
    }

    [Op]
    public void OnHardenClicked()
    {
        // The first check that fails shows its tip and nothing is sent. A spirit without a next
        // star is caught before its costs are compared.
        if (Chosen is not { spiritDBNode: { } row } spirit) this.CreateTipsText(ChooseOneText);
        else if (row.hardenedId == 0) this.CreateTipsText(RizizModule.ErrorsText, RizizModule.AtItsBestPart);
        else if (!RoleChecks.IsGold(row.washDreamStone)) RizizModelVo.Lack(RizizModule.TooFewCoinsText);
        else if (Store.GetStoneGoodsNum() < row.forgeStone) RizizModelVo.Lack(TooFewStonesText);
        else Harden(spirit, row);
    }

    public void OnRecHarden(SpiritVO? spirit)
    {
        // On a slow line another spirit may have been chosen since. It is shown again, as there are fewer stones now.
        if (Chosen is { } other && other.UUID != spirit?.UUID)
        {
            Choose(other);
            return;
        }
        // HardenAfter makes the text compare the gift with the copy that Harden stored.
        Choose(spirit, ShowType.HardenAfter);
        m_goodsItem.Node.Get<Tween>()?.Restart();
    }

    protected override void OnTapped(SpiritVO spirit) => Choose(spirit == Chosen ? null : spirit);

    protected override void ShowSpirit(RizizSpiritItemBase cell, SpiritVO spirit)
    {
        cell.SetData(spirit, spirit == Chosen);
        cell.Node.Name = "RizizHardenItem_" + (Spirits.IndexOf(spirit) + 1);
    }

    /// <summary>
    /// The parent's name keeps apart toggles of the same name in the two groups. Renaming either
    /// node loses the saved choice.
    /// </summary>
    private static string KeyOf(Toggle toggle) => LocalDataId + toggle.Node.Name + toggle.Node.Parent!.Name;

    private static void Harden(SpiritVO spirit, SpiritDBNode row)
    {
        // The copy is taken before the request, so that the old gift is still at hand when the
        // answer comes.
        Store.RecordCurHardenSpiritVO = (SpiritVO)spirit.CloneVO();
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_HardenSpirit, spirit.UUID);
        Analytics.ClearUesItemList();
        Analytics.AddUesItemList(spirit.goodsID, row.forgeStone, DataEyeReasonType.心灵磨砺);
        Analytics.TriggerTimes(TriggerType.心灵磨砺次数);
    }

    private void Choose(SpiritVO? spirit, ShowType showType = ShowType.HardenBefore)
    {
        m_goodsItem.SetData(spirit);
        m_attrDataFace.ResetAttrData(spirit, showType);
        ShowList(Spirits, stay: true);
    }
}
