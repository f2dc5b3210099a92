namespace Lantern.Game.Battle.Stage;

/// <summary>The life bars that follow actors over the stage.</summary>
public static class LifeBars
{
    public const string Own = "UI_Team1Blood@01", Drummer = "UI_DrummerBlood@01", mEnemyBlood = "UI_EnemyBlood@01", mBossBlood = "UI_BossBlood@01";

    /// <summary>In a level the army's bars show only while the strip of its heads is away.</summary>
    [field: Lasts(One.Fight)] public static bool StripIsAway { get; set; }

    /// <summary>The player is in a house of the city: the bars outside rest, and nobody there is chosen.</summary>
    [field: Lasts(One.Login)] public static bool AreIndoors { get; set; }

    public static bool ShowOwn => GameData.fightType != FightType.PVE || StripIsAway;

    /// <summary>The drummer has no head in the strip, and his life decides the fight.</summary>
    public static bool IsShownFor(Role own) => own.IsPlayerUnit || ShowOwn;

    private static readonly Vector3 Narrow = new(0.6f, 1, 1);

    public static void Give(Role role, string template)
    {
        if (ResourcesManager.Load(template) is not { } bar) return;
        bar.Put(AppConfig.Instance.mElements);
        if (template is Own or mEnemyBlood) bar.Scale = Narrow;
        role.mBlood = bar;
        role.updateBloodPos();
    }
}
