using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>A play-through with a second real client, whose frames go with those of the first.</summary>
public abstract class TwoPeoplePlayThrough : ArenaPlayThrough
{
    private const int MiddleX = 1620;

    private Guest? _guest;

    public Guest Guest => _guest ?? throw new InvalidOperationException("Nobody has come yet.");

    /// <summary>The other program stands still.</summary>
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

    /// <summary>Somebody else enters the world, grown enough for the arena.</summary>
    protected void Welcome(string name)
    {
        var guest = new Guest(this);
        guest.Do("Enter", name);
        Server.Act(guest.Ask<int>("get_MyId"), player => player.Profile.Level = 22);
        _guest = guest;
        Play(1);
    }

    /// <summary>The other client's program is gone from one moment to the next.</summary>
    protected void LoseTheGuest()
    {
        _guest?.Dispose();
        _guest = null;
    }

    /// <summary>Both search for a rival in the arena, and have the first beat.</summary>
    protected void MeetInTheRing()
    {
        OpenArena();
        Guest.Do("SearchForARival");
        EnterTheRing();
        Assert.Equal("FightSceneModel", Guest.Ask<string>("get_Scene"));
    }

    /// <summary>An army's lives and places, which are the same on both screens.</summary>
    public static string Seen(List<Role> army) => string.Join(' ', Army(army).OrderBy(unit => Math.Abs(unit.X - MiddleX))
        .Select(unit => $"{Math.Abs(unit.X - MiddleX):0}:{unit.Vo.currentHp}"));
}
