namespace Lantern.Game.World;

/// <summary>The four parts of a unit id: number (bits 0 to 31), index (32 to 47), class (48 to 55) and server (56 to 63).</summary>
public record struct _UnitId(long num, int idx, byte cls, byte svr);
