namespace Lantern.Game.Features.Economy;

/// <summary>The three pages of talents, beside the details of the chosen one.</summary>
public class GiftPanel : UIBaseView
{
    private static readonly int[] PageTexts = [110002, 110005, 110006];

    [Bound] public List<Toggle> m_toggle = [];
    [Bound] public Node m_page = null!;
    [Bound] public GiftUpgrade upgrade = null!;
    [Bound] public GiftImmediately immediately = null!;
    [Bound] public GiftMax max = null!;
    [Bound] public GiftConditions conditions = null!;

    /// <summary>Describes the page of talents while none of them is chosen.</summary>
    [Bound] public Label desLabel = null!;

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

        // The research goes on while the machine sleeps, after which the server tells the time anew.
        Listen(SocialEvents.SC_GetServerInfo_Ret, _ => Store.EndUpdate());
        Store.talentDic.Clear();
        OnClickItem("");
        DispatchMethod.dispatchEvent(EconomyEvents.Talent_CS_OpenUI);
    }

    protected override void RemoveEvent() => Store.StopCountdowm();

    private void OnOpenTalent(object? _)
    {
        // On a slow line the player may have turned to another page since.
        var studied = _type == 1 ? Store.m_upgradeTalent : null;
        if (studied != null) m_toggle[studied.Type - 1].Value = true;
        OnClickItem(studied?.Key);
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
        OnActity(Store.talentDic.GetValueOrDefault(key));
    }

    /// <summary>Shows the page for the talent's state; without a talent, the description of this kind of talents.</summary>
    private void OnActity(TalentTable? talent)
    {
        GiftPage? shown = talent switch
        {
            null => null,
            { IsUnLock: true } => conditions,
            { IsUpgrade: true } => immediately,
            { IsMax: true } => max,
            _ => upgrade,
        };
        foreach (var page in new GiftPage[] { upgrade, immediately, max, conditions }) page.Node.Shown = page == shown;
        shown?.Init(talent!);
        desLabel.Text = talent == null ? this.GetText(PageTexts[_type - 1]) : "";
    }
}
