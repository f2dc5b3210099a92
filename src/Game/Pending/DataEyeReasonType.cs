namespace Lantern.Game.Pending;

public enum DataEyeReasonType { }
