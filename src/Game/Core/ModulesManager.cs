namespace Lantern.Game.Core;

/// <summary>Makes all modules at start-up, steps them every frame and resets them for a new login.</summary>
/// <remarks>A module needs no entry here: its class is found by the name of its <see cref="ModuleType"/>.</remarks>
public partial class ModulesManager : Singleton<ModulesManager>
{
    private static readonly ModuleType[] First = [ModuleType.DemoModule, ModuleType.DeviceConnectModule];

    // The order in which the modules hear an event that several of them handle.
    private static readonly ModuleType[] ConstructionOrder =
    [
        ModuleType.ArenaModule, ModuleType.BagModule, ModuleType.BattleQueueModule, ModuleType.BattleResultModule,
        ModuleType.RizizModule, ModuleType.ExtractModule, ModuleType.FightModule, ModuleType.GUIModule, ModuleType.GiftModule,
        ModuleType.MainModule, ModuleType.LevelSelectModule, ModuleType.MercenaryModule, ModuleType.MailModule,
        ModuleType.PersonalShowModule, ModuleType.RoleSelectModule, ModuleType.ScreenModule, ModuleType.ShopModule,
        ModuleType.ToolTipModule, ModuleType.VipModule, ModuleType.TaskModule, ModuleType.ChatSystemModule, ModuleType.FriendModule,
        ModuleType.RankingModule, ModuleType.SignInModule, ModuleType.AppraiseModule, ModuleType.ActivityModule, ModuleType.GuideModule,
        ModuleType.StoryModule, ModuleType.LoadingModule, ModuleType.BusinessModule, ModuleType.ArenaActivityModule,
        ModuleType.FamilyModule, ModuleType.ExpeditionModule, ModuleType.VideoModule, ModuleType.HangUpModule, ModuleType.WeatherModule,
        ModuleType.StudyModule, ModuleType.GodTreeModule, ModuleType.GuestModule,
    ];

    // The order of their frame steps and resets.
    private static readonly ModuleType[] RegistrationOrder =
    [
        ModuleType.ArenaModule, ModuleType.BagModule, ModuleType.BattleQueueModule, ModuleType.BattleResultModule,
        ModuleType.RizizModule, ModuleType.ExtractModule, ModuleType.FightModule, ModuleType.GUIModule, ModuleType.GiftModule,
        ModuleType.MainModule, ModuleType.LevelSelectModule, ModuleType.MailModule, ModuleType.MercenaryModule,
        ModuleType.PersonalShowModule, ModuleType.RoleSelectModule, ModuleType.ScreenModule, ModuleType.ShopModule,
        ModuleType.ToolTipModule, ModuleType.VipModule, ModuleType.ChatSystemModule, ModuleType.FriendModule, ModuleType.RankingModule,
        ModuleType.SignInModule, ModuleType.AppraiseModule, ModuleType.ActivityModule, ModuleType.GuideModule, ModuleType.StoryModule,
        ModuleType.LoadingModule, ModuleType.TaskModule, ModuleType.BusinessModule, ModuleType.ArenaActivityModule,
        ModuleType.FamilyModule, ModuleType.ExpeditionModule, ModuleType.VideoModule, ModuleType.HangUpModule, ModuleType.WeatherModule,
        ModuleType.StudyModule, ModuleType.GodTreeModule, ModuleType.GuestModule,
    ];

    private static readonly ModuleType[] Last =
    [
        ModuleType.LoginServModule, ModuleType.PickCardModule, ModuleType.PartnerBagModule, ModuleType.SoulMasterModule,
        ModuleType.DataSyncModule, ModuleType.EquipBagModule, ModuleType.WeaponSoulModule, ModuleType.AdventureModule,
        ModuleType.BuildConfigModule, ModuleType.AchieveModule, ModuleType.ActiveSystemModule, ModuleType.LoginServerModule,
        ModuleType.RedPointModule, ModuleType.TrialModule,
    ];

    private readonly OrderedDictionary<ModuleType, ModuleBase> moduleDic = [];

    public void InitModules()
    {
        var classes =
            typeof(ModuleBase).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(ModuleBase))).ToLookup(type => type.Name);
        Register(First, First);
        Register(ConstructionOrder, RegistrationOrder);
        foreach (var type in Last) Register([type], [type]);

        void Register(ModuleType[] toMake, ModuleType[] order)
        {
            var made = new Dictionary<ModuleType, ModuleBase>();
            foreach (var type in toMake)
                if (classes[ClassName(type)].SingleOrDefault() is { } found) made[type] = (ModuleBase)Activator.CreateInstance(found)!;
            foreach (var type in order.Where(made.ContainsKey)) moduleDic.Add(type, made[type]);
        }
    }

    /// <summary>None for a feature that this build does not have.</summary>
    public ModuleBase? GetModule(ModuleType type) => moduleDic.GetValueOrDefault(type);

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
