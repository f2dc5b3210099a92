namespace Lantern.Game.Ui;

/// <summary>Whether a fitted picture is a backdrop or a thing before it.</summary>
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

    protected override void OnMade()
    {
        if (Node.Get<Picture>() is not { Width: > 0, Height: > 0 } picture) return;
        var wider = Math.Max(1, Stage.Width / (picture.Width * Node.Scale.X));
        var higher = Math.Max(1, Stage.Height / (picture.Height * Node.Scale.Y));
        if (adjustMode >= AdjustMode.AdjustMode_Size_Height)
        {
            if (adjustMode != AdjustMode.AdjustMode_Size_Height) picture.Width *= wider;
            if (adjustMode != AdjustMode.AdjustMode_Size_Width) picture.Height *= higher;
            return;
        }

        var byHeight = resourceType == AdjustResourceType.AdjustResourceType_Bg || adjustMode == AdjustMode.AdjustMode_Scale_Height;
        if (needUniformScale) Node.Scale *= byHeight ? higher : wider;
        else Node.Scale *= byHeight ? new Vector3(1, higher, 1) : new Vector3(wider, 1, 1);
    }
}
