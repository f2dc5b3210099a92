namespace Lantern.Game.Config;

/// <summary>A way to a screen. Buttons, tasks and item sources refer to it by its id.</summary>
[Table("doors")]
public class DoorDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";

    /// <summary>The door's place, picture and names in the city; without a place it is not shown there.</summary>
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

    /// <summary>The row of that table that must be open for the city to show the door; 0 for none.</summary>
    public int @lock { get; set; }

    public bool IsTemplate => opens.Contains('@');
}
