/*
 * Edits a working copy of the attribute points. OnInit fills the rows and the free points from
 * SoulMasterVo, rows report each change through OnAllocatedPointChanged, and Save writes the
 * result back and sends it. The flag _allocatedPointCnanged marks unsaved edits: it makes OnClose
 * ask first, and it holds off a reload that would overwrite them.
 */
namespace Lantern.Game.Features.SoulMaster;

/// <summary>Where the player spends attribute points and takes them back. Nothing counts until it is saved.</summary>
public class SoulMasterAttrEditPanel : UIBaseView
{
    private const int AskResetText = 11000071, AskLeaveText = 11000072, PointsLeftText = 11000073;
    private const int SavedText = 11500020, ResetText = 11500021;

    [Bound] public Label labelAvailabelPoint = null!;
    [Bound] public UIRadar radarPoint = null!;
    [Bound] public List<SoulMasterAttrEditItem> attrItems = [];

    private bool _allocatedPointCnanged;
    /// <summary>
    /// The answer to a save does not say what led to it, so Save leaves the fitting tip here for
    /// CC_SAVE_ASSIGN.
    /// </summary>
    private int _tipOnceSaved = SavedText;

    public int availabelPoint { get; private set; }

    /// <summary>A row has given back so many points, or taken them when below 0.</summary>
    public void OnAllocatedPointChanged(int value)
    {
        // The row passes the negated change: one point more in a row arrives as -1 and lowers the
        // free points by 1.
        availabelPoint += value;
        _allocatedPointCnanged = true;
        RefreshAvailablePoint();
    }

    [Op] public void OnClickAttrsPreview() => UIManager.Instance.OpenPanel(UIConfig.PartnerAttrPanel, SoulMasterView.GetFinalAttrs());

    [Op] public void OnClickSave() => Save(SavedText);

    [Op]
    public void OnClickReset() => Tips.CreateTipsBox(() =>
    {
        // Each row gives back all it has, so the free points grow by the sum. The zeros are then
        // saved at once, without a tap on save.
        foreach (var row in attrItems) row.Change(-row.allocatedPoint);
        Save(ResetText);
    }, this.GetText(AskResetText));

    [Op]
    public override void OnClose()
    {
        if (_allocatedPointCnanged) Tips.CreateTipsBox(() => CloseView(), this.GetText(AskLeaveText));
        else CloseView();
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SoulMasterAttrEditPanel;

    protected override void RegistEvent()
    {
        Listen(SoulMasterEvents.CC_SAVE_ASSIGN, _ => this.CreateTipsText(_tipOnceSaved));

        // On a slow line, what was saved last may arrive only now.
        Listen(SoulMasterEvents.CC_SOUL_MASTER_INTO, _ =>
        {
            if (!_allocatedPointCnanged) OnInit();
        });
    }

    protected override void OnInit()
    {
        var master = SoulMasterVo.Instance;
        availabelPoint = master.availabelPoint;
        // Rows and ids are paired by position, so attrItems needs at least as many rows as there
        // are ids. An id with no allocated points counts as 0, but each must have an entry in
        // basicAttrPoints.
        foreach (var (index, id) in SoulMasterVo.AttrPointConfigIds.Index())
            attrItems[index].Init(this, index, master.basicAttrPoints[id], master.allocatedAttrPoints.GetValueOrDefault(id));
        RefreshAvailablePoint();
    }

    private void RefreshAvailablePoint()
    {
        labelAvailabelPoint.SetText(PointsLeftText, 0, availabelPoint);
        foreach (var row in attrItems) row.RefreshButtons();
        // The radar shows basic plus allocated points of the working copy, so it moves before
        // anything is saved.
        SoulMasterPanel.RefreshASttrs([.. attrItems.Select(row => row.basicPoint + row.allocatedPoint)], radarPoint, null);
    }

    private void Save(int tip)
    {
        (_allocatedPointCnanged, _tipOnceSaved) = (false, tip);
        // The local store is updated before the request goes out. In the message rows count from
        // 1, so 3 points in the first row and none in the second begin it with "1,3|2,0".
        SoulMasterVo.Instance.SaveAttrPoints(availabelPoint, attrItems.Select(row => row.allocatedPoint));
        DispatchMethod.dispatchEvent(SoulMasterEvents.CS_SAVE_ASSIGN,
            string.Join('|', attrItems.Select(row => $"{row.index + 1},{row.allocatedPoint}")));
    }
}
