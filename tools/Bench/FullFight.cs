using Lantern.Game.Tests;
using Lantern.Server;

namespace Lantern.Bench;

/// <summary>
/// Five against five, with a tower and a riddle, in the rain, drummed on every beat, after a conversation and a remark. Only summoned foes
/// may fall, so the fight never ends.
/// </summary>
internal class FullFight : BattlePlayThrough
{
    private const int Level = 8006, LevelWithARemark = 8004, FramesToReadALine = 20;
    private static readonly int[] Army = [2002, 2001, 2003, 3011];

    /// <summary>Attack, break, attack, defend, weather, dodge and attack on the two drums.</summary>
    private static readonly string[] Commands = ["JJFJ", "FJFJ", "JJFJ", "FJJJ", "JJJJ", "JFFJ", "JJFJ"];

    protected override bool TellsStories => true;

    /// <summary>Makes a role that may enter the level, and leaves it in the city.</summary>
    public void Prepare()
    {
        NewRoleInTheWorld();
        OpenLevel(Level);
        var row = ConfigManager.Instance.getLevelByDBNode(Level)!;
        (row.props, row.limitTime) = ("rain tower riddle-wrong", 3600);
        ConfigManager.Instance.getAllBattleStoryDBNodeById(LevelWithARemark).ForEach(remark => remark.levelIds.Add(Level));
        OnServer(player =>
        {
            player.Profile.Level = row.level;
            foreach (var unit in Army.Where(unit => player.Bag.Count(unit) == 0)) player.Bag.Add(unit, 1);
            var army = Army.Select(unit => player.Bag.Goods.First(goods => goods.ItemId == unit).Uuid);
            player.State<LineUpState>().Main = [.. army, "player"];
        });
        (PianoInputVo.OneButton, PianoInputVo.keyCount) = (false, PianoInputVo.DrumTaps);
    }

    /// <summary>Each step is one frame, up to the first beat.</summary>
    public IEnumerable<int> Enter()
    {
        AskForLevel(Level);
        for (var frame = 0; FightManager.Current is not { isFighting: true }; frame++)
            yield return frame < 10_000 ? frame : throw new TimeoutException("The fight did not begin.");
    }

    /// <summary>Each step is one frame of the fight.</summary>
    public IEnumerable<int> Drumming(float seconds)
    {
        var (keys, end) = (string.Concat(Commands).Select(key => $"{key}").ToArray(), Now.Real + seconds);
        for (var (taps, lastBeat) = (0, -1f); Now.Real < end;)
        {
            if (!Fight.isFighting) throw new InvalidOperationException("The fight has ended.");
            for (var frame = 1; UIManager.Instance.HasView(UIBaseType.DialogueView); frame++)
            {
                if (frame % FramesToReadALine == 0) Stage.Press("Return");
                yield return taps = 0;
            }
            var beat = MathF.Floor(Beat.Count + 0.03f);
            if (beat != lastBeat && (taps % PianoInputVo.DrumTaps > 0 || Beat.IsPlayers(0))) Stage.Press(keys[taps++ % keys.Length]);
            lastBeat = beat;
            KeepAllAlive();
            yield return taps;
        }
    }

    protected void KeepAllAlive()
    {
        KeepAlive(Fight.mys);
        KeepAlive(Fight.enemys);
    }

    private static void KeepAlive(List<Role> side)
    {
        foreach (var unit in side)
        {
            if (unit is not { mEntity: { } entity, foeControl.foeData.attribute_FoeData: { foeAttribute: { } now } life }) continue;
            if (entity.resTime == 0 || side == Fight.mys) now.Hp = Math.Max(now.Hp, life.maxLife * 0.8f);
        }
    }
}
