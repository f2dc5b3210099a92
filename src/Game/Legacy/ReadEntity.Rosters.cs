/*
 * Supplies the old camp with fixed sample data: heroes, soldiers and techniques are built when the
 * static class initialises, the equipment only on first request. Both rosters go through Roster,
 * which turns each row of figures into an object and passes on the row's number, from which About
 * makes the description. The static fields initialise from top to bottom, so a table has to stand
 * above the roster that reads it.
 */
namespace Lantern.Game.Legacy;

// Made-up rosters to try out the old camp.
public static partial class ReadEntity
{
    /// <summary>
    /// Every hero gets the technique numbers 0 to 5, the same as the ids in HeroTec, so the two
    /// must change together.
    /// </summary>
    private const int HeroTechniques = 6;

    /// <summary>
    /// The order fixes the equipment ids, which run through the seven colours within each kind: 蓝鞋子
    /// is colour 4 of kind 2, so its id is 2 * 7 + 4 = 18.
    /// </summary>
    private static readonly string[] Colours = ["赤", "橙", "黄", "绿", "蓝", "淀", "紫"];

    /// <summary>
    /// Null until getEquipments first runs; after that each call returns this same list, so the
    /// random values hold until the program ends.
    /// </summary>
    private static List<HeroEquipment>? _equipments;

    /// <summary>
    /// Three heroes share each id, so only the name or the place in the list tells them apart.
    /// </summary>
    public static readonly List<HeroInfo> HeroInfo = Roster(
        [
            ("HeroA", 10002, 100, 12, 20000, 5000, 100, 200, 100, 600, 500),
            ("HeroB", 10002, 120, 13, 15000, 3000, 100, 100, 300, 400, 500),
            ("HeroC", 10002, 200, 9, 17000, 4000, 100, 200, 200, 400, 100),
            ("HeroD", 10003, 1000, 55, 25000, 2300, 100, 400, 300, 200, 500),
            ("HeroE", 10003, 200, 42, 18000, 5000, 400, 200, 300, 400, 500),
            ("HeroF", 10003, 150, 23, 27000, 19000, 100, 200, 400, 500, 600),
            ("HeroH", 10004, 160, 27, 16000, 23000, 200, 200, 300, 400, 500),
            ("HeroI", 10004, 180, 3, 23000, 21000, 100, 400, 300, 400, 300),
            ("HeroJ", 10004, 500, 70, 13000, 60000, 100, 200, 600, 100, 500),
        ],
        (unit, place) => new HeroInfo(unit.Id, unit.Hp, unit.Level, unit.Fight, unit.Exp, unit.Def, unit.Atk, unit.Crit, unit.Dodge,
            unit.Speed,
            new int[6], [.. Enumerable.Range(0, HeroTechniques)], About(place), unit.Name));

    /// <summary>
    /// Row n goes to soldier n of the list below. With fewer rows than soldiers the lookup would
    /// throw during initialisation and leave the whole of ReadEntity unusable.
    /// </summary>
    private static readonly int[][] SoldierTechniques =
        [[0, 1, 2, 3], [2, 0, 2, 3], [1, 0, 2, 3], [2, 2, 2, 3], [1, 3, 2, 3], [0, 1, 2, 3], [2, 1, 2, 3], [3, 1, 2, 3], [0, 1, 2, 3]];

    public static readonly List<SoldierInfo> soldierInfo = Roster(
        [
            ("TroopA", 10101, 200, 12, 20000, 5000, 100, 200, 100, 600, 500),
            ("TroopB", 10101, 300, 13, 15000, 3000, 100, 100, 300, 400, 500),
            ("TroopC", 10101, 1000, 9, 17000, 4000, 100, 200, 200, 400, 100),
            ("TroopD", 10101, 511, 55, 25000, 2300, 100, 400, 300, 200, 500),
            ("TroopE", 10105, 400, 42, 18000, 5000, 400, 200, 300, 400, 500),
            ("TroopF", 10105, 600, 23, 27000, 19000, 100, 200, 400, 500, 600),
            ("TroopH", 10105, 700, 27, 16000, 23000, 200, 200, 300, 400, 500),
            ("TroopI", 10105, 600, 3, 23000, 21000, 100, 400, 300, 400, 300),
            ("TroopJ", 10102, 855, 70, 13000, 60000, 100, 200, 600, 100, 500),
        ],
        (unit, place) => new SoldierInfo(unit.Id, unit.Hp, unit.Level, unit.Fight, unit.Exp, unit.Def, unit.Atk, unit.Crit, unit.Dodge,
            unit.Speed, new int[6], SoldierTechniques[place], About(place), unit.Name));

    /// <summary>The techniques of the old heroes; the camp switches them on and off.</summary>
    public static readonly List<HeroTec> HeroTec =
        [.. new[] { "技能1", "技能2", "技能3", "技能4", "技能4", "技能4" }
            .Select((name, id) => new HeroTec(id, name, new int[4], $"这是第{name[^1]}个技能", 0))];

    /// <summary>Six kinds of equipment in seven colours; their values are drawn once.</summary>
    public static List<HeroEquipment> getEquipments() => _equipments ??=
    [
        .. new[]
        {
            ("帽子", HeroEquipment.EquipmentType.hat), ("衣服", HeroEquipment.EquipmentType.clothes), ("鞋子", HeroEquipment.EquipmentType.shoes),
            ("项链", HeroEquipment.EquipmentType.necklace), ("戒指", HeroEquipment.EquipmentType.ring),
            ("手镯", HeroEquipment.EquipmentType.bangle),
        }.SelectMany(kind => Colours.Select(colour => (Name: colour + kind.Item1, Type: kind.Item2)))
            .Select((piece, number) => new HeroEquipment($"{number}", piece.Name, piece.Type,
                atk: Chance.Int(1, 100), def: Chance.Int(1, 100), crit: Chance.Int(1, 10), speed: Chance.Int(1, 100), used: 0)),
    ];

    /// <summary>
    /// Places count from 0 but the text from 1, so the first unit reads 这是第1个标志.
    /// </summary>
    private static string About(int place) => $"这是第{place + 1}个标志";

    /// <summary>
    /// Ten of the fields are plain ints, so two swapped figures in a row still compile; keep to the
    /// order of the tuple.
    /// </summary>
    private static List<T> Roster<T>(
        (string Name, int Id, int Hp, int Level, int Fight, int Exp, int Def, int Atk, int Crit, int Dodge, int Speed)[] units,
        Func<(string Name, int Id, int Hp, int Level, int Fight, int Exp, int Def, int Atk, int Crit, int Dodge, int Speed),
            int, T> make) =>
        [.. units.Select(make)];
}
