/*
 * Draws a piece of equipment as an item icon, with marks for locked, selected and chosen for
 * decomposing. The factories differ in what a tap does: CreateMute lets it through, and the
 * overload with a receiver sends it there. Init must run before the marks are set, since it resets
 * several of them.
 */
namespace Lantern.Game.Features.Equipment;

/// <summary>The cell of a piece of equipment in a list.</summary>
public class EquipItem : ItemIcon
{
    /// <summary>
    /// These nodes may be absent from a layout, so the setters below skip them when null.
    /// </summary>
    [Bound] public Node? nodeLocked, nodeSelected, nodeBuildConfig, tableReward;
    [Bound] public Node nodeDecompose = null!;
    [Bound] public Picture textureReward = null!;
    [Bound] public Label labelReward = null!;
    [Bound] public RedPointItem? badge;

    public static EquipItem Create(Node parent) => GoodsLook.Make<EquipItem>(UIConfig.EquipItem, parent);

    /// <summary>A cell that only shows the piece: taps go through it.</summary>
    public static EquipItem CreateMute(Node parent)
    {
        var cell = Create(parent);
        cell.SetEnableTips(false);
        // Hidden boxes are switched off too, so one that is shown later won't catch taps either.
        foreach (var box in cell.Node.Below<Box>(hidden: true)) box.Enabled = false;
        return cell;
    }

    /// <summary>A cell whose tap sends its piece to an operation of <paramref name="receiver"/>.</summary>
    public static EquipItem Create(Node parent, Node receiver, string operation)
    {
        var cell = Create(parent);
        cell.SetEnableTips(false);
        (cell.ClickReceiver, cell.ClickEvent) = (receiver, operation);
        return cell;
    }

    public override void Init(GoodsVO goodsVo)
    {
        base.Init(goodsVo);
        // A cell can be given another piece, so the lock follows the new one and the decompose
        // mark and badge are cleared.
        SetLocked(goodsVo.isLock);
        nodeDecompose.Shown = false;
        badge?.Node.Shown = false;
        // Only the first decompose reward is drawn; a piece without one ends here.
        if (ItemInfo.ListOf(goodsVo.m_ItemDBNode?.decomposeReward) is not [var reward, ..]) return;
        if (ConfigManager.Instance.GetItemDBNodeByID(reward.id) is { } row) textureReward.Name = $"{row.iconID}";
        labelReward.Text = $"X{reward.num}";
    }

    public void SetLocked(bool isLocked) => nodeLocked?.Shown = isLocked;

    public void SetSelected(bool isSelected) => nodeSelected?.Shown = isSelected;

    public void SetDecompose(bool isChosen)
    {
        // Choosing for decomposing also moves the selection mark, so both stay in step.
        nodeDecompose.Shown = isChosen;
        SetSelected(isChosen);
    }

    public void DisplayBuildConfigFlag(bool forceHide) => nodeBuildConfig?.Shown = !forceHide && goodsVo?.GetBuildConfigInfo() != null;

    public void ShowIconOnly()
    {
        spriteBG?.Node.Shown = false;
        spriteFrame?.Node.Shown = false;
        SetLocked(false);
    }
}
