namespace Lantern.Game.Features.Partners;

/// <summary>The window for decomposing and returning partners. Its two tabs are screens of their own that lie over it.</summary>
public class PartnerRecyclePanel : UIBaseView
{
    [Bound] public Toggle toggleDecompose = null!;

    private Node? _decomposePanel, _returnPanel;

    public PartnerRecyclePanel() => m_UIBaseType = UIBaseType.PartnerRecyclePanel;

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.PartnerRecyclePanel);

    [Op]
    public void OnClickPartnerDecpompose()
    {
        _decomposePanel?.Shown = true;
        _returnPanel?.Shown = false;
    }

    [Op]
    public void OnClickPartnerReturn()
    {
        if (LockFunction.Instance.IsLock(ModuleType.PartnerReturnModule, true))
        {
            toggleDecompose.Value = true;
            return;
        }
        _decomposePanel?.Shown = false;
        (_returnPanel ??= UIManager.Instance.OpenPanel(UIConfig.PartnerReturnPanel))?.Shown = true;
    }

    protected override void OnInit() => _decomposePanel = UIManager.Instance.OpenPanel(UIConfig.PartnerDecomposePanel);

    protected override void RemoveEvent()
    {
        CommonTool.Destroy(_decomposePanel);
        CommonTool.Destroy(_returnPanel);
    }
}
