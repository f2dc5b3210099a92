/*
 * Turns a named scene into one archive of pictures, a sound track and the picture rate. Record
 * starts the scene, which calls Play to prepare a role, enter the level and switch recording on.
 * While the scene drums, Frame collects pictures until there are enough or the fight is decided.
 * Pack then encodes the sound that Play has written and closed. Fixed seeds, stream number and
 * entry times keep the result the same.
 */
using System.Diagnostics;
using System.IO.Compression;
using System.Runtime.InteropServices;
using Lantern.Game.Battle;
using Lantern.Game.Rhythm;
using Lantern.Game.Tests;

namespace Lantern.Film;

/// <summary>Plays a scene and records its pictures and sound. The result is always the same.</summary>
internal sealed class FilmRun : LevelRehearsal
{
    /// <summary>
    /// Every sixth of 60 frames a second is kept, which makes 10 pictures a second.
    /// </summary>
    private const int FramesPerPicture = 6, PicturesPerSecond = 60 / FramesPerPicture, Quality = 30;
    private const float Scale = 0.4f, Bar = 2;

    private static readonly Drummer[] Robots = [Drummer.Poor, Drummer.Average, Drummer.Steady];

    private readonly List<byte[]> _pictures = [];
    private readonly Random _hand = new(1);
    private float _most;
    private int _frame;
    private bool _records;

    /// <summary>Lessons for players, and the robots' best fights.</summary>
    public static Dictionary<string, Action<FilmRun>> Scenes { get; } = new()
    {
        ["beat"] = run => run.Play(1001, 11, () =>
        {
            for (var command = 0; command < 4; command++) run.Drum(Pad.Attack);
            // After four commands in time, one comes late, and a bar without drumming follows.
            run.Drum(Pad.Attack, late: 0.3f);
            run.Play(Bar);
        }),
        ["fever"] = run => run.Play(1005, 16, () =>
        {
            // Two attacks and a defence, twice over.
            for (var command = 0; command < 6; command++) run.Drum(command % 3 == 2 ? Pad.Defend : Pad.Attack);
            run.Play(2 * Bar);
        }),
        ["weather"] = run => run.Play(1005, 14, () =>
        {
            // The loop below also ends with the recording, so a fight in which no weather appears
            // cannot hold it up forever.
            run.Drum(Pad.Ultimate);
            while (run.IsRecording && WeatherOnClick.FirstOnStage() == null) run.Drum(Pad.Attack);
            run.Drum(Pad.Weather);
            while (run.IsRecording) run.Drum(Pad.Attack);
        }),
        ["two-drums"] = run => run.Play(1001, 9, () =>
        {
            while (run.IsRecording) run.Drum("JJFJ");
        }, setUp: TakeTwoDrums),
        ["weather-drums"] = run => run.Play(1005, 6.6f, () =>
        {
            run.Drum("JJJJ");
            while (run.IsRecording) run.Drum("JJFJ");
        }, () =>
        {
            // This condition drums by itself until the weather appears or the fight is decided. It
            // then returns true at once, so the steady drummer never gets a bar.
            run.Drum("JFJJ");
            while (WeatherOnClick.FirstOnStage() == null && run.Verdict == null) run.Drum("JJFJ");
            return true;
        }, TakeTwoDrums),
        ["good-night"] = run => run.Play(8008, 16, () =>
        {
            while (run.IsRecording && !Prompter.AsksForRest) Drummer.Steady.PlayBar(run, run._hand);
            while (run.IsRecording) run.Play(Bar);
        }, () => Fight.Target?.foeControl?.foeData?.attribute_FoeData.GetLifePercent() < 0.33f),
        ["robot-1"] = Robot(1), ["robot-2"] = Robot(2), ["robot-3"] = Robot(3), ["robot-4"] = Robot(4),
        ["robot-5"] = Robot(5), ["robot-6"] = Robot(6), ["robot-7"] = Robot(7), ["robot-8"] = Robot(8),
    };

    /// <summary>
    /// A scene of 11 seconds ends at 110 pictures, or earlier with a verdict. Scenes use this to
    /// end their loops.
    /// </summary>
    private bool IsRecording => _pictures.Count < _most * PicturesPerSecond && Verdict == null;

    public static void Record(string folder, string name)
    {
        var sound = Path.GetTempFileName();
        try
        {
            using (var run = new FilmRun())
            {
                run._sound = sound;
                Scenes[name](run);
                run.Pack(Path.Combine(Directory.CreateDirectory(folder).FullName, name + ".film"), sound);
            }
        }
        finally
        {
            // Deleting a file that does not exist is no error, so this also works when the encoder
            // never ran.
            File.Delete(sound);
            File.Delete(sound + ".ogg");
        }
    }

    public override void Frame()
    {
        base.Frame();
        // Frames are counted only while recording, so the first recorded frame always gives a
        // picture, then the seventh.
        if (_records && _frame++ % FramesPerPicture == 0 && IsRecording)
            _pictures.Add(WithoutWords(() => Stage.Picture(Scale).Encode("webp", Quality)));
    }

    // Players of both languages see the film, so words are hidden. Numbers and key letters stay. A
    // plate that holds only words is hidden whole.
    private static byte[] WithoutWords(Func<byte[]> take)
    {
        var root = Engine.Stage.Current.Root;
        var words = root.Below<Label>().Where(IsWord).ToList();
        // A plate is the parent of a word whose visible children all carry labels. With an icon
        // among them it stays, and only the word goes.
        var plates = words.Select(word => word.Node.Parent).OfType<Node>().Distinct()
            .Where(plate => plate.Children.All(child => !child.Shown || child.Get<Label>() != null));
        var speech = root.Below<StoryDialogueBubble>().Select(bubble => bubble.Node)
            .Concat(root.Below<VictoryTips>().Select(feat => feat.Node));
        var painted = root.Below<Picture>().Where(picture => picture.Name.Contains("_cn") || picture.Name.EndsWith("_sub"));
        // Only parts that are enabled now are listed, so switching them on again does not reveal
        // what the game itself had off.
        var hidden = plates.Concat(speech).SelectMany(node => node.Below<Widget>()).Concat(painted).Concat(words)
            .Where(part => part.Enabled).Distinct().ToList();
        hidden.ForEach(part => part.Enabled = false);
        var picture = take();
        hidden.ForEach(part => part.Enabled = true);
        return picture;

        // "J" and "120" stay, but "x3" counts as a word.
        static bool IsWord(Label label) => label.Enabled && label.Text.Length > 1 && label.Text.Any(char.IsLetter);
    }

    protected override void Tell(string line) => Console.WriteLine(line);

    private string _sound = "";

    /// <summary>
    /// Play calls this after the line-up and before the level is entered.
    /// </summary>
    private static void TakeTwoDrums() => (PianoInputVo.OneButton, PianoInputVo.keyCount) = (false, PianoInputVo.DrumTaps);

    /// <summary>
    /// Lands 1, 4 and 7 get the poor drummer, 2, 5 and 8 the average one, 3 and 6 the steady one.
    /// Land 3 plays level 3008, recorded once 12 seconds of the fight have passed.
    /// </summary>
    private static Action<FilmRun> Robot(int land) => run =>
    {
        var robot = Robots[(land - 1) % Robots.Length];
        run.Play(1000 * land + 8, 8, () =>
        {
            while (run.IsRecording) robot.PlayBar(run, run._hand);
        }, () => Fight.elapsedTime > 12);
    };

    /// <param name="begins">When the recording starts; until then a steady drummer plays.</param>
    private void Play(int level, float seconds, Action scene, Func<bool>? begins = null, Action? setUp = null)
    {
        NewRoleInTheWorld();
        ComeTo(level);
        var quartermaster = new Quartermaster(this);
        quartermaster.Outfit();
        ReturnToTheWorld();
        quartermaster.LineUp(withCare: true, Quartermaster.Places);
        setUp?.Invoke();
        EnterLevel(level);
        // Seeded after all preparation, so the chances drawn there do not change the fight.
        // Without a start condition the loop below is skipped.
        Chance.Seed(level);
        while (begins?.Invoke() == false && Verdict == null) Drummer.Steady.PlayBar(this, _hand);

        // Opened only now, so the bars played before the scene are not heard.
        using var file = File.Create(_sound);
        using var recording = new Recording(file);
        (_most, _records) = (seconds, true);
        scene();
        _records = false;
        // Cuts the sound to the length of the pictures: 110 of them keep 4,224,000 bytes, or 11
        // seconds of two float channels. A shorter file is not padded.
        file.SetLength(Math.Min(file.Length, (long)(_pictures.Count * 48_000L * 2 * sizeof(float) / PicturesPerSecond)));
    }

    private void Pack(string film, string sound)
    {
        var samples = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(sound));
        var words = new short[samples.Length];
        // Clamped first, as a sample beyond 1 would not fit into 16 bits.
        for (var i = 0; i < words.Length; i++) words[i] = (short)(Math.Clamp(samples[i], -1, 1) * short.MaxValue);
        File.WriteAllBytes(sound, MemoryMarshal.AsBytes(words.AsSpan()));
        // The input has no header, so its format is given here and must match the samples above.
        // The fixed serial number keeps the track the same each time.
        using var encoder =
            Process.Start("oggenc", ["-Q", "-r", "-B", "16", "-C", "2", "-R", "48000", "-q", "0", "-s", "1", "-o", sound + ".ogg", sound]);
        encoder.WaitForExit();
        if (encoder.ExitCode != 0) throw new IOException("oggenc failed.");

        using var zip = new ZipArchive(File.Create(film), ZipArchiveMode.Create);
        foreach (var (place, picture) in _pictures.Index()) Add($"{place:0000}.webp", picture);
        Add("track.ogg", File.ReadAllBytes(sound + ".ogg"));
        Add("rate.txt", System.Text.Encoding.ASCII.GetBytes($"{PicturesPerSecond}"));
        Console.WriteLine($"{film}: {_pictures.Count / PicturesPerSecond} s");

        void Add(string name, byte[] bytes)
        {
            // Pictures and track are already compressed. Without a set time, the entry would carry
            // the current one and the archive would differ on each run.
            var entry = zip.CreateEntry(name, CompressionLevel.NoCompression);
            entry.LastWriteTime = new DateTimeOffset(2026, 1, 1, 0, 0, 0, TimeSpan.Zero);
            using var stream = entry.Open();
            stream.Write(bytes);
        }
    }
}
