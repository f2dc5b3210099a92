namespace Lantern.Game.Ui;

/// <summary>The slow, small frame animation of a cloud.</summary>
public class AnimationCloud : AnimationPlay
{
    public AnimationCloud() => rateSecond = 5 * FrameSeconds;

    protected override void updateSprite(string name)
    {
        (_sprite.Pack, _sprite.Name) = (atlas, name);
        Node.Scale = new Vector3(0.02f);
    }
}
