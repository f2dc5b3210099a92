namespace Lantern.Game.Ui;

/// <summary>A scroll bar with a drag handle for a <see cref="LoopPool"/>; the thumb hangs from the top of its track.</summary>
public class LoopPoolBar : Component
{
    [Bound] public Picture m_bg = null!, m_move = null!;
    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public MyUIDragDropBar? UIDrag;

    public float percent;                           // the visible part of the list
    public float progress;                          // 0 at its start, 1 at its end
    public float progressValue = 0.5f;              // where the handle was last dragged to

    private float Travel => m_bg.Height * (1 - percent);

    public void UI_Update(float PanelSize, float GridSize, int count, int maxIndex, int index)
    {
        if (UIDrag is not { isOnPress: false }) return;
        percent = count < 1 ? 1 : Math.Clamp(PanelSize / (count * GridSize), 0, 1);
        progress = maxIndex < 1 ? 0 : Math.Clamp((float)index / maxIndex, 0, 1);
        SetValue();
    }

    public void SetValue()
    {
        m_move.Height = (int)(percent * m_bg.Height);
        m_move.Node.Position = new Vector3(0, -progress * Travel, 0);
        if (UIDrag == null) return;
        UIDrag.lampY = -Travel;
        UIDrag.widget?.Height = m_move.Height;
        UIDrag.Node.WorldPosition = m_move.Node.WorldPosition;
    }

    public void UpdateValue()
    {
        if (Travel <= 0) return;
        progressValue = -m_move.Node.Position.Y / Travel;
        m_loopPool.SetProgress(progressValue);
    }

    protected override void OnFirst() => UIDrag?.fun = UpdateValue;
}
