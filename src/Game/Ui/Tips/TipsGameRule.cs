namespace Lantern.Game.Ui;

/// <summary>A page of rules; it is opened with the id of its text.</summary>
public class TipsGameRule : UIBaseView
{
    [Bound] public Label m_title = null!, m_ExplanationLabel = null!;

    public int tipsId;

    public TipsGameRule() => m_UIBaseType = UIBaseType.WeaponSoulExplanation;

    public void SetText(string title, string text) => (m_title.Text, m_ExplanationLabel.Text) = (title, text);

    [Op] public void OnClick() => Node.Destroy();

    protected override void OnInit()
    {
        tipsId = _data as int? ?? 0;
        if (tipsId > 0) m_ExplanationLabel.Text = this.GetText(tipsId);
    }
}
