namespace Lantern.Lua;

/// <summary>A script failed to load or to run, or there is no interpreter on this machine.</summary>
public sealed class LuaException(string message) : Exception(message);
