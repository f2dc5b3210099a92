/*
 * Prepares a text for the evaluator and spells out numbers in English. AnalysisEnglish adds the
 * spoken form only if the text is all digits and fits a long; an empty or longer one passes as
 * plain text. GetNumEnglish splits a number by its largest scale and calls itself for both parts.
 */
namespace Lantern.Game.Sdk;

// The text that the speech evaluator gets. Blanks and "(and)" stand exactly where it expects them.
public static partial class SDKManager
{
    internal const string NumberSection = "[number_replace]";

    private static readonly string[] oneList = ["zero", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine"];
    /// <summary>
    /// Indexed by the tens digit. The first two places are only fillers, as numbers below 20 use
    /// the other lists.
    /// </summary>
    private static readonly string[] tenList = ["", "", "twenty", "thirty", "forty", "fifty", "sixty", "seventy", "eighty", "ninety"];
    private static readonly string[] twoList =
        ["ten", "eleven", "twelve", "thirteen", "fourteen", "fifteen", "sixteen", "seventeen", "eighteen", "nineteen"];
    private const long ibillion = 1_000_000_000, imillion = 1_000_000, ithousand = 1000;
    private const string sbillion = "billion", smillion = "million", sthousand = "thousand", shundred = "hundred";
    /// <summary>
    /// Must run from large to small, because the first size that fits is taken. With thousand in
    /// front, 5,000,000 would be read as five thousand thousand.
    /// </summary>
    private static readonly (long Size, string Name)[] Scales = [(ibillion, sbillion), (imillion, smillion), (ithousand, sthousand)];

    /// <summary>The text on a line of its own; a number in digits is followed by the way it is spoken.</summary>
    public static string AnalysisEnglish(string str) => str.All(char.IsAsciiDigit) && long.TryParse(str, out var number)
        ? $"\n{str}\n{NumberSection}\n{str}/{GetNumEnglish(number)}/"
        : "\n" + str;

    public static string AnalysisChinese(string str) => "";

    /// <summary>
    /// Needs zero or more; a negative number would index oneList out of range. For example, 1005
    /// gives count 1 and rest 5, hence "one thousand (and)five", while 342 gives "three hundred
    /// (and) forty-two".
    /// </summary>
    public static string GetNumEnglish(long num)
    {
        foreach (var (size, name) in Scales)
        {
            if (num < size) continue;
            var (count, rest) = Math.DivRem(num, size);
            return $"{GetNumEnglish(count)} {name} {(rest is > 0 and < 100 ? "(and)" : "")}{(rest > 0 ? GetNumEnglish(rest) : "")}";
        }
        return num switch
        {
            >= 100 => $"{oneList[num / 100]} {shundred}" + (num % 100 > 0 ? " (and) " + GetNumEnglish(num % 100) : ""),
            >= 20 => tenList[num / 10] + (num % 10 > 0 ? "-" + oneList[num % 10] : ""),
            >= 10 => twoList[num - 10],
            _ => oneList[num],
        };
    }
}
