namespace Lantern.Game.Features.Home;

/// <summary>The companion's meters: nutrition, moods, abilities, and the growth bar, which pulses while he is petted.</summary>
public class DogInfo : HomePiece
{
    private const int GoodAgain = 10019, Naughty = 10020;
    private const float PulseSeconds = 0.5f;

    /// <summary>The speed of petting that the server has granted; 0 for none.</summary>
    public static int addExpSpeed;

    /// <summary>The last manners that were not 0.</summary>
    public static float oldEvil;

    [Bound] public Slider m_protein = null!, m_fat = null!, m_calcium = null!, m_calories = null!, m_grow = null!, m_apprehension = null!;
    [Bound] public Slider m_sentiment = null!, m_evil = null!, SuperPowerValue = null!, CompareValue = null!, SentenceValue = null!;
    [Bound] public Node BlueTips = null!, YellowTips = null!;
    [Bound] public Label level = null!, growth = null!;

    protected override void OnShown()
    {
        addExpSpeed = 0;
        Hear(HomeEvents.CC_Hero_Exp_Speed, OnHeroExpSpeed);
        Follow(HomeEvents.CC_Hero_State, Draw);
    }

    protected override void OnFrame()
    {
        if (addExpSpeed > 0) m_grow.Node.Scale = new Vector3(1 + 0.05f * addExpSpeed * (Now.Real % PulseSeconds / PulseSeconds));
    }

    private static void Fill(Slider meter, float share, bool isBad = false) =>
        (meter.Value, meter.Node.Find("fill")!.Get<Picture>()!.Name) = (Math.Clamp(share, 0, 1), isBad ? "bar_foe" : "bar_hp");

    private static float Share(string property) => Companion[property] / CompanionVo.Full;

    private void Draw()
    {
        foreach (var (meter, property) in new[]
            { (m_protein, "ROLE_PROTEIN"), (m_fat, "ROLE_FAT"), (m_calcium, "ROLE_CALCIUM"), (m_calories, "ROLE_CALORIES") })
        {
            Fill(meter, Share(property), Share(property) > 1);
        }
        Fill(m_sentiment, (1 + Share("ROLE_SENTIMENT")) / 2, Share("ROLE_SENTIMENT") < 0);
        Fill(m_evil, (1 + Share("ROLE_EVIL")) / 2, Share("ROLE_EVIL") < 0);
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
        if (speed == 0 || addExpSpeed == 0) Sound(speed > 0 ? "enterFeverClip" : "exitFeverClip");
        addExpSpeed = speed;
    }
}
