namespace Lantern.Game.Config;

/// <summary>A chapter: its levels, star boxes and pictures.</summary>
public class ChapterDBNode
{
    public int id { get; set; }
    public int nameID { get; set; }
    public int limitLevel { get; set; }

    /// <summary>The level of the next easier difficulty that opens this chapter; 0 on the easiest.</summary>
    public int gate { get; set; }

    public string background { get; set; } = "";
    public string mapMask { get; set; } = "";

    public string _name = "", _description = "", _endDescription = "", _prefab = "";
    public IsDifficultyLevelType _mode;
    public List<string> _levelId = [];

    // Per star box: the item ids and their counts.
    public List<List<string>> _itemDrop = [], _itemDropCount = [];

    public string name { set => _name = value; }
    public string mode { set => _mode = (IsDifficultyLevelType)ColumnText.Int(value); }
    public string description { set => _description = value; }
    public string endDescription { set => _endDescription = value; }
    public string levelId { set => _levelId = CommonTool.getDimensionByString(value); }
    public string itemDrop { set => _itemDrop = CommonTool.getDimensionesByString(value); }
    public string itemDropCount { set => _itemDropCount = CommonTool.getDimensionesByString(value); }
    public string prefab { set => _prefab = value; }
}

/// <summary>The three difficulties of the campaign.</summary>
public enum IsDifficultyLevelType
{
    Normal = 1,
    Elite = 2,
    Hell = 3,
}
