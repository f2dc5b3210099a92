/*
 * Looks up texts in two languages, tips, mails, filter words, quiz questions, server areas and
 * sound events. Texts and tips are read singly by id, and the id for no text is turned away before
 * the script is asked. Questions exist in two forms, QuestionDBNode and QuestionNode, read from
 * the same script function into separate dictionaries and then filtered by quiz or by chapter.
 */
namespace Lantern.Game.Config;

// Texts, tips, questions, servers and named sounds.
public partial class ConfigManager
{
    /// <summary>The text id that stands for no text.</summary>
    private const int Blank = 140000;

    public readonly Dictionary<int, LanguageDBNode> m_languageDBNode = [];
    public readonly Dictionary<int, EnglishLanguageDBNode> m_englishLanguageDBNode = [];
    public readonly Dictionary<int, TipsCodeDBNode> m_AllTipsCodeDBNode = [];
    public readonly Dictionary<int, LoadingTipsDBNode> m_LoadingTipsDBNode = [];
    public readonly Dictionary<int, MailDBNode> m_MailDBNode = [];
    public readonly Dictionary<int, FilterWordsDBNode> m_FilterWordsDBNode = [];
    public readonly Dictionary<int, QuestionDBNode> m_AllQuestionDBNode = [];
    public readonly Dictionary<int, QuestionNode> m_AllQuestionNode = [];
    public readonly Dictionary<int, ServiceAreaDBNode> m_ServiceAreaDBNode = [];
    public readonly Dictionary<int, SoundEventDBNode> _allSoundEventDBNodes = [];

    /// <summary>
    /// The blank id gives null at once, without a call to ScriptRows.Read, so callers must be ready
    /// for null even with an id that is in regular use.
    /// </summary>
    public LanguageDBNode? GetLanguageDBNodeByID(int ID) =>
        ID == Blank ? null : ScriptRows.Read(ID, m_languageDBNode, "getLanguageDBNode", ByFight);

    /// <summary>
    /// Follows the same rule for the blank id, but keeps its rows in a separate dictionary, so a
    /// text read in one language is not thereby read in the other.
    /// </summary>
    public EnglishLanguageDBNode? GetEnglishLanguageDBNodeByID(int ID) =>
        ID == Blank ? null : ScriptRows.Read(ID, m_englishLanguageDBNode, "getEnglishLanguageDBNode", ByFight);

    public TipsCodeDBNode? GetTipsCodeDBNode(int ID) => ScriptRows.Read(ID, m_AllTipsCodeDBNode, "getTipsCodeDBNode", ByFight);

    public LoadingTipsDBNode? GetLoadingTips(int ID) => ScriptRows.Read(ID, m_LoadingTipsDBNode, "GetLoadingTips", ByFight);

    public MailDBNode? getMailDBNodeById(int ID) => ScriptRows.Read(ID, m_MailDBNode, "getMailDBNode", ByConfig);

    public List<FilterWordsDBNode>? GetAllFilterWordsDBNode() => WholeList(m_FilterWordsDBNode, "getAllFilterWords", "FilterWordsDBNode");

    public Dictionary<int, QuestionDBNode> getAllQuestionDBNode()
    {
        // The first name is the script function, which getAllQuestionNode uses too; the second
        // differs between them. Keep it different, since the two reads fill dictionaries of
        // different row types.
        ReadOnce<QuestionDBNode>("getAllQuestionDBDBNode", "getAllQuestionDBNode", row =>
        {
            // Resolves the row before storing it, so that the filter by levelid in
            // getAllQuestionDBNodeById works on resolved rows.
            row.Resolve();
            m_AllQuestionDBNode[row.id] = row;
        });
        return m_AllQuestionDBNode;
    }

    /// <summary>The questions of a quiz such as "1001_op".</summary>
    public List<QuestionDBNode> getAllQuestionDBNodeById(string id) => [.. getAllQuestionDBNode().Values.Where(row => row.levelid == id)];

    public Dictionary<int, QuestionNode> getAllQuestionNode() =>
        WholeMap(m_AllQuestionNode, "getAllQuestionDBDBNode", "getAllQuestionNode");

    /// <summary>
    /// Filters the whole table anew on each call and returns a new list, which is empty when the
    /// chapter has no questions. Keep the result if it is needed often.
    /// </summary>
    public List<QuestionNode> getAllQuestionNodeByChapter(int id) => [.. getAllQuestionNode().Values.Where(row => row.chapter == id)];

    /// <summary>
    /// Turns a null list into an empty one, so callers can loop over the result without a check.
    /// </summary>
    public List<ServiceAreaDBNode> GetAllServiceAreaDBNode() =>
        WholeList(m_ServiceAreaDBNode, "getAllServiceAreaDBNode", "ServiceAreaDBNode") ?? [];

    public Dictionary<int, SoundEventDBNode> GetAllSoundEventDBNode() =>
        WholeMap(_allSoundEventDBNodes, "GetAllSoundEventDBNode", "SoundEventDBNode", markFirst: true);

    /// <summary>
    /// The table is keyed by number, so the name is searched row by row and must match exactly,
    /// including case. A miss goes to Missing as a warning that carries the name.
    /// </summary>
    public SoundEventDBNode? GetSoundEventDBNode(string eventName) =>
        GetAllSoundEventDBNode().Values.FirstOrDefault(row => row.eventName == eventName)
        ?? Missing<SoundEventDBNode>(Log.Warning, $"GetSoundEventDBNode error {eventName}");
}
