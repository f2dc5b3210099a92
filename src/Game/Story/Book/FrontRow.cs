namespace Lantern.Game.Story;

/// <summary>The front row of the theatre, where the defeated rulers of the lands sit. The player sees the newest one arrive.</summary>
public class FrontRow : UIBasePanel
{
    /// <summary>How many seconds the scene lasts.</summary>
    public const int Seconds = 8;

    /// <summary>After so many seconds the newest guest sits, and the caption could be read.</summary>
    public const float Settled = 3.2f;

    private const int Captions = 740009;
    private const float Knock = 1, Applause = 3;

    [Bound] public List<Node> guests = [];
    [Bound] public Label caption = null!;

    private int _newest;

    /// <summary>The land whose ruler has just lost. The current level may already lie in the next land.</summary>
    public int Land { get; set; }

    protected override void OnInit()
    {
        _newest = Math.Clamp(Land, 1, guests.Count) - 1;
        guests.ShowFirst(_newest);
        caption.Node.Shown = false;
        Later(Arrive, Knock);
        Later(() => All("cheer"), Settled);
        Later(() => All("idle"), Settled + Applause);
    }

    private void Arrive()
    {
        guests[_newest].Shown = caption.Node.Shown = true;
        caption.SetText(Captions, _newest);
        guests[_newest].Below<Puppet>()[0].Play("arrive");
    }

    private void All(string motion)
    {
        foreach (var guest in guests.Where(guest => guest.Shown)) guest.Below<Puppet>()[0].Play(motion);
    }
}
