namespace Lantern.Game.Legacy.Drum;

/// <summary>Credits packs of gold and gems, which cost no real money: the shop sets the pack's number and reports success.</summary>
public class ZPurchase : Component
{
    public const int None = -1;

    // Gold in the first four packs, gems in the others.
    private const int GoldPacks = 4;
    private static readonly int[] Packs = [500, 2000, 5000, 8000, 5, 10, 20, 45];

    /// <summary>The pack being bought.</summary>
    public static int buyIndext = None;

    /// <summary>The open shop.</summary>
    public MainShop? mainShop;

    public event Action? PurchaseSuccessEvent;
    public event Action? PurchaseFailedEvent;

    public void PurchaseSuccess()
    {
        CheckState();
        if (mainShop.Alive()) mainShop.BuySeccess(buyIndext);
        buyIndext = None;
        PurchaseSuccessEvent?.Invoke();
    }

    public void PurchaseFailed()
    {
        buyIndext = None;
        PurchaseFailedEvent?.Invoke();
    }

    /// <summary>Credits the pack; a number that no pack has credits nothing.</summary>
    public void CheckState()
    {
        if (buyIndext < 0 || buyIndext >= Packs.Length) return;
        if (buyIndext < GoldPacks) ZGameClass.AddGold(Packs[buyIndext]);
        else ZGameClass.ChangeMoney(-Packs[buyIndext]);
    }

    protected override void OnFirst() => ZGameClass.SetUpOnce();
}
