namespace Lantern.Game.Config;

/// <summary>A task of the task list, of a level or of the guild war.</summary>
public class TaskDBNode
{
    public int id { get; set; }
    public int q_mainType { get; set; }
    public string q_name { get => Content.English && q_name_english != "" ? q_name_english : field; set; } = "";
    public string q_name_english { get; set; } = "";
    public string q_task_desc { get => Content.English && q_task_english != "" ? q_task_english : field; set; } = "";
    public string q_task_english { get; set; } = "";

    /// <summary>For a level's task: 20 hold out, 21 beat a number of foes, 22 beat one foe.</summary>
    public int q_subType { get; set; }

    public string q_done_event { get; set; } = "";

    /// <summary>The amount to reach.</summary>
    public int q_time { get; set; }

    public int q_task_jump { get; set; }
    public int q_resIcon { get; set; }
    public int q_accept_needmingrade { get; set; }
    public int q_pre_task { get; set; }
    public int q_next_task { get; set; }
    public int q_freshTime { get; set; }
    public int q_end_argument { get; set; }
    public int q_rewards_exp { get; set; }
    public int q_rewards_bdgold { get; set; }

    /// <summary>"item_count;item_count".</summary>
    public string q_rewards_goods { get; set; } = "";

    private const int ExperienceText = 9938, GoldText = 9939;
    private const int ExperienceQuality = 1, GoldQuality = 4;

    public List<int> q_taskStartBubbles = [], q_taskEndBubbles = [];

    /// <summary>The battle time at which a level's task was added.</summary>
    public float TimePoint;

    public string q_start_bubble { set => q_taskStartBubbles = ColumnText.Ints(value, ","); }
    public string q_end_bubble { set => q_taskEndBubbles = ColumnText.Ints(value, ","); }

    /// <summary>The parameters of the completion event.</summary>
    public List<string> GetParameterInfo() => GetParameterInfo2()[1..];

    /// <summary>The completion event, then its parameters.</summary>
    public List<string> GetParameterInfo2() => [.. q_done_event.Split('_')];

    /// <summary>All rewards in one coloured line.</summary>
    public string GetRewardsDes()
    {
        var line = "";
        void Add(int quality, string name, int count) => line += $"{QualityColorManager.SetQualityColor(quality, name)}*{count}   ";

        if (q_rewards_exp > 0) Add(ExperienceQuality, this.GetText(ExperienceText), q_rewards_exp);
        if (q_rewards_bdgold > 0) Add(GoldQuality, this.GetText(GoldText), q_rewards_bdgold);
        foreach (var reward in CommonTool.getSplitByItemInfoList(q_rewards_goods, "_", ";"))
        {
            if (ConfigManager.Instance.GetItemDBNodeByID(reward.id) is { } item) Add(item.quality, item.name, reward.num);
        }
        return line;
    }
}
