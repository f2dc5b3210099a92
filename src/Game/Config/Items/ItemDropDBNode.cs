namespace Lantern.Game.Config;

/// <summary>A drop that carries its own id.</summary>
public class ItemDropDBNode : DropDBNode
{
    public int id { get; set; }
}
