namespace Lantern.Game.Modules;

/// <summary>Makes a module of each module class at start-up, updates them in every frame and resets them for a new login.</summary>
public partial class ModulesManager : Singleton<ModulesManager>
{
    // Some events are handled by several modules. These receive them before all others, in this order.
    private static readonly string[] First =
    [
        "ArenaModule", "BagModule", "ExtractModule", "MainModule", "MercenaryModule", "MailModule", "PersonalShowModule", "ScreenModule",
        "FamilyModule", "ExpeditionModule", "HangUpModule", "WeatherModule", "StudyModule", "GuestModule", "PickCardModule",
        "SoulMasterModule", "WeaponSoulModule", "AdventureModule", "BuildConfigModule", "AchieveModule", "TrialModule",
    ];

    /// <summary>By the names of their classes.</summary>
    private readonly OrderedDictionary<string, ModuleBase> moduleDic = [];

    /// <summary>Skips classes without a public constructor, which are made elsewhere.</summary>
    public void InitModules()
    {
        var classes = typeof(ModuleBase).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(ModuleBase)) && type.GetConstructor([]) != null)
            .OrderBy(type => Array.IndexOf(First, type.Name) is >= 0 and var place ? place : First.Length)
            .ThenBy(type => type.Name, StringComparer.Ordinal);
        foreach (var type in classes) moduleDic.Add(type.Name, Lifetimes.Follow((ModuleBase)Activator.CreateInstance(type)!));
    }

    /// <summary>Null for a feature that this build does not have.</summary>
    public ModuleBase? GetModule(ModuleType type) => moduleDic.GetValueOrDefault(ClassName(type));

    public T? GetModule<T>() where T : ModuleBase => moduleDic.GetValueOrDefault(typeof(T).Name) as T;

    public void update()
    {
        foreach (var module in moduleDic.Values) module.update();
    }

    public override void Revert()
    {
        foreach (var module in moduleDic.Values) module.revert();
    }

    private static string ClassName(ModuleType type) => type switch
    {
        ModuleType.ChatSystemModule => "ChatSystemMoudle",
        ModuleType.LoginServerModule => "LoginServerManager",
        ModuleType.RedPointModule => "RedPointManager",
        _ => type.ToString(),
    };
}
