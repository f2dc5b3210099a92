namespace Lantern.Game.Login;

/// <summary>The length of a role's name, in which a Chinese character counts twice.</summary>
public static class CharacterLengthChecker
{
    public static int GetCharacterLength(string? text) => Names.Width(text ?? "");
    public static bool IsChineseCharacter(char c) => c is >= '\u4E00' and <= '\u9FFF';
}
