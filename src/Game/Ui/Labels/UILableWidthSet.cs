namespace Lantern.Game.Ui;

/// <summary>Shortens an English label that is too long for its width; pressing it shows the whole text.</summary>
public class UILableWidthSet : Component
{
    public string m_originalStr = "";
    public Node? m_TipsObj;

    public void CheckWidth()
    {
        var label = Node.Get<Label>()!;
        m_originalStr = label.Text;
        var limit = label.Size < 1 ? 0 : (Content.English ? 2 : 1) * (int)label.Width / (int)label.Size;
        if (m_originalStr != "" && m_originalStr.Length >= limit) label.Text = m_originalStr[..Math.Max(1, limit - 3)] + "...";
        Node.Need<Box>();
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
}
