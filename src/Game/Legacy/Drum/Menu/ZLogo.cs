namespace Lantern.Game.Legacy.Drum;

/// <summary>The sign over the box, shown for a moment before the menu.</summary>
public class ZLogo : Component
{
    /// <summary>Seconds that the sign stays.</summary>
    public float yiedTime = 1.5f;

    public bool isLoad;

    private float toTime;

    public virtual void ToScene()
    {
        ZGameClass.shopShowPanel = 0;
        ZGameClass.LoadScene("Level_0");
    }

    protected override void OnFirst()
    {
        toTime = Now.Game + yiedTime;
        ZGameClass.SetUpOnce();
    }

    protected override void OnFrame()
    {
        if (isLoad || Now.Game <= toTime) return;
        isLoad = true;
        ToScene();
    }
}
