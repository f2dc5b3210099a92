namespace Lantern.Game.Features.Study;

/// <summary>All words that were learnt, with their meanings. Those to practise come first.</summary>
public class LearntWords : Component
{
    private const int PerRow = 3;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];

    private CellRows<LearntWord, string>? _rows;

    [Op] public void clickClose() => Node.Shown = false;

    protected override void OnShown()
    {
        _rows ??= new(m_UIWrapcontent, m_UIViewContents, PerRow,
            row => GoodsLook.Make<LearntWord>("LearntWord@01", row), (card, word) => card.Show(word));
        _rows.Show(Vocabulary.Words);
    }
}

/// <summary>A word with its meaning, and with its picture if it has one.</summary>
public class LearntWord : Component
{
    [Bound] public Label word = null!, meaning = null!;
    [Bound] public Picture icon = null!;
    [Bound] public Node toPractise = null!;

    public void Show(string learnt)
    {
        (word.Text, toPractise.Shown) = (learnt, Vocabulary.Weak.Contains(learnt));
        (meaning.Text, icon.Name) = (Vocabulary.MeaningOf(learnt), Vocabulary.RowOf(learnt)?.icon ?? "");
    }
}
