namespace Lantern.Game.Features.Army;

/// <summary>Opens and closes the handbook.</summary>
public class IllustratedHandbookModel : ModelBase
{
    public Node? m_View => UIManager.Instance.GetPanel(IllustratedHandbookView.PATH)?.Node;

    public override void OpenView() => UIManager.Instance.OpenPanel(IllustratedHandbookView.PATH);

    public override void CloseView() => UIManager.Instance.ClosePanel(IllustratedHandbookView.PATH);
}
