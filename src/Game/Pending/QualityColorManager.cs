namespace Lantern.Game.Pending;

public static partial class QualityColorManager { public static string SetQualityColor(int type, string text) => text; }
