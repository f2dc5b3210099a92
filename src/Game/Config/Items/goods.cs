namespace Lantern.Game.Config;

/// <summary>An item and a quantity.</summary>
public class goods
{
    public int id { get; set; }
    public int quantity { get; set; }

    /// <summary>Reads "{item,quantity,item,quantity}"; a last number without its partner is left out.</summary>
    internal static List<goods> Alternating(string list) =>
    [
        .. CommonTool.getInfoByString2(list).Chunk(2).Where(pair => pair.Length == 2)
            .Select(pair => new goods { id = ColumnText.Int(pair[0]), quantity = ColumnText.Int(pair[1]) }),
    ];
}
