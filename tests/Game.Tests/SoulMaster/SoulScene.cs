namespace Lantern.Game.Tests;

/// <summary>The base of the soul master's screens: rank 4 with three partners linked, points to spend and two soul weapons.</summary>
public abstract class SoulScene : ArmyScene
{
    protected const int Dafu = 3012, MoonSword = 7001, DawnSword = 7002, ReedSpear = 7003, SoulShard = 500003;

    protected static SoulMasterVo Master => SoulMasterVo.Instance;
    protected static WeaponSoulVo Souls => WeaponSoulVo.Instance;

    protected static void Receive(string name, string table) => DispatchMethod.dispatchEvent(name, new List<object> { table + "\0" });

    protected static void Own(int item, BagType bag, int count = 1, string? uuid = null) =>
        BagVo.Instance.AddGoods([.. $"{item} {count} 0 0 0 0 0 {uuid ?? $"{item}"}".Split(' ')], (int)bag);

    protected sealed override void OpenScreen()
    {
        World.Update(TestWorld.PlayerId, ("ROLE_STRENGTH", 62), ("ROLE_FORTUNATE", 37), ("ROLE_STAMINA", 44), ("ROLE_AGILE", 37),
            ("ROLE_SPIRIT", 37), ("PLAYER_EXP", 400), ("PLAYER_GOLD", 5200), ("PLAYER_MONEY", 860),
            ("ROLE_MAX_HP", 3400), ("ROLE_AT_MIN", 104), ("ROLE_AT_MAX", 150), ("ROLE_DF", 58), ("ROLE_FIGHT", 2140));
        Receive(SoulMasterEvents.SC_SOUL_MASTER_INFO,
            "{allotAttributePointConfig={[1]=24,[2]=0,[3]=6,[4]=0,[5]=0},retCode=0,attributePoints=3,rank=4}");
        Own(Dafu, BagType.Partner);
        Own(MoonSword, BagType.WeaponSoul);
        Own(DawnSword, BagType.WeaponSoul);
        Own(SoulShard, BagType.Debris, 20);
        Souls.AllEnableSoul($"1001,{MoonSword}|1002,0\0");
        Souls.SystemStar = 3;
        OpenSoulScreen();
    }

    protected abstract void OpenSoulScreen();
}
