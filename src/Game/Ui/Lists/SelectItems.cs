namespace Lantern.Game.Ui;

/// <summary>One slot of the carousel of a choose-one gift.</summary>
public class SelectItems : Component
{
    [Bound] public Widget ClickReceiver = null!;

    public int GoodID;
    public int RealIndex;                           // the place at which the slot stands now

    public virtual void Init(int index, int goodid) => (RealIndex, GoodID) = (index, goodid);

    public virtual void SetSelected(bool selected)
    {
        Node.ScaleTo(new Vector3(selected ? 1 : 0.9f), 0.2f, Ease.Linear);
        CommonFunction.SetSpriteSetBlack(!selected, [.. Node.Below<Picture>()]);
    }
}
