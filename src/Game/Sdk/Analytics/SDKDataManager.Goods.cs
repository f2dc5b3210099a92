/*
 * Reports coin and item movements to whichever analytics service Kind selects, and logs a readable
 * line beside them. The public methods turn IDs and enum values into text, then send through
 * Report, or through Mark and Eye apart where the two services need different argument types.
 * CoinLine and ItemLine build the log text, with Framed around the values, and LogForEye writes it
 * while DataEye is the active kind.
 */
using static Lantern.Game.World.GameData;

namespace Lantern.Game.Sdk;

// Reports of coins and items.
public static partial class SDKDataManager
{
    /// <summary>
    /// Mark and Eye are called apart because Mark takes the amounts as text and Eye takes them as
    /// numbers. The amount gained arrives in lost, the balance after it in left.
    /// </summary>
    public static void GainCoin(DataEyeReasonType reason, DataEyeCoinType coinType, long lost, long left)
    {
        Mark(SDKConfig.CallBack_Mark_Gain, $"{reason}", $"{coinType}", $"{lost}", $"{left}");
        Eye("coinGain", $"{reason}", $"{coinType}", lost, left);
        if (AppConfig.Instance.isDateEye) MyDebug.Log(CoinLine("货币的获得", reason, coinType, lost, left));
    }

    public static void LostCoin(DataEyeReasonType reason, DataEyeCoinType coinType, long lost, long left)
    {
        Report(SDKConfig.CallBack_Mark_Gain_Lost, "coinLost", $"{reason}", $"{coinType}", lost, left);
        LogForEye(CoinLine("货币的减少", reason, coinType, lost, left));
    }

    public static void SetCoin(DataEyeCoinType coinType, long num)
    {
        // The amount comes before the coin type, unlike in the gain and loss reports; arguments
        // are told apart by position alone.
        Report(SDKConfig.CallBack_Mark_Gain_Init, "coinBalance", num, $"{coinType}");
        LogForEye($"-->初始化货币<--  种类:{Framed(coinType)}, 数量:{Framed(num)} ");
    }

    public static void BuyGoods(
        int itemId, string itemType, int itemCnt, long vituralCurrency, DataEyeCoinType currencyType, string consumePoint)
    {
        Report(SDKConfig.CallBack_Mark_BuyGoods, "itemBuy",
            $"{itemId}", itemType, itemCnt, vituralCurrency, $"{currencyType}", consumePoint);
        LogForEye("成功购买 总花费 --> " + vituralCurrency);
    }

    public static void GetGoods(int itemId, string itemType, int itemCnt, string reason)
    {
        Report(SDKConfig.CallBack_Mark_GetGoods, "itemGet", $"{itemId}", itemType, itemCnt, reason);
        LogForEye(ItemLine("道具获得", reason, itemId, itemType, itemCnt));
    }

    public static void UseGoods(int itemId, string itemType, int itemCnt, string reason)
    {
        Report(SDKConfig.CallBack_Mark_UseGoods, "itemConsume", $"{itemId}", itemType, itemCnt, reason);
        LogForEye(ItemLine("道具消耗", reason, itemId, itemType, itemCnt));
    }

    /// <summary>
    /// Callers build the text before this test, so a line that is not logged still costs its
    /// formatting.
    /// </summary>
    private static void LogForEye(string line)
    {
        if (Kind == SDKType.DataEye) MyDebug.Log(line);
    }

    private static string CoinLine(string what, DataEyeReasonType reason, DataEyeCoinType coin, long amount, long left) =>
        $"-->{what}<-- 原因:{Framed(reason)}, 种类:{Framed(coin)} ,变化数量:{Framed(amount)},最后数量:{Framed(left)}";

    private static string ItemLine(string what, string reason, int id, string type, int count) =>
        $"-->{what}<-- 原因:{Framed(reason)}, 道具id:{Framed(id)} , 种类:{Framed(type)} ,变化数量:{Framed(count)}";

    /// <summary>
    /// The number 5 becomes "--&gt;[(   5   )]&lt;--"; a null leaves the middle blank.
    /// </summary>
    private static string Framed(object value) => $"-->[(   {value}   )]<--";
}
