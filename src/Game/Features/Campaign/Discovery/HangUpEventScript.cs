namespace Lantern.Game.Features.Campaign;

/// <summary>The row that shows a line of the discovery's diary.</summary>
public class HangUpEventScript : PoolItemBase
{
    [Bound] public Label m_time = null!, m_itemDes = null!;

    public override void SetInit(object obj)
    {
        var line = (EventScriptItemInfo)obj;
        (m_time.Text, m_itemDes.Text, m_itemDes.Color) = (line.time, line.des, line.color);
    }
}
