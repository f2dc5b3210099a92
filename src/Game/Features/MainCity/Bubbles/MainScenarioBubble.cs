namespace Lantern.Game.Features.MainCity;

/// <summary>A spoken line with its speaker's head. The next line moves it down, and the one after that removes it.</summary>
public class MainScenarioBubble : UIBasePanel
{
    public const string PATH = "MainScenarioBubble@01";
    public const string Progress = "MainScenarioBubble@Progress", BubbleEnd = "MainScenarioBubble@BubbleEnd";

    private const string FoeHeads = "mapIcons_Common";
    private const float SlideIn = 460, StepDown = 120, Sink = 40, MoveSeconds = 0.4f, SecondsBelow = 1;

    /// <summary>The paper on both sides of the words, its tail included.</summary>
    private const float PaperAround = 60;

    [Bound] public Label m_scenarioTf = null!;
    [Bound] public Picture m_Icon = null!, m_paper = null!;

    /// <summary>How many newer bubbles have come.</summary>
    public int ProgressIndex;
    public bool isDestroy;

    public static void CreateScenarioBubble(BubbleDBNode line, Node parent) =>
        Content.Make(PATH, parent)!.Get<MainScenarioBubble>()!.ShowDialogue(line);

    public void ShowDialogue(BubbleDBNode line)
    {
        m_Icon.Image = Content.FindImage(m_Icon.Pack, $"{line.HeadId}") ?? Content.FindImage(FoeHeads, $"{line.HeadId}");
        m_scenarioTf.Text = DisplayLanguage.Pick(line.DialogueBubble, line.Eng);
        m_paper.Width = m_scenarioTf.TextWidth + PaperAround;
        Node.Position = new Vector3(-SlideIn, 0, 0);
        Node.MoveTo(Vector3.Zero, MoveSeconds);
    }

    public void MyDestroy()
    {
        if (isDestroy) return;
        isDestroy = true;
        Node.MoveTo(Node.Position - Vector3.UnitY * Sink, MoveSeconds);
        Node.FadeTo(0, MoveSeconds);
        Node.Destroy(MoveSeconds);
    }

    // In OnAwake and not in the first frame, as two lines may come in the same frame.
    protected override void OnAwake()
    {
        Listen(Progress, OnProgress);
        Listen(BubbleEnd, OnEnd);
    }

    private void OnEnd(object? _) => MyDestroy();

    private void OnProgress(object? _)
    {
        if (++ProgressIndex > 1)
        {
            MyDestroy();
            return;
        }
        Node.MoveTo(-Vector3.UnitY * StepDown, MoveSeconds);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(MyDestroy, Node, SecondsBelow);
    }
}
