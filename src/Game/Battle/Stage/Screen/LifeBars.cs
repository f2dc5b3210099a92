namespace Lantern.Game.Battle.Stage;

/// <summary>The life bars that follow actors over the stage.</summary>
public static class LifeBars
{
    public const string Own = "UI_Team1Blood@01", Drummer = "UI_DrummerBlood@01",
        mEnemyBlood = "UI_EnemyBlood@01", mBossBlood = "UI_BossBlood@01";

    /// <summary>The strip with the army's portraits is hidden. In a level the army's life bars show only then.</summary>
    [field: Lasts(One.Fight)] public static bool StripIsAway { get; set; }

    /// <summary>The player is in a house of the city, so the life bars outside do not move and no unit there is marked.</summary>
    [field: Lasts(One.Login)] public static bool AreIndoors { get; set; }

    public static bool ShowOwn => GameData.fightType != FightType.PVE || StripIsAway;

    /// <summary>The drummer's bar always shows: he has no portrait in the strip, and the fight is lost when he falls.</summary>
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
