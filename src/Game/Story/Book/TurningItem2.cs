namespace Lantern.Game.Story;

/// <summary>The open spread of the picture book, and the leaf that turns over it.</summary>
public class TurningItem2 : Component
{
    private const float ChineseLettersPerSecond = 16, EnglishLettersPerSecond = 45, ChineseSize = 32, EnglishSize = 26;

    /// <summary>The level last fought had no star before.</summary>
    public static bool IsNotSratCanCreateVideo;

    [Bound] public Picture page = null!;
    [Bound] public Label text = null!, pageNumber = null!;
    [Bound] public Node itemBgTop = null!;

    /// <summary>Hinged at the spine: it lies on the right at a width of 1, and on the left at -1.</summary>
    [Bound] public Node leaf = null!;

    public void ShowPicture(int number) =>
        GameTextrueSpace.Static_LoadTurnningTexture(GameTextrueSpace.Static_TextureByName("TurnningPageRight"), number, page);

    /// <summary>A page that was read before is not typed again.</summary>
    public void Write(string line, bool chinese, string number, bool typed)
    {
        (text.Text, text.Size, pageNumber.Text) = (line, chinese ? ChineseSize : EnglishSize, number);
        TipLanguage.MoveKnob(itemBgTop, chinese);
        var writer = text.Node.Need<Typewriter>();
        writer.PerSecond = chinese ? ChineseLettersPerSecond : EnglishLettersPerSecond;
        writer.Restart();
        if (!typed) writer.ShowAll();
    }

    /// <summary>Swings the leaf over to the left, and shows the picture that it covered.</summary>
    public void PlayForward(float m_duration, int picture) => Turn(0, MathF.PI, m_duration, picture);

    public void PlayReverse(float m_duration, int picture)
    {
        ShowPicture(picture);
        Turn(MathF.PI, 0, m_duration, picture);
    }

    private void Turn(float from, float to, float seconds, int picture)
    {
        leaf.StopTweens();
        leaf.Shown = true;
        Swing(from);
        leaf.Change(from, to, seconds, Swing).Done.Add(_ =>
        {
            ShowPicture(picture);
            leaf.Shown = false;
        });
    }

    private void Swing(float angle) => leaf.Scale = new Vector3(MathF.Cos(angle), 1 + 0.06f * MathF.Sin(angle), 1);
}
