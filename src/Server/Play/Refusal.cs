using System.Diagnostics.CodeAnalysis;

namespace Lantern.Server;

/// <summary>Ends a request that is not allowed: its changes to the saved state are undone and the reason is logged.</summary>
/// <remarks>Refuse before sending anything or changing units; a later refusal counts as a fault.</remarks>
/// <param name="reply">The event that tells the client, where the request has one.</param>
public sealed class Refusal(string reason, string? reply = null, params object[] values) : Exception(reason)
{
    public string? Reply { get; } = reply;
    public object[] Values { get; } = values;

    public static void Unless([DoesNotReturnIf(false)] bool allowed, string reason, string? reply = null, params object[] values)
    {
        if (!allowed) throw new Refusal(reason, reply, values);
    }
}
