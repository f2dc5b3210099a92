using Lantern.Game.Legacy.Drum;

namespace Lantern.Game.Tests;

/// <summary>A player who drums through a play on the beat, and uses nothing but the drums.</summary>
internal static class OldPlayer
{
    private const float Beat = 0.5f, Bar = 2, LongestPlay = 300, FirstAid = 0.5f, Reach = 6;

    private static readonly string[] March = ["F", "F", "F", "J"], Attack = ["J", "J", "F", "J"], Slip = ["F", "J"];

    private static SceneStart Army => DrumBox.Find<SceneStart>()!;

    /// <summary>Opens a play with the army that it expects, and lets it begin.</summary>
    public static void Enter(GameTest test, int level)
    {
        new Node("App") { Survives = true }.Add<GameInit>();
        UIManager.MakeRoot();
        ZGameClass.level = level;
        ZGameClass.SetLevelUnlock(new string('1', level + 1).PadRight(34, '0'));
        var army = LevelOptation.playerlevel[level].players;
        for (var kind = 1; kind < ZGameClass.UnitClasses; kind++)
            ZGameClass.SetHavePlayerCount(kind, RoleSelectModel.OpeningPlay(kind) == 0 ? Math.Min(3, army.Count(one => one == kind)) : 0);
        for (var kind = 0; kind < ZGameClass.UnitClasses; kind++) ZGameClass.SetPlayerLevel(kind, Math.Min(4, 1 + (level + 1) / 5));
        test.Stage.Open(DrumBox.Fight);
        test.Play(0.1f);
        DrumBox.Find<ShowMovies>()!.MovieEnd();
        test.Play(1.2f);
    }

    /// <summary>Drums until the play is over or "until" holds. Every "slipsEvery"-th command is drummed wrong.</summary>
    public static void Drum(GameTest test, int slipsEvery = int.MaxValue, Func<bool>? until = null)
    {
        var start = Now.Game;
        for (var command = 1; ZGameClass.GameState == ZGameClass.Playing && Now.Game - start < LongestPlay && until?.Invoke() != true;
            command++)
        {
            Tap(test, command % slipsEvery == 0 ? Slip : Choose(command));
            test.Play(Bar);
        }
    }

    public static void Tap(GameTest test, params string[] keys)
    {
        foreach (var key in keys)
        {
            test.Stage.Press(key);
            test.Play(Beat);
        }
    }

    // Marches until a foe is in reach, then attacks. In a play that defends a place, hurt units are healed by marching on the spot.
    private static string[] Choose(int command)
    {
        var isWeak = Army.havePlayerProperty.Exists(unit => !unit.isDie && unit.hp < unit.maxHp * FirstAid);
        if (isWeak && LevelOptation.LevelTypes[ZGameClass.level] == LevelType.DefendLevel && command % 2 == 0) return March;
        var foe = Army.GetNearEnermy()?.Node.WorldPosition.X ?? float.MaxValue;
        return foe - Army.havePlayrObject[0].WorldPosition.X < Reach ? Attack : March;
    }
}
