namespace Lantern.Game.Legacy.Drum;

/// <summary>A small panel that hires soldiers of one class, when the flag would set out alone.</summary>
public class RoleSelectBuyChildView : Pool
{
    [Bound] public Label Role_Name = null!, Gold_Num = null!, mBuyCountLabel = null!;

    /// <summary>Each is disabled while it is of no use: no gold or room for one more soldier, or nobody to send home.</summary>
    [Bound] public Node _addBtn = null!, _subBtn = null!;

    private RoleSelectBuyViewVo data = new();

    public void update(RoleSelectBuyViewVo data)
    {
        this.data = data;
        Role_Name.Text = DrumText.Part(DrumText.ClassesText, data.selectRoleOC);
        Gold_Num.Text = $"{RoleSelectBuyChildModel.getPrice(data.selectRoleOC)}";
        ShowCount();
    }

    [Op] public void addBtnHandler() => DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_MODEL_BUY_CHILD_CHANGE_ROLE, 1);
    [Op] public void subBtnHandler() => DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_MODEL_BUY_CHILD_CHANGE_ROLE, -1);
    [Op] public void closeClick() => DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_BUY_MODEL_REMOVE);

    protected override void OnMade() => Listen(DrumEvents.ROLE_SELECT_MODEL_UPDATE, _ => ShowCount());

    private void ShowCount()
    {
        var count = Math.Max(0, ReadEntity.getRoleEntity(data.selectRoleOC)!.count);
        mBuyCountLabel.Text = $"{count}";
        _subBtn.Get<Button>()!.Enabled = count > 0;
        _addBtn.Get<Button>()!.Enabled = count < RoleSelectBuyViewVo.maxCount
            && ReadEntity.getGold() >= RoleSelectBuyChildModel.getPrice(data.selectRoleOC);
    }
}
