namespace Lantern.Server;

/// <summary>A part of a request that takes long and needs nothing of the game: done while others play, then finished like a request.</summary>
internal sealed record SlowWork(string Name, Action Do, Action Finish);
