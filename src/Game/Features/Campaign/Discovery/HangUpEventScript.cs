namespace Lantern.Game.Features.Campaign;

/// <summary>The row that shows a line of the discovery's diary.</summary>
public class HangUpEventScript : PoolItemBase
{
    private const int TextAt = -200, TextAfterDate = -152, TextEnds = 260;

    [Bound] public Label m_time = null!, m_itemDes = null!;

    private EventScriptItemInfo? _line;

    public override void SetInit(object obj) => Show(_line = (EventScriptItemInfo)obj);

    protected override void OnFrame()
    {
        if (_line is { IsAway: true }) Show(_line.Now);
    }

    private void Show(EventScriptItemInfo line)
    {
        (m_time.Text, m_itemDes.Text, m_itemDes.Color) = (line.time, line.des, line.color);
        var start = line.time.Length > "HH:mm".Length ? TextAfterDate : TextAt;
        (m_itemDes.Node.Position, m_itemDes.Width) = (new Vector3(start, 0, 0), TextEnds - start);
    }
}
