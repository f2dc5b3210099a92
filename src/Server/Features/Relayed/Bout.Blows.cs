using System.Globalization;

namespace Lantern.Server;

// Commands and blows. Defend beats Attack, Break beats Defend, Attack beats Break.
internal sealed partial class Bout
{
    private const int MoveCommand = 0, DodgeCommand = 2, UltimateCommand = 7;
    private const int UltimateSkill = 4, WholeStage = 5;

    // Seconds between two commands. One takes four beats, with two drums seven; a little less is asked here, for clocks that run fast.
    private const double BarSeconds = 1.9, TwoDrumsSeconds = 3.3;

    private const double StanceSeconds = 4, DodgeSeconds = 2, DodgeRest = 5, UltimateSeconds = 8, MarchSeconds = 6;

    // No cards are cast here, so drummed blows count for more than in a level; most of all with two drums, which take twice as long.
    private const double OneKeyWeight = 1.3, TwoDrumsWeight = 2.4, RobotWeight = 2, UltimateWeight = 0.5, TowerWeight = 1;

    // A robot calls each command and waits for the answer, so its army strikes once in two commands of a person's. So that the answer
    // decides, its blows are heavy for a person, and a person's are light for it; most of all the ultimate, which needs no answer.
    private const double RobotOnOneKey = 3, RobotOnTwoDrums = 5.25, PersonOnRobot = 0.5, UltimateOnRobot = 0.3;

    private const double Beaten = 0.4, Riposte = 0.6, CaughtBreaking = 1.5, BrokenThrough = 2;

    // A perfect command strikes harder, and so does an ultimate with many taps in its window.
    private const double PerfectBonus = 1.1, LeastUltimate = 0.8, TappedUltimate = 0.4;

    // The blow lands after the first of the window's four seconds. A player who has tapped this often by then would fill the bar.
    private const int MostTaps = 8;

    // During a march the army's blows also reach the other side's tower, with this share of their weight.
    private const double BlowsOnTower = 0.5;

    // Robots have no gauge: after an ultimate they wait so many seconds for the next. Their trees call one every 40 seconds, and the army
    // carries it out up to seven seconds later.
    private const double RobotUltimateRest = 40 - UltimateSeconds - 7;

    private static readonly string[] Commands = ["Move", "Attack", "Dodge", "Jump", "shake", "PoFang", "Fanji"];

    // A robot's army is moved by the client of the player who fights it. Whatever that client does, each unit strikes at least once in so
    // many seconds: a third of what the usual behaviour trees do. The army may be a few blows behind or ahead, since none strikes evenly.
    private const double SecondsForABlow = 20, LongestLook = 5;
    private const int MostBehind = 3, MostAhead = 5;

    /// <summary>The judgement of a whole command.</summary>
    private enum Judgement { Perfect, Good, Normal, Bad, FeverGood, FeverPerfect }

    /// <summary>The player has completed a command.</summary>
    public void Drummed(Player player, int judgement, int command)
    {
        var side = SideOf(player);
        var seconds = side.IsOnTwoDrums ? TwoDrumsSeconds : BarSeconds;
        if (side.Speaker != player || Clock < ReadySeconds || !side.Commands.TryTake(Clock, seconds)) return;
        var gain = (int)(EnergyOf(command, judgement) * seconds / BarSeconds);
        if (Clock >= side.UltimateUntil) side.Energy = Math.Min(side.Energy + gain, Side.FullEnergy);
        if (command == DodgeCommand && HasBreathToDodge(side))
            side.Troops.ForEach(troop => troop.Posture = (Stance.Dodge, Clock + DodgeSeconds));
        if (command == UltimateCommand) side.CallsUltimateUntil = Clock + UltimateSeconds;
        if (command == MoveCommand) side.MarchedUntil = Clock + MarchSeconds;
    }

    // The rows name the commands; the client sends their numbers.
    private int EnergyOf(int command, int judgement) =>
        _realm.Tables.Constant(IsPerfect(judgement) ? "perfectEnergy" : "goodEnergy").Text("parameter").Split('|')
            .Select(entry => entry.Split('='))
            .FirstOrDefault(entry => entry[0] == Commands.ElementAtOrDefault(command)) is [_, var energy]
            ? int.Parse(energy, CultureInfo.InvariantCulture) : 0;

    /// <summary>An army that has just dodged cannot do so again at once. Otherwise it could never be struck.</summary>
    private bool HasBreathToDodge(Side side)
    {
        if (Clock - side.DodgedAt < DodgeSeconds) return true;
        if (Clock - side.DodgedAt < DodgeRest) return false;
        side.DodgedAt = Clock;
        return true;
    }

    /// <summary>A unit does something; the numbers are those of the client's states.</summary>
    public void Acted(Player player, long unitId, int state)
    {
        if (Find(unitId) is not { } unit || unit.Side.Speaker != player) return;
        if ((Stance)state != Stance.Dodge || HasBreathToDodge(unit.Side))
            unit.Posture = ((Stance)state, Clock + ((Stance)state == Stance.Dodge ? DodgeSeconds : StanceSeconds));
        if ((Stance)state == Stance.Move && unit.Side.Champion.Person == null) unit.Side.MarchedUntil = Clock + MarchSeconds;
    }

    /// <summary>
    /// The blows of a unit, as its client reports them. They count no faster than the drums can call for them: in one bar as many as the
    /// skill has targets, or one on each target if it reaches all. An ultimate may strike its foe several times in a row.
    /// </summary>
    /// <param name="taps">Those that the player has made in the ultimate's window.</param>
    public void Strike(Player player, long sourceId, int skillId, List<long> targetIds, int judgement, bool isOneKey, int taps)
    {
        if (Clock < ReadySeconds || SkillOf(player, sourceId, skillId) is not var (striker, skill) || striker.IsHeld) return;
        var (side, isUltimate) = (striker.Side, skill.Int("SkillType") == UltimateSkill);
        if (isUltimate && !PayUltimate(side)) return;
        var isRobot = side.Champion.Person == null;
        if (!isRobot && !isUltimate && striker != side.Tower) side.IsOnTwoDrums = !isOneKey;
        var weight = striker == side.Tower ? TowerWeight
            : isUltimate ? UltimateWeight * (isRobot ? 1 : LeastUltimate + TappedUltimate * Math.Clamp(taps, 0, MostTaps) / MostTaps)
            : isRobot ? RobotWeight * (IsAgainstAPerson(side) ? isOneKey ? RobotOnOneKey : RobotOnTwoDrums : 1)
            : (isOneKey ? OneKeyWeight : TwoDrumsWeight) * (IsPerfect(judgement) ? PerfectBonus : 1);
        if (!isRobot && striker != side.Tower && !IsAgainstAPerson(side)) weight *= isUltimate ? UltimateOnRobot : PersonOnRobot;

        var (other, tower) = (Against(side), Against(side).Tower);
        var pause = isUltimate ? UltimateSeconds : isRobot || isOneKey ? BarSeconds : TwoDrumsSeconds;
        var reach = skill.Int("TargetLockedMode") is 0 or WholeStage ? 0 : Math.Max(skill.Int("TargetNum"), 1);
        foreach (var target in targetIds.Select(Find).OfType<Combatant>().Where(target => target.Side == other && target.CanBeStruck))
        {
            if (target == tower && other.Standing.Any()) continue;
            var mayStrike = reach == 0 ? striker.IsInTime(target, pause)
                : isUltimate ? side.UltimateBlows++ < reach * Math.Max(skill.Int("DamageCount"), 1)
                : striker.IsInTime(striker, pause / reach);
            if (mayStrike) Hit(striker, target, skill, weight);
            if (mayStrike && isRobot) side.Behind = Math.Max(side.Behind - 1, -MostAhead);
        }
        if (striker != side.Tower && !isUltimate && tower is { IsFallen: false } && Clock < side.MarchedUntil
            && striker.IsInTime(side.Leader, pause))
            Hit(striker, tower, skill, weight * BlowsOnTower);
    }

    /// <summary>Strikes for a robot's army if the client that moves it lets it stand still.</summary>
    private void SeeThatItFights(Side side)
    {
        var able = side.Standing.Where(troop => !troop.IsHeld).ToList();
        if (Clock < ReadySeconds || able.Count == 0 || Against(side).Standing.FirstOrDefault() is not { } target) return;
        side.Behind += able.Count * Math.Min(Clock - _seenAt, LongestLook) / SecondsForABlow;
        if (side.Behind < MostBehind || SkillsOf(able[0]).FirstOrDefault() is not { } skill) return;
        side.Behind--;
        Hit(able[0], target, skill, RobotWeight * (IsAgainstAPerson(side) ? RobotOnOneKey : 1));
    }

    private bool IsAgainstAPerson(Side side) => Against(side).Champion.Person != null;

    private static bool IsPerfect(int judgement) => (Judgement)judgement is Judgement.Perfect or Judgement.FeverPerfect;

    /// <summary>One full gauge pays for all hits of one ultimate.</summary>
    private bool PayUltimate(Side side)
    {
        if (Clock < side.UltimateUntil) return true;
        var isReady = side.Champion.Person == null ? Clock >= side.UltimateUntil + RobotUltimateRest : side.Energy == Side.FullEnergy;
        if (isReady) (side.Energy, side.UltimateUntil, side.UltimateBlows) = (0, Clock + UltimateSeconds, 0);
        return isReady;
    }

    public void Hit(Combatant striker, Combatant target, TableRow skill, double weight)
    {
        if (target.StanceNow == Stance.Dodge)
        {
            TellBlow(striker, skill.Id, target, new Outcome(Luck.Dodged, 0, 0));
            return;
        }
        target.CountUp(struckBy: striker);
        striker.CountUp();
        var meeting = (striker.StanceNow, target.StanceNow);
        var share = meeting switch
        {
            (Stance.Attack, Stance.Defend) or (Stance.Break, Stance.Attack) => Beaten,
            (Stance.Attack, Stance.Break) => CaughtBreaking,
            (Stance.Break, Stance.Defend) => BrokenThrough,
            _ => 1,
        };
        var strike = new Strike(skill.Id, 0, skill.Int("AbnormalDamageBool") > 0, new DamageTypes(skill.Text("AttackDamageType")));
        var hit = Blow.Resolve(striker, target, (float)(skill.Number("AttackDamage") * weight * share), strike, Chance.NextSingle);
        TellBlow(striker, skill.Id, target, hit);
        target.Vitals.ChangeLife(-hit.Wound);
        if (meeting == (Stance.Attack, Stance.Defend) && striker.CanBeStruck)
            striker.Vitals.ChangeLife(-Blow.getShieldDamage(striker, (float)(hit.Damage / share * Riposte), target));
        Blow.Count(striker, target);
    }

    private Combatant? Find(long unitId) => Sides.SelectMany(AllOf).FirstOrDefault(one => one.Figure.Id == (unitId & ~Player.RobotBit));

    /// <summary>None unless the unit is on its feet, has that skill, and the player's client acts for it.</summary>
    private (Combatant Caster, TableRow Skill)? SkillOf(Player player, long unitId, int skillId)
    {
        if (SpokenFor(player, unitId) is not { } caster) return null;
        return SkillsOf(caster).FirstOrDefault(skill => skill.Id == skillId) is { } skill ? (caster, skill) : null;
    }

    /// <summary>A unit on its feet for which the player's client acts.</summary>
    private Combatant? SpokenFor(Player player, long unitId) =>
        Find(unitId) is { IsFallen: false } unit && unit.Side.Speaker == player ? unit : null;

    private IEnumerable<TableRow> SkillsOf(Combatant unit) =>
        $"{unit.Figure["ROLE_SKILL"]},{unit.Figure["ROLE_FEVER_SKILL"]}".Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(id => int.TryParse(id, out var skill) ? _realm.Tables.Row("skills", skill) : null).OfType<TableRow>();
}
