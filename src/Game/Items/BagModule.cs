/*
 * Connects the bag's events, the server's replies and the screens: addEvents binds them, and the
 * handlers pass the goods data on to BagVo. More room takes a round trip: OfferPlaces asks the
 * player, the confirmed box raises CS_ADD_BAG_LIMIT inside the client, OnRequestEnlargeBackpack
 * checks again and sends the request, and the reply goes out as CC_ENLARGE_BACKPACK. The bag
 * window opens through BagModel, while a child window is held in m_Child.
 */
namespace Lantern.Game.Items;

/// <summary>Whether a bag can get more room; the server replies with the same codes.</summary>
public enum EnlargeBackpackResult { Success, Invalid, ExceedMax, ItemNotEnough }

/// <summary>Hands the bag stream and the item replies to the store, and opens the bag's screens.</summary>
public class BagModule : ModuleBase
{
    private const int OfferText = 11000032, TooDearText = OfferText + 1;

    public readonly BagModel bagModel = new();
    public Node? m_Child;

    public static BagModule? Instance => ModulesManager.Instance.GetModule(ModuleType.BagModule) as BagModule;

    public static EnlargeBackpackResult CanEnlargeBackpack(BagType bagType)
    {
        if (ConfigManager.Instance.GetBagDBNodeByID((int)bagType) is not { } row) return EnlargeBackpackResult.Invalid;
        // The capacity is -1 when the server has named none, so a missing number counts as below a
        // limit of 0 or more. A full bag is reported before its price is looked at.
        if (BagVo.Instance.GetBagCapacity(bagType) >= row.maxBagLimit) return EnlargeBackpackResult.ExceedMax;
        // A null cost means free, so it skips the item check and gives Success.
        return EnlargeCost(row) is { } cost && !cost.isEnough ? EnlargeBackpackResult.ItemNotEnough : EnlargeBackpackResult.Success;
    }

    /// <summary>The price of more room; null if it is free.</summary>
    public static ItemInfo? EnlargeCost(BagConfigDBNode row) =>
        CommonTool.getSplitByInt(row.extendCost, ",") is [var id, var count, ..] ? new ItemInfo(id, count) : null;

    /// <summary>Asks whether to pay for more room.</summary>
    public static void OfferPlaces(BagType bag)
    {
        // Without a readable price there is nothing to ask, so no box appears for a bag that could
        // be enlarged free.
        if (ConfigManager.Instance.GetBagDBNodeByID((int)bag) is not { } row || EnlargeCost(row) is not { } cost) return;
        var question = row.GetText(OfferText, 0, cost.num, GoodsLook.Name(cost.Convert2GoodsVo()), row.extendBagLimit);
        Tips.CreateTipsBox(Enlarge, question).SetItemIcon(cost.id, cost.num);

        void Enlarge()
        {
            // Checked when the player confirms, because goods and capacity may have changed while
            // the box was open. Invalid and ExceedMax end here without a message.
            var result = CanEnlargeBackpack(bag);
            if (result == EnlargeBackpackResult.ItemNotEnough) row.CreateTipsText(TooDearText);
            if (result == EnlargeBackpackResult.Success) DispatchMethod.dispatchEvent(PartnersEvents.CS_ADD_BAG_LIMIT, bag);
        }
    }

    /// <summary>
    /// The badge of the bag entry is derived from the debris and gift tabs, so a new kind of badge
    /// must be added to its list to show there. CS_ADD_BAG_LIMIT is heard here as a local event and
    /// then sent to the server under the same name.
    /// </summary>
    public override void addEvents()
    {
        Badge(RedPointType.BagEntry, _ => RedPointManager.IsLit(RedPointType.BagDebrisTabEntry, RedPointType.BagGiftTabEntry));
        Badge(RedPointType.BagGiftTabEntry, _ => HasUnopenedGift());
        Badge(RedPointType.BagDebrisTabEntry, _ => JoinableDebris());
        Badge(RedPointType.BagItemEntry, item => item is GoodsVO goods && CanBeJoined(goods));
        Listen(ItemsEvents.ITEM_SC_PACKUPDATE, OnPackUpdate);
        Listen(ItemsEvents.ITEM_SC_INCUPDATE, push => BagVo.Instance.IncrementUpdate(push));
        OnPush(ItemsEvents.ITEM_SC_USEMATERIAL_RET, reply => BagVo.Instance.UseGood(reply));
        OnPush(ItemsEvents.ITEM_SC_DESORTYITEM_RET, reply => BagVo.Instance.SellGood(reply));
        OnPush(ItemsEvents.SC_OPEN_ANY_SELECT_GIFT, reply => BagVo.Instance.OpenOptionalGift(reply));
        OnPush(ItemsEvents.SC_USE_ITEM_REWARD, reply => BagVo.Instance.RewardGood(reply));
        OnPush(ItemsEvents.ITEM_SC_COMPOUND_RET, reply => BagVo.Instance.GemCompoundRet(reply));
        Listen(PartnersEvents.CS_ADD_BAG_LIMIT, OnRequestEnlargeBackpack);
        OnReply(ItemsEvents.SC_ADD_BAG_LIMIT, OnEnlargeBackpackRet);
        // Carries no bag, unlike the same event from OnEnlargeBackpackRet, so its listeners must
        // cope with a null payload.
        Listen(ItemsEvents.PLAYER_BAG_BIG_LIMIT, _ => DispatchMethod.dispatchEvent(ItemsEvents.CC_ENLARGE_BACKPACK));
        Listen(WorldEvents.CC_LOADSCENEFINISH, OnSceneLoaded);
        Listen(ItemsEvents.OPEN_BAG_VIEW, tab => OpenBagView(tab as string));
        Listen(ItemsEvents.CLOSE_BAG_VIEW, _ => CloseBagView());
        Listen(ItemsEvents.OPEN_CHILD_VIEW, path => OpenChildView((string)path!));
        Listen(ItemsEvents.CLOSE_CHILD_VIEW, _ => CloseChildView());
    }

    public void OpenBagView(string? tab = null)
    {
        // Set before the window opens, so that the tab is known by then; null clears a tab left
        // from an earlier call.
        BagView.TurnsTo = tab;
        bagModel.OpenView();
    }

    public void CloseBagView() => bagModel.CloseView();

    public void OpenChildView(string path)
    {
        // Destroys the former child first, or its node would stay with nothing here pointing to
        // it.
        CloseChildView();
        m_Child = ResourcesManager.Load(path);
    }

    public void CloseChildView()
    {
        // The node may already have been destroyed elsewhere; the reference is dropped either way.
        if (m_Child.Alive()) m_Child.Destroy();
        m_Child = null;
    }

    /// <summary>Draws the window's pictures and the first icons ahead, since they would hold up its first opening.</summary>
    public static void PrepareBagView()
    {
        foreach (var template in new[] { UIConfig.BagView, UIConfig.BagUseView })
        {
            var screen = Content.Make(template, shown: false)!;
            screen.Below<Picture>(hidden: true).ForEach(picture => picture.Prepare());
            screen.Destroy();
        }

        // One hidden cell serves for all the icons: Init gives it the next goods, so Prepare has
        // to follow within the same turn. The goods come in the bag's own sort order, which puts
        // those of the first view in front.
        var cell = Content.Make(UIConfig.GoodsItem, shown: false)!.Get<BagGoodItem>()!;
        foreach (var goods in BagVo.Instance.GetSortIndexGoodsVOList(BagType.Equip).Take(BagView.CellsInView))
        {
            cell.Init(goods);
            cell.Node.Below<Picture>(hidden: true).ForEach(picture => picture.Prepare());
        }
        cell.Node.Destroy();
    }

    /// <summary>
    /// Counts records, not possible joins: two stacks of one item that together reach the number
    /// needed count as 2.
    /// </summary>
    private static int JoinableDebris() => BagVo.Instance.GetSortIndexGoodsVOList(BagType.Debris).Count(CanBeJoined);

    private static bool HasUnopenedGift() => BagVo.Instance.GetSortIndexGoodsVOList(BagType.Gift)
        .Exists(goods => goods is { goodsType: GoodsType.Gift or GoodsType.OptionalGift, m_ItemDBNode.canUse: 1 });

    /// <summary>
    /// The amount is summed over the stacks in the bag. With 10 needed, stacks of 6 and 4 both
    /// pass, since 6 + 4 &gt;= 10. Goods without a recipe drop out before their number is asked
    /// for.
    /// </summary>
    private static bool CanBeJoined(GoodsVO goods) => goods.goodsType is GoodsType.Debris or GoodsType.Gem && goods.SynthesisInfo() != null
        && BagVo.Instance.GetGoodsNumWithBag(goods.bagIndex, goods.goodsID) >= goods.GetSynthesisNum();

    // The loading page still covers the city then.
    private static void OnSceneLoaded(object? _)
    {
        // Limits the costly preparation to the city scene of a first login; other scene loads
        // return at once.
        if (SceneManager.curScene is not { IsCity: true, isFirstLogin: true }) return;
        PrepareBagView();

        // The first check reads the table of recipes, which takes several frames' time.
        _ = JoinableDebris();
    }

    private static void OnPackUpdate(object? reply)
    {
        BagVo.Instance.PackUpdate(reply);
        MyDebug.Print(reply, "背包所有信息");
    }

    private static void OnEnlargeBackpackRet(Reply reply) =>
        DispatchMethod.dispatchEvent(ItemsEvents.CC_ENLARGE_BACKPACK, (BagType)reply.Int("bagIndex"));

    private static void OnRequestEnlargeBackpack(object? payload)
    {
        // Takes the bag as enum or as plain number, and ignores other payloads, null included.
        if (payload is not (BagType or int)) return;
        var bagType = (BagType)payload;
        // The event can also be raised without OfferPlaces, so this check is what keeps a refused
        // enlargement from being sent.
        var result = CanEnlargeBackpack(bagType);
        if (result == EnlargeBackpackResult.Success) RoleManager.Request(PartnersEvents.CS_ADD_BAG_LIMIT, (int)bagType);
        else MyDebug.LogError("OnRequestEnlargePartnerBackpack " + result);
    }
}
