namespace Lantern.Game.Sdk;

/// <summary>The speech evaluator of a desktop: the player reads aloud into the microphone or, by choice, types.</summary>
public abstract class Evaluator : UIBaseView
{
    private static readonly string[] Screens = [SpokenEvaluator.Path, TypedEvaluator.Path];

    /// <summary>The prepared text, language, mode, pass score, and the place of the button that asked.</summary>
    protected object[] Asked { get; private set; } = [];

    /// <summary>The text and, for a number, its words with and without "and".</summary>
    protected string[] Readings { get; private set; } = [""];

    private static bool IsTyped
    {
        get => LocalDateManager.GetBool(LocalKey.TypeReading);
        set => LocalDateManager.SetBool(LocalKey.TypeReading, value);
    }

    public static void Start(object[] args)
    {
        Stop();
        var reading = IsTyped ? null : Reading.Begin(ReadingsOf(args));
        if (reading == null) UIManager.Instance.OpenPanel(TypedEvaluator.Path, args);
        else UIManager.Instance.Open<SpokenEvaluator>(SpokenEvaluator.Path, args)!.Follow(reading);
    }

    public static void Stop() => Array.ForEach(Screens, UIManager.Instance.ClosePanel);

    public override void SetData(object? data)
    {
        Asked = (object[])data!;
        Readings = ReadingsOf(Asked);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.MaxView;

    /// <summary>Without a score the reading counts as given up.</summary>
    protected void Answer(int? score)
    {
        if (IsClosing) return;
        SDKForDesktop.Answer(SDKConfig.Callback_StartEvaluator, score == null ? SDKStatusCode.FAIL : SDKStatusCode.SUCCESS, $"{score}");
        CloseView();
    }

    /// <summary>From now on the player types, or speaks, beginning with this text.</summary>
    protected void Choose(bool typed)
    {
        IsTyped = typed;
        Start(Asked);
    }

    // A header line, the text, and for a number a section "digits/words/".
    private static string[] ReadingsOf(object[] args)
    {
        var sections = $"{args[0]}".Split($"\n{SDKManager.NumberSection}\n");
        var text = sections[0][(sections[0].IndexOf('\n') + 1)..];
        return sections is [_, var number] && number.Split('/') is [_, var words, ..] ? [text, words, words.Replace("(and)", "")] : [text];
    }
}
