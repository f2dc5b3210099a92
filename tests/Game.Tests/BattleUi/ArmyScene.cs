namespace Lantern.Game.Tests;

/// <summary>The base of the screens around a fight: a player of level 22 with an army, before level 1-3.</summary>
public abstract class ArmyScene : TestScene
{
    protected const int Level = 1003, Spear = 2001, Shield = 2002, Lian = 3011, Ahu = 3023, Aunt = 3034;

    protected TestWorld World { get; private set; } = null!;

    /// <summary>
    /// The units in a row, from the front: unit ids, "me" for the player, "-" for an empty place, and "soul" for the soul weapon's.
    /// </summary>
    protected static string Row(List<SoulMasterSkillInfo> slots) => string.Join(' ', slots.Select(slot => slot.UUID switch
    {
        "" => slot.sourceType == SoulMasterSkillSourceType.WeaponSoul ? "soul" : "-",
        "player" => "me",
        var uuid => uuid,
    }));

    protected sealed override void Open()
    {
        World = new TestWorld();
        ModulesManager.Instance.InitModules();

        // Keeps the loading page and the city from opening behind these screens.
        DispatchMethod.removeEvent(AppEvents.Loading_View_View);
        DispatchMethod.removeEvent(MainCityEvents.MAIN_VIEW_SCENE_ADD);
        World.Login(("ROLE_LEVEL", 22), ("ROLE_PROFESSION", 1), ("ROLE_NAME", "小鼓手"), ("PLAYER_POWER", 86));
        foreach (var unit in new[] { Spear, Lian, Shield, Ahu, Aunt })
            BagVo.Instance.AddGoods([.. $"{unit} 1 0 0 0 0 0 {unit}".Split(' ')], (int)BagType.Partner);

        var links = string.Join('|', new[] { Lian, Ahu, Aunt, 0, 0 }.Select((unit, place) => $"{place + 1},{unit}"));
        var passives = string.Join('|', Enumerable.Range(1, 5).Select(slot => slot == 1 ? $"1,1,{Lian},1,False" : $"{slot},1,0,0,False"));
        var main = $"1,1,{Spear},0,True|2,1,{Lian},0,True|3,2,player,0,True|4,1,0,0,True|5,1,0,0,True";
        DataSyncModule.Instance.SaveToLocal(DataSyncSource.SoulMaster, $"{links};{main};{passives}");
        SoulMasterVo.Instance.OnGetData("", forceMode: false);

        LevelSelectModelVo.Instance.setCurLevelId(Level);
        var backdrop = new Node("Backdrop", UIManager.Instance.UIRoot).Add<Picture>();
        (backdrop.Pack, backdrop.Name, backdrop.Width, backdrop.Height) = (UIConfig.battle_UIBg, "Stage_1", 1280, 720);
        OpenScreen();
    }

    protected abstract void OpenScreen();
}
