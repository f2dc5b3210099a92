namespace Lantern.Game.Items;

/// <summary>One place where an item can be had, with the button that leads there.</summary>
public class BagSourceItem : UIBasePanel
{
    [Bound] public Picture m_IconTexture = null!;
    [Bound] public Label m_LabelWayName = null!, m_LabelWayDescription = null!;
    [Bound] public Node m_JumpBtn = null!;

    public GetWayDBNode? m_gwDB;

    public static BagSourceItem Create(Node parent, string? path = null) =>
        GoodsLook.Make<BagSourceItem>(path ?? UIConfig.BagSourceItem, parent);

    /// <summary>Opens the screen of a view type over the present one, unless that is still locked.</summary>
    public static void Jump(int viewType, int levelId = 0)
    {
        if (ModulesManager.Instance.IsLock(viewType, true, levelId)) return;
        DispatchMethod.dispatchEvent(ItemsEvents.CC_BAG_SECOND_CLOSE);
        ModulesManager.Instance.CommonOpenView(viewType, levelId);
    }

    public virtual void SetData(GetWayDBNode? row)
    {
        if (row == null) return;
        m_gwDB = row;
        m_LabelWayName.SetText(row.sourceNameID);
        m_LabelWayDescription.SetText(row.sourceDescriptionID);
        m_IconTexture.Image = ResourcesManager.LoadTexture(UIConfig.goods, row.icon.ToString());
        m_JumpBtn.Shown = ModulesManager.Instance.IsBuilt(row.jump);
    }

    [Op] public void OnClickJump() => Jump(m_gwDB!.jump, m_gwDB.levelId);
}
