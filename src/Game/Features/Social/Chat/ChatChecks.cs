namespace Lantern.Game.Features.Social;

/// <summary>What may be said. Each check answers true when it refuses a text, and has then told the player why.</summary>
public static class ChatChecks
{
    private const int MaxChatLength = 100;

    public static bool IsMax(this object obj, string input) => Refuse(obj, input.Length > MaxChatLength, 250003, 0);
    public static bool IsNull(this object obj, string input) => Refuse(obj, input == "", 250003, 1);
    public static bool IsCoolDowm(this object obj) => Refuse(obj, ChatSystemVo.Instance.m_timer > 0, 250005, 0);
    public static bool IsSensitive(this object obj, string input) => Refuse(obj, ChatSystemVo.CheckWords(input), 9038, 0);

    /// <summary>Removes a sent line from its input, but keeps what has been typed behind it since.</summary>
    public static void Forget(this TextInput input, ref string sent)
    {
        if (sent != "" && input.Text.StartsWith(sent, StringComparison.Ordinal)) input.Text = input.Text[sent.Length..];
        sent = "";
    }

    private static bool Refuse(object asker, bool refused, int textId, int part)
    {
        if (refused) asker.CreateTipsText(textId, part);
        return refused;
    }
}
