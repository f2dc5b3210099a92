namespace Lantern.Game.Ui;

/// <summary>Turns the next drawn frame into the blurred background of a screen.</summary>
public class BlurTextureMaker : Component
{
    public static BlurTextureMaker? Instance;

    /// <summary>Softens all that lies below it.</summary>
    [Bound] public Node lens = null!;

    public bool isRuntimeBlur;                      // blurs every frame, not just the next one that is asked for
    public float BlurSpreadSize = 3;                // design units that each iteration spreads
    public int BlurIterations = 3;
    public Image? renderBuffer;

    private List<Action> _callbacks = [];

    public bool shouldBluring => _callbacks.Count > 0;

    /// <summary>All requests made before the next frame share its picture; their callbacks run in order.</summary>
    public void StartGenerate(Action callback)
    {
        _callbacks.Add(callback);
        if (_callbacks.Count == 1) Stage.Current.Capture((int)(BlurSpreadSize * BlurIterations), OnBlurred);
    }

    protected override void OnMade() => Instance = this;

    protected override void OnFrame() => lens.Shown = isRuntimeBlur;

    protected override void OnGone()
    {
        renderBuffer = null;
        if (Instance == this) Instance = null;
    }

    private void OnBlurred(Image frame)
    {
        renderBuffer = frame;
        (var waiting, _callbacks) = (_callbacks, []);
        foreach (var callback in waiting) callback();
    }
}
