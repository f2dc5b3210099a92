namespace Lantern.Game.Rhythm;

/// <summary>How much it matters that the player answers. The more urgent of those who wait is next.</summary>
public enum Urgency
{
    /// <summary>A riddle, a foe's state that one command ends, a rest, ink under the front.</summary>
    Request,

    /// <summary>A great blow. Several foes may deal one at the same time: the same Dodge escapes them.</summary>
    Blow,

    /// <summary>The chief's good night, for which both sides stop striking by themselves.</summary>
    Calm,
}

/// <summary>
/// Decides who may ask the player for a command: one at a time. An asker calls this in every frame, and shows its wish only while it has
/// the turn. A turn lasts until nobody asks for it any more, but a request gives way after a few bars if anybody waits.
/// What only offers help, such as the weather and most notes in the strip over the stage, waits until it <see cref="IsQuiet"/>.
/// </summary>
public static class Prompter
{
    /// <summary>A great blow shows its sign a second after its beginning.</summary>
    private const float UntilTheSign = 1.2f;

    /// <summary>The player's seconds between one who asks and the next: their words would be taken for each other's.</summary>
    private const float Breath = 1.5f;

    /// <summary>So long after the last blow all that flies has landed.</summary>
    private const float UntilItIsCalm = 1.2f;

    [Lasts(One.Fight)] private static object? _asker, _next;
    [Lasts(One.Fight)] private static Urgency _urgency, _nextUrgency;
    [Lasts(One.Fight)] private static float _givesWayAt, _nextSince;
    [Lasts(One.Fight)] private static float _askedAt = float.MinValue, _heardAt = float.MinValue, _nextAt = float.MinValue;
    [Lasts(One.Fight)] private static bool _forRest;

    /// <summary>When the sign of a begun blow shows, by the fight's clock: an extra turn stops that, too.</summary>
    [Lasts(One.Fight)] private static float _signAt;

    [Lasts(One.Fight)] private static float _warnedAt = float.MinValue;

    /// <summary>Whether anybody on the stage asks for a command, or for a rest.</summary>
    public static bool IsAsking => FightTime.StillHolds(_askedAt)
        || (_urgency == Urgency.Blow && FightManager.Current?.elapsedTime < _signAt);

    /// <summary>
    /// Nobody has asked for anything for a bar. Only then help is offered: between two questions it would go unread, or come too late.
    /// </summary>
    public static bool IsQuiet => !IsAsking && Now.Game > _heardAt + TwoDrums.Bar;

    /// <summary>Whether a great blow is still to fall, even on an army that has dodged it.</summary>
    public static bool IsThreatening => IsAsking && _urgency == Urgency.Blow;

    /// <summary>Whether the player is asked to rest for a bar.</summary>
    public static bool AsksForRest => IsAsking && _forRest;

    /// <summary>No unit of either side strikes by itself now. Commands are still carried out.</summary>
    public static bool IsCalm => (IsAsking && _urgency == Urgency.Calm) || (SomebodyWaits && _nextUrgency == Urgency.Calm);

    private static bool SomebodyWaits => FightTime.StillHolds(_nextAt);

    /// <summary>The game seconds of a bar. While nobody drums, a faster fight does not keep the blows away for longer.</summary>
    private static float Bar => TwoDrums.Bar * TwoDrums.TimeToAnswer / FightTime.Speed;

    private static bool MayBegin(Urgency urgency) => urgency switch
    {
        _ when urgency != Urgency.Calm && Now.Game < _heardAt + FightTime.ToRead(Breath) => false,
        Urgency.Blow => TwoDrums.LeaveTimeForASign,
        Urgency.Calm => Now.Game >= _nextSince + UntilItIsCalm,
        _ => TwoDrums.LeaveTimeToRead,
    };

    /// <summary>Whether this one has the turn, or gets it now.</summary>
    /// <param name="asker">Equal ones share a turn: foes who want the same command.</param>
    /// <param name="bars">After so many bars a request gives way to whoever waits.</param>
    public static bool Ask(object asker, Urgency urgency = Urgency.Request, bool forRest = false, int bars = 4)
    {
        var hasTurn = IsAsking && Is(asker, urgency, _asker, _urgency);
        if (hasTurn && urgency == Urgency.Request && SomebodyWaits && Now.Game >= _givesWayAt)
        {
            _askedAt = float.MinValue;
            return false;
        }
        if (!hasTurn)
        {
            var wasNext = SomebodyWaits && Is(asker, urgency, _next, _nextUrgency);
            if (!wasNext && SomebodyWaits && urgency <= _nextUrgency) return false;
            if (!wasNext || IsAsking) _nextSince = Now.Game;
            (_next, _nextUrgency, _nextAt) = (asker, urgency, Now.Game);
            if (IsAsking || !MayBegin(urgency)) return false;
            (_asker, _urgency, _forRest, _givesWayAt, _nextAt) = (asker, urgency, forRest, Now.Game + bars * Bar, float.MinValue);
        }
        (_askedAt, _heardAt) = (Math.Max(_askedAt, Now.Game), Now.Game);
        return true;
    }

    /// <summary>Whether a foe may begin a great blow now, perhaps together with another. Its sign then keeps the turn.</summary>
    public static bool MayThreaten()
    {
        if (!Ask(nameof(Urgency.Blow), Urgency.Blow) || !TwoDrums.LeaveTimeForASign) return false;
        _signAt = (FightManager.Current?.elapsedTime ?? 0) + UntilTheSign;
        GreatBlowGaps.DrawNext();
        return true;
    }

    /// <summary>Whether the sign of a begun blow may show now. The signs over an army come together, and nobody else asks before.</summary>
    public static bool MayWarn()
    {
        var mayWarn = TwoDrums.LeaveTimeForThisSign || FightTime.StillHolds(_warnedAt);
        if (mayWarn) _warnedAt = Now.Game;
        else _signAt = (FightManager.Current?.elapsedTime ?? 0) + UntilTheSign;
        return mayWarn;
    }

    /// <summary>Gives the turn back, unless another who wants the same still asks: a foe may fall before its mates are answered.</summary>
    public static void Leave(object asker)
    {
        if (asker.Equals(_asker)) _askedAt = Math.Min(_askedAt, Now.Game);
    }

    /// <summary>The asker's tree stands still, for example during an extra blow. What it has asked for holds after that.</summary>
    public static void Pause(object asker, bool paused)
    {
        if (asker.Equals(_asker) && IsAsking) _askedAt = paused ? float.MaxValue : Now.Game;
    }

    private static bool Is(object asker, Urgency urgency, object? other, Urgency itsUrgency) =>
        asker.Equals(other) || (urgency == Urgency.Blow && itsUrgency == Urgency.Blow);
}
