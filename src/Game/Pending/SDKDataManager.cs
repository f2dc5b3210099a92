/*
 * Accepts reports of start-up, sign-in, levels and coins and drops them: the bodies are empty, so
 * calls need no set-up or order, and being void they tell the caller nothing about delivery.
 */
namespace Lantern.Game.Pending;

public static partial class SDKDataManager
{
    public static void InitSdk() { }
    public static void ExitDataSdk() { }
    public static void loading_status() { }
    public static void register() { }
    public static void userSet() { }
    public static void TakePlayerLevelUp(int level) { }
    public static void SignIn(string id) { }
    public static void SetCoin(int kind, long amount) { }
    public static void KeepFightingCapacity() { }
    public static void choose_race() { }
    public static void role_create(string name) { }
}
