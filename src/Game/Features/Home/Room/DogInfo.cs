namespace Lantern.Game.Features.Home;

/// <summary>The companion's meters: nutrition, moods, abilities, and the growth bar, which pulses while he is petted.</summary>
public class DogInfo : HomePiece
{
    private const int GoodAgain = 10019, Naughty = 10020;
    private const float JinglesOverlap = 0.9f;

    // Tag and bar flash together, twice a second. More than three flashes a second can make a player ill.
    private const float PulseSeconds = 0.5f;

    /// <summary>The two colours between which the growth bar pulses, by speed of petting: turquoise, then yellow.</summary>
    private static readonly (Vector4 From, Vector4 To)[] colorList =
        [(new(13, 232, 183, 255), new(147, 255, 231, 255)), (new(255, 241, 147, 255), new(255, 232, 183, 255))];

    /// <summary>The speed of petting that the server has granted; 0 for none.</summary>
    [Lasts(One.Login)] public static int addExpSpeed;

    /// <summary>The last value of the companion's manners that was not 0.</summary>
    [Lasts(One.Login)] public static float oldEvil;

    [Bound] public Slider m_protein = null!, m_fat = null!, m_calcium = null!, m_calories = null!, m_grow = null!, m_apprehension = null!;
    [Bound] public Slider m_sentimentLeft = null!, m_sentimentRight = null!, m_evilLeft = null!, m_evilRight = null!,
        SuperPowerValue = null!, CompareValue = null!, SentenceValue = null!;
    [Bound] public Node BlueTips = null!, YellowTips = null!, YellowShell = null!;
    [Bound] public Label level = null!, growth = null!;

    // The seconds of petting, and whether its opening jingle is over.
    private float addExpTime;
    private bool endBeginMusic = true;

    private Picture m_growfg => m_grow.Node.Find("fill")!.Get<Picture>()!;

    protected override void OnShown()
    {
        (addExpSpeed, endBeginMusic) = (0, true);
        Hear(HomeEvents.CC_Hero_Exp_Speed, OnHeroExpSpeed);
        Follow(HomeEvents.CC_Hero_State, Draw);
    }

    protected override void OnFrame()
    {
        if (addExpSpeed < 1) return;
        var phase = (addExpTime += Now.RealStep) / PulseSeconds % 1;
        var (pulse, isLit) = (phase * addExpSpeed, phase < 0.5f);
        (BlueTips.Shown, YellowTips.Shown) = (isLit && addExpSpeed == 1, isLit && addExpSpeed >= 2);
        var (from, to) = colorList[Math.Min(addExpSpeed, colorList.Length) - 1];
        Paint(Vector4.Min(from + pulse * (to - from), new Vector4(255)));
        m_grow.Node.Scale = new Vector3(1 + 0.05f * (pulse + 1));
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        if (addExpSpeed > 0 || !endBeginMusic) OverEndMusic();
        addExpSpeed = 0;
    }

    private void Paint(Vector4 colour) => m_growfg.Color = new Color(colour.X / 255, colour.Y / 255, colour.Z / 255, colour.W / 255);

    private static void Fill(Slider meter, float share, bool isOver = false)
    {
        (meter.Value, meter.Node.Find("fill")!.Get<Picture>()!.Name) = (Math.Clamp(share, 0, 1), isOver ? "bar_foe" : "bar_hp");
        meter.Node.Parent!.Find("over")!.Shown = isOver;
    }

    private static float Share(string property) => Companion[property] / CompanionVo.Full;

    // The two sides of a meter that begins in its middle.
    private static (float Left, float Right) Sides(string property) =>
        (Math.Clamp(-Share(property), 0, 1), Math.Clamp(Share(property), 0, 1));

    private void Draw()
    {
        foreach (var (meter, property) in new[]
            { (m_protein, "ROLE_PROTEIN"), (m_fat, "ROLE_FAT"), (m_calcium, "ROLE_CALCIUM"), (m_calories, "ROLE_CALORIES") })
        {
            Fill(meter, Share(property), Share(property) > 1);
        }
        (m_sentimentLeft.Value, m_sentimentRight.Value) = Sides("ROLE_SENTIMENT");
        (m_evilLeft.Value, m_evilRight.Value) = Sides("ROLE_EVIL");
        Fill(m_apprehension, Share("ROLE_APPREHENSION"));
        (SuperPowerValue.Value, CompareValue.Value) = (Share("ROLE_MP"), Share("ROLE_COMPARING_ABILITY"));
        SentenceValue.Value = Share("ROLE_LANGUAGE_ABILITY");

        var (grown, needed, evil) = (Companion["PLAYER_EXP"], Math.Max(Companion["PLAYER_MAX_EXP"], 1), Companion["ROLE_EVIL"]);
        (m_grow.Value, growth.Text, level.Text) = ((float)grown / needed, $"{grown}/{needed}", $"Lv {Companion["ROLE_LEVEL"]}");
        if (evil * oldEvil < 0) CommonTipsView.Create(evil > 0 ? GoodAgain : Naughty);
        if (evil != 0) oldEvil = evil;
    }

    private void OnHeroExpSpeed(object? payload)
    {
        if (payload is not int speed || speed == addExpSpeed) return;
        (BlueTips.Shown, YellowTips.Shown, m_grow.Node.Scale) = (speed == 1, speed >= 2, Vector3.One);
        YellowShell.Shown = speed >= 2;
        var before = addExpSpeed;
        (addExpSpeed, addExpTime) = (speed, 0);
        if (speed < 1)
        {
            Paint(new Vector4(255));
            if (endBeginMusic) OnPlayEndExpSpeedMusice();
        }
        else if (endBeginMusic && before < 1)
        {
            Cancel(OverEndMusic);
            KesuSound.getInstance?.Play(this, KesuSound.Silence);
            endBeginMusic = false;
            Jingle("fever_beg", OverBeginMusic);
        }
        else if (endBeginMusic)
        {
            OverBeginMusic();
        }
    }

    // Petting has music of its own: an opening, a loop for the current speed, and an ending.
    private void OverBeginMusic()
    {
        endBeginMusic = true;
        if (addExpSpeed < 1) OnPlayEndExpSpeedMusice();
        else GameMusicSpace.Static_PlayAudioByName(addExpSpeed == 1 ? "fever_1" : "fever_2", MusicSpaceType.Default, isLoop: true);
    }

    private void OnPlayEndExpSpeedMusice() => Jingle("fever_end", OverEndMusic);

    private void OverEndMusic()
    {
        endBeginMusic = true;
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.Default);
        KesuSound.getInstance?.GiveBack(this);
    }

    private void Jingle(string clip, Action then)
    {
        GameMusicSpace.Static_PlayAudioByName(clip, MusicSpaceType.Default);
        Later(then, Math.Max(GameMusicSpace.Static_GetPlayingAudioTime(MusicSpaceType.Default) - JinglesOverlap, 0.3f));
    }
}
