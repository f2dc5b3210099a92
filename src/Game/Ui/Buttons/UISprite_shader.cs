namespace Lantern.Game.Ui;

/// <summary>A picture that turns grey together with its touch area.</summary>
public class UISprite_shader : Picture
{
    public void SetGray() => Gray = true;
    public void SetNormal() => Gray = false;

    public void SetEnabled(bool isEnabled)
    {
        Node.Get<Box>()?.Enabled = isEnabled;
        Gray = !isEnabled;
    }

    public void SetVisible(bool isVisible) => Node.Scale = isVisible ? Vector3.One : Vector3.Zero;
}
