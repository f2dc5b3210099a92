namespace Lantern.Game.Ui;

/// <summary>Plus and minus over one choice of a gift. A tap only sends a request; the gift screen replies with the new number.</summary>
public class SelectItem : Component
{
    [Bound] public Node m_Select = null!, m_AddMask = null!, m_CutMask = null!;
    [Bound] public Label m_Count = null!;

    /// <summary>The key of the choice.</summary>
    public int Index { get; set; } = -1;

    public int NeedNum
    {
        get;
        set
        {
            field = value;
            m_Count.Text = value.ToString();
            UpdateBtn(false);
        }
    } = 1;

    public static SelectItem Create(Node parent)
    {
        var stepper = ResourcesManager.Load(UIConfig.SelectItem)!;
        stepper.Put(parent);
        return stepper.Get<SelectItem>()!;
    }

    public void SetItemPos(bool isPartner) => m_Select.Position = new Vector3(0, isPartner ? -42 : -8, 0);

    public void UpdateBtn(bool isMax) => (m_CutMask.Shown, m_AddMask.Shown) = (NeedNum == 0, isMax);

    public virtual void SetChangeNum(object? obj)
    {
        if (obj is ItemInfo change && change.id == Index) NeedNum = change.num;
    }

    [Op] public void OnClickAddBtn() => Ask(1);
    [Op] public void OnClickCutBtn() => Ask(-1);

    protected override void OnShown() => DispatchMethod.registerEvent(UiEvents.CC_BAG_OPTIONAL_2, SetChangeNum);
    protected override void OnHidden() => DispatchMethod.removeEvent(UiEvents.CC_BAG_OPTIONAL_2, SetChangeNum);

    private void Ask(int change) => DispatchMethod.dispatchEvent(UiEvents.CC_BAG_OPTIONAL_1, new ItemInfo(Index, change));
}
