namespace Lantern.Game.Ui;

/// <summary>Pins what its node draws to one place in the drawing order.</summary>
public class ChooseOption2 : Component
{
    public int renderIndex = 3000;                  // 0: leave the order to others

    public void SetRenderQueue(int i) => Node.Get<Drawn>()?.Queue = i;

    protected override void OnFirst() => SetRenderQueue(renderIndex);

    protected override void OnFrame()
    {
        if (renderIndex > 0) SetRenderQueue(renderIndex);
    }
}
