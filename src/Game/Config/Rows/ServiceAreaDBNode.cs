namespace Lantern.Game.Config;

/// <summary>A server of the login screen.</summary>
public class ServiceAreaDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public string gateway { get; set; } = "";
    public int port { get; set; }
}
