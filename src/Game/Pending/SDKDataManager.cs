namespace Lantern.Game.Pending;

public static partial class SDKDataManager
{
    public static void InitSdk() { }
    public static void ExitDataSdk() { }
    public static void loading_status() { }
    public static void register() { }
    public static void choose_race() { }
    public static void role_create(string name) { }
}
