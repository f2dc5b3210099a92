namespace Lantern.Game.Config;

/// <summary>A buff: its effects, how it stacks and ends, and how it shows. Durations are milliseconds.</summary>
public class BuffDBNode
{
    public int Id { get; set; }
    public string BuffName { get; set; } = "";
    public string BuffDesc { get; set; } = "";

    /// <summary>The texts of name and description, which exist in both languages.</summary>
    public int NameID { get; set; }
    public int DescID { get; set; }

    /// <summary>A <see cref="BufferEnum.BufferType"/>.</summary>
    public int Type { get; set; }

    public int SubType { get; set; }
    public int Level { get; set; }

    /// <summary>For the counting triggers: the hits after which the buff acts.</summary>
    public int BuffActionTimes { get; set; } = 1;

    /// <summary>Effect ids, parted by "|".</summary>
    public string Effect { get; set; } = "";

    /// <summary>The most copies a unit may hold; below 0 a second one refreshes the first.</summary>
    public int Pileqty { get; set; } = -1;

    /// <summary>The buff that a full pile adds.</summary>
    public int MaxBuffId { get; set; }

    public string HasBuffId { get; set; } = "";
    public string NoBuffId { get; set; } = "";
    public string EndBuffId { get; set; } = "";
    public string DispelBuffId { get; set; } = "";
    public string DispelBuffType { get; set; } = "";
    public int CanBeDispelled { get; set; }
    public string DisableBuffMode { get; set; } = "";
    public string Action { get; set; } = "";
    public string IconId { get; set; } = "";
    public string MagicId { get; set; } = "";
    public string DesBgm { get; set; } = "";
    public int PlayMode { get; set; }
    public int PlayTimes { get; set; }
    public int IsStorage { get; set; }
    public float BuffOffset { get; set; } = 1;

    private int _duration;
    private List<int> _endFlags = [];
    private int _playBase, _playStep = 1, _playGrowth, _playLimit = -1;

    /// <summary>Whether another buff may remove this one.</summary>
    public enum Dispelled
    {
        canNotBe = 0,
        canBe = 1,
    }

    /// <summary>Which of the matching buffs a dispel removes.</summary>
    public enum DispelBuffMode
    {
        all = 0,
        sequence = 1,
        random = 2,
    }

    public string Time { set => _duration = ColumnText.Int(value.Split('|')[0]); }
    public string EndFlag { set => _endFlags = ColumnText.Ints(value, ","); }

    /// <summary>"base", or "base|step|growth|limit" for a play time that grows with the level.</summary>
    public string PlayTime
    {
        set
        {
            var numbers = ColumnText.Ints(value, "|");
            _playBase = numbers[0];
            if (numbers.Count >= 4) (_playStep, _playGrowth, _playLimit) = (numbers[1], numbers[2], numbers[3]);
        }
    }

    /// <summary>The dispel mode and, where it has one, its count.</summary>
    public List<int> disableBuffMode => DisableBuffMode == "" ? [0] : ColumnText.Ints(DisableBuffMode, ",");

    public int getTime(int level = 1) => _duration;

    public bool getEndFlag(int flag) => _endFlags.Contains(flag);

    public bool getEndFlag(BufferEnum.BuffEndType flag) => getEndFlag((int)flag);

    public int getPlayTime(int level)
    {
        var steps = _playStep == 0 ? 0 : level / _playStep;
        var bonus = (_playStep == 1 ? steps - 1 : steps) * _playGrowth;
        var time = _playBase + bonus;
        if (_playLimit < 0 || bonus == 0) return time;
        return bonus > 0 ? Math.Min(time, _playLimit) : Math.Max(time, _playLimit);
    }
}
