namespace Lantern.Game.Features.Campaign;

/// <summary>Opens and closes the page of the current level.</summary>
public class LevelDetailPageModel : ModelBase
{
    public Node? m_LevelDetailPage;

    public override void OpenView() => m_LevelDetailPage = UIManager.Instance.OpenPanel(LevelDetailPage.ITEM_PATH);

    public override void CloseView() => CommonTool.Destroy(m_LevelDetailPage);
}
