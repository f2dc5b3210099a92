namespace Lantern.Game.Core;

/// <summary>The server's clock, in seconds, kept running between two reports.</summary>
[Lasts(One.Run, "a clock")]
public class SystemTime : Component
{
    private static double m_time;
    private static int m_timestamp;

    public static SystemTime? Instance { get; private set; }
    /// <summary>The server has sent its time.</summary>
    public static bool m_isApplyInfo { get; private set; }
    /// <summary>The whole seconds of the last report.</summary>
    public static int timestamp => m_timestamp;
    /// <summary>The last report plus the running time of the program (not the time since that report).</summary>
    public static int TrueTime => timestamp + (int)Now.Real;

    /// <summary>The server's time now, in whole seconds.</summary>
    public static int Seconds => (int)time;

    public static double time
    {
        get => m_time;
        set
        {
            m_isApplyInfo = true;
            m_time = value;
            m_timestamp = (int)value;
        }
    }

    protected override void OnFirst() => Instance = this;
    protected override void OnFrame() => m_time += Now.RealStep;
}
