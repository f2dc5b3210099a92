/*
 * Turns a request to judge a word or sentence into six texts and hands them to the platform
 * bridge. Evaluate works out the place on the screen and fills the array; EvaluationByXunFei then
 * puts the evaluator's header before the text. The order of the array matters, since
 * SpokenEvaluator reads x and y from places 4 and 5.
 */
using System.Globalization;

namespace Lantern.Game.Sdk;

// Judging spoken English; the score comes back as the event "StartEvaluator".
public static partial class SDKManager
{
    private const string ReadWord = "read_word", ReadSentence = "read_sentence", AmericanEnglish = "en_us";

    public static void StartMicroPhone(params object[] args) => m_SDKBase.StartMicroPhone(args);
    public static void StopMicroPhone(params object[] args) => m_SDKBase.StopMicroPhone(args);
    public static void StopEvaluator() => m_SDKBase.StopEvaluator();

    public static void EvaluationEnglishWord(string str, Node? obj, int passScore) =>
        Evaluate(str, ReadWord, obj, new(0.5f, 0.2f, 0), passScore);

    public static void EvaluationEnglishSentence(string str, Node? obj, int passScore) =>
        Evaluate(str, ReadSentence, obj, new(0.5f, 0.1f, 0), passScore);

    /// <summary>Takes text, language, mode, pass score, x and y.</summary>
    public static void EvaluationByXunFei(string[] args)
    {
        // The analysed text begins with a line break, which sets the header on its own line:
        // "[word]", then "cat". The result overwrites args[0], so passing the same array twice
        // would add a second header.
        var header = args[2] switch { ReadWord => "[word]", ReadSentence => "[content]", _ => "" };
        args[0] = header + (args[1] == AmericanEnglish ? AnalysisEnglish(args[0]) : AnalysisChinese(args[0]));
        m_SDKBase.EvaluationByXunFei(args);
    }

    private static void Evaluate(string text, string mode, Node? at, Vector3 point, int passScore)
    {
        // Without a node or camera the given point stays. Its fractions between 0 and 1 tell
        // SpokenEvaluator that there is no button.
        if (at != null && AppConfig.Instance.camera3D is { } camera) point = camera.ToScreen(at.WorldPosition);
        var culture = CultureInfo.InvariantCulture;
        EvaluationByXunFei([text, AmericanEnglish, mode, passScore.ToString(culture), point.X.ToString(culture),
            point.Y.ToString(culture)]);
    }
}
