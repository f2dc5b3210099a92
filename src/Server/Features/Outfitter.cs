/*
 * Fills a fight unit's properties from the tables, at the level the player's profile has when
 * called. Equip takes name and looks from the unit's row, strength and skills from its attribute
 * row, and passes the main combat numbers through Describe. DescribeDouble must follow Equip on
 * the same unit, since it replaces the id and name and extends the skills set there.
 */
namespace Lantern.Server;

/// <summary>Gives the units of a fight their numbers and skills, at the player's level.</summary>
internal sealed class Outfitter(Realm realm, Player player)
{
    internal const double StarBonus = 0.1;
    private const int FirstQuality = 2000;

    /// <summary>
    /// The unit starts with full life. ROLE_AT is the mean of both attacks without its fraction: 10
    /// and 15 give 12.
    /// </summary>
    public static void Describe(Unit unit, int side, int station, int unitLevel, int life, int attackMin, int attackMax, int defence)
    {
        (unit["ROLE_DIR"], unit["ROLE_STATION"], unit["ROLE_LEVEL"]) = (side, station, unitLevel);
        (unit["ROLE_MAX_HP"], unit["ROLE_HP"], unit["ROLE_DF"]) = (life, life, defence);
        (unit["ROLE_AT_MIN"], unit["ROLE_AT_MAX"], unit["ROLE_AT"]) = (attackMin, attackMax, (attackMin + attackMax) / 2);
    }

    public Unit Equip(Unit unit, Fighter fighter, int side, float size)
    {
        var (row, numbers) = (realm.Tables.Row("units", fighter.UnitId)!, NumbersOf(fighter));
        // Stars raise only life, attack and defence: 200 with 3 stars becomes 200 * (1 + 0.1 * 3)
        // = 260.
        int Grown(string column) => (int)Math.Round(numbers.Number(column) * (1 + StarBonus * fighter.Stars));
        Describe(unit, side, fighter.Station, player.Profile.Level, Grown("Hp"), Grown("AtMin"), Grown("AtMax"), Grown("df"));
        unit["UNIT_DBID"] = row.Id;
        unit["ROLE_NAME"] = row.Text("name");
        unit["ROLE_MODEL"] = row.Int("modelID");
        unit["ROLE_MODELSIZE"] = size;
        unit["ROLE_PROFESSION"] = row.Int("vocationType");
        unit["HERO_QUALITY"] = FirstQuality + row.Int("quality");
        unit["ROLE_SKILL"] = numbers.Text("skills");
        unit["ROLE_FEVER_SKILL"] = numbers.Text("server_feverSkills");
        unit["ROLE_ACTIVE_SKILL"] = numbers.Text("server_activeSkill");
        unit["ROLE_MOVE_SPEED"] = numbers.Int("moveSpeed");
        unit["ROLE_DODGEMOVE_RATE"] = (float)numbers.Number("dodgeRunRate");
        unit["ROLE_ATTACKBACK_RATE"] = (float)numbers.Number("attackBackRate");
        unit["ROLE_ADD_CRI"] = unit["ROLE_CRI_STR"] = (float)numbers.Number("criAdd");
        unit["ROLE_PARRYPOWER"] = (float)numbers.Number("parryPower");
        unit["SOLDIER_RES_TIME"] = numbers.Int("ResTime");
        unit["SUMMON_DEAD_DEDUCT_HP"] = (float)numbers.Number("SummonDeadDeductHp");
        return unit;
    }

    /// <summary>Adds what only the player's double has.</summary>
    public void DescribeDouble(Unit unit, Fighter fighter)
    {
        unit["UNIT_DBID"] = player.Id;
        unit["ROLE_NAME"] = player.Profile.Name;
        unit["PLAYER_ATTR_CONFIG_ID"] = fighter.UnitId;
        unit["PLAYER_BIG_SKILL"] = NumbersOf(fighter).Int("server_bigSkill");
        // Passives are appended to the skills already there; with none, the text stays unchanged.
        unit["ROLE_SKILL"] = string.Join(',', [unit["ROLE_SKILL"], .. realm.Feature<LineUp>().Passives(player)]);
    }

    /// <summary>
    /// Unit 2001 at level 35 has the key 2001035, so a level of 1000 would run into the next unit's
    /// keys.
    /// </summary>
    public TableRow NumbersOf(Fighter fighter) => realm.Tables.Row("unit_attributes", fighter.UnitId * 1000 + player.Profile.Level)!;
}
