namespace Lantern.Game.Features.HeroRoom;

/// <summary>The summary of a hero in a camp list.</summary>
public class HeroInfo(
    int id, int hp, int level, int fight, int exp, int def, int atk, int crit, int dodge, int speed,
    int[] euip, int[] tec, string des, string name)
    : RoleInfoBase(id, hp, level, fight, exp, def, atk, crit, dodge, speed, euip, tec, des, name);

/// <summary>A technique of the old heroes; <see cref="_ison"/> is 1 while it is in use.</summary>
public class HeroTec(int id, string name, int[] gold, string des, int ison)
{
    public int id = id, ison = ison;
    public string name = name, des = des;
    public int[] gold = gold;

    public int[] _gole { get => gold; set => gold = value; }
    public int _ison { get => ison; set => ison = value; }
}

/// <summary>A piece that the old heroes wear.</summary>
public class HeroEquipment(string id, string name, HeroEquipment.EquipmentType type, int atk, int def, int crit, int speed, int used)
{
    public enum EquipmentType { ring, hat, clothes, bangle, necklace, shoes }

    public string id { get; set; } = id;
    public string name { get; set; } = name;
    public int used { get; set; } = used;
    public int atk { get; set; } = atk;
    public int def { get; set; } = def;
    public int speed { get; set; } = speed;
    public int crit { get; set; } = crit;
    public EquipmentType type { get; set; } = type;
}

/// <summary>What the camp and the older inlay view hand over: a hero's texts, and what was picked.</summary>
public class HeroModelVo
{
    /// <summary>0 for a hero, 1 for a soldier; then the place in its list.</summary>
    public int campid, campindex;

    public string _bighead = "", _heroname = "", _herolevel = "", _herostar = "", _stonenum = "", _stoneall = "";
    public string[] _euips = [], _smallhead = [], _herotips = [];
    public string _herofightnum = "", _heroexp = "", _heroexpall = "", _heroinfo = "";
    public string _herostrenth = "", _herointelligence = "", _heroquik = "", _strenth = "", _defend = "", _magic = "", _evade = "";
    public int _money, _gold, euipnum, tipnum, atk, crit, def, speed, ifon;
    public string ename = "";
    public int tap, cureq, curnum;
}
