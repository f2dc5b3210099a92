namespace Lantern.Game.Ui;

/// <summary>One slot of the carousel of a choose-one gift.</summary>
public class SelectItems : Component
{
    private static readonly Color InTheDark = Color.Parse("AF9FDE");

    [Bound] public Widget ClickReceiver = null!;

    public int GoodID;
    public int RealIndex;                           // the place at which the slot stands now

    public virtual void Init(int index, int goodid) => (RealIndex, GoodID) = (index, goodid);

    public virtual void SetSelected(bool selected)
    {
        Node.ScaleTo(new Vector3(selected ? 1 : 0.84f), 0.2f, Ease.Out);
        foreach (var picture in Node.Below<Picture>()) picture.Color = selected ? Color.White : InTheDark;
    }
}
