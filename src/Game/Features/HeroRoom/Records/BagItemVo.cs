/*
 * Holds the older bag's items, mostly as texts, and keeps their attributes as numbers beside them.
 * SetAttr takes a numeric type and a text: types 11 to 22 fill a text property and then go on to
 * PushAttributeTool, which stores the number and moves the former one to LastAttrbuteMap. Types
 * 100 to 102 only fill whole-number properties. Line() reduces an item to a BagItem, and Itemframe
 * picks a background picture by quality.
 */
using System.Globalization;

namespace Lantern.Game.Features.HeroRoom;

/// <summary>A line of the older bag, all as texts.</summary>
public class BagItem
{
    public string name { get; set; } = "";
    public string des { get; set; } = "";
    public string gold { get; set; } = "";
    /// <summary>
    /// Line() fills this from propId, not from proid or index.
    /// </summary>
    public int id { get; set; }
    public string type { get; set; } = "";
    public string hp { get; set; } = "";
    public string def { get; set; } = "";
    public string atk { get; set; } = "";
    public string cri { get; set; } = "";
    public string qua { get; set; } = "";
    /// <summary>
    /// Line() doesn't set this, so a line made from a BagItemVo keeps the empty text.
    /// </summary>
    public string euip { get; set; } = "";
}

/// <summary>The pictures behind the older bag's items: without quality, then by it.</summary>
public static class Itemframe
{
    public const string item = "item", item0 = "item0", item1 = "item1", item2 = "item2", item3 = "item3", item4 = "item4";

    /// <summary>
    /// Quality counts from 1 and the pictures from 0: 1 gives item0 and 5 gives item4. Anything
    /// else, such as 0 or 6, gets the plain item.
    /// </summary>
    public static string Of(int quality) => quality switch { 1 => item0, 2 => item1, 3 => item2, 4 => item3, 5 => item4, _ => item };
}

/// <summary>An item of the older bag, with its attributes and what each was before its latest change.</summary>
public class BagItemVo
{
    /// <summary>
    /// These types are not attributes. SetAttr returns after setting them, so they don't enter the
    /// maps through it.
    /// </summary>
    private const int Slot = 100, Washed = 101, WashesNeeded = 102;

    public string UUID { get; set; } = "";
    public string name { get; set; } = "";
    public string des { get; set; } = "";
    public string gold { get; set; } = "";
    public string type { get; set; } = "";
    public string quality { get; set; } = "";
    public string used { get; set; } = "";
    public string hp { get; set; } = "";
    public string atk { get; set; } = "";
    public string def { get; set; } = "";
    public string cri { get; set; } = "";
    public string PE { get; set; } = "";
    public string PARRY { get; set; } = "";
    public string PARRY_DF { get; set; } = "";
    public string PARRYPOWER { get; set; } = "";
    public string CRI_DF { get; set; } = "";
    public string ADD_CRI { get; set; } = "";
    public string ADD_AT { get; set; } = "";
    public string ADD_DF { get; set; } = "";
    public int propId { get; set; }
    public int propNum { get; set; }
    public int index { get; set; }
    public int propIndex { get; set; }
    public int equipPos { get; set; }
    public int proid { get; set; }
    public int provalue { get; set; }
    public int SlotIndex { get; set; }
    public int WashTimes { get; set; }
    public int NeedWashTimes { get; set; }

    /// <summary>
    /// Null until the first attribute is pushed, so readers must check. The same holds for
    /// LastAttrbuteMap.
    /// </summary>
    public Dictionary<int, int>? AttrbuteMap { get; private set; }
    public Dictionary<int, int>? LastAttrbuteMap { get; private set; }

    /// <summary>
    /// Covers the same types 11 to 22 as SetAttr, so a new type belongs in both. An unknown one
    /// gives an empty text.
    /// </summary>
    public static string GetAttrNameByType(int type) => type switch
    {
        11 => "最大血量", 12 => "攻击", 13 => "防御", 14 => "防御穿透", 15 => "格挡", 16 => "破档",
        17 => "格挡强度", 18 => "暴击", 19 => "抗暴", 20 => "暴击伤害增加", 21 => "伤害增加", 22 => "伤害减免", _ => "",
    };

    /// <summary>Sets the property for a type of attribute. If it needs a number, any other text throws.</summary>
    public void SetAttr(int attrType, string value)
    {
        // Parses only when called. For types 11 to 22 that is after the text property is set, so
        // when it throws, the property has changed and the maps have not.
        int Number() => int.Parse(value, CultureInfo.InvariantCulture);
        switch (attrType)
        {
            case 11: hp = value; break;
            case 12: atk = value; break;
            case 13: def = value; break;
            case 14: PE = value; break;
            case 15: PARRY = value; break;
            case 16: PARRY_DF = value; break;
            case 17: PARRYPOWER = value; break;
            case 18: cri = value; break;
            case 19: CRI_DF = value; break;
            case 20: ADD_CRI = value; break;
            case 21: ADD_AT = value; break;
            case 22: ADD_DF = value; break;
            case Slot: SlotIndex = Number(); return;
            case Washed: WashTimes = Number(); return;
            case WashesNeeded: NeedWashTimes = Number(); return;
            default: MyDebug.Log($"------------找不到定义的类型attrType：{attrType}"); return;
        }
        // Only types 11 to 22 get here, as the other cases have returned.
        PushAttributeTool(attrType, Number());
    }

    public void PushAttributeTool(int key, int value)
    {
        (AttrbuteMap, LastAttrbuteMap) = (AttrbuteMap ?? [], LastAttrbuteMap ?? []);
        // Must come before the new value is written. Pushing 50 and then 65 for type 12 leaves 65
        // in AttrbuteMap and 50 in LastAttrbuteMap; after the first push alone, LastAttrbuteMap
        // has no entry for 12.
        if (AttrbuteMap.TryGetValue(key, out var last)) LastAttrbuteMap[key] = last;
        AttrbuteMap[key] = value;
    }

    /// <summary>The same as a line of the bag.</summary>
    public BagItem Line() =>
        new() { id = propId, name = name, des = des, gold = gold, type = type, hp = hp, def = def, atk = atk, cri = cri, qua = quality };
}
