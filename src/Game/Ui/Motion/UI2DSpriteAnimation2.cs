namespace Lantern.Game.Ui;

/// <summary>Cycles the picture on its node through a list of names, counted in frames.</summary>
public class UI2DSpriteAnimation2 : Component
{
    public int speed = 10;                          // frames for each picture; 0 stands still
    public List<string> frames = [];

    private Picture? mNguiSprite => Node.Get<Picture>();

    private int m_frameIndex, m_index;

    protected override void OnShown() => m_frameIndex = m_index = 0;

    protected override void OnFrame()
    {
        if (speed > 0 && frames.Count > 0 && ++m_frameIndex % speed == 0) mNguiSprite?.Name = frames[m_index++ % frames.Count];
    }
}
