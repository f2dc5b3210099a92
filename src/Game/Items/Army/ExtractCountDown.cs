namespace Lantern.Game.Items;

/// <summary>The waits of the recruiting post's four draws. They run on while its screen is closed.</summary>
[Lasts(One.Login)]
public class ExtractCountDown : Singleton<ExtractCountDown>
{
    public const int Draws = 4;

    // On the stage's real-time clock; null until the server has sent them.
    private float[]? _freeAt;

    public bool IsServer => _freeAt != null;

    public bool HasFreeDraw => _freeAt != null && Array.Exists(_freeAt, moment => moment <= Now.Real);

    public int SecondsLeft(int draw) => _freeAt == null ? 0 : (int)MathF.Ceiling(Math.Max(_freeAt[draw] - Now.Real, 0));

    public void ReSetTime(int draw, int seconds) => _freeAt?[draw] = Now.Real + seconds;

    public void Resolve(Reply reply)
    {
        var waits = reply.Text(0).Trim('{', '}').Split(',');
        if (waits.Length < Draws) return;
        _freeAt = Array.ConvertAll(waits, wait => Now.Real + ColumnText.IntOrZero(wait));
    }
}
