namespace Lantern.Game.Battle.Units;

/// <summary>Flashes the picture on its node with the beat; in gold while the drums are closed.</summary>
public class AtlasAnimaiton : Component
{
    private const float FadeBegins = 0.3f, FadeLasts = 0.4f;
    private static readonly Color Gold = new(1, 0.84313726f, 0);

    public bool isKesuFlicker, isOverLight;

    public void OnAlwaysLight(object? on) => isOverLight = on is true;

    protected override void OnShown() => DispatchMethod.registerEvent(UnitsEvents.KesuFlickerAlwaysLight, OnAlwaysLight);

    protected override void OnHidden() => DispatchMethod.removeEvent(UnitsEvents.KesuFlickerAlwaysLight, OnAlwaysLight);

    protected override void OnFrame()
    {
        if (!isKesuFlicker) return;
        var faded = Math.Clamp((Beat.Phase - FadeBegins) / FadeLasts, 0, 1);
        Node.Get<Picture>()?.Color = (isOverLight ? Gold : Color.White) with { A = 1 - faded };
    }
}
