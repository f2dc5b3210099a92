namespace Lantern.Game.Ui;

/// <summary>What a <see cref="PlayTransition"/> is doing.</summary>
public enum ProcessType { Default, Opening, Closeing }

/// <summary>Lets a piece of a screen pop in and shrink away. It steps by frames, so it also runs while the game is paused.</summary>
public class PlayTransition : Component
{
    private const float OpeningScale = 0.75f, Step = 0.035f;

    public ProcessType State;
    public float Scale = 0.5f;

    private List<Scroller> _Array = [];

    public void OpeningInit() => Enter(ProcessType.Opening, OpeningScale);

    public void CloseingInit()
    {
        Enter(ProcessType.Closeing, 1);
        foreach (var list in _Array.Where(list => list.Alive())) list.Node.Shown = false;
    }

    public void Opened() => Enter(ProcessType.Default, 1);
    public void Closeed() => Enter(ProcessType.Default, 0);

    protected override void OnMade() => _Array = Node.Below<Scroller>();

    protected override void OnFrame()
    {
        if (State == ProcessType.Default) return;
        Enter(State, Scale);
        Scale += State == ProcessType.Opening ? Step : -Step;
        if (Scale > 1) Opened();
        else if (Scale < 0) Closeed();
    }

    private void Enter(ProcessType state, float scale)
    {
        (State, Scale) = (state, scale);
        Node.Scale = new Vector3(scale, scale, 1);
    }
}
