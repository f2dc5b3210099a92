namespace Lantern.Server;

/// <summary>
/// A slow part of a request that does not touch the game: it is done while others play, and then finished like a request.
/// </summary>
internal sealed record SlowWork(string Name, Action Do, Action Finish);
