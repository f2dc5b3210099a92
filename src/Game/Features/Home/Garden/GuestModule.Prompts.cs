/*
 * Turns the server's answers about a visitor's food into the matching prompt. The first answer
 * tells whether the player has what is wanted, and FinishBubbleDialog picks one of three prompts
 * from that and from whether the wish is for coins. The answer to a feeding then closes the
 * visitor's bubble and leads on to doubling the reward.
 */
namespace Lantern.Game.Features.Home;

// The questions that follow a visitor's talk.
public partial class GuestModule
{
    /// <summary>The player has what the visitor would like to eat.</summary>
    public static bool haveFood;

    /// <summary>
    /// Shows nothing if the template can't be loaded or lacks its DisappearTips component.
    /// </summary>
    public static void ShowTipsWarning(string chinese, string english = "") =>
        ResourcesManager.Load("TipsWarning@0")?.Get<DisappearTips>()?.setBodyText(chinese, english);

    private static void ReceiveVisitorFood(Reply reply)
    {
        // Set before the check for the home view, so the flag is current even when no prompt
        // opens.
        haveFood = reply["status"] != "0";
        if (UIManager.Instance.HasView(UIBaseType.HomeView)) FinishBubbleDialog(reply.Int("itemID"), reply.Int("count"));
    }

    /// <summary>
    /// Relies on haveFood having just been set from the same reply.
    /// </summary>
    private static void FinishBubbleDialog(int itemId, int itemCount)
    {
        var wantsCoins = itemId == GuestCommand.Coins;
        if (haveFood)
        {
            // The number of coins in the prompt is what the visitor wants, not what the player has.
            var about = wantsCoins ? "The visitor would like" : "You have";
            // The last argument is the number of coins wanted, or 0 for food.
            GardenPrompt.Open("TipsFeeding@0", itemId, ("到访动物想吃", "要不要投喂给它呢？"), (about, " Would you like to share?"), "fangketishiE_002",
                wantsCoins ? itemCount : 0);
        }
        else if (wantsCoins)
        {
            GardenPrompt.Open("TipsGoldWarning@0", itemId, ("你没有访客想吃的", "你现在一贫如洗！\n答题可以增加金币，快去试试吧！"),
                ("The visitor wants to eat", "but you are broke! You can gain coins by answering questions. Give it a go!"),
                "fangketishiE_003", itemCount);
        }
        else
        {
            GardenPrompt.Open("TipsPurchaseFood@0", itemId, ("你没有到访动物爱吃的", "所以它无法赠送礼物给你哦！\n食物可通过商店购买。"),
                ("Since you don't have the requested food",
                    "the visitor won't give you a gift in return!\nBut you can buy some in the shop."), "fangketishiE_001");
        }
    }

    /// <summary>
    /// Clears the wish but not the phase: the visitor stays until the reward arrives or the server
    /// sends him off.
    /// </summary>
    private static void ReceiveFeeding(Reply reply)
    {
        Wish = 0;
        DispatchMethod.dispatchEvent(GuestCommand.CC_DestoryGuestBubbleDialogue);
        if (reply["count"] == "0")
        {
            GardenPrompt.Open("TipsPurchaseRate@0", reply.Int("itemID"),
                ("真遗憾！ 由于你没有倍率道具，所以奖励无法翻倍哦！", "倍率道具可以通过商店来购买！"),
                ("What a shame! You don’t have the item to double your reward.", "But you can buy one in the shop!"), "fangketishiE_006");
        }
        else
        {
            GardenPrompt.Open("TipsMagnification@0", reply.Int("itemID"),
                ("哇！看来它很喜欢吃！它决定送一份特别的礼物给你。\n是否使用", "将奖励翻倍？"),
                ("Wow! The visitor seemed to love it and decided to give you a special gift! Would you like to use",
                    "to double the reward?"), "fangketishiE_005");
        }
    }
}
