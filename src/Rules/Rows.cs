using System.Globalization;

namespace Lantern.Rules;

/// <summary>What the rules read of an effect's row.</summary>
public class EffectRow
{
    public int Id { get; set; }

    /// <summary>An <see cref="EffectEnum.EffectType"/> or a <see cref="DamageEffectType"/>.</summary>
    public int Type { get; set; }

    public string paraList { get; set; } = "";
    public string AttackDamageType { get; set; } = "";
    public int AbnormalDamageBool { get; set; }
}

/// <summary>What the rules read of a buff's row. Durations are milliseconds.</summary>
public class BuffRow
{
    private int _duration;
    private int[] _endFlags = [];

    /// <summary>Which of the matching buffs a dispel removes.</summary>
    public enum DispelBuffMode { all, sequence, random }

    public int Id { get; set; }

    /// <summary>A <see cref="BufferEnum.BufferType"/>.</summary>
    public int Type { get; set; }

    public int SubType { get; set; }
    public int Level { get; set; }

    /// <summary>For a buff that counts hits: after how many it acts or ends.</summary>
    public int buffActionTimes { get; set; } = 1;

    /// <summary>Effect ids, separated by "|".</summary>
    public string Effect { get; set; } = "";

    /// <summary>The most copies a unit may hold; below 0 a second one refreshes the first.</summary>
    public int pileqty { get; set; } = -1;

    /// <summary>The buff that a full pile adds.</summary>
    public int MaxBuffId { get; set; }

    public string hasBuffId { get; set; } = "";
    public string noBuffId { get; set; } = "";
    public string endBuffId { get; set; } = "";
    public string dispelBuffId { get; set; } = "";
    public string dispelBuffType { get; set; } = "";
    public int CanBeDispelled { get; set; }
    public string DisableBuffMode { get; set; } = "";

    public string Time { set => _duration = int.Parse(value.Split('|')[0], CultureInfo.InvariantCulture); }
    public string EndFlag { set => _endFlags = Numbers(value); }

    /// <summary>The dispel mode and, where it has one, its count.</summary>
    public IReadOnlyList<int> disableBuffMode => DisableBuffMode == "" ? [0] : Numbers(DisableBuffMode);

    /// <summary>The buffs that follow when it ends.</summary>
    public IEnumerable<int> FollowUps => Ids(endBuffId);

    public int getTime(int level = 1) => _duration;

    public bool getEndFlag(int flag) => _endFlags.Contains(flag);

    public bool getEndFlag(BufferEnum.BuffEndType flag) => getEndFlag((int)flag);

    internal static IEnumerable<int> Ids(string list) => Numbers(list).Where(id => id > 0);

    internal static int[] Numbers(string list) => Array.ConvertAll(
        list.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries),
        number => int.Parse(number, CultureInfo.InvariantCulture));
}
