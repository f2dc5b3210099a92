namespace Lantern.Game.Ui;

/// <summary>A page of rules; it is opened with the id of its text.</summary>
public class TipsGameRule : UIBaseView
{
    private const float Frame = 170, LeastHeight = 250;

    [Bound] public Label m_title = null!, m_ExplanationLabel = null!;

    [Bound] public Node page = null!;

    public int tipsId;

    public TipsGameRule() => m_UIBaseType = UIBaseType.WeaponSoulExplanation;

    public void SetText(string title, string text) => (m_title.Text, m_ExplanationLabel.Text) = (title, text);

    [Op] public void OnClick() => Node.Destroy();

    protected override void OnInit()
    {
        tipsId = _data as int? ?? 0;
        if (tipsId > 0) m_ExplanationLabel.Text = this.GetText(tipsId);
        FitHeight();
    }

    /// <summary>The window is no higher than a short text needs; its title and the text hang at its top.</summary>
    private void FitHeight()
    {
        var frame = Node.Search("frame")!.Need<Picture>();
        var height = Math.Clamp(m_ExplanationLabel.TextHeight + Frame, LeastHeight, frame.Height);
        page.Position -= new Vector3(0, (frame.Height - height) / 2, 0);
        frame.Height = height;
    }
}
