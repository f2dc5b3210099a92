namespace Lantern.Game.Features.Home;

/// <summary>A prompt in the garden: two lines of text with an item between them, in the language chosen for tips.</summary>
public abstract class GardenPrompt : Component
{
    [Bound] public Label desc_1 = null!, desc_2 = null!, itemName = null!;
    [Bound] public Picture itemIcon = null!;

    /// <param name="voice">The English recording. A Chinese one would have its name without the E, but there is none yet.</param>
    /// <param name="goldNumber">The number of coins, shown instead of the item's name; 0 shows the name.</param>
    public static void Open(
        string template, int itemId, (string, string) chinese, (string, string) english, string voice, int goldNumber = 0)
    {
        if (ConfigManager.Instance.GetItemDBNodeByID(itemId) is not { } item) return;
        var prompt = ResourcesManager.Load(template)!.Get<GardenPrompt>()!;
        prompt.itemIcon.Name = $"{item.iconID}";
        prompt.Node.Get<DisappearTips>()!.OnPlayTipsSound(voice.Replace("E_", "_"), voice, MusicSpaceType.commonTipsAudioClip);
        var (name, named) = goldNumber > 0
            ? ($"{goldNumber}", $"{goldNumber}")
            : ($"【{item.name}】", $"\"{prompt.GetEnglishText(item.nameID)}\"");
        prompt.setLableTxt(chinese, english, (name, named));
    }

    /// <summary>Sets the two lines and the item between them, in the language that the prompt's switch shows.</summary>
    public void setLableTxt((string, string) chinese, (string, string) english, (string Chinese, string English) name)
    {
        var tip = Node.Get<DisappearTips>()!;
        tip.onClickCallback = isChinese =>
            ((desc_1.Text, desc_2.Text), itemName.Text) = isChinese ? (chinese, name.Chinese) : (english, name.English);
        tip.showChangeLanguageBtn();
    }

    /// <summary>Stops the voice at once, as another prompt may open and speak before this one is gone.</summary>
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

/// <summary>Asks whether to feed the visitor.</summary>
public class TipsFeeding : GardenPrompt
{
    [Op]
    public void OnClickYesButton()
    {
        if (GuestModule.IsVisited)
        {
            Answer(GuestCommand.CS_VisitorFeeding, "使用食物");
            return;
        }
        CloseThisPanel();
        GuestModule.ShowTipsWarning("访客等了很久，已经走了。", "Your visitor waited a long time, and has left.");
    }

    [Op] public void OnClickNoButton() => Answer(GuestCommand.CS_RefuseVisitorFeeding, "拒绝使用食物");
}

/// <summary>Says that the visitor would like to eat coins, and that the player has too few.</summary>
public class TipsGoldWarning : GardenPrompt
{
    /// <summary>Leads to the study, where the player earns coins by answering questions.</summary>
    [Op]
    public void OnClickYesButton()
    {
        CloseThisPanel();
        StudyModule.gotoStudyHouse();
    }
}

/// <summary>Asks whether to double the gift.</summary>
public class TipsMagnification : GardenPrompt
{
    [Op] public void OnClickYesButton() => TakeGift(doubled: true);
    [Op] public void OnClickNoButton() => TakeGift(doubled: false);
}

/// <summary>Says that the player has none of the food that the visitor wants.</summary>
public class TipsPurchaseFood : GardenPrompt
{
    [Op] public void ShowGuestFoodShop() => GoShopping(ShopType.Food);
}

/// <summary>Asks whether to dig up the plants that are growing.</summary>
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

/// <summary>Says that the player lacks the shovel, or the charm that doubles a gift.</summary>
public class TipsShovelPurchase : GardenPrompt
{
    public static void OfferShovel() => Open("TipsShovelPurchase@0", GuestCommand.Shovel,
        ("你并没有【金铲子】可以使用哦！", "前往商店购买吧！"), ("You don’t have 【a Golden Shovel】!", "Go buy one in the shop!"), "fangketishiE_010");

    [Op] public void ShowShovelShop() => GoShopping(ShopType.Training);
    [Op] public void OnClickCloseButtonRate() => TakeGift(doubled: false);
}
