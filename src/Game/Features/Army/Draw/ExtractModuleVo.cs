namespace Lantern.Game.Features.Army;

/// <summary>A draw's reply. Main type 1 is soldiers and 2 equipment; sub type 1 is one card and 2 is ten.</summary>
public record ExtractInfo(int cardMainType, int cardSubType, List<int> configIDs)
{
    public bool IsSoldiers => cardMainType == 1;
}

/// <summary>The waits of the recruiting post's four draws.</summary>
public class ExtractModuleVo : Singleton<ExtractModuleVo>
{
    public const int Draws = 4;

    private const int PriceRow = 17, MinuteSeconds = 60;

    // On the stage's real-time clock; none until the server has told them.
    private float[]? _freeAt;

    public bool IsServer => _freeAt != null;

    public override void Revert() => _freeAt = null;

    public int SecondsLeft(int draw) => _freeAt == null ? 0 : (int)MathF.Ceiling(Math.Max(_freeAt[draw] - Now.Real, 0));

    /// <summary>The place of a draw among the four.</summary>
    public static int IndexOf(int main, int sub) => 2 * (main - 1) + sub - 1;

    /// <summary>The gems for which a draw need not wait so many seconds.</summary>
    public static int IntChooswGold(int seconds) => Price(seconds, 1);

    /// <summary>The same for a draw of soldiers.</summary>
    public static int IntChooswGold2(int seconds) =>
        Price(seconds, ConfigManager.Instance.GetConfigureNodeByName("SoldierCostCorrectionParameter")?.AsFloat ?? 1);

    public void ReSetTime(int draw, int seconds) => _freeAt?[draw] = Now.Real + seconds;

    public void Resolve(Reply reply)
    {
        var waits = reply.Text(0).Trim('{', '}').Split(',');
        if (waits.Length < Draws) return;
        _freeAt = Array.ConvertAll(waits, wait => Now.Real + ColumnText.IntOrZero(wait));
    }

    /// <summary>Starts the draw's next wait and reads its cards; none for a reply that names no draw.</summary>
    public ExtractInfo? SC_PICKCARD_RET(Reply reply)
    {
        if ((reply.Int(2), reply.Int(3)) is not ((1 or 2) and var main, (1 or 2) and var sub)) return null;
        var draw = IndexOf(main, sub);
        ReSetTime(draw, reply.Int(1));
        Till.Analytics.Count(DataEyeReasonType.十连抽抽奖, TriggerType.祭坛单抽英雄 + draw);
        var cards = BattleQueueVo.Decoded(reply.Text(0)).Values.OfType<Dictionary<object, object>>();
        return new ExtractInfo(main, sub, [.. cards.Select(card => Reply.IntOf(card.Values.FirstOrDefault()))]);
    }

    private static int Price(int seconds, float share) => seconds == 0 ? 0
        : (int)MathF.Ceiling((ConfigManager.Instance.GetConfigureNode(PriceRow)?.AsFloat ?? 0) * (seconds / MinuteSeconds + 1) * share) + 1;
}
