/*
 * Checks two aims of the sound and reports each as met or missed. The first compares the worst
 * error of the beat clock under two kinds of device; the second sends a key press through a frame
 * and looks for its sound in the mixer's output.
 */
using Lantern.Engine;

namespace Lantern.Bench;

/// <summary>How well sound keeps time. The device is simulated: a machine without one can run these.</summary>
internal static class SoundRuns
{
    public static bool Metronome()
    {
        double Worst(int buffersAtOnce) => 1000 * new[] { 30, 60, 144 }.Max(rate => Engine.Tests.Metronome.WorstError(buffersAtOnce, rate));
        var (smooth, stepping) = (Worst(1), Worst(4));
        return Benchmarks.Report(
            $"the beat clock is at most {smooth:F2} ms off with a smooth device, {stepping:F2} ms with a stepping one (aim: 2)",
            Math.Max(smooth, stepping) <= 2);
    }

    public static bool Latency()
    {
        using var stage = new Stage(Content.Locate());
        Content.Clip("tiko_perfect")!.DecodeNow();
        var pool = SoundPool.Of(4);
        var drum = pool.Load("tiko_perfect");
        Keys.Pressed.Add(_ => pool.Play(drum, 1, 1, 0, 1));
        stage.Press("Q");
        stage.Frame(0);

        // Sixteen buffers of two channels, so a late sound still gives a figure. Sample 600 is
        // frame 300; silence gives -0.5, which misses the aim.
        var mix = new float[2 * 16 * Mixer.BufferFrames];
        Mixer.Current.Mix(mix, 0);
        var frames = Array.FindIndex(mix, sample => Math.Abs(sample) > 0.01f) / 2.0;
        return Benchmarks.Report(
            $"a handled key press is heard at frame {frames:F0} of the next buffer (aim: within its {Mixer.BufferFrames})",
            frames is >= 0 and < Mixer.BufferFrames);
    }
}
