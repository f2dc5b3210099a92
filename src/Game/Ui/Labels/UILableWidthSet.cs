namespace Lantern.Game.Ui;

/// <summary>Shortens an English label that is too long for its width; pressing it shows the whole text.</summary>
public class UILableWidthSet : Component
{
    public string m_originalStr = "";
    public Node? m_TipsObj;

    private Label mLable => field ??= Node.Get<Label>()!;

    private int stringLength, m_fontsize, m_lableWidth;         // as they were before the text was cut

    // How many characters fit into a width equal to the font size.
    private static int m_multiple => Content.English ? 2 : 1;

    public void CheckWidth()
    {
        m_originalStr = mLable.Text;
        (stringLength, m_fontsize, m_lableWidth) = (m_originalStr.Length, (int)mLable.Size, (int)mLable.Width);
        var limit = m_fontsize < 1 ? 0 : m_multiple * m_lableWidth / m_fontsize;
        if (stringLength > 0 && stringLength >= limit) mLable.Text = m_originalStr[..Math.Max(1, limit - 3)] + "...";
        AddCollider();
    }

    [Op]
    public void OnPress(bool isPress)
    {
        if (isPress) m_TipsObj = Tips.CreateToolTips(m_originalStr, Node);
    }

    protected override void OnFirst()
    {
        if (Content.English) CheckWidth();
    }

    private void AddCollider() => Node.Need<Box>();
}
