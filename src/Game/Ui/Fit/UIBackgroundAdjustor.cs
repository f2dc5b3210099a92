namespace Lantern.Game.Ui;

/// <summary>Whether a fitted picture is a backdrop or a thing in front of it.</summary>
public enum AdjustResourceType { AdjustResourceType_Bg, AdjustResourceType_Item }

/// <summary>Which sides are fitted, and whether by scale or by size.</summary>
public enum AdjustMode
{
    AdjustMode_Scale_Height, AdjustMode_Scale_Width, AdjustMode_Scale, AdjustMode_Size_Height, AdjustMode_Size_Width, AdjustMode_Size_All,
}

/// <summary>Enlarges the picture on its node until it covers the screen.</summary>
public class UIBackgroundAdjustor : Component
{
    public bool needUniformScale = true;
    public AdjustResourceType resourceType;
    public AdjustMode adjustMode = AdjustMode.AdjustMode_Scale;

    private static float device_width => Stage.Width;
    private static float device_height => Stage.Height;

    protected override void OnMade()
    {
        if (Node.Get<Picture>() is not { Width: > 0, Height: > 0 } picture) return;
        if (adjustMode >= AdjustMode.AdjustMode_Size_Height) SetBackgroundSize(picture);
        else if (resourceType == AdjustResourceType.AdjustResourceType_Bg) SetBackgroundScale(picture);
        else setItemScale(picture);
    }

    private void SetBackgroundScale(Picture picture) => setScale(TooLow(picture), Vector3.UnitY);

    private void setItemScale(Picture picture)
    {
        if (adjustMode == AdjustMode.AdjustMode_Scale_Height) setScale(TooLow(picture), Vector3.UnitY);
        else setScale(TooNarrow(picture), Vector3.UnitX);
    }

    private void SetBackgroundSize(Picture picture)
    {
        var (wider, higher) = (TooNarrow(picture), TooLow(picture));
        if (adjustMode != AdjustMode.AdjustMode_Size_Height) picture.Width *= wider;
        if (adjustMode != AdjustMode.AdjustMode_Size_Width) picture.Height *= higher;
    }

    private void setScale(float larger, Vector3 axis) =>
        Node.Scale *= needUniformScale ? new Vector3(larger) : Vector3.One + axis * (larger - 1);

    // By how much a side must grow to reach that of the screen.
    private float TooNarrow(Picture picture) => Math.Max(1, device_width / (picture.Width * Node.Scale.X));
    private float TooLow(Picture picture) => Math.Max(1, device_height / (picture.Height * Node.Scale.Y));
}
