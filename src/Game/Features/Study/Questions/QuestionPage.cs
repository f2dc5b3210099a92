namespace Lantern.Game.Features.Study;

/// <summary>The options of a question, by the names under which they are chosen.</summary>
public enum LAnswerKey { none, key_a, key_b, key_c, key_d }

/// <summary>One question with the standing of its series, from the server or from the practice.</summary>
public sealed record QuestionPage(
    Dictionary<SQuestionType, string> Parts, SQuestionType answer_type, List<(string Id, string Content)> Options)
{
    /// <summary>A conversation to play first; 0 for none.</summary>
    public int dialogue { get; init; }

    /// <summary>Known in the practice only: the server judges by itself.</summary>
    public LAnswerKey right_key { get; init; }

    /// <summary>The word or the sentence that it asks for; known in the practice only.</summary>
    public string Teaches { get; init; } = "";

    // How many questions there are, how many were answered rightly, how many of those in a row just now, and the misses.
    public int sum_num { get; init; }
    public int right_num { get; init; }
    public int series_num { get; init; }
    public int curr_error_num { get; init; }
    public int max_error_num { get; init; }

    public bool HasQuestion => Parts.Count > 0 && Options.Count > 0;

    /// <summary>What a question teaches: its sentence with the gap filled, "word = meaning", or the question and its answer.</summary>
    public string LessonOf(string right)
    {
        var asked = Parts.GetValueOrDefault(SQuestionType.Content, "");
        var word = PlotStr.analysis(asked).Find(piece => piece.is_unline)?.value ?? "";
        var answer = answer_type == SQuestionType.Content ? Options.Find(option => option.Id == right).Content ?? "" : "";
        if (answer != "" && asked.Contains('…')) return asked.Replace("…", answer) + (asked.EndsWith('…') ? "." : "");
        if (word == "")
        {
            var meaning = Vocabulary.MeaningOf(answer);
            if (meaning == "" && answer != "" && asked.EndsWith('?')) return $"{asked} {answer}";
            (word, answer) = (answer, meaning);
        }
        else if (answer == "") answer = Vocabulary.MeaningOf(word);
        return word == "" || answer == "" ? word + answer : $"{word} = {answer}";
    }

    public static QuestionPage Of(ReplyTable page)
    {
        var question = page.Table("question");
        var parts = question.Table("title").Rows.DistinctBy(part => part["type"])
            .ToDictionary(part => (SQuestionType)part.Int("type"), part => StudyReply.InOwnLanguage(part["value"]));
        var options = question.Table("option").Rows.ConvertAll(option => (option["id"], StudyReply.InOwnLanguage(option["content"])));
        return new QuestionPage(parts, (SQuestionType)question.Int("optionsType"), options)
        {
            dialogue = question.Int("dialogue"), sum_num = page.Int("questionNum"), right_num = page.Int("rightNum"),
            series_num = page.Int("serailRightNum"), curr_error_num = page.Int("errNum"), max_error_num = page.Int("errNumMax"),
        };
    }

    public static QuestionPage Of(QuestionNode row)
    {
        (SQuestionType Kind, string Text)[] parts =
        [
            (SQuestionType.Content, StudyReply.InOwnLanguage(row.question_text)), (SQuestionType.Image, row.question_image),
            (SQuestionType.Audio, row.question_audio),
        ];
        string[] texts = [row.key_a, row.key_b, row.key_c, row.key_d];
        var options = texts.Select((text, place) => ($"{LAnswerKey.key_a + place}", Content: StudyReply.InOwnLanguage(text)))
            .Where(option => option.Content != "");
        return new QuestionPage(parts.Where(part => part.Text != "").ToDictionary(), (SQuestionType)row.optionsType, [.. options])
        {
            dialogue = row.dialogue, right_key = LAnswerKey.key_a + row.answer, Teaches = row.teaches,
        };
    }
}
