namespace Lantern.Game.BattleUi;

/// <summary>The head of an arena fight's settlement. Names with m are the player's, those with t the rival's.</summary>
public class PVPBattleResultBaseInfo
{
    public const int Win = 1, Draw = 2, Loss = 3;

    public int result { get; set; }

    /// <summary>The reason of the outcome, counted from 1.</summary>
    public int endtype { get; set; }

    public string mname { get; set; } = "";
    public string tname { get; set; } = "";

    /// <summary>The arena score before and after.</summary>
    public int oldmark { get; set; }

    public int mark { get; set; }

    /// <summary>The arena coins before and after.</summary>
    public int oldmoney { get; set; }

    public int money { get; set; }
    public int mscore { get; set; }
    public int tscore { get; set; }

    /// <summary>Reads the first value of a settlement.</summary>
    public static PVPBattleResultBaseInfo Of(object? settlement)
    {
        var head = new PVPBattleResultBaseInfo();
        if (settlement is List<object> and [string text, ..])
            CommonTool.setPropertyByDic(CSerialize.Decode(text, isResolveName: true), head);
        return head;
    }
}
