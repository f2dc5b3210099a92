namespace Lantern.Game.Battle.Stage;

/// <summary>The life bars that follow actors over the stage.</summary>
public static class LifeBars
{
    public const string Own = "UI_Team1Blood@01", mEnemyBlood = "UI_EnemyBlood@01", mBossBlood = "UI_BossBlood@01";

    /// <summary>In a level the army's bars show only while the strip of its heads is away.</summary>
    [field: Lasts(One.Fight)] public static bool StripIsAway { get; set; }

    public static bool ShowOwn => GameData.fightType != FightType.PVE || StripIsAway;

    private static readonly Vector3 Narrow = new(0.6f, 1, 1);

    public static void Give(Role role, string template)
    {
        if (ResourcesManager.Load(template) is not { } bar) return;
        bar.Put(AppConfig.Instance.mElements);
        if (template != mBossBlood) bar.Scale = Narrow;
        role.mBlood = bar;
        role.updateBloodPos();
    }
}
