namespace Lantern.Game.Ui;

/// <summary>A row of a recycled list.</summary>
public class PoolItemBase : UIBasePanel
{
    /// <summary>Shows one data item; called again whenever the row is given another.</summary>
    public virtual void SetInit(object obj) { }
}
