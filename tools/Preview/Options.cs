/*
 * Turns the command line into the one object that the viewer and the exhibition read. Read takes
 * words from a queue, and an option with a value takes the next word too, whatever it looks like.
 * Single values are overwritten when repeated, while names and taps add up in their order. Bad
 * input ends in a PreviewException, which the program prints.
 */
using System.Globalization;

namespace Lantern.Preview;

/// <summary>A request that the tool cannot fulfil; the message is for the user.</summary>
internal sealed class PreviewException(string message) : Exception(message);

/// <summary>What the command line asks for.</summary>
internal sealed class Options
{
    private const string Usage = """
        tools/Preview/run WHAT... [options]

        WHAT is  a test scene       BagScene
                 a template         MailPanel@01; several, or Role_50*, stand side by side
                 pictures           goods_icon_Common/lotus, 'common_Common/button*', effects/

          -o FILE          the PNG to write (default: preview.png in the folder for temporary files)
          --window         a window instead; saved files are shown at once
          --at SECONDS     how long it plays before the picture is taken (default 1)
          --tap NODE       taps a node first, and plays half a second; may be repeated
          --motion NAME    the motion of units; "all" shows each of one unit's motions
          --film N         N moments of each motion side by side, from its start to its end
          --bare           a template without its game classes, for its layout alone
          --en             in English
          --scale N        pixels for each design unit (default 1)
        """;

    public List<string> Names { get; } = [];
    public List<string> Taps { get; } = [];
    public string File { get; private set; } = Path.Combine(Path.GetTempPath(), "preview.png");
    public string? Motion { get; private set; }
    /// <summary>
    /// Null means not given, which readers treat differently: the viewer plays for 1 second, while
    /// a posed unit stops at 40% of its motion.
    /// </summary>
    public float? At { get; private set; }
    /// <summary>
    /// At 1 there is no strip; a cell shows a film only from 2 on.
    /// </summary>
    public int Film { get; private set; } = 1;
    public float Scale { get; private set; } = 1;
    public bool Window { get; private set; }
    public bool Bare { get; private set; }
    public bool English { get; private set; }

    public static Options Read(string[] args)
    {
        var (options, rest) = (new Options(), new Queue<string>(args));
        while (rest.TryDequeue(out var word))
        {
            switch (word)
            {
                case "-o": options.File = Next(); break;
                case "--window": options.Window = true; break;
                case "--at": options.At = Number(); break;
                case "--tap": options.Taps.Add(Next()); break;
                case "--motion": options.Motion = Next(); break;
                // The cast drops the fraction before the limits apply: 2.9 gives 2, 0 gives 1 and
                // 40 gives 16.
                case "--film": options.Film = Math.Clamp((int)Number(), 1, 16); break;
                case "--bare": options.Bare = true; break;
                case "--en": options.English = true; break;
                case "--scale": options.Scale = Math.Clamp(Number(), 0.1f, 3); break;
                // Meets the words with a dash that match no option above, --help among them, so no
                // name can begin with a dash.
                case ['-', ..]: throw new PreviewException(Usage);
                default: options.Names.Add(word); break;
            }
        }
        // Checked before anything is made, and for a window too. Case does not matter here, and
        // the ending later tells the encoder which format to write.
        if (Path.GetExtension(options.File).ToLowerInvariant() is not (".png" or ".jpg" or ".webp"))
            throw new PreviewException($"{options.File} must end in .png, .jpg or .webp.");
        return options.Names.Count > 0 ? options : throw new PreviewException(Usage);

        string Next() => rest.TryDequeue(out var value) ? value : throw new PreviewException(Usage);
        // The invariant culture makes the point the decimal sign whatever the machine's language,
        // so 0.5 reads the same everywhere.
        float Number() => float.TryParse(Next(), CultureInfo.InvariantCulture, out var number) ? number : throw new PreviewException(Usage);
    }
}
