namespace Lantern.Game.Config;

/// <summary>A feature and when it opens.</summary>
public class OpenFunctionDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public int nameID { get; set; }
    public int advanceNoticeDescID { get; set; }

    /// <summary>"player level,level won,guide line"; −1 leaves that part out.</summary>
    public string parameter { get; set; } = "";

    public int isAdvanceNotice { get; set; }
    public string reward { get; set; } = "";
    public int icon { get; set; }

    /// <summary>The anchor in the city that the unlock flies to, counted from 1.</summary>
    public int targetPoint { get; set; }
}
