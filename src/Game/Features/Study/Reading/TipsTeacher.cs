namespace Lantern.Game.Features.Study;

/// <summary>Shows a word or a phrase, and lets the player read it to the evaluator until it passes.</summary>
public class TipsTeacher : TipsItemSort
{
    public const string Path = "TipsTeacher@0";
    private const int GuideDepth = 60, RaisedDepth = 65;
    private const float PraiseSeconds = 2;

    /// <summary>The prompt shown last; there is only one at a time.</summary>
    [Lasts(One.Login)] public static TipsItemSort? curr;

    [Bound] public Node RecordButton = null!;
    [Bound] public Label verdict = null!;
    [Bound] public Picture face = null!;
    [Bound] public ListenButton listen = null!;

    public string word = "";
    public Action? RightFunc;
    public Action<float>? CallFunc;

    /// <summary>Shows the text and plays its voice; a <c>Record</c> call then asks the player to read it.</summary>
    public static TipsTeacher Open(string text, string voice, int depth)
    {
        var node = ResourcesManager.Load3(Path)!;
        var panel = node.Get<Panel>()!;
        panel.Depth = Math.Max(panel.Depth, depth);     // never below the screen that opens it
        var tip = node.Get<DisappearTips>()!;
        (tip.body!.Text, tip.audioPath) = (text, voice);
        tip.OnPlaySound();
        var prompt = node.Get<TipsTeacher>()!;
        prompt.listen.Line = voice;
        return prompt;
    }

    /// <summary>Calls back once, on a pass.</summary>
    public void Record(string text, Action passed)
    {
        RightFunc = passed;
        AskFor(text);
    }

    /// <summary>Calls back with the score of every attempt.</summary>
    public void Record(string text, Action<float> scored)
    {
        CallFunc = scored;
        AskFor(text);
    }

    /// <summary>Starts to listen at once, as many players speak while they press.</summary>
    [Op]
    public void OnClickRecordButton()
    {
        SDKManager.EvaluationEnglishWord(word, RecordButton, Speech.PassScore);
        RecordButton.Shown = false;
    }

    public void evaluator(object? answer)
    {
        var score = Speech.ScoreOf(answer);
        if (score is not >= Speech.PassScore && word != "") RecordButton.Shown = true;
        if (score != null || word != "") ShowVerdict(score);
        if (score is not { } points) return;

        if (points >= Speech.PassScore)
        {
            MyDebug.Log($"score {points}");
            Node.Get<DisappearTips>()!.OnPlaySound();
            Later(OnClose, PraiseSeconds);
            SDKDataManager.ETGoUmengEvent("word_popup_pass");
            RightFunc?.Invoke();
        }
        CallFunc?.Invoke(points);
    }

    public void OnClose()
    {
        KesuSound.getInstance?.resumeAll();
        if (GameData.CurrentScene == FightType.Main) DispatchMethod.dispatchEvent(AppEvents.BGM_UI, BGMType.UIBgm);
        Cancel();
        Node.Destroy();
    }

    public void ResetDepth()
    {
        if (Node.Get<Panel>() is { Depth: GuideDepth } panel) panel.Depth = RaisedDepth;
    }

    protected override void OnShown()
    {
        if (curr != this && curr.Alive()) curr.Node.Destroy();
        curr = this;
        DispatchMethod.registerEvent(SdkEvents.StartEvaluator, evaluator);
        Later(ResetDepth, 0.5f);
    }

    protected override void OnHidden()
    {
        DispatchMethod.removeEvent(SdkEvents.StartEvaluator, evaluator);
    }

    private void AskFor(string text)
    {
        (word, RecordButton.Shown) = (text, true);
        SDKDataManager.ETGoUmengEvent("word_popup_speak");
    }

    private void ShowVerdict(int? score)
    {
        var passed = score >= Speech.PassScore;
        face.Name = passed ? "yuanxiao-happy" : "yuanxiao-think";
        verdict.Text = passed ? DisplayLanguage.Pick($"{score} 分，念得好！", $"{score} points. Well read!")
            : score == null ? DisplayLanguage.Pick("还没有得分，再来一遍？", "No points yet. Once more?")
            : DisplayLanguage.Pick($"{score} 分，再来一遍？", $"{score} points. Once more?");
    }
}
