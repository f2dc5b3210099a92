namespace Lantern.Game.Tests;

/// <summary>A play-through with a second real client. Both play their frames in step.</summary>
public abstract class TwoPeoplePlayThrough : ArenaPlayThrough
{
    private const int MiddleX = 1620;

    private Guest? _guest;

    public Guest Guest => _guest ?? throw new InvalidOperationException("Nobody has come yet.");

    /// <summary>Whether the other client is frozen.</summary>
    protected bool IsGuestAway { get; set; }

    public override void Dispose()
    {
        LoseTheGuest();
        base.Dispose();
    }

    public override void Frame()
    {
        base.Frame();
        if (!IsGuestAway) _guest?.Do("OneFrame");
    }

    /// <summary>A second player enters the world, with a level high enough for the arena.</summary>
    protected void Welcome(string name)
    {
        var guest = new Guest(this);
        guest.Do("Enter", name);
        Server.Act(guest.Ask<int>("get_MyId"), player => player.Profile.Level = 22);
        _guest = guest;
        Play(1);
    }

    /// <summary>The other client ends without saying goodbye.</summary>
    protected void LoseTheGuest()
    {
        _guest?.Dispose();
        _guest = null;
    }

    /// <summary>Has both players search for a rival in the arena, until the first beat of their fight.</summary>
    protected void MeetInTheRing()
    {
        OpenArena();
        Guest.Do("SearchForARival");
        EnterTheRing();
        Assert.Equal("FightSceneModel", Guest.Ask<string>("get_Scene"));
    }

    /// <summary>The lives and places of an army's units. Both screens must show the same.</summary>
    public static string Seen(List<Role> army) => string.Join(' ', Army(army).OrderBy(unit => Math.Abs(unit.X - MiddleX))
        .Select(unit => $"{Math.Abs(unit.X - MiddleX):0}:{unit.Vo.currentHp}"));
}
