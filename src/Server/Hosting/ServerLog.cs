namespace Lantern.Server;

/// <summary>The server's log. It stays readable whatever clients send: short lines, and only a few a second.</summary>
internal sealed class ServerLog(Action<string>? sink)
{
    private const int LinesPerSecond = 10;
    private const int LongestLine = 200;

    private readonly Lock _gate = new();
    private long _second;
    private int _lines;

    /// <summary>Notes who comes and goes, and what a client did wrong.</summary>
    public void Warn(string text)
    {
        lock (_gate)
        {
            var second = Environment.TickCount64 / 1000;
            if (second != _second)
            {
                if (_lines > LinesPerSecond) sink?.Invoke($"({_lines - LinesPerSecond} more lines left out)");
                (_second, _lines) = (second, 0);
            }
            if (++_lines <= LinesPerSecond) sink?.Invoke(string.Concat(text.Take(LongestLine).Select(c => char.IsControl(c) ? '?' : c)));
        }
    }

    /// <summary>Notes a fault of the server itself, in full.</summary>
    public void Fault(string doing, Exception error) => sink?.Invoke($"Fault in {doing}: {error}");
}
