namespace Lantern.Game.App;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class AppEvents
{
    public const string BGM_UI = "BGM_UI";
    public const string LOGIN_MODEL_ADD = "LOGIN_MODEL_ADD";
}
