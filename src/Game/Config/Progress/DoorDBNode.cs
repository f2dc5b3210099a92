namespace Lantern.Game.Config;

/// <summary>A way to a screen, which buttons, tasks and the sources of things name by its number.</summary>
[Table("doors")]
public class DoorDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";

    /// <summary>Where it stands in the city, with which picture and name; nowhere without a place.</summary>
    public string place { get; set; } = "";
    public string icon { get; set; } = "";
    public string chinese { get; set; } = "";
    public string english { get; set; } = "";
    public string badge { get; set; } = "";

    /// <summary>The event that opens the screen, or its template, and the page that it begins with.</summary>
    public string opens { get; set; } = "";
    public string page { get; set; } = "";

    /// <summary>The row of the open-function table that is asked when the door is used; 0 for none.</summary>
    public int feature { get; set; }

    /// <summary>The one without which the city does not show the door; 0 for none.</summary>
    public int @lock { get; set; }

    public bool IsTemplate => opens.Contains('@');
}
