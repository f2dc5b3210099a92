namespace Lantern.Game.Ui;

/// <summary>Lets its node shrink or grow into place.</summary>
public class EnterItemScale : EnterItem
{
    public float FromScale = 2, ToScale = 1;

    public EnterItemScale() => speed = 10;

    /// <summary>Changes the settings; call it before the first frame.</summary>
    public void OnPlay(float fromScale, float toScale, float speed) => (FromScale, ToScale, this.speed) = (fromScale, toScale, speed);

    protected override float From => FromScale;
    protected override float To => ToScale;

    protected override void Apply(float value) => Node.Scale = new Vector3(value);
}
