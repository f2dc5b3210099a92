namespace Lantern.Game.Config;

/// <summary>A row that is keyed by its id.</summary>
public abstract class BaseDBNode
{
    public int id { get; set; }
}
