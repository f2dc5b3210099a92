/*
 * Each button of the menu first hides the three boards (shelf, training, spells) and then opens
 * its own or does its job, so a tap leaves no earlier board lying under the new one. The badges
 * are set from the companion's state whenever the hero state event comes. While a board is open,
 * the frame loop keeps the plot runner hushed. The static methods work without the menu.
 */
namespace Lantern.Game.Features.Home;

/// <summary>The care menu: food, medicine, the broom, training and spells.</summary>
public class COption : HomePiece
{
    // For so many seconds after a shelf has closed, no scene begins: the player is just going on to something else.
    private const float ShelfSeconds = 2;

    /// <summary>
    /// The first six are goods that the shelves offer, with Honey on both the food and the medicine
    /// shelf. Background is no item but the id of a tip.
    /// </summary>
    private const int Bun = 410001, Fish = 410002, Carrot = 410003, Milk = 410004, Medicine = 410005, Honey = 410006, Background = 10002;

    [Bound] public Pantry pantry = null!;
    [Bound] public Node chatDazeView = null!, trainView = null!, foodBadge = null!, medicineBadge = null!, cleanBadge = null!;
    [Bound] public FreedSkillView skillView = null!;

    /// <summary>Whether a food makes him well again.</summary>
    public static bool Cures(int itemId) => itemId is Medicine or Honey;

    public static void Clean()
    {
        // The server is told, and the room is changed at once without waiting for its reply. In
        // CFood, -1 matches no place in the list of droppings, so all of them are hidden and the
        // flies go, even those that were only due.
        RoleManager.Request(HomeEvents.CS_Hero_Shit, CompanionVo.UnitId, -1);
        DispatchMethod.dispatchEvent(HomeEvents.C_Hero_Shit, -1.0);
    }

    [Op]
    public void OnClickBackgroud()
    {
        CloseBoards();
        CommonTipsView.Create(Background);
    }

    [Op]
    public void OnClickFood()
    {
        CloseBoards();
        pantry.Offer(ShopType.Food, Bun, Fish, Carrot, Milk, Honey);
    }

    [Op]
    public void OnClickMedicine()
    {
        CloseBoards();
        pantry.Offer(ShopType.Medicine, Medicine, Honey);
    }

    /// <summary>Opens the chat on the companion's tab.</summary>
    [Op]
    public void OnClickChatDaze()
    {
        CloseBoards();
        DispatchMethod.dispatchEvent(SocialEvents.ChatSystem_MODEL_ADD, ChatType.Daze);
    }

    [Op]
    public void OnClickTree()
    {
        CloseBoards();
        GodTreeModule.showSkillTree();
    }

    [Op]
    public void OnClickClean()
    {
        CloseBoards();
        // A clean floor ends here with a tip, so no request is sent and no sound is played.
        if (!Companion.IsDirty)
        {
            DisplayLanguage.Tip("地板亮得能照出影子。", "The floor is clean enough to eat off.");
            return;
        }
        Sound("bush");
        Clean();
        // The floor is cleaned while he sleeps too; he just does not dance then.
        if (!Companion.IsAsleep) CompanionFigure.Current?.Act("dance");
    }

    [Op]
    public void OnClickTraining()
    {
        CloseBoards();
        trainView.Shown = true;
        SDKDataManager.ETGoUmengEvent("train_speak");
    }

    [Op]
    public void OnClickFreedSkill()
    {
        CloseBoards();
        skillView.Node.Shown = true;
        skillView.refresh();
    }

    // A scene that began over a shelf would take the player's next tap.
    protected override void OnFrame()
    {
        // Renewed in every frame, so the two seconds count from the last frame with a board open.
        // The flag of FreedSkillView is also set by the training board, which is thus covered as
        // well.
        if (pantry.IsOpen || FreedSkillView.isOpen) PlotControl.Hush(ShelfSeconds);
    }

    private void CloseBoards() => pantry.Node.Shown = trainView.Shown = skillView.Node.Shown = false;

    protected override void OnShown()
    {
        Follow(HomeEvents.CC_Hero_State, () =>
            (foodBadge.Shown, medicineBadge.Shown, cleanBadge.Shown) = (Companion.IsHungry, Companion.IsSick, Companion.IsDirty));
        // The grid is laid out again because the chat button may just have appeared or gone.
        Follow(SocialEvents.CC_Refresh_Chat, () =>
        {
            chatDazeView.Shown = ChatSystemMoudle.isActiveChatDaze;
            chatDazeView.Above<Grid>()?.LayOut();
        });
        // Asked last, so that the chat handler above is already in place if the answer leads to a
        // refresh.
        RoleManager.Request(SocialEvents.SkillTree_CS_IsUnlockSkill, ChatSystemMoudle.TalkingSkill);
    }
}
