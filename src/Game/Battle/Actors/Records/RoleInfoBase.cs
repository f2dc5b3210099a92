namespace Lantern.Game.Battle.Actors;

/// <summary>The summary of a unit in a camp list.</summary>
public class RoleInfoBase(
    int id, int hp, int level, int fight, int exp, int def, int atk, int crit, int dodge, int speed,
    int[] euip, int[] tec, string des, string name)
{
    public int id = id, hp = hp, def = def, atk = atk, crit = crit, dodge = dodge, speed = speed, fight = fight, exp = exp, level = level;
    public string name = name, des = des;

    /// <summary>Equipment ids and technique ids.</summary>
    public int[] euip = euip, tec = tec;
}

/// <summary>The summary of a soldier in a camp list.</summary>
public class SoldierInfo(
    int id, int hp, int level, int fight, int exp, int def, int atk, int crit, int dodge, int speed,
    int[] euip, int[] tec, string des, string name)
    : RoleInfoBase(id, hp, level, fight, exp, def, atk, crit, dodge, speed, euip, tec, des, name);
