/*
 * Builds the armies, leaders, towers and companions of a fight and puts them on each person's
 * screen. The constructor calls Form for both sides, which only creates combatants and figures;
 * Open then makes a Screen for each person and moves them to the map, and Populate shows
 * everything there. The figures carry callbacks that fill in a unit for one screen, so values such
 * as directions and ids can differ between viewers. When a fallen army gets up, Advance or Relive
 * calls Raise, which musters a new one and shows it on the screens already open.
 */
namespace Lantern.Server;

// Who and what stands on the stage, on each person's screen.
internal sealed partial class Bout
{
    private const int FirstRobotModel = 5201, Races = 4, RobotColours = 2;
    private const float WidestStep = 150, TowerDistance = 570, UnitSize = 1.1f;
    private const float CompanionDistance = 440, CompanionStep = 130, CompanionSize = 0.8f;

    // A tower has as much life as four of its army, and strikes like one of them.
    private const int TowerLives = 4, FireSkill = 900701, ShellSkill = 900801;

    private readonly List<Figure> _companions = [];

    /// <summary>Shows a leader who fights in another turn, standing behind the side.</summary>
    public void Accompany(Champion companion, bool isOwn)
    {
        // The place is the number of companions this side already has, so successive ones stand at
        // 440, 310 and 180.
        var (side, place) = (isOwn ? _own : _other, _companions.Count(one => one.IsOf(isOwn ? _own : _other)));
        var outfitter = OutfitterOf(side);
        // A companion without a person borrows the fighters of the side's speaker. Single throws
        // unless exactly one of them is of the Player kind.
        var drummer = _realm.Feature<LineUp>().Fighters(companion.Person ?? side.Speaker)
            .Single(fighter => fighter.Kind == FighterKind.Player);
        _companions.Add(new Figure(_realm.Feature<Bouts>().NewId(UnitKind.Player), UnitKind.Player, side,
            CompanionDistance - place * CompanionStep,
            (unit, _) =>
            {
                outfitter.Equip(unit, drummer, StrengthOf(side), CompanionSize);
                Introduce(unit, companion);
            })
        { IsBehind = true });
    }

    /// <summary>Moves the people to the map; each sees the own side on the left.</summary>
    public void Open()
    {
        foreach (var person in Audience)
        {
            var screen = new Screen(person, _map, SideOf(person));
            // Added before the move, since ScreenOf throws for a player who has no screen here.
            _screens.Add(screen);
            screen.Player.MoveTo(_map.Id, screen.Middle, () => Populate(screen));
        }
    }

    private IEnumerable<Combatant> AllOf(Side side) =>
        side.Troops.Prepend(side.Leader).Concat(side.Tower == null ? [] : [side.Tower]).Concat(_weather?.Side == side ? [_weather] : []);

    private void Populate(Screen screen)
    {
        // AllOf yields the leader, then the troops, then the tower. Keep that order: a troop's
        // callback reads the leader's id on the same screen, and the tower's averages the troops'
        // figures.
        foreach (var one in Sides.SelectMany(AllOf)) Show(one, screen);
        foreach (var companion in _companions) companion.Show(screen);
    }

    private void Show(Combatant one, Screen screen)
    {
        one.Figure.Show(screen);
        // A combatant shown on several screens is measured only while it has no traits yet.
        if (one.Vitals.Traits == null) one.Measure();
    }

    /// <summary>Equips a side's army with the strength of the person who leads it. A robot's army has only its own extra share.</summary>
    private Outfitter OutfitterOf(Side side)
    {
        var strength = new Strength();
        strength.AddShare(side.Champion.ExtraStrength);
        return new Outfitter(_realm, side.Champion.Person ?? side.Speaker) { OthersStrength = strength };
    }

    // The side by which an outfitter tells the player's own army from others.
    private static int StrengthOf(Side side) => side.Champion.Person != null ? 0 : 1;

    private Fighter DrummerOf(Side side) =>
        _realm.Feature<LineUp>().Fighters(side.Champion.Person ?? side.Speaker).Single(fighter => fighter.Kind == FighterKind.Player);

    private void Form(Side side)
    {
        var (champion, outfitter, drummer) = (side.Champion, OutfitterOf(side), DrummerOf(side));
        var id = champion.Person?.Id ?? _realm.Feature<Bouts>().NewId(UnitKind.Player);
        side.Lanterns = LanternsAtFirst;
        // Has to be set before Build, which takes the leader's numbers for the tower.
        side.Leader = new Combatant(this, side, new Figure(id, UnitKind.Player, side, _kind.LeaderDistance, Dress),
            outfitter.NumbersOf(drummer));
        Muster(side);
        if (_kind.HasTowers) side.Tower = Build(side);

        void Dress(Unit unit, Screen screen)
        {
            outfitter.Equip(unit, drummer, StrengthOf(side), UnitSize);
            outfitter.DescribeDouble(unit, drummer);
            Introduce(unit, champion);
            unit["PLAYER_IS_GUILD_WAR_FIGHTING"] = champion.Colours == null ? 0 : 1;
            if (champion.Person == null)
            {
                // Only the speaker's client gets the behaviour tree of a robot, and only for the
                // side that is not its own; other screens get "0".
                unit["ROLE_AI"] = screen.Player == side.Speaker && side != screen.Own ? champion.Tree : "0";
                unit["ROLE_SKILL"] = $"{unit["PLAYER_BIG_SKILL"]}";
                unit["ROLE_FEVER_SKILL"] = "";
            }
            // The life shown is the count of lanterns, which PutOut lowers by one at a time.
            unit["ROLE_HP"] = unit["ROLE_MAX_HP"] = LanternsAtFirst;
            unit["ROLE_STATION"] = champion.Army.Count + 1;
        }
    }

    /// <summary>Adds the leader's name, looks and colours.</summary>
    private static void Introduce(Unit unit, Champion champion)
    {
        (unit["ROLE_NAME"], unit["PLAYER_ARENA_POINT"], unit["ROLE_FIGHT"]) = (champion.Name, champion.Points, champion.Power);
        // Two models for each race, chosen by the champion's id. Race 3 with id 6 gives 5201 + 2 *
        // 2 + 6 / 4 % 2 = 5206.
        if (champion.Person == null)
            unit["ROLE_MODEL"] = FirstRobotModel + (champion.Race - 1) * RobotColours + champion.Id / Races % RobotColours;
        if (champion.Colours is not { } colours) return;
        (unit["PLAYER_GROUPBATTLE_POS"], unit["PLAYER_PICTUREID"]) = (colours.Seat, colours.Portrait);
        (unit["PLAYER_GUILDNAME"], unit["PLAYER_GUILDICONID"]) = (colours.Guild, colours.Flag);
    }

    /// <summary>Gives a side a fresh army in place of the fallen one.</summary>
    private void Muster(Side side)
    {
        // The old figures have to leave before the list is cleared, as it is what leads to them
        // here. Clearing RisesAt below lets CountFall count the next fall and keeps Advance from
        // raising the army again.
        foreach (var troop in side.Troops) troop.Figure.Leave();
        side.Troops.Clear();
        (side.RisesAt, side.IsCalled) = (null, false);
        var (army, outfitter) = (side.Champion.Army, OutfitterOf(side));
        // Spreads the army up to LastDistance, but never wider than WidestStep. Without towers
        // five units stand 325 / 4 = 81.25 apart, while two stand 150 apart. The inner Max avoids
        // dividing by zero for a single unit.
        var step = Math.Min(WidestStep, (_kind.LastDistance - _kind.FrontDistance) / Math.Max(army.Count - 1, 1));
        foreach (var (place, fighter) in army.Index())
        {
            var kind = fighter.Kind == FighterKind.Partner ? UnitKind.Hero : UnitKind.Soldier;
            var figure = new Figure(_realm.Feature<Bouts>().NewId(kind), kind, side, _kind.FrontDistance + place * step, (unit, screen) =>
            {
                outfitter.Equip(unit, fighter with { Station = place + 1 }, StrengthOf(side), UnitSize);
                unit["ROLE_IDENTITY"] = side.Leader.Figure.On(screen).Id;
            });
            side.Troops.Add(new Combatant(this, side, figure, outfitter.NumbersOf(fighter))
            {
                Master = kind == UnitKind.Soldier ? outfitter.NumbersOf(DrummerOf(side)) : null,
            });
        }
    }

    private void Raise(Side side)
    {
        // Reads the champion's army anew, so a line-up replaced in Relive takes effect here.
        // Leader and tower stay as they are.
        Muster(side);
        foreach (var screen in _screens)
            foreach (var troop in side.Troops) Show(troop, screen);
    }

    private Combatant Build(Side side)
    {
        var id = _realm.Feature<Bouts>().NewId(UnitKind.Building);
        return new Combatant(this, side, new Figure(id, UnitKind.Building, side, TowerDistance, Dress), side.Leader.Numbers);

        void Dress(Unit unit, Screen screen)
        {
            // Taken when the tower is dressed, not when it is built. Average throws if the side
            // has no troops. With a mean maximum life of 1000 the tower gets 4000, but its attack
            // and defence are plain means.
            var army = side.Troops.ConvertAll(troop => troop.Figure);
            float Mean(string property) => army.Average(figure => figure.Number(property));
            Outfitter.Describe(unit, screen.DirectionOf(side), station: 0, (int)Mean("ROLE_LEVEL"),
                life: (int)(TowerLives * Mean("ROLE_MAX_HP")),
                (int)Mean("ROLE_AT_MIN"), (int)Mean("ROLE_AT_MAX"), defence: (int)Mean("ROLE_DF"));
            // A tower's side is named by its direction.
            unit["ROLE_IDENTITY"] = (long)screen.DirectionOf(side);
            unit["BUILDING_MODELID"] = 1 + screen.DirectionOf(side);
            unit["ROLE_SKILL"] = $"{FireSkill},{ShellSkill}";
        }
    }
}
