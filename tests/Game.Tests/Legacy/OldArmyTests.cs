using Lantern.Game.Legacy.Drum;

namespace Lantern.Game.Tests;

/// <summary>How the army of the old plays is hired and trained: on the page before a play, and in the shop.</summary>
public class OldArmyTests : GameTest
{
    private static (int Gold, int Gems, int Spears) Saved =>
        (ZGameClass.GetGold(), ZGameClass.GetMoney(), ZGameClass.GetHavePlayerCount(1));

    [Fact]
    public void SoldiersAreHiredForGoldAndGoHomeForTheSame()
    {
        OpenRoles(gold: 119, gems: 4);
        for (var wish = 0; wish < 4; wish++) Tap("more");
        Assert.Equal((29, 4, 3), Saved);
        Tap("less");
        Tap("more");
        Tap("more");
        Assert.Equal((29, 4, 3), Saved);

        // Without enough gems nobody is trained; with them, soldiers can reach the top level.
        Train();
        Assert.Equal((4, 1), (ZGameClass.GetMoney(), ZGameClass.GetPlayerLevel(1)));
        ReadEntity.setMoney(60);
        for (var level = 1; level < ZGameClass.TopUnitLevel; level++) Train();
        Assert.Equal((30, 4), (ZGameClass.GetMoney(), ZGameClass.GetPlayerLevel(1)));
        Tap("Bnt_UPdate");
        Assert.False(Visible("_quaryBtn"));

        // A play finished in the meantime has changed the player's money and army.
        Tap("Bnt_Role_Close");
        ZGameClass.AddGold(50);
        ZGameClass.SetHavePlayerCount(1, 1);
        DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_MODEL_ADD);
        Play(0.1f);
        Tap("more");
        Assert.Equal((49, 30, 2), Saved);
    }

    [Theory, InlineData(0, 20, 20, false), InlineData(1, 1, 1, false), InlineData(1, 2, 0, true)]
    public void APlayTakesTwoLivesAndOneSoldier(int soldiers, int lives, int left, bool begins)
    {
        OpenRoles(gold: 0, gems: 0);
        ZGameClass.SetHavePlayerCount(1, soldiers);
        ReadEntity.setLife(new LifeVo { life = lives });
        Tap("enter");
        Play(0.2f);
        Assert.Equal(soldiers == 0, Visible("_buyChildViewCloseBtn"));     // without a soldier, the page offers to hire one
        Assert.Equal((left, begins), (ReadEntity.getLife().life, DrumBox.Find<SceneStart>() != null));
    }

    [Fact]
    public void TheShopTrainsMakesRoomAndHelpsTheBroke()
    {
        Prefs.Set("AddGold", 1);
        Begin(gold: 29, gems: 25);
        EndPrompt.toUpdatePlayer = 0;
        OpenShop();
        Assert.Equal((29, 15, 0), Saved);               // the training agreed to after three losses is paid for only once
        Assert.Equal((2, -1), (ZGameClass.GetPlayerLevel(1), EndPrompt.toUpdatePlayer));
        Tap("receive");
        Tap(Offer(0, "more"));
        Tap(Offer(0, "more"));
        Tap(Offer(0, "less"));
        Assert.Equal((134, 15, 1), Saved);
        Assert.False(Offer(2, "more").Active);          // shields come later

        Tap("addMaxButton");
        Play(0.1f);
        Assert.Equal((134, 6), (ZGameClass.GetGold(), ZGameClass.GetHavePlayerNumber()));
        Tap(Find("shopTweenPosition").Below<Button>()[1].Node);
        Assert.Equal(134 + 2000, ZGameClass.GetGold());
        Stage.Press("Escape");
        Play(0.1f);
        for (var wish = 0; wish < 6; wish++) Tap(Offer(0, "more"));
        Assert.Equal(6, ZGameClass.GetHavePlayerCount(1));
        Tap("addMaxButton");
        Assert.Equal((2134 - 150 - 500, 9), (ZGameClass.GetGold(), ZGameClass.GetHavePlayerNumber()));
        Tap("startButton");
        Play(0.2f);
        Assert.Equal(7, DrumBox.Find<SceneStart>()!.PlayerCount.Count);
    }

    [Theory]
    [InlineData(DrumBox.Menu, "play", "newGame")]
    [InlineData(DrumBox.Shop, "addMaxButton", "purses")]
    [InlineData("", "Bnt_Role_Close", "enter")]
    [InlineData("", "Bnt_Role_Close", "more", "Bnt_UPdate")]
    public void WhatLiesBehindAWindowTakesNoTaps(string scene, string behind, params string[] wayThere)
    {
        OpenRoles(gold: 100, gems: 20);
        if (scene != "") Stage.Open(scene);
        Play(0.4f);
        var hidden = Find(behind);
        foreach (var button in wayThere) Tap(button);
        Play(0.2f);
        Assert.NotSame(hidden, Stage.Tap(hidden));
    }

    private static Node Offer(int kind, string button) => DrumBox.Find<MainShop>()!.showLevel[kind].Node.Search(button, hidden: true)!;

    private static void Begin(int gold, int gems)
    {
        new Node("App") { Survives = true }.Add<GameInit>();
        new Node("Main") { Survives = true }.Add<MainScript>();
        new Node("Purchase") { Survives = true }.Add<ZPurchase>();
        _ = new RoleSelectModule();
        StartInterface();
        ZGameClass.SetGold(gold);
        ZGameClass.SetMoney(gems);
        ZGameClass.SetLevelUnlock("22".PadRight(34, '0'));
        ZGameClass.level = 1;
    }

    private void OpenShop()
    {
        Stage.Open(DrumBox.Shop);
        Play(0.4f);
    }

    private void OpenRoles(int gold, int gems)
    {
        Begin(gold, gems);
        DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_MODEL_ADD);
        Play(0.2f);
    }

    private void Train()
    {
        Tap("Bnt_UPdate");
        Tap("_quaryBtn");
        Play(0.1f);
    }
}
