namespace Lantern.Game.Features.SoulMaster;

/// <summary>An offered soul weapon at its highest star, and the button that takes it. Its data is its place in the offer.</summary>
public class WeaponSoulSelectDetails : UIBaseView
{
    private const int AskText = 11500077;

    [Bound] public SoulInformationPanel m_informationPanel = null!;
    [Bound] public WeaponSoulSect m_weaponSoulSect = null!;

    private List<SoulVo> _offered = [];
    private int curIndex;

    private SoulVo curSoulVo => _offered[curIndex];

    [Op]
    public void OnClickTurn(int step)
    {
        curIndex = (curIndex + step + _offered.Count) % _offered.Count;
        m_informationPanel.SetData(curSoulVo, full: true);
        m_weaponSoulSect.SetData(curSoulVo, isOne: false);
    }

    [Op] public void OnClickDetail() => UIManager.Instance.OpenPanel(UIConfig.WeaponSoulExplanation, WeaponSoulShow.RulesText);
    [Op] public void OnClickStory() => UIManager.Instance.OpenPanel(UIConfig.WeaponSoulShowStory, curSoulVo);
    [Op] public override void OnClose() => CloseView(delayTime: 0);

    [Op]
    public void OnClickSelect()
    {
        if (SelectPanel.SelectGift is { } gift) Tips.CreateTipsBox(() => Take(gift), this.GetText(AskText));
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.WeaponSoulSelectDetails;

    protected override void OnInit()
    {
        _offered = SelectPanel.SelectableList.ConvertAll(SoulVo.Of);
        if (_offered.Count == 0) OnClose();
        else OnClickTurn(_data as int? ?? 0);
    }

    private void Take(GoodsVO gift)
    {
        OnClose();
        BagVo.Instance.CS_OPEN_ANY_SELECT_GIFT(gift, 1, new GoodUse(gift, GoodAbilityType.Optional, 1, new() { [curIndex + 1] = 1 }));
        UIManager.Instance.ClosePanel(UIConfig.WeaponSoulSelectPanel);
        SDKDataManager.choose_weasold_1of3(curSoulVo);
        DispatchMethod.dispatchEvent(ItemsEvents.CC_BAG_SECOND_CLOSE);
    }
}
