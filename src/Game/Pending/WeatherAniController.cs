namespace Lantern.Game.Pending;

public partial class WeatherAniController : Component { public float PlayAction(int index) => 0; }
