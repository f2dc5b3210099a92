namespace Lantern.Game.Story;

/// <summary>What stands on a spread of the picture book: its number chooses the picture.</summary>
public record BookPage(string Line, bool IsChinese, int Number, string Count)
{
    private const int Cover = 0, BackCover = 8;

    public bool IsCover => Number is Cover or BackCover;

    /// <summary>The page is told after the boss of a land.</summary>
    public static bool IsEnding(int number) => number > BackCover;
}

/// <summary>The open spread of the picture book, and the leaf that turns over it.</summary>
public class TurningItem2 : Component
{
    public const string ChangeLanguageClick = "ChangeLanguageClick";

    private const float ChineseLettersPerSecond = 16, EnglishLettersPerSecond = 45, ChineseSize = 32, EnglishSize = 26, CoverGrowth = 1.2f;
    private const float ShadeInTheAir = 0.25f;

    /// <summary>The level last fought had no star before.</summary>
    [Lasts(One.Fight)] public static bool IsNotSratCanCreateVideo;

    [Bound] public Picture page = null!;
    [Bound] public Label text = null!, pageNumber = null!;
    [Bound] public Node itemBgTop = null!;
    [Bound] public TurningAnimation movement = null!;

    /// <summary>Says that a tap shows the whole text, while that is still being written.</summary>
    [Bound] public Node hurry = null!;

    /// <summary>The player's own drummer, who stands in the pictures that follow a victory.</summary>
    [Bound] public Node drummer = null!;

    /// <summary>Hinged at the spine: it lies on the right at a width of 1, and on the left at -1.</summary>
    [Bound] public Node leaf = null!;

    /// <summary>The two sides of the leaf: a text is on its front, and a picture on its back.</summary>
    [Bound] public Node m_right = null!, m_left = null!, leftPaper = null!;
    [Bound] public Label leafText = null!;
    [Bound] public Picture leftBg = null!;

    public TurningPlan m_TurningPlan = TurningPlan.PlanB;

    private Action? _landed;
    private BendingLeaf? _bent;
    private float typeSpeed;

    [Op] public void onChangeLanguage() => DispatchMethod.dispatchEvent(ChangeLanguageClick, !TipLanguage.IsChinese);

    public void SetInit(BookPage shown)
    {
        Land();
        SetPageLabelLeft(shown.Number);
        SetPageLabelRight(shown);
    }

    /// <summary>Swings the leaf over to the left, with the text just read on its front and the next picture on its back.</summary>
    public void PlayForward(float m_duration, BookPage next, float alphatime)
    {
        Land();
        (leafText.Text, leafText.Size, leafText.Align) = (text.Text, text.Size, text.Align);
        Paint(leftBg, next.Number);
        SetPageLabelRight(next);
        Turn(0, MathF.PI, m_duration, alphatime, () => SetPageLabelLeft(next.Number));
    }

    /// <summary>Swings the leaf back over the text, with the earlier text on its front.</summary>
    public void PlayReverse(float m_duration, BookPage next, float alphatime)
    {
        Land();
        (leftBg.Pack, leftBg.Name) = (page.Pack, page.Name);
        Write(leafText, next);
        SetPageLabelLeft(next.Number);
        Turn(MathF.PI, 0, m_duration, alphatime, () => SetPageLabelRight(next));
    }

    /// <summary>Writes the text letter by letter, at the pace of its recording if there is one.</summary>
    public void Type(bool isChinese, float wait, float? pageSoundTime)
    {
        typeSpeed = pageSoundTime is { } seconds ? text.Text.Length / seconds
            : isChinese ? ChineseLettersPerSecond : EnglishLettersPerSecond;
        var writer = text.Node.Need<Typewriter>();
        writer.PerSecond = 0;
        writer.Restart();
        Later(BeginTyping, wait);
    }

    /// <summary>Writes the rest at once. False if all of it was already written.</summary>
    public bool Complete()
    {
        var writer = text.Node.Need<Typewriter>();
        if (writer.Done) return false;
        Cancel(BeginTyping);
        writer.ShowAll();
        return true;
    }

    protected override void OnFrame() => hurry.Shown = !text.Node.Need<Typewriter>().Done;

    private static void Paint(Picture target, int number) =>
        GameTextrueSpace.Static_LoadTurnningTexture(GameTextrueSpace.Static_TextureByName("TurnningPageRight"), number, target);

    private static void Write(Label label, BookPage shown)
    {
        (label.Text, label.Align) = (shown.Line, shown.IsCover ? Align.Centre : Align.Left);
        label.Size = (shown.IsChinese ? ChineseSize : EnglishSize) * (shown.IsCover ? CoverGrowth : 1);
    }

    private void SetPageLabelLeft(int number)
    {
        Paint(page, number);
        movement.Init(number);
        drummer.Shown = BookPage.IsEnding(number);
    }

    private void SetPageLabelRight(BookPage shown)
    {
        Cancel(BeginTyping);
        Write(text, shown);
        text.Node.Need<Typewriter>().ShowAll();
        pageNumber.Text = shown.Count;
        TipLanguage.MoveKnob(itemBgTop, shown.IsChinese);
    }

    private void BeginTyping() => text.Node.Need<Typewriter>().PerSecond = typeSpeed;

    private void Turn(float from, float to, float seconds, float alphatime, Action landed)
    {
        _landed = landed;
        (leaf.Shown, leaf.Alpha, leftPaper.Shown) = (true, 1, true);
        if (m_TurningPlan == TurningPlan.PlanA) _bent = new BendingLeaf(leaf, m_right, m_left);
        Action<float> turn = _bent == null ? Swing : _bent.Swing;
        turn(from);
        leaf.Change(from, to, seconds, turn).Done.Add(_ =>
        {
            Land();
            Swing(to);
            (leaf.Shown, leftPaper.Shown) = (true, false);      // the paper would shine through the picture as both fade
            leaf.FadeTo(0, alphatime).Done.Add(_ => leaf.Shown = false);
        });
    }

    // Ends a turn at once: a player who turns on while the leaf is in the air sees the finished spread.
    private void Land()
    {
        leaf.StopTweens();
        leaf.Shown = false;
        _bent?.Remove();
        _bent = null;
        _landed?.Invoke();
        _landed = null;
    }

    private void Swing(float angle)
    {
        var width = MathF.Cos(angle);
        leaf.Scale = new Vector3(width, 1 + 0.06f * MathF.Sin(angle), 1);
        (m_right.Shown, m_left.Shown) = (width > 0, width <= 0);
        SetLight(1 - ShadeInTheAir * MathF.Sin(angle));
    }

    /// <summary>A leaf that stands up catches less light.</summary>
    private void SetLight(float light)
    {
        foreach (var paper in leaf.Below<Picture>()) paper.Color = new Color(light, light, light);
    }
}

/// <summary>What moves in the pictures of the story, from the second page to the last but one.</summary>
public class TurningAnimation : Component
{
    [Bound] public Node page01 = null!, page02 = null!, page03 = null!, page04 = null!, page05 = null!, page06 = null!, page07 = null!;

    public void Init(int pageNumber)
    {
        foreach (var (place, node) in new[] { page01, page02, page03, page04, page05, page06, page07 }.Index())
            node.Shown = place + 1 == pageNumber;
    }
}
