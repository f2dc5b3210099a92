namespace Lantern.Game.Config;

/// <summary>The template of a system mail.</summary>
public class MailDBNode
{
    public int id { get; set; }
    public string title { get; set; } = "";
    public string sender { get; set; } = "";

    /// <summary>Each "%s" takes the mail's next parameter.</summary>
    public string content { get; set; } = "";

    public int titleID { get; set; }
    public int senderID { get; set; }
    public int contentID { get; set; }
}
