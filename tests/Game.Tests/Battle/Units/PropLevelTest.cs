namespace Lantern.Game.Tests;

/// <summary>A play-through of a real level with props on its stage.</summary>
public abstract class PropLevelTest : BattlePlayThrough
{
    /// <summary>A captain and two throwers; the ultimate is ready from the start.</summary>
    protected const int CaptainLevel = 1004;

    private const int LastLevel = 80;

    protected static Role Drummer => RoleProbe.Instance.ccLeader!;

    protected static LevelDBNode Row(int level = CaptainLevel) => ConfigManager.Instance.getLevelByDBNode(level)!;

    protected static FoeControl Prop(string template) => Node.Named(template + "@01(Clone)")!.Get<FoeControl>()!;

    protected static FoeAttributeData LifeOf(Role unit) => unit.foeControl!.foeData!.attribute_FoeData;

    protected static bool Holds(Role unit, int buff) => unit.foeControl!.foeData!.bufferList.Exists(held => held.bufferID == buff);

    protected static int PointsOf(FoeControl prop) => prop.Node.Get<WeatherPowerPointController>()!.Count;

    /// <summary>Keeps the fight from ending while a prop is tested.</summary>
    protected static void HealAll()
    {
        foreach (var unit in Fight.mys.Concat(Fight.enemys)) LifeOf(unit).ChangeLife(LifeOf(unit).maxLife);
    }

    protected void EnterWith(string props, int level = CaptainLevel, Action? setUp = null)
    {
        NewRoleInTheWorld();
        OpenLevel(level);
        var strong = Math.Min(Row(level).level * 2, LastLevel);
        OnServer(player => player.Profile.Level = strong);
        Row(level).props = props;
        setUp?.Invoke();
        EnterLevel(level);
        Play(1.2f);
    }

    protected static void UseTwoDrums() => (PianoInputVo.OneButton, PianoInputVo.keyCount) = (false, PianoInputVo.DrumTaps);
}
