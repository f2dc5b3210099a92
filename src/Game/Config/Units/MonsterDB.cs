/*
 * Turns the script's positional answer for one unit into a typed object. Read takes each value by
 * its fixed place, so the order of the script's results must match the numbers used here. Both
 * skill texts are kept raw and also parsed into id lists.
 */
namespace Lantern.Game.Config;

/// <summary>A unit's data for the stage, as the script function "getMonstersInfo" returns it.</summary>
public class MonsterDB
{
    public int dbID, vocationType, characterType, faction, station, attrConfigID, modelID, quality, iconID;
    public string name = "", des = "", detail = "", skillTimePoint = "", skillConfig = "", feverSkillConfig = "";
    /// <summary>
    /// Read fills skills and feverSkills but leaves fightAIs and AIIDs as empty lists.
    /// </summary>
    public List<int> skills = [], feverSkills = [], fightAIs = [], AIIDs = [];

    /// <summary>Asks the script for a unit; none when it knows no such unit.</summary>
    public static MonsterDB? Read(int id)
    {
        // Place 16 is the highest one read, hence 17 values at least; a null or shorter answer
        // gives null.
        if (ScriptSystem.GetInstance().Call("getMonstersInfo", id) is not { Length: >= 17 } values) return null;

        string Text(int place) => ScriptSystem.AsText(values[place]);
        int Number(int place) => ScriptSystem.AsInt(values[place]);
        return new MonsterDB
        {
            dbID = id,
            name = Text(0),
            vocationType = Number(1),
            characterType = Number(2),
            des = Text(3),
            station = Number(4),
            attrConfigID = Number(5),
            modelID = Number(6),
            quality = Number(7),
            skillConfig = Text(10),
            skills = SkillIds(Text(10)),
            detail = Text(12),
            skillTimePoint = Text(13),
            feverSkillConfig = Text(14),
            feverSkills = SkillIds(Text(14)),
            faction = Number(15),
            iconID = Number(16),
        };
    }

    /// <summary>
    /// Empty pieces are dropped before the conversion, so they add no id.
    /// </summary>
    private static List<int> SkillIds(string list) => [.. CommonTool.getBuffList(list).Where(id => id != "").Select(ColumnText.Int)];
}
