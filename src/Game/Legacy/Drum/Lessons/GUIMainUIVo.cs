using System.Globalization;
using System.Xml.Linq;

namespace Lantern.Game.Legacy.Drum;

/// <summary>One step of a lesson, as its document describes it. Every part but the number may be missing.</summary>
public class GUIMainUIVo(XElement row)
{
    private static readonly Dictionary<char, (string Key, string Heard)> Drums = new()
    {
        ['T'] = (DrumKeys.Tiko, DrumEvents.GUI_TIKO_SOUND), ['Z'] = (DrumKeys.Zum, DrumEvents.GUI_ZUM_SOUND),
        ['G'] = (DrumKeys.Defend, DrumEvents.GUI_JACK_SOUND), ['B'] = (DrumKeys.Skill, DrumEvents.GUI_BON_SOUND),
    };

    /// <summary>What is said, in which element of the page, and above which unit if it follows one.</summary>
    public string tip => TextOf(nameof(tip));
    public string tipView => this[nameof(tipView)];
    public string tipViewPosTarget => this[nameof(tipViewPosTarget)];

    /// <summary>A second line, for what is easily missed.</summary>
    public string waringTip => TextOf(nameof(waringTip));
    public string waringTipView => this[nameof(waringTipView)];

    /// <summary>Two more elements of the page: the background, and the demonstration, which may play again after a mistake.</summary>
    public string bg => this[nameof(bg)];
    public string view => this[nameof(view)];

    /// <summary>What is to be tapped on the page, with bars between several. The first has the arrow, at this offset.</summary>
    public string[] clickTarget => this[nameof(clickTarget)].Split('|', StringSplitOptions.RemoveEmptyEntries);
    public string arrowOffset => this[nameof(arrowOffset)];
    public string arrowRotation => this[nameof(arrowRotation)] is { Length: > 0 } angles ? angles : "0|0|0";

    /// <summary>Something in the scene that is chosen for the keyboard, and may be tapped to go on. It stays where it is.</summary>
    public string tipClickTarget => this[nameof(tipClickTarget)];

    /// <summary>A key that ends the step: back, leftMove, rightMove or query.</summary>
    public string nextStep => this[nameof(nextStep)];

    /// <summary>The drums to tap, a letter for each: Tiko, Zum, Guard, Bon.</summary>
    public string keys => this[nameof(keys)];

    /// <summary>Given for a command: its drums are tapped one after the other, with the beat. Otherwise any one of them will do.</summary>
    public string keysLengLimit => this[nameof(keysLengLimit)];

    /// <summary>The event that each right tap raises.</summary>
    public string[] keysCommand => [.. keys.Select(drum => Drums[drum].Heard)];

    /// <summary>The seconds from tap to tap, with commas between them: at least, and at most.</summary>
    public string minTime => this[nameof(minTime)];
    public string maxTime => this[nameof(maxTime)];

    /// <summary>What is said after the right taps, and for how long.</summary>
    public string keysRight => TextOf(nameof(keysRight));
    public float keysRightWaitTime => Number(nameof(keysRightWaitTime), 1.5f);

    /// <summary>After the right taps the army marches, strikes or stands behind its guard. Otherwise it leaps.</summary>
    public bool keysRightRoleMove => this[nameof(keysRightRoleMove)] != "";
    public bool keysRightRoleAttack => this[nameof(keysRightRoleAttack)] != "";
    public bool roleStand => this[nameof(roleStand)] != "";

    /// <summary>After wrong taps, the drums listen again, and the demonstration plays again.</summary>
    public bool keysError => this[nameof(keysError)] != "";
    public bool keysErrorPlay => this[nameof(keysErrorPlay)] != "";

    /// <summary>Keys of an external keyboard that light up in turn, and the seconds from each to the next.</summary>
    public string sendLightKeys => this[nameof(sendLightKeys)];
    public string sendLightTimes => this[nameof(sendLightTimes)];

    /// <summary>The keyboard's black or white keys blink until the next step.</summary>
    public bool openBlackLight => this[nameof(openBlackLight)] != "";
    public bool openWhiteLight => this[nameof(openWhiteLight)] != "";

    /// <summary>Or one group of keys blinks, with the status given here.</summary>
    public string groupLight => this[nameof(groupLight)];
    public int group => (int)Number(nameof(group), 0);

    /// <summary>Seconds until the next step comes by itself.</summary>
    public float time => Number(nameof(time), 0);

    /// <summary>The unit that is sent, and the one that it fetches.</summary>
    public string moveTarget => this[nameof(moveTarget)];
    public string moveToTarget => this[nameof(moveToTarget)];

    /// <summary>Within a play: the army does not march, or does not strike. A step that says nothing leaves it as it was.</summary>
    public bool? moveLock => Lock(nameof(moveLock));
    public bool? attackLock => Lock(nameof(attackLock));

    /// <summary>Within a play: the damage of every hit on a foe, so that a lesson is not hard to win. -1 for the usual damage.</summary>
    public float hurtLockValue => Number(nameof(hurtLockValue), -1);

    /// <summary>The last step of its lesson.</summary>
    public bool isOver => this[nameof(isOver)] == "1";

    private string this[string name] => row.Element(name)?.Value ?? "";

    /// <summary>The taps as the drums judge them. Each right one raises the event of its drum.</summary>
    public PianoDynamicComandVo GetCommand()
    {
        var command = new PianoDynamicComandVo
        {
            mComand = string.Concat(keys.Select(drum => DrumKeys.Tap(Drums[drum].Key) + "-")),
            mKeysCommand = keysCommand, mLengLimit = keysLengLimit,
        };
        if (minTime != "") command.mMinTime = Numbers(minTime);
        if (maxTime != "") command.mMaxTime = Numbers(maxTime);
        return command;
    }

    /// <summary>Numbers with commas between them.</summary>
    public static float[] Numbers(string text) => [.. text.Split(',').Select(Read)];

    private static float Read(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private bool? Lock(string name) => this[name] is { Length: > 0 } text ? text != "0" : null;

    private float Number(string name, float otherwise) => this[name] is { Length: > 0 } text ? Read(text) : otherwise;

    private string TextOf(string name) => DisplayLanguage.Pick(this[name], row.Element(name)?.Attribute("en")?.Value ?? "");
}
