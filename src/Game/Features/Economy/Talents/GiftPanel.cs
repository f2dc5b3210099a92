namespace Lantern.Game.Features.Economy;

/// <summary>The three pages of talents, beside the details of the chosen one.</summary>
public class GiftPanel : UIBaseView
{
    [Bound] public List<Toggle> m_toggle = [];
    [Bound] public Node m_page = null!;
    [Bound] public GiftUpgrade m_detail = null!;

    /// <summary>The chosen talent; empty while the page is described.</summary>
    public string key = "";

    private readonly List<GiftItem> mGiftItemList = [];
    private int _type = 1;

    public GiftPanel() => m_UIBaseType = UIBaseType.EconomyView;

    private static GiftModuleVo Store => GiftModuleVo.Instance;

    [Op] public void OnQuit() => ModulesManager.Instance.ClosePanel(EconomyEvents.Gift_MODEL_REMOVE);

    [Op]
    public void OnPage(int type)
    {
        _type = type;
        OnClickItem("");
    }

    protected override void OnInit()
    {
        Listen(EconomyEvents.GiftPanelOpenTalent, OnOpenTalent);
        Listen(EconomyEvents.GIFTPANELCLICKITEM, OnClickItem);
        Store.talentDic.Clear();
        OnClickItem("");
        DispatchMethod.dispatchEvent(EconomyEvents.Talent_CS_OpenUI);
    }

    protected override void RemoveEvent() => Store.StopCountdowm();

    private void OnOpenTalent(object? _)
    {
        if (Store.m_upgradeTalent is { } studied) m_toggle[studied.Type - 1].Value = true;
        OnClickItem(Store.m_upgradeTalent?.Key);
    }

    private void OnClickItem(object? chosen)
    {
        key = chosen as string ?? key;
        var talents = Store.talentDic.Values.Where(talent => talent.Type == _type).ToList();
        while (mGiftItemList.Count < talents.Count) mGiftItemList.Add(GoodsLook.Make<GiftItem>("GiftItem@01", m_page));
        foreach (var (index, item) in mGiftItemList.Index())
        {
            item.Node.Shown = index < talents.Count;
            if (item.Node.Shown) item.Init(talents[index], talents[index].Key == key);
        }
        m_detail.Show(Store.talentDic.GetValueOrDefault(key), _type);
    }
}
