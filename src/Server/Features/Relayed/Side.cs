namespace Lantern.Server;

/// <summary>Who leads a side of a fight: a person, or a robot.</summary>
/// <param name="Army">The companions from the front, without the leader.</param>
internal sealed record Champion(int Id, string Name, int Points, List<Fighter> Army)
{
    /// <summary>None for a robot.</summary>
    public Player? Person { get; init; }

    /// <summary>The behaviour tree that gives a robot's commands.</summary>
    public string Tree { get; init; } = "RobotRival";

    public int Power { get; init; }

    /// <summary>The race whose clockwork puppet stands on the stage for a robot.</summary>
    public int Race { get; init; } = 1;

    /// <summary>Without a person: by what share the army is stronger than its rows say.</summary>
    public double ExtraStrength { get; init; }

    /// <summary>Shown in a war of guilds.</summary>
    public Colours? Colours { get; init; }

    public static Champion Of(Player player) => new(player.Id, player.Profile.Name, player.State<ArenaState>().Points,
        player.Realm.Feature<LineUp>().Fighters(player).FindAll(fighter => fighter.Kind != FighterKind.Player))
    {
        Person = player, Power = player.Own.Int("ROLE_FIGHT"), Race = player.Profile.Race,
    };
}

/// <summary>A player who sees a fight, and whether the first side is the player's own.</summary>
internal sealed record Seat(Player Person, bool IsOwn);

/// <summary>The guild that somebody fights for, and the seat.</summary>
internal sealed record Colours(int Seat, string Guild, int Flag, int Portrait);

/// <summary>One side of a fight.</summary>
/// <param name="speaker">Whose client acts for it, and reports what it does.</param>
internal sealed class Side(Champion champion, Player speaker)
{
    public const int FullEnergy = 1000;

    public Champion Champion { get; set; } = champion;
    public Player Speaker => speaker;
    public Combatant Leader { get; set; } = null!;
    public List<Combatant> Troops { get; } = [];

    /// <summary>Stands only in fights that have towers.</summary>
    public Combatant? Tower { get; set; }

    public IEnumerable<Combatant> Standing => Troops.Where(troop => !troop.IsFallen);

    /// <summary>The leader's lanterns that still burn.</summary>
    public int Lanterns { get; set; }

    /// <summary>How many of its units were knocked out so far.</summary>
    public int Fallen { get; set; }

    /// <summary>From when the fallen army may get up, in the fight's seconds; none while it stands.</summary>
    public double? RisesAt { get; set; }

    /// <summary>The person has called the fallen army back, before it may get up.</summary>
    public bool IsCalled { get; set; }

    public bool HasGivenUp { get; set; }

    /// <summary>Since when the person's connection is lost.</summary>
    public double? AwaySince { get; set; }

    /// <summary>The others know that the person's connection is lost.</summary>
    public bool IsMissed { get; set; }

    /// <summary>Limits how often the player's commands count.</summary>
    public Pace Commands { get; } = new();

    /// <summary>Whether the player has drummed the latest blow on two drums, where a command takes nearly twice as long.</summary>
    public bool IsOnTwoDrums { get; set; }

    /// <summary>The gauge of the leader's ultimate.</summary>
    public int Energy { get; set; }

    /// <summary>Until when the ultimate that the person has drummed is on its way.</summary>
    public double CallsUltimateUntil { get; set; }

    /// <summary>Until when a paid ultimate may strike.</summary>
    public double UltimateUntil { get; set; }

    /// <summary>How many blows that ultimate has struck at chosen foes.</summary>
    public int UltimateBlows { get; set; }

    /// <summary>How many blows a robot's army has yet to strike.</summary>
    public double Behind { get; set; }

    /// <summary>Until when a march lets its blows reach the other tower too.</summary>
    public double MarchedUntil { get; set; }

    /// <summary>When its latest dodge began.</summary>
    public double DodgedAt { get; set; } = double.NegativeInfinity;
}
