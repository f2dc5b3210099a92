namespace Lantern.Game.Pending;

public partial class AppConfig { public static AppConfig Instance { get; } = new(); public bool isDebugModle; public string Version = ""; public bool isPublish; }
