namespace Lantern.Wire;

/// <summary>Received bytes do not have the form that their frame promises.</summary>
public sealed class FrameException(string message) : Exception(message);
