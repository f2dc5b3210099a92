namespace Lantern.Game.Features.Army;

/// <summary>Opens and closes the formation, with the one page that may lie over it.</summary>
public class BattleQueueModel : ModelBase
{
    private Node? m_ChildView;

    public Node? m_BattleQueueView => UIManager.Instance.GetPanel(BattleQueueView.PATH)?.Node;

    public override void OpenView() =>
        UIManager.Instance.Open<BattleQueueView>(BattleQueueView.PATH)?.onDestory += _ => CloseChildView(null);

    public override void CloseView()
    {
        CloseChildView(null);
        UIManager.Instance.ClosePanel(BattleQueueView.PATH);
    }

    public override void RegistEvent()
    {
        Listen(ArmyEvents.ADD_BATTLEQUEUE_CHILD_VIEW, OpenChildView);
        Listen(ArmyEvents.REMOVE_BATTLEQUEUE_CHILD_VIEW, CloseChildView);
    }

    private void OpenChildView(object? path)
    {
        CloseChildView(null);
        m_ChildView = UIManager.Instance.OpenPanel((string)path!);
    }

    private void CloseChildView(object? _)
    {
        if (m_ChildView.Alive()) m_ChildView.Destroy();
        m_ChildView = null;
    }
}
