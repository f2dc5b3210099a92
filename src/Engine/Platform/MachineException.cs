namespace Lantern.Engine;

/// <summary>This machine lacks something that the game needs; the message tells the player what.</summary>
public sealed class MachineException(string message) : Exception(message);
