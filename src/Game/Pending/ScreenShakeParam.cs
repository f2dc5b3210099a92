namespace Lantern.Game.Pending;

public partial class ScreenShakeParam { public int mNumberOfShakes; public Vector3 mShakeAmount; public float mSpeed = 50; }
