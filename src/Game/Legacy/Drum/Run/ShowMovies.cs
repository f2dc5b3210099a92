namespace Lantern.Game.Legacy.Drum;

/// <summary>Holds the first two plays up until the player has seen how the drums are beaten.</summary>
public class ShowMovies : Component
{
    private const int LastGuidedLevel = 1;

    /// <summary>What is shown, one page for each of these plays. The page covers the stage.</summary>
    [Bound] public List<Node> pages = [];

    public event Action? MovieEndEvent;

    [Op]
    public void MovieEnd()
    {
        Node.Shown = false;
        Now.Scale = 1;
        MovieEndEvent?.Invoke();
    }

    protected override void OnMade()
    {
        Node.Shown = ZGameClass.level <= LastGuidedLevel;
        if (!Node.Shown) return;
        Now.Scale = 0;
        GUICamera.ChangeState(ZGameClass.level, pages);
    }
}
