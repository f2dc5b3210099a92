namespace Lantern.Game.Rhythm;

/// <summary>The shade that slides over the battle while the army is in fever.</summary>
public class FeverShade : Component
{
    private const float LingerSeconds = 0.5f;

    [Lasts(One.Fight)] public static FeverShade? Item;

    [Bound] public Node go = null!;

    /// <summary>Runs from in to out.</summary>
    [Bound] public Tween m_Position = null!;

    public bool isActive;
    public float lastTime = -LingerSeconds;

    protected override void OnMade() => Item = this;

    protected override void OnFrame()
    {
        var plays = GameData.CurrentScene is not (FightType.Main or FightType.None) && Now.Scale != 0;
        var fever = plays && GameData.pianoController is { isFever: true };
        if (plays && (fever || isActive)) lastTime = Now.Real;
        go.Shown = fever || (go.Shown && Now.Real - lastTime <= LingerSeconds);
        if (fever && !isActive) m_Position.Back();
        else if (plays && !fever && isActive) m_Position.Forward();
        isActive = fever;
    }
}
