namespace Lantern.Game.Items;

// What the player does with goods, and the server's replies. The counts themselves change through the bag stream.
public partial class BagVo
{
    public const int GemsPerCompound = 2;

    private const int CompoundFailedText = 20005;
    private const float NewsSeconds = 0.4f;

    private bool _choiceIsDue;

    // How many gifts the player wants to choose from later: at the next login, or with a tap in the bag.
    private int _choicesPutOff;

    private static int WaitingChoices => Instance.GetSortIndexGoodsVOList(BagType.Gift)
        .Where(goods => goods.goodsSubType == GoodsSubType.PartnerThreeChooseOne).Sum(goods => goods.goodsNum);

    public void ITEM_CS_USEMATERIAL(GoodsVO gvo, int useNum) =>
        SendItemRequest(ItemsEvents.ITEM_CS_USEMATERIAL, gvo, "物品使用", $"/ number ：{useNum}", useNum);

    public void ITEM_CS_DESORTYITEM(GoodsVO gvo, int needSellNum) =>
        SendItemRequest(ItemsEvents.ITEM_CS_DESORTYITEM, gvo, "物品使用", $"/ sell ：{needSellNum}", needSellNum);

    public void CS_OPEN_ANY_SELECT_GIFT(GoodsVO gvo, int useNum, GoodUse select)
    {
        var made = (select.selectData ?? []).Where(pick => pick.Value != 0);
        var picks = string.Join('|', made.Select(pick => $"{pick.Key},{pick.Value}"));
        SoulMasterVo.Instance.SyncToServer();       // a partner from the gift may join the line-up
        SendItemRequest(ItemsEvents.CS_OPEN_ANY_SELECT_GIFT, gvo, "礼包使用", $"/ number ：{useNum}/ selectData：{picks}", useNum, picks);
    }

    public void ITEM_CS_COMPOUND(GoodsVO gvo, int compoundNum)
    {
        var analytics = DataEyeInfo.Current;
        analytics.ClearUesItemList();
        analytics.AddUesItemList(gvo.goodsID, GemsPerCompound * compoundNum, DataEyeReasonType.宝石合成);
        analytics.Count(DataEyeReasonType.宝石合成, TriggerType.宝石合成次数);
        RoleManager.Request(ItemsEvents.ITEM_CS_COMPOUND, gvo.goodsID, compoundNum);
    }

    public void UseGood(Reply reply)
    {
        if (reply.Count < 5) return;
        if (reply.Int(0) == 0)
        {
            MyDebug.Log($"使用道具成功 ret : {reply.Int(0)} /  protoID : {reply.Int(2)}");
            return;
        }
        MyDebug.LogError("道具使用返回失败 ret : " + reply.Int(0));
        AnnounceChange();
    }

    public void SellGood(Reply reply)
    {
        if (reply.Count < 6) return;
        var gained = reply.Int(0) == 0 ? ItemInfo.ListOf(reply.Text(5)) : [];
        if (gained.Count > 0) CommonRewardsPanel.OpenPanel(gained);
        else MyDebug.LogError("道具使用返回失败 ret : " + reply.Int(0));
        AnnounceChange();
    }

    public void OpenOptionalGift(Reply reply)
    {
        var chosen = reply.Items("rewards");
        var tip = chosen.Select(item => PartnerBagVo.Instance.TextOfWhoComesAlong(item.id)).FirstOrDefault(text => text != null);
        ShowRewards(chosen.SelectMany(item => RewardGoodList($"{item.id},{item.num}")), reply, tip);
    }

    public void RewardGood(Reply reply) => ShowRewards(RewardGoodList(reply["rewardData"]), reply);

    public void GemCompoundRet(Reply reply)
    {
        if (reply.Text(0) != "1") Tips.CreateTipsText(this.GetText(CompoundFailedText));
        else if (CreateGoods(reply.Int(1), reply.Int(2)) is { } made)
        {
            Tips.CreateTipsGoods(made, 0.2f);
            DataEyeInfo.Current.SuccessfulUeseItem();
        }
    }

    /// <summary>A gift of three to choose from does not wait in the bag: its choice opens as soon as the player can see it.</summary>
    public void OnGetThreeChooseOneGift()
    {
        if (_choiceIsDue || WaitingChoices <= _choicesPutOff || SelectPanel.SelectableList.Count == 0) return;
        _choiceIsDue = true;
        DelayFixed.getInstance.Run(OpenChoice());
    }

    /// <summary>The player wants to choose later, or from one of the gifts now after all.</summary>
    public void PutChoicesOff(bool later = true) =>
        _choicesPutOff = later ? WaitingChoices : Math.Min(_choicesPutOff, WaitingChoices - 1);

    private IEnumerator<Rest> OpenChoice()
    {
        // Waits until the reward page, any lesson, and any page that the player has opened in the city meanwhile are closed.
        var screens = UIManager.Instance;
        var isInTheCity = !screens.HasPage;
        yield return Rest.Real(NewsSeconds);
        while (screens.HasView(UIBaseType.LoadingView) || BagReceive.IsBusy || GuideVo.IsAnyPlaying || (isInTheCity && screens.HasPage))
            yield return Rest.Frame;
        _choiceIsDue = false;
        var offer = SelectPanel.SelectableList is [var first, ..] ? CreateGoods(first, 1) : null;
        if (offer is PartnerInfo) UIManager.Instance.OpenPanel(UIConfig.PickCardSelectHeroPanel);
        else if (offer is SoulVo) UIManager.Instance.OpenPanel(UIConfig.WeaponSoulSelectPanel);
    }

    // The server takes goods by item id, so the UUID of any stack of the item will do.
    private void SendItemRequest(string name, GoodsVO goods, string caption, string details, params object[] rest)
    {
        if (GetUUID(goods.goodsID) is not { } uuid) return;
        MyDebug.Log($"{caption} - bagIndex：{(int)goods.bagIndex}/ goodsID：{goods.goodsID}/ uuid：{uuid}{details}");
        RoleManager.Request(name, [(int)goods.bagIndex, goods.goodsID, uuid, .. rest]);
    }

    public static string RestIsInTheMail =>
        DisplayLanguage.Pick("背包满了，放不下的在信箱里。", "Your bag is full. What didn't fit is in your mail.");

    private static void ShowRewards(IEnumerable<GoodsVO> rewards, Reply reply, string? tip = null)
    {
        if (reply.Int("isBagMax") == 1) tip = RestIsInTheMail;
        BagReceive.OpenPanel(rewards, ItemInfo.ListOf(reply["pDRewardStr"]), rewardTips: tip);
        AnnounceChange();
    }

    private static void AnnounceChange() => DispatchMethod.dispatchEvent(ItemsEvents.CC_BAG_UPDATE_DATA);
}
