using System.Globalization;
using System.Xml.Linq;

namespace Lantern.Game.Legacy.Drum;

/// <summary>One step of a lesson, as its document tells it. Every part but the number may be missing.</summary>
public class GUIMainUIVo(XElement row)
{
    private static readonly Dictionary<char, string> Drums =
        new() { ['T'] = DrumKeys.Tiko, ['Z'] = DrumKeys.Zum, ['G'] = DrumKeys.Defend, ['B'] = DrumKeys.Skill };

    /// <summary>What is said, at first and after the right taps.</summary>
    public string tip => TextOf(row.Element(nameof(tip)));
    public string keysRight => TextOf(row.Element(nameof(keysRight)));

    /// <summary>The drums to tap, a letter for each: Tiko, Zum, Guard, Bon. Several go with the beat.</summary>
    public string keys => this[nameof(keys)];

    /// <summary>What the army does after the right taps, see <see cref="PlayerState"/>.</summary>
    public PlayerState roleState => Enum.TryParse<PlayerState>(this[nameof(roleState)], out var state) ? state : PlayerState.Fly;

    /// <summary>Seconds until the next step comes by itself, and those that the answer to the right taps takes.</summary>
    public float time => Number(nameof(time), 0);
    public float keysRightWaitTime => Number(nameof(keysRightWaitTime), 1.5f);

    /// <summary>What is to be tapped on the page.</summary>
    public string clickTarget => this[nameof(clickTarget)];

    /// <summary>Whom the guide goes to fetch.</summary>
    public string moveToTarget => this[nameof(moveToTarget)];

    /// <summary>The last step of its lesson.</summary>
    public bool isOver => this[nameof(isOver)] == "1";

    /// <summary>The taps as the drums judge them. Each right one raises <paramref name="heard"/>.</summary>
    public PianoDynamicComandVo GetCommand(string heard) => new()
    {
        mComand = string.Concat(keys.Select(drum => DrumKeys.Tap(Drums[drum]) + "-")),
        mKeysCommand = [.. keys.Select(_ => heard)],
    };

    private string this[string name] => row.Element(name)?.Value ?? "";

    private float Number(string name, float otherwise) =>
        this[name] is { Length: > 0 } text ? float.Parse(text, CultureInfo.InvariantCulture) : otherwise;

    private static string TextOf(XElement? element) => DisplayLanguage.Pick(element?.Value ?? "", element?.Attribute("en")?.Value ?? "");
}
