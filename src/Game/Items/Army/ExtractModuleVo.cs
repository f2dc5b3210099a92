namespace Lantern.Game.Items;

/// <summary>A draw's reply. Main type 1 is soldiers and 2 equipment; sub type 1 is one card and 2 is ten.</summary>
/// <param name="remainTime">The seconds until the next one is free.</param>
public record ExtractInfo(int cardMainType, int cardSubType, List<int> configIDs, int remainTime = 0)
{
    public bool IsSoldiers => cardMainType == 1;

    /// <summary>Its place among the four.</summary>
    public int Draw => ExtractModuleVo.IndexOf(cardMainType, cardSubType);
}

/// <summary>The last draw of the recruiting post, and what the draws cost.</summary>
[Lasts(One.Login)]
public class ExtractModuleVo : Singleton<ExtractModuleVo>
{
    private const int PriceRow = 17, MinuteSeconds = 60;

    public ExtractInfo? extractInfo { get; private set; }

    /// <summary>The place of a draw among the four.</summary>
    public static int IndexOf(int main, int sub) => 2 * (main - 1) + sub - 1;

    /// <summary>The price in gems for skipping a wait of so many seconds.</summary>
    public static int IntChooswGold(int seconds) => Price(seconds, 1);

    /// <summary>The same for a draw of soldiers.</summary>
    public static int IntChooswGold2(int seconds) =>
        Price(seconds, ConfigManager.Instance.GetConfigureNodeByName("SoldierCostCorrectionParameter")?.AsFloat ?? 1);

    /// <summary>Reads the cards and starts the draw's next wait. False for a reply that names no draw.</summary>
    public bool SC_PICKCARD_RET(Reply reply)
    {
        if ((reply.Int(2), reply.Int(3)) is not ((1 or 2) and var main, (1 or 2) and var sub)) return false;
        var cards = BattleQueueVo.Decoded(reply.Text(0)).Values.OfType<Dictionary<object, object>>();
        extractInfo = new ExtractInfo(main, sub, [.. cards.Select(card => Reply.IntOf(card.Values.FirstOrDefault()))], reply.Int(1));
        ExtractCountDown.Instance.ReSetTime(extractInfo.Draw, extractInfo.remainTime);
        Till.Analytics.Count(DataEyeReasonType.十连抽抽奖, TriggerType.祭坛单抽英雄 + extractInfo.Draw);
        return extractInfo.configIDs.Count > 0;
    }

    /// <summary>An order, an item from the bag, has ended the long wait of a main type.</summary>
    /// <returns>The draw, and the seconds that were left.</returns>
    public (int Draw, int Before) OPENCARDUPDATETIME_RET(Reply reply)
    {
        var draw = IndexOf(reply.Int(0), 2);
        var before = ExtractCountDown.Instance.SecondsLeft(draw);
        ExtractCountDown.Instance.ReSetTime(draw, reply.Int(1));
        return (draw, before);
    }

    private static int Price(int seconds, float share) => seconds == 0 ? 0
        : (int)MathF.Ceiling((ConfigManager.Instance.GetConfigureNode(PriceRow)?.AsFloat ?? 0) * (seconds / MinuteSeconds + 1) * share) + 1;
}
