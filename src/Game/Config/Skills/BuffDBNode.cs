namespace Lantern.Game.Config;

/// <summary>A buff, with how it shows.</summary>
public class BuffDBNode : BuffRow
{
    public string BuffName { get; set; } = "";
    public string buffDesc { get; set; } = "";

    /// <summary>The texts of name and description, which exist in both languages.</summary>
    public int NameID { get; set; }
    public int DescID { get; set; }

    public string Action { get; set; } = "";
    public string IconId { get; set; } = "";
    public string magicId { get; set; } = "";
    public string DesBgm { get; set; } = "";
    public int playMode { get; set; }
    public int PlayTimes { get; set; }
    public int IsStorage { get; set; }
    public float buffOffset { get; set; } = 1;

    private int _playBase, _playStep = 1, _playGrowth, _playLimit = -1;

    /// <summary>Whether another buff may remove this one.</summary>
    public enum Dispelled
    {
        canNotBe = 0,
        canBe = 1,
    }

    /// <summary>"base", or "base|step|growth|limit" for a play time that grows with the level.</summary>
    public string playTime
    {
        set
        {
            var numbers = ColumnText.Ints(value, "|");
            _playBase = numbers[0];
            if (numbers.Count >= 4) (_playStep, _playGrowth, _playLimit) = (numbers[1], numbers[2], numbers[3]);
        }
    }

    public int getPlayTime(int level)
    {
        var steps = _playStep == 0 ? 0 : level / _playStep;
        var bonus = (_playStep == 1 ? steps - 1 : steps) * _playGrowth;
        var time = _playBase + bonus;
        if (_playLimit < 0 || bonus == 0) return time;
        return bonus > 0 ? Math.Min(time, _playLimit) : Math.Max(time, _playLimit);
    }
}
