namespace Lantern.Game.Features.Home;

/// <summary>A question of the garden: an item between two lines, in the language of tips.</summary>
public abstract class GardenPrompt : Component
{
    [Bound] public Label desc_1 = null!, desc_2 = null!, itemName = null!;
    [Bound] public Picture itemIcon = null!;

    /// <param name="voice">Its recording in English. There is none in Chinese yet, which would lack the E.</param>
    /// <param name="goldNumber">How many coins it is about; 0 for another item, which is named.</param>
    public static void Open(string template, int itemId, (string, string) chinese, (string, string) english, string voice, int goldNumber = 0)
    {
        if (ConfigManager.Instance.GetItemDBNodeByID(itemId) is not { } item) return;
        var prompt = ResourcesManager.Load(template)!.Get<GardenPrompt>()!;
        prompt.itemIcon.Name = $"{item.iconID}";
        prompt.Node.Get<DisappearTips>()!.OnPlayTipsSound(voice.Replace("E_", "_"), voice, MusicSpaceType.commonTipsAudioClip);
        var (name, named) = goldNumber > 0 ? ($"{goldNumber}", $"{goldNumber}") : ($"【{item.name}】", $"\"{prompt.GetEnglishText(item.nameID)}\"");
        prompt.setLableTxt(chinese, english, (name, named));
    }

    /// <summary>Its two lines and the item between them, in the language that its switch shows.</summary>
    public void setLableTxt((string, string) chinese, (string, string) english, (string Chinese, string English) name)
    {
        var tip = Node.Get<DisappearTips>()!;
        tip.onClickCallback = isChinese =>
            ((desc_1.Text, desc_2.Text), itemName.Text) = isChinese ? (chinese, name.Chinese) : (english, name.English);
        tip.showChangeLanguageBtn();
    }

    /// <summary>It falls silent at once: another prompt may follow and speak before this one has gone.</summary>
    [Op]
    public void CloseThisPanel()
    {
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.commonTipsAudioClip);
        Node.Get<DisappearTips>()!.CloseView();
    }

    protected override void OnGone()
    {
        if (UIManager.Instance.UIRoot?.Below<GardenPrompt>().Exists(other => other != this) == true) return;
        TipsModule.isLockPanel = false;
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.commonTipsAudioClip);
    }

    /// <summary>Sends the answer and closes.</summary>
    protected void Answer(string request, string note)
    {
        CloseThisPanel();
        RoleManager.Request(request);
    }

    protected void GoShopping(ShopType shop)
    {
        CloseThisPanel();
        Pantry.OpenShop(shop);
    }

    protected void TakeGift(bool doubled)
    {
        GuestModule.UseRatioItem = true;
        Answer(doubled ? GuestCommand.CS_UseRatioItem : GuestCommand.CS_RefuseRatioItem, doubled ? "使用倍率道具" : "拒绝使用倍率道具");
    }
}

/// <summary>Whether to feed the visitor.</summary>
public class TipsFeeding : GardenPrompt
{
    [Op] public void OnClickYesButton() => Answer(GuestCommand.CS_VisitorFeeding, "使用食物");
    [Op] public void OnClickNoButton() => Answer(GuestCommand.CS_RefuseVisitorFeeding, "拒绝使用食物");
}

/// <summary>The visitor would like to eat coins, and the player has too few.</summary>
public class TipsGoldWarning : GardenPrompt
{
    /// <summary>Questions bring coins, and they are asked in the study.</summary>
    [Op]
    public void OnClickYesButton()
    {
        CloseThisPanel();
        StudyModule.gotoStudyHouse();
    }
}

/// <summary>Whether to double the gift.</summary>
public class TipsMagnification : GardenPrompt
{
    [Op] public void OnClickYesButton() => TakeGift(doubled: true);
    [Op] public void OnClickNoButton() => TakeGift(doubled: false);
}

/// <summary>The visitor's food is missing.</summary>
public class TipsPurchaseFood : GardenPrompt
{
    [Op] public void ShowGuestFoodShop() => GoShopping(ShopType.Food);
}

/// <summary>Whether to dig up what grows.</summary>
public class TipsShovel : GardenPrompt
{
    public static void Ask() => Open("TipsShovel@0", GuestCommand.Shovel,
        ("花园里已经有植物正在茁壮成长啦!", "要把它铲掉吗？"), ("Some plants are already growing in the garden.", "Dig them up?"), "fangketishiE_008");

    [Op]
    public void OnClickYesButton()
    {
        CloseThisPanel();
        if (!Pantry.Use(GuestCommand.Shovel)) TipsShovelPurchase.OfferShovel();
    }
}

/// <summary>The shovel or the charm is missing.</summary>
public class TipsShovelPurchase : GardenPrompt
{
    public static void OfferShovel() => Open("TipsShovelPurchase@0", GuestCommand.Shovel,
        ("你并没有【金铲子】可以使用哦！", "前往商店购买吧！"), ("You don’t have 【a Golden Shovel】!", "Go buy one in the shop!"), "fangketishiE_010");

    [Op] public void ShowShovelShop() => GoShopping(ShopType.Training);
    [Op] public void OnClickCloseButtonRate() => TakeGift(doubled: false);
}
