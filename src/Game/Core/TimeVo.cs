namespace Lantern.Game.Core;

/// <summary>When the server last changed one property of an entity.</summary>
public sealed class TimeVo
{
    public long propID;
    public long updateTime;

    public override string ToString() => $" propID={propID} updateTime{updateTime}";
}
