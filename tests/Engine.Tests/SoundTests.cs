/*
 * Checks sound from decoded clip to mixed samples, along with the beat clock and the choice of
 * buffer size. Most tests start speakers on made-up tones and then either let Stage.Play move time
 * on and read positions, or pull samples from the mixer themselves. The buffer tests need no
 * speaker: they feed a SoundPace with simulated requests. Random numbers have fixed seeds, so each
 * run gives the same result.
 */
using System.Runtime.InteropServices;

namespace Lantern.Engine.Tests;

public class SoundTests : SmallStage
{
    /// <summary>
    /// Every sample has the same level, so a test knows what to hear: 8000 / 32767 is about 0.244.
    /// The five numbers pack the WAV format block as little-endian pairs: 16 bytes long, PCM with
    /// one channel, the rate, bytes per second, then 2 bytes a frame and 16 bits a sample.
    /// </summary>
    private static Clip Tone(float seconds, short level = 8000)
    {
        var samples = Enumerable.Repeat(level, (int)(seconds * Mixer.Rate)).ToArray();
        int[] format = [16, 1 | 1 << 16, Mixer.Rate, 2 * Mixer.Rate, 2 | 16 << 16];
        return Clip.From([
            .. "RIFF\0\0\0\0WAVEfmt "u8, .. MemoryMarshal.AsBytes(format.AsSpan()),
            .. "data"u8, .. BitConverter.GetBytes(2 * samples.Length), .. MemoryMarshal.AsBytes(samples.AsSpan())])!;
    }

    private static Speaker Playing(Clip clip, bool loop = false, float after = 0)
    {
        var speaker = new Node("speaker").Add<Speaker>();
        (speaker.Clip, speaker.Loop) = (clip, loop);
        speaker.Play(after);
        return speaker;
    }

    /// <summary>The left channel of the next sample frames.</summary>
    private static float[] Mixed(int frames)
    {
        var heard = new List<float>();
        for (int left = frames, part; left > 0; left -= part)
        {
            // Asks for at most BufferFrames at once, with two floats a frame; the last piece may
            // be shorter. The loop's step subtracts the part set here.
            var buffer = new float[2 * (part = Math.Min(left, Mixer.BufferFrames))];
            Mixer.Current.Mix(buffer, 0);
            heard.AddRange(buffer.Where((_, place) => place % 2 == 0));
        }
        return [.. heard];
    }

    [Theory]
    [InlineData(1, 30)]
    [InlineData(1, 60)]
    [InlineData(1, 144)]
    [InlineData(4, 60)]
    public void TheBeatClockStaysWithinTwoMillisecondsOfTheSamplesPlayed(int buffersAtOnce, int framesASecond) =>
        Assert.InRange(Metronome.WorstError(buffersAtOnce, framesASecond), 0, 0.002);

    /// <summary>Else the music would jump back at the next pause, which goes on with the next sample.</summary>
    [Fact]
    public void TheBeatClockWaitsForADeviceThatAsksTooLate()
    {
        var clock = new BeatClock();
        clock.Mark(0, 0);
        // The moment alone would put the clock at 0.1, but only 0.04 s has been mixed, so it must
        // stop there.
        clock.Tick(0.1, 1, mixed: 0.04);
        Assert.Equal(0.04, clock.Position);
    }

    /// <summary>
    /// Five minutes of a device that asks up to "lateness" milliseconds late, mostly less, and hangs for 0.2 s every "hangsEvery" seconds.
    /// </summary>
    [Theory]
    [InlineData(1024, 2, 0, 768)]
    [InlineData(512, 2, 0, 512)]
    [InlineData(1024, 15, 0, 1024)]
    [InlineData(1024, 2, 100, 768)]
    [InlineData(1024, 15, 10, 1536)]
    [InlineData(4096, 15, 10, 4096)]
    public void TheDeviceGetsTheSmallestBufferThatDoesNotRunDry(int frames, double lateness, double hangsEvery, int fitting)
    {
        const double fill = 0.25, hang = 0.2;
        var (pace, random, gaps) = (new SoundPace { Delay = (double)frames / Mixer.Rate }, new Random(3), 0);
        // Without hangs the next one lies at infinity, and the test against it below never holds.
        var (size, nextHang) = ((double)frames / Mixer.Rate, hangsEvery > 0 ? hangsEvery : double.PositiveInfinity);
        for (double now = 0, left = 0; now < 300;)
        {
            // The device asks when a quarter of its buffer is free. If the buffer runs dry, silence is heard.
            var wait = Math.Max(left - size * (1 - fill), 0) + lateness / 1000 * Math.Pow(random.NextDouble(), 4);
            // Each hang should be found by the pace as one gap, so the count kept here is what
            // Gaps must equal.
            if (now > nextHang) (wait, nextHang, gaps) = (wait + hang, nextHang + hangsEvery, gaps + 1);
            now += wait;
            // The buffer drains while the device waits. At 0 it has run dry, and the request that
            // follows asks for the whole buffer instead of about a quarter.
            left = Math.Max(left - wait, 0);
            pace.Take(now, (int)Math.Round((size - left) * Mixer.Rate));
            left = size;
        }
        // Fitting may go either way: a buffer of 1024 shrinks to 768 when answers are at most 2 ms
        // late, stays at 15 ms, and grows to 1536 when hangs are added to that.
        Assert.Equal((gaps, fitting), (pace.Gaps, pace.Fitting(frames)));
    }

    /// <summary>For three seconds in every twelve, a busy game answers up to "lateness" milliseconds late, but always in time.</summary>
    [Theory]
    [InlineData(1024, 4, 768)]
    [InlineData(512, 4, 512)]
    [InlineData(3072, 4, 2048)]
    [InlineData(1024, 8, 1024)]
    public void AnswersThatComeInTimeMakeNoLargerBuffer(int frames, double lateness, int fitting)
    {
        var (pace, random, now) = (new SoundPace { Delay = (double)frames / Mixer.Rate }, new Random(3), 0.0);
        for (var (asked, piece) = (0.0, frames / 4); asked < 300; asked += (double)piece / Mixer.Rate)
        {
            // The delay is between half of "lateness" and all of it: for 4 that is 2 to 4 ms. The
            // Max keeps a prompt answer from coming before a late one that preceded it.
            now = Math.Max(now, asked + (asked % 12 > 9 ? lateness * (1 + random.NextDouble()) / 2000 : 0));
            pace.Take(now, piece);
        }
        Assert.Equal((0, fitting), (pace.Gaps, pace.Fitting(frames)));
    }

    [Theory]
    [InlineData(1, 1000)]
    [InlineData(-1, 1000)]
    [InlineData(0, 500)]
    public void AVoiceIsHeardWhateverTheMicrophoneGivesOnItsSecondChannel(int second, short heard)
    {
        // Two frames of interleaved left and right. With opposite channels a plain average would
        // be 0, yet 1000 must be heard; with a silent second channel the average of 500 is right.
        var (voice, likeness) = (new short[] { 1000, (short)(1000 * second), -1000, (short)(-1000 * second) }, 0.0);
        Assert.Equal([heard, (short)-heard], Microphone.Mix(voice, ref likeness));
    }

    /// <summary>In bytes. The sounds are part of the download.</summary>
    [Fact]
    public void AllSoundsTogetherStaySmall() => Assert.InRange(
        Directory.EnumerateFiles(Path.Combine(Content.Locate(), "sound"), "*", SearchOption.AllDirectories)
            .Sum(file => new FileInfo(file).Length),
        1, 55_000_000);

    [Fact]
    public void AKeyPressSoundsInTheVeryNextBufferAndIsJudgedAtItsOwnMoment()
    {
        // The music is silent, so it serves as a clock and any sound in the buffer is the drum's.
        var music = Playing(Tone(2, level: 0));
        var (drum, pressedAt) = (Tone(0.1f), 0f);
        Keys.Pressed.Add(_ =>
        {
            pressedAt = music.Position;
            music.Once(drum);
        });
        Stage.Play(1);
        Stage.Press("F", at: 0.007f);
        Stage.Frame(1 / 30f);

        var buffer = new float[2 * Mixer.BufferFrames];
        Mixer.Current.Mix(buffer, 0);
        Assert.Equal(8000f / short.MaxValue, buffer[0], 0.001f);
        // The handler reads the press's own moment, 1 + 0.007, though the frame runs on to about
        // 1.033.
        Assert.Equal(1.007f, pressedAt, 0.0001f);
    }

    [Fact]
    public void APressBetweenTwoFramesIsHandledAtOnceAndStillSeenByTheNext()
    {
        var (music, pressedAt) = (Playing(Tone(2, level: 0)), 0f);
        Keys.Pressed.Add(_ => pressedAt = music.Position);
        Stage.Play(1);
        Stage.Press("F", at: 0.004f);
        Stage.HandlePress();
        Assert.Equal(1.004f, pressedAt, 0.0001f);
        Stage.Frame();
        // The press was handled before this frame, but Down still holds for it, and for no frame
        // after.
        Assert.True(Keys.Down("F"));
        Stage.Frame();
        Assert.False(Keys.Down("F"));
    }

    [Fact]
    public void PositionFollowsDelayPauseAndLoop()
    {
        var speaker = Playing(Tone(1), loop: true, after: 0.5f);
        Stage.Play(0.25f);
        Assert.Equal((true, 0), (speaker.Playing, speaker.Position));
        Stage.Play(0.5f);
        speaker.Pause();
        Stage.Play(3);
        speaker.Play();
        Stage.Play(1.25f);
        // After the delay 0.25 s had played before the pause, and the 3 s of pause do not count.
        // 0.25 + 1.25 = 1.5 wraps to 0.5 in a clip of 1 s. Without the loop, 0.4 more is still
        // inside and another 0.2 passes the end.
        Assert.Equal(0.5f, speaker.Position, 0.001f);
        speaker.Loop = false;
        Stage.Play(0.4f);
        Assert.True(speaker.Playing);
        Stage.Play(0.2f);
        Assert.False(speaker.Playing);
    }

    [Fact]
    public void AGroupPausesEndsAndSpeedsUpAllWithinIt_AndNothingElse()
    {
        var fight = SoundGroup.Of("fight");
        var blows = SoundGroup.Of("blows", fight);
        var (rain, blow, music, silenced) = (In(fight), In(blows), In(null), In(blows));
        silenced.Pause();
        blows.Pitch = 2;
        Stage.Play(0.5f);
        // Pitch 2 moves the blow 1 s ahead in half a second; the group around it and the music
        // keep their pace.
        Assert.Equal((0.5f, 1, 0.5f), (rain.Position, blow.Position, music.Position));

        blows.Pause();
        fight.Pause();
        var late = In(blows);
        Stage.Play(0.25f);
        // A speaker started after its group was paused does play: the pause holds those that were
        // playing then. The held blow counts as Busy though it is not Playing.
        Assert.Equal((false, false, true, true), (rain.Playing, blow.Playing, music.Playing, late.Playing));
        Assert.True(blow.Busy);

        fight.Resume();
        // The blow was held by both groups, so it stays silent until its own is resumed too.
        Assert.Equal((true, false), (rain.Playing, blow.Playing));
        blows.Resume();
        Stage.Play(0.25f);
        Assert.Equal((0.75f, 1.5f), (MathF.Round(rain.Position, 3), MathF.Round(blow.Position, 3)));
        // It was paused by itself before the groups were, so their resuming must not wake it.
        Assert.False(silenced.Playing);

        fight.Stop();
        // Stopping the outer group also ends what plays in the inner one.
        Assert.Equal((false, false, true), (rain.Busy, blow.Busy, music.Playing));

        Speaker In(SoundGroup? group)
        {
            var speaker = new Node("speaker").Add<Speaker>();
            (speaker.Clip, speaker.Loop, speaker.Group) = (Tone(4), true, group);
            speaker.Play();
            return speaker;
        }
    }

    [Fact]
    public void ManyLoudSoundsNeverPassFullScale()
    {
        for (var i = 0; i < 6; i++) Playing(Tone(0.1f, short.MaxValue));
        var buffer = new float[2 * Mixer.BufferFrames];
        Mixer.Current.Mix(buffer, 0);
        // Added up plainly, six tones at full level would come to about 6.
        Assert.InRange(buffer.Max(), 0.8f, 0.9f);
    }

    [Fact]
    public void ASoundBeginsOnTheVerySampleAtWhichAnotherComesToAPlace()
    {
        const float place = 1 / 16f;
        var music = Playing(Tone(1, level: 0), loop: true);
        // The loop of 1 s has wrapped once and stands 1001 samples in. The place lies Rate / 16
        // samples in, so the answer must begin that many less 1001 later. The music is silent, so
        // the first sample that is not 0 is the answer's.
        Mixed(Mixer.Rate + 1001);
        var answer = new Node("answer").Add<Speaker>();
        answer.Clip = Tone(0.1f);
        answer.PlayAt(music, place);
        Assert.Equal(place * Mixer.Rate - 1001, Array.FindIndex(Mixed(Mixer.Rate / 4), sample => sample != 0));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.2f)]
    public void WhatIsPausedGoesOnOrIsStoppedAmidAWaveNeverClicks(float fade)
    {
        var speaker = new Node("speaker").Add<Speaker>();
        (speaker.Clip, speaker.Fade) = (Tone(2), fade);
        speaker.Play();
        // The tone is level, so any change between neighbours comes from pausing, going on or
        // stopping. A hard cut would jump by about 0.244; the limit of 0.002 spreads it over more
        // than 100 samples.
        float[] heard = [.. Mixed(1000), .. After(speaker.Pause), .. After(() => speaker.Play()), .. After(speaker.Stop)];
        Assert.InRange(heard.Zip(heard.Skip(1), (now, next) => MathF.Abs(next - now)).Max(), 0, 0.002f);
        // The last sample of the pause and the last after the stop must be exactly 0, so both
        // fades have ended within a quarter of a second.
        Assert.Equal((0, 0), (heard[1000 + Mixer.Rate / 4 - 1], heard[^1]));

        float[] After(Action action)
        {
            action();
            return Mixed(Mixer.Rate / 4);
        }
    }

    [Fact]
    public void AVolumeThatIsNoNumberSpoilsNoOtherSound()
    {
        Playing(Tone(0.1f)).Once(Tone(0.1f), float.NaN);
        var buffer = new float[2 * Mixer.BufferFrames];
        Mixer.Current.Mix(buffer, 0);
        // NaN added to a sum makes the whole sum NaN. The plain tone must come through at its own
        // level, as if the other had not been started.
        Assert.Equal(8000f / short.MaxValue, buffer[^1], 0.001f);
    }

    [Fact]
    public void MusicGivesItsMemoryBackHalfAMinuteAfterItsEnd_UnlessItIsExpected()
    {
        var music = Clip.From(File.ReadAllBytes(Path.Combine(Content.Locate(), "sound/music/level_bgm_01.ogg")))!;
        for (var time = 0; time < 2; time++)
        {
            music.DecodeNow();
            var speaker = Playing(music, loop: true);
            Stage.Play(70);
            Assert.Equal(music.Frames, music.Ready);
            speaker.Stop();
            Stage.Play(25);
            Assert.Equal(music.Frames, music.Ready);
            // Set 25 s after the stop and checked at 35 s. The first round expects the music, so
            // all its frames stay; the second does not, and they are let go.
            music.Expected = time == 0;
            Stage.Play(10);
            Assert.Equal(time == 0 ? music.Frames : 0, music.Ready);
        }
    }

    [Fact]
    public void AnOggDecodesToItsWholeLengthAndADamagedOneOnlyLogs()
    {
        var file = File.ReadAllBytes(Path.Combine(Content.Locate(), "sound/army/Attack.ogg"));
        var clip = Clip.From(file)!;
        clip.DecodeNow();
        Assert.Equal((2f, clip.Frames), (clip.Length, clip.Ready));
        Assert.Contains(clip.Samples.ToArray(), sample => sample > 5000);

        // An empty file, one cut off after 20 bytes and one with nonsense for a format each give
        // null and one line in the log, and none may throw.
        Assert.All(new[] { [], file[..20], "RIFF....WAVEfmt \xff\xff\xff\xff"u8.ToArray() }, bad => Assert.Null(Clip.From(bad, "bad")));
        Assert.Equal(3, Logged.Count(line => line.Contains("\"bad\" is unreadable")));
    }
}
