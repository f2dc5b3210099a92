namespace Lantern.Game.Features.Army;

/// <summary>Opens and closes the soldiers' screen.</summary>
public class MercenaryModel : ModelBase
{
    /// <summary>1 while a unit's page, opened from the dressing room, also shows what the lamps and stones there add.</summary>
    [Lasts(One.Login)] public static int UnitPower;

    public Node? m_MercenaryView => UIManager.Instance.GetPanel(MercenaryView.PATH)?.Node;

    public override void OpenView() => UIManager.Instance.OpenPanel(MercenaryView.PATH);

    public override void CloseView() => UIManager.Instance.ClosePanel(MercenaryView.PATH);
}
