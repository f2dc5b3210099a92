namespace Lantern.Game.BattleUi;

/// <summary>Measures how late the player's taps arrive: a bare beat plays, the player taps along, and the mean is kept.</summary>
public class AdjustResult : Component
{
    private const float Beat = 0.5f;

    // Taps that lie further apart than this were not meant for the beat, or drifted away from it.
    private const float WidestSpread = 0.15f;

    [Bound] public List<Label> labels = [];
    [Bound] public List<Picture> locks = [];
    [Bound] public Label totalLabel = null!;
    [Bound] public Speaker metronome = null!;
    [Bound] public Tween bounce = null!;
    [Bound] public Button keepButton = null!;

    // How long after its beat each tap came, in seconds.
    private readonly List<float> alphas = [];

    /// <summary>How many taps have come, and how many it takes.</summary>
    public int inputSuccessCount => alphas.Count;
    private int successCount => labels.Count;

    private Action<float>? _keep;

    public static string Milliseconds(float seconds) => $"{MathF.Round(seconds * 1000):+0;-0;0}";

    /// <param name="keep">Gets the latency in seconds if the player takes it.</param>
    public void Open(Action<float> keep)
    {
        _keep = keep;
        Node.Shown = true;
        _init();
    }

    [Op]
    public void _init()
    {
        alphas.Clear();
        foreach (var label in labels) label.Text = "";
        foreach (var dot in locks) dot.Name = "greyDot";
        keepButton.Node.Shown = false;
        totalLabel.Text = DisplayLanguage.Pick("别看，用耳朵听，跟着每一拍敲。", "Don't look, listen. Tap on every beat.");
        metronome.Stop();
        metronome.Play();
    }

    /// <summary>For a player who does not want to measure: taps count as they come.</summary>
    [Op]
    public void defaultValue()
    {
        _keep?.Invoke(0);
        OnClose();
    }

    [Op]
    public void onPress(bool isPressed)
    {
        if (!isPressed || inputSuccessCount == successCount) return;

        // Measured from the first tap, so that taps about half a beat late do not fall to both sides.
        var first = alphas.FirstOrDefault();
        var late = first + MathF.IEEERemainder(metronome.Position - KesuSound.LeadIn - first, Beat);
        Note(late);
        bounce.Restart();
        if (inputSuccessCount == successCount) Finish();
    }

    [Op]
    public void OnKeep()
    {
        _keep?.Invoke(alphas.Average());
        OnClose();
    }

    [Op] public void OnClose() => Node.Shown = false;

    // In the city, its music would cover the beat.
    protected override void OnShown()
    {
        Keys.Pressed.Add(OnKey);
        KesuSound.getInstance?.Play(this, KesuSound.Silence);
    }

    protected override void OnHidden()
    {
        Keys.Pressed.Remove(OnKey);
        metronome.Stop();
        KesuSound.getInstance?.GiveBack(this);
    }

    private void OnKey(string key) => onPress(key != "Escape");

    private void Note(float late)
    {
        labels[inputSuccessCount].Text = Milliseconds(late);
        locks[inputSuccessCount].Name = "redDot";
        alphas.Add(late);
    }

    private void Finish()
    {
        metronome.Stop();
        var steady = alphas.Max() - alphas.Min() <= WidestSpread;
        var mean = Milliseconds(alphas.Average());
        keepButton.Node.Shown = steady;
        totalLabel.Text = steady
            ? DisplayLanguage.Pick($"你的延迟是 {mean} 毫秒。", $"Your delay is {mean} ms.")
            : DisplayLanguage.Pick("敲得不太稳，再来一次吧。", "That was uneven. Try once more.");
    }
}
