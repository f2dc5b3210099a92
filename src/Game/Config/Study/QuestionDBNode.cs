namespace Lantern.Game.Config;

/// <summary>A question of the quiz at a level.</summary>
public class QuestionDBNode
{
    public int id { get; set; }

    /// <summary>The level id, "_" and the quiz kind; "op" is asked before the level.</summary>
    public string levelid { get; set; } = "";

    public string question { get; set; } = "";

    // Each option is "right_text_remark", right being 1 or 0.
    public string key_a { get; set; } = "";
    public string key_b { get; set; } = "";
    public string key_c { get; set; } = "";
    public string key_d { get; set; } = "";

    public string prefabName { get; set; } = "";
    public string rewardid { get; set; } = "";

    public int LevelId;
    public QuestionType type;
    public string Title = "", PrefabName = "";
    public readonly List<QuestionOption> questionOption = [];

    /// <summary>Derives level, kind, title and options from the columns.</summary>
    public void Resolve()
    {
        if (levelid.Split('_') is [var level, var kind, ..])
        {
            LevelId = CommonFunction.ConvertInt(level);
            type = kind == "op" ? QuestionType.Start : QuestionType.Fail;
        }
        Title = WithQuotes(question);
        PrefabName = prefabName;
        questionOption.AddRange([new(key_a), new(key_b), new(key_c), new(key_d)]);
    }

    internal static string WithQuotes(string text) => text.Replace('{', '"').Replace('}', '"');
}

/// <summary>When a question is asked.</summary>
public enum QuestionType
{
    Start = 0,
    Fail = 1,
}

/// <summary>One of a question's four answers.</summary>
public class QuestionOption
{
    public bool isRight;
    public string content = "";

    /// <summary>The remark shown after choosing this answer.</summary>
    public string tuCao = "";

    /// <summary>The real times at which it was clicked.</summary>
    public readonly List<float> timeList = [];

    public QuestionOption(string column)
    {
        if (column.Split('_') is not [var right, var text, var remark, ..]) return;
        isRight = right == "1";
        content = QuestionDBNode.WithQuotes(text);
        tuCao = QuestionDBNode.WithQuotes(remark);
    }
}
