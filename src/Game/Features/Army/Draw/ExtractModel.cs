namespace Lantern.Game.Features.Army;

/// <summary>Opens and closes the recruiting post, which begins anew each time.</summary>
public class ExtractModel : ModelBase
{
    public override void OpenView()
    {
        CloseView();
        UIManager.Instance.OpenPanel(ExtractPanel.PATH);
    }

    public override void CloseView() => UIManager.Instance.ClosePanel(ExtractPanel.PATH);
}
