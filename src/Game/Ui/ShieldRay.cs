namespace Lantern.Game.Ui;

/// <summary>Counts the overlays that keep taps from reaching the world behind them.</summary>
public static class ShieldRay
{
    public static int count;

    /// <summary>Each overlay sets it true when it appears and false when it goes.</summary>
    public static bool isShield
    {
        get => count > 0;
        set => count = Math.Max(0, count + (value ? 1 : -1));
    }

    public static void reset() => count = 0;

    /// <summary>While a page covers the map, the map takes neither taps nor drags.</summary>
    public static void CoverMap(bool isCovered) => (Drag3D.open, isShield) = (!isCovered, isCovered);
}
