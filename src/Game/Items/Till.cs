namespace Lantern.Game.Items;

/// <summary>What a price is paid in.</summary>
public enum PriceType { diamond = 1, gold, Arear, Contribution, LampDust }

/// <summary>The player's money, and the refusal when it does not suffice.</summary>
public static class Till
{
    /// <summary>The red of a number that is too low: on paper, and on wood or a picture.</summary>
    public const string LackingOnPaper = "A01F26", Lacking = "FF8775";

    private const int LampDustItem = 400005;

    public static DataEyeInfo Analytics => DataEyeInfo.Current;

    public static int Owned(PriceType money) => money switch
    {
        PriceType.diamond => RoleManager.Instance.GetMoney(),
        PriceType.gold => RoleManager.Instance.GetGold(),
        PriceType.Arear => RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_ARENA_COIN),
        PriceType.Contribution => RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_GUILDCONTRIBUTION),
        PriceType.LampDust => BagVo.Instance.GetGoodsNum(LampDustItem),
        _ => 0,
    };

    /// <summary>The money's picture among the goods' icons.</summary>
    public static string IconOf(PriceType money) => money switch
    {
        PriceType.gold => "coin",
        PriceType.Arear => "coin-arena",
        PriceType.Contribution => "coin-guild",
        PriceType.LampDust => "soul-dust",
        _ => "gem",
    };

    /// <summary>Whether the player can pay; if not, a sound and a toast say what is short.</summary>
    public static bool Covers(PriceType money, int price)
    {
        if (Owned(money) >= price) return true;
        Refuse(money switch
        {
            PriceType.gold => 9033,
            PriceType.Arear => 9044,
            PriceType.Contribution => 9984,
            PriceType.LampDust => 9045,
            _ => 9034,
        });
        return false;
    }

    /// <summary>"owned/needed" on paper, in red while they are too few.</summary>
    public static string Share(int owned, int needed) => owned < needed ? $"[{LackingOnPaper}]{owned}/{needed}[-]" : $"{owned}/{needed}";

    /// <summary>A price on wood, in red while the player cannot pay it.</summary>
    public static string Price(int price, bool isCovered) => isCovered ? $"{price}" : $"[{Lacking}]{price}[-]";

    public static void Refuse(int text)
    {
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Deficiency);
        Tips.CreateTipsText(ExtensionManager.GetText(null, text));
    }
}
