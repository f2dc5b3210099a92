namespace Lantern.Game.Features.Study;

/// <summary>Who says a node of the companion's dialogue.</summary>
public enum SpeakerType { None, Daze, Player }

/// <summary>A line is simply said; options are offered side by side.</summary>
public enum TextType { None, Line, Option }

/// <summary>A node of the companion's dialogue.</summary>
public class ChatDazeInfo(SmartDialogueDBNode row)
{
    public readonly int Id = row.Id;
    public readonly string Text = row.Text, NextId = row.Next;
    public readonly string? Note = row.Note == "" ? null : row.Note;
    public readonly SpeakerType Speaker = Named<SpeakerType>(row.Speaker, "未找到Speaker对应字符串");
    public readonly TextType CurrentType = Named<TextType>(row.CurrentType, "未找到TextType对应字符串");
    public readonly TextType NextType = Named<TextType>(row.NextType, "未找到TextType对应字符串");
    public readonly bool NeedSpeak = row.Speak == "1";

    public static ChatDazeInfo? Of(int id) => ConfigManager.Instance.GetSmartDialogueDBNodeByID(id) is { } row ? new(row) : null;

    /// <summary>A text of the table as a label shows it.</summary>
    public static string Shown(string text) => text.Replace("\\n", "\n").Replace('’', '\'');

    private static T Named<T>(string name, string complaint) where T : struct, Enum
    {
        if (!Enum.TryParse(name, ignoreCase: true, out T value)) MyDebug.Log(complaint);
        return value;
    }
}
