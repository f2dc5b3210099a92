namespace Lantern.Game.Legacy.Drum;

/// <summary>
/// The shop of the box, where the army for the next play is hired for gold and trained for gems. The three kinds of soldiers count
/// from 0 here, and are the classes 1 to 3.
/// </summary>
public class MainShop : Component
{
    private const int NoKind = -1, GoldPanel = 2, MoneyPacksFrom = 4;
    private const int FreeGold = 150, BrokeUpTo = 29;
    private const float TrainAfter = 0.2f, Faint = 0.5f;

    // What training costs in gems at each level, and what more places in the army cost in gold.
    private static readonly int[] payGold = [5, 10, 15, 15, 0];
    private static readonly Dictionary<int, int> PriceOfPlaces = new() { [6] = 500, [9] = 2000 };

    [Bound] public Label goldLabel = null!, moneyLabel = null!, showHavePlayerNumber = null!, levelLabel = null!, maxLabel = null!;
    [Bound] public List<UpdateLevel> showLevel = [];
    [Bound] public Node startButton = null!, addMaxButton = null!, shopTweenPosition = null!, panelReceive = null!;
    [Bound] public ShowAni showAni = null!;
    [Bound] public ShowGoldChange showGoldChange = null!;
    [Bound] public FlyingCoins showGold = null!, showMoney = null!;

    /// <summary>The counters to which the coins and gems fly.</summary>
    [Bound] public Node goldObject = null!, moneyObject = null!;

    /// <summary>A sign for each <see cref="LevelType"/>, the packs of gold and gems, and the light behind each.</summary>
    [Bound] public List<Node> showIcon = [], shopForm = [], showShopSceBg = [];

    /// <summary>The gold that one soldier of each kind costs.</summary>
    public List<int> playerPay = [30, 50, 80];

    public readonly int[] haveSelectPlayer = new int[ZGameClass.UnitClasses - 1];

    private ZPurchase? zPurchase;

    private int Picked => haveSelectPlayer.Sum();

    [Op] public void AddPlayer(int kind) => ChangePlayer(kind, 1);
    [Op] public void ReducePlayer(int kind) => ChangePlayer(kind, -1);

    /// <summary>Hires one, or sends one home for half the price.</summary>
    public void ChangePlayer(int kind, int state)
    {
        if (state > 0 && ZGameClass.GetHavePlayerNumber() > Picked)
        {
            if (Pay(playerPay[kind])) haveSelectPlayer[kind]++;
        }
        else if (state > 0)
        {
            DrumText.Tell("队伍满了。", "The army is full.");
        }
        else if (haveSelectPlayer[kind] > 0)
        {
            haveSelectPlayer[kind]--;
            ZGameClass.ChangeGold(playerPay[kind] / 2);
            showGoldChange.ChangeShow(playerPay[kind] / 2);
        }
        ZGameClass.SetHavePlayerCount(kind + 1, haveSelectPlayer[kind]);
        UpdateState();
    }

    [Op]
    public void UpdatePlayerLevel(int kind)
    {
        if (!showLevel[kind].CanUpdateLevel) return;
        var (level, price) = (ZGameClass.GetPlayerLevel(kind + 1), payGold[ZGameClass.GetPlayerLevel(kind + 1)]);
        if (ZGameClass.ChangeMoney(price) < 0)
        {
            ShopOpen();
            return;
        }
        showGoldChange.ChangeShow(-price);
        ZGameClass.SetPlayerLevel(kind + 1, level + 1);
        ZSound.Effect("horn");
        showLevel[kind].ShowTrained();
        UpdateState();
    }

    /// <summary>Makes room for three more.</summary>
    [Op] public void AddMax() => PayAddMaxMoney();

    /// <summary>The gift for a player who has hardly any gold and no soldiers.</summary>
    [Op]
    public void ButtonReceive()
    {
        ZGameClass.AddGold(FreeGold);
        showGoldChange.ChangeShow(FreeGold);
        panelReceive.Shown = false;
        UpdateState();
    }

    [Op]
    public void ButtonStart()
    {
        if (Picked == 0) DrumText.Tell("请选择上阵角色", "Hire somebody first.");
        else if (ZGameClass.level == ZGameClass.NoLevel) BackButton();
        else ZGameClass.LoadScene(DrumBox.Fight);
    }

    [Op]
    public void BackButton()
    {
        ZGameClass.menuShowPanel = 1;
        ZGameClass.LoadScene(DrumBox.Menu);
    }

    [Op] public void ShopOpen() => shopTweenPosition.Shown = true;
    [Op] public void ShopClose() => shopTweenPosition.Shown = false;

    /// <summary>Takes a pack: gold in the first four, gems in the others.</summary>
    [Op]
    public void Buy(int pack)
    {
        ZPurchase.buyIndext = pack;
        zPurchase?.PurchaseSuccess();
    }

    /// <summary>A pack has been taken: it shines, and what was in it flies to the purse.</summary>
    public void BuySeccess(int pack)
    {
        Run(ShowSecessBg(pack));
        ShowSecess(pack);
    }

    protected override void OnMade()
    {
        var type = ZGameClass.level == ZGameClass.NoLevel ? NoKind : (int)LevelOptation.LevelTypes[ZGameClass.level];
        for (var sign = 0; sign < showIcon.Count; sign++) showIcon[sign].Shown = sign == type;
        levelLabel.Text = type == NoKind ? "" : DrumText.Part(DrumText.PlaysText, ZGameClass.level);
        (showGold.toGold, showMoney.toGold) = (goldObject, moneyObject);
        zPurchase = DrumBox.Find<ZPurchase>();
        zPurchase?.PurchaseSuccessEvent += UpdateState;
        zPurchase?.mainShop = this;
    }

    protected override void OnGone() => zPurchase?.PurchaseSuccessEvent -= UpdateState;

    protected override void OnFirst()
    {
        for (var kind = 0; kind < haveSelectPlayer.Length; kind++)
            haveSelectPlayer[kind] = Math.Max(0, ZGameClass.GetHavePlayerCount(kind + 1));
        UpdateState();
        Reveal();
        shopTweenPosition.Shown = ZGameClass.shopShowPanel == GoldPanel;
        panelReceive.Shown = Picked == 0 && ZGameClass.GetGold() <= BrokeUpTo;
        Later(TrainProposed, TrainAfter);
    }

    // A kind that can be hired for the first time spins once.
    private void Reveal()
    {
        var kind = ZGameClass.GetLastUnlockLevel() switch { 1 => 0, 5 => 1, 15 => 2, _ => NoKind };
        if (kind == NoKind || ZGameClass.GetPlayerUnlock(kind + 1) != 0) return;
        ZGameClass.SetPlayerUnlock(kind + 1, 1);
        showLevel[kind].Rotation(2, 360);
    }

    // The kind that the player agreed to train after three losses.
    private void TrainProposed()
    {
        if (EndPrompt.canToAdd) UpdatePlayerLevel(EndPrompt.toUpdatePlayer);
        EndPrompt.toUpdatePlayer = NoKind;
    }

    private void PayAddMaxMoney()
    {
        var places = ZGameClass.GetHavePlayerNumber();
        if (!PriceOfPlaces.TryGetValue(places, out var price) || !Pay(price)) return;
        ZGameClass.SetHavePlayerNumber(places + 3);
        ZSound.Effect("horn");
        UpdateState();
    }

    private void ShowSecess(int pack) => (pack < MoneyPacksFrom ? showGold : showMoney).Launch(shopForm[pack].WorldPosition);

    private IEnumerator<Rest> ShowSecessBg(int pack)
    {
        showShopSceBg[pack].Shown = true;
        yield return Rest.Seconds(1);
        showShopSceBg[pack].Shown = false;
    }

    private void ChangeGoldeText() => (goldLabel.Text, moneyLabel.Text) = ($"{ZGameClass.GetGold()}", $"{ZGameClass.GetMoney()}");

    private bool Pay(int gold)
    {
        var isPaid = ZGameClass.ChangeGold(-gold);
        if (isPaid) showGoldChange.ChangeShow(-gold);
        else ShopOpen();
        return isPaid;
    }

    private void UpdateState()
    {
        var places = ZGameClass.GetHavePlayerNumber();
        ChangeGoldeText();
        showHavePlayerNumber.Text = $"{Picked}/{places}";
        foreach (var (kind, panel) in showLevel.Index())
        {
            var level = ZGameClass.GetPlayerLevel(kind + 1);
            panel.SetPlayerLevel(kind, level, payGold[level]);
            panel.SetHavePlayerCount(haveSelectPlayer[kind]);
        }
        startButton.Alpha = Picked > 0 ? 1 : Faint;
        addMaxButton.Shown = PriceOfPlaces.ContainsKey(places);
        maxLabel.Text = addMaxButton.Shown ? $"{PriceOfPlaces[places]}" : "";
        showAni.SetShowIndext(Picked > 0 ? -1 : 0);
        if (Picked == 0 && !showLevel[0].offer.Shown) showAni.Node.Shown = false;       // nobody can be hired yet
    }
}
