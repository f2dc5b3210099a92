namespace Lantern.Game.Features.Partners;

/// <summary>Checks and sends draws, and hands the server's answers to the store.</summary>
public class PickCardModule : ModuleBase
{
    public const int FirstOnePoolId = 4, FirstTenPoolId = 2, CommonPoolId = 3;
    public const int PlayerChoosePoolId = 100002, PlayerChoosePoolId_Soul = 100004;

    /// <summary>When a card of this quality or a better one is turned, its partner is shown alone on the stage.</summary>
    public const int MaxPartnerQuality = 2004;
    public const int PlainQuality = 2001;

    private const int DailyCapRow = 173;

    private PickCardView? _view;

    public static PickCardModule? Instance => ModulesManager.Instance.GetModule(ModuleType.PickCardModule) as PickCardModule;

    private static PickCardVo Vo => PickCardVo.Instance;

    /// <param name="ignoreReplacedCost">Only tickets count, not the gems that may stand in for them.</param>
    public static PickCardRetResult CanPickCard(PickCardRequestArgs args, bool ignoreReplacedCost = false)
    {
        var info = Vo.PickCardInfoRet;
        var cap = ColumnText.IntOrZero(ConfigManager.Instance.GetConfigureNode(DailyCapRow)?.parameter);
        if (info.todayPickNum + args.Count > cap) return PickCardRetResult.Max;
        if (!args.isOnePickCard && info.isFirstOne) return PickCardRetResult.NotPickFirstOne;
        if (info.CurrentPool == null) return PickCardRetResult.Error;
        if (LockFunction.Instance.IsLock(ModuleType.PickCardModule)) return PickCardRetResult.Locked;
        var (tickets, gems) = CostsOf(args);
        return IsPickCardItemEnough(tickets, gems, ignoreReplacedCost) ? PickCardRetResult.Success : PickCardRetResult.ItemNotEnough;
    }

    public static bool IsPickCardItemEnough(string defaultCost, string replacedCost, bool ignoreReplacedCost) =>
        defaultCost == "" || Cost(defaultCost).isEnough || (!ignoreReplacedCost && replacedCost != "" && Cost(replacedCost).isEnough);

    /// <summary>What a draw would cost now; null when it is free.</summary>
    public static ItemInfo? PriceOf(PickCardRequestArgs args)
    {
        var (tickets, gems) = CostsOf(args);
        return tickets == "" ? null : Cost(Cost(tickets).isEnough || gems == "" ? tickets : gems);
    }

    /// <summary>The three kinds of card: 1 plain, 2 jade and azure, 3 all above.</summary>
    public static int ConvertQuality(int quality) => quality switch { PlainQuality => 1, 2002 or 2003 => 2, _ => 3 };

    public override void create()
    {
        _view = new PickCardView(this);
        base.create();
    }

    public override void dispose()
    {
        base.dispose();
        _view?.dispose();
    }

    public override void addEvents()
    {
        Badge(RedPointType.PickCardEntry, _ => new[] { true, false }.Count(CanDrawWithoutGems));      // tickets for ten are news beside one
        Forward(PartnersEvents.CS_GET_PICKCARD_INFO);
        OnPush(PartnersEvents.SC_GET_PICKCARD_INFO_RET, Vo.OnGetPickCardInfo, then: PartnersEvents.CC_REFRESH_PICKCARD_INFO);
        ListenFor<PickCardRequestArgs>(PartnersEvents.CS_PICKCARD, OnRequestPickCard);
        OnPush(PartnersEvents.SC_PICKCARD_RET, OnPickCardRet, then: PartnersEvents.CC_PICKCARD_RET);
        Listen(PropIDType.ROLE_SYNC_INFO_SWITCH_0, OnSyncSwitchUpdate);
    }

    private static bool CanDrawWithoutGems(bool isOne) =>
        CanPickCard(new PickCardRequestArgs(isOne), ignoreReplacedCost: true) == PickCardRetResult.Success;

    private static (string Default, string Replaced) CostsOf(PickCardRequestArgs args)
    {
        var row = ConfigManager.Instance.GetPickCardDBNode(Vo.PickCardInfoRet.PoolFor(args))!;
        return args.isOnePickCard ? (row.oneCastItem, row.oneCastCoin) : (row.tenCastItem, row.tenCastCoin);
    }

    private static ItemInfo Cost(string column) => CommonTool.getSplitByItemInfo(column, "|");

    private static void OnSyncSwitchUpdate(object? _)
    {
        if (RoleManager.Instance.GetSyncSwitch(SyncSwitchIDType.GET_PICKCARD_INFO))
            RoleManager.Request(PartnersEvents.CS_GET_PICKCARD_INFO);
    }

    private static void OnRequestPickCard(PickCardRequestArgs args)
    {
        if (CanPickCard(args) is var code and not PickCardRetResult.Success)
        {
            Vo.OnPickCardRetError(code);
            DispatchMethod.dispatchEvent(PartnersEvents.CC_PICKCARD_RET);
            return;
        }
        RoleManager.Request(PartnersEvents.CS_PICKCARD, Vo.PickCardInfoRet.PoolFor(args), args.Count, 0);
        PartnerBagVo.Instance.CachePartnerCollectInfos();
        Vo.OnPickCardRequest();
    }

    private static void OnPickCardRet(Reply reply)
    {
        Vo.OnPickCardRet(reply);
        SDKDataManager.recruit();
    }
}
