namespace Lantern.Engine.Tests;

/// <summary>A simulated sound device for the beat clock. Its crystal runs a little fast, and it asks for samples up to 2 ms late.</summary>
internal static class Metronome
{
    private const double Buffer = (double)Mixer.BufferFrames / Mixer.Rate, Drift = 1.0002, Lateness = 0.002;

    /// <summary>
    /// The most seconds between the clock and the samples heard, in three minutes of uneven frames. Infinite if it ran backwards.
    /// </summary>
    public static double WorstError(int buffersAtOnce, int framesASecond)
    {
        var (clock, pace, random, mixed, worst) =
            (new BeatClock(), new SoundPace { Delay = buffersAtOnce * Buffer }, new Random(7), 0.0, 0.0);
        for (var moment = 0.0; moment < 180; moment += (0.8 + 0.4 * random.NextDouble()) / framesASecond)
        {
            while (mixed / Drift + Lateness <= moment)
            {
                var heardAt = pace.Take(mixed / Drift + Lateness * random.NextDouble(), buffersAtOnce * Mixer.BufferFrames);
                for (var queued = 0; queued < buffersAtOnce; queued++, mixed += Buffer) clock.Mark(mixed, heardAt + queued * Buffer);
            }
            var before = clock.Position;
            clock.Tick(moment, 1, mixed);
            if (clock.Position < before) return double.PositiveInfinity;
            if (moment > 0.1) worst = Math.Max(worst, Math.Abs(clock.Position - moment * Drift));
        }
        return worst;
    }
}
