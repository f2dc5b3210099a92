namespace Lantern.Game.Config;

/// <summary>The items from which a stage object drops one.</summary>
public class DropCheckDBNode
{
    public int id { get; set; }
    public string item { get; set; } = "";

    public List<int> InfoList => field ??= CommonTool.GetServerTables(item);
}
