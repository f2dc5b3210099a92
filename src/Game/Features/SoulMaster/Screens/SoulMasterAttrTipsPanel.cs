/*
 * Explains one attribute in a bubble above the tapped button. The numbers come from SoulMasterVo,
 * so edits still unsaved in the editor do not show. The text is set first, because its height sets
 * the bubble's height, and that in turn sets how far the bubble is raised.
 */
namespace Lantern.Game.Features.SoulMaster;

/// <summary>Which attribute was asked about, and the place and size of the button that was tapped.</summary>
public sealed record SoulMasterAttrTipsParam(int attrIndex, Vector3 clickPos, Vector2 clickSize);

/// <summary>A bubble that tells what the saved points of one basic attribute give.</summary>
public class SoulMasterAttrTipsPanel : UIBaseView
{
    private const int Digits = 3;
    private const float Margin = 60, Gap = 6;

    [Bound] public Picture nodeContent = null!;
    [Bound] public Label labelAttrPoint = null!, labelConvertAttrs = null!;

    [Op] public void OnClick() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SoulMasterAttrTipsPanel;

    protected override void OnInit()
    {
        var (asked, master) = ((SoulMasterAttrTipsParam)_data!, SoulMasterVo.Instance);
        var id = SoulMasterVo.AttrPointConfigIds[asked.attrIndex];
        var (final, basic) = (master.finalAttrPoints[id], master.basicAttrPoints[id]);
        // The bracket splits the total: a final 15 with a basic 10 reads "15 (10+5)".
        labelAttrPoint.Text = $"{SoulMasterView.NameOfAttribute(id)} {final} ({basic}+{final - basic})";
        labelConvertAttrs.Text = string.Join('\n', SoulMasterView.GetConvertAttrs(id).Values.Select(gift =>
            $"{this.GetText(gift.attrConfig!.attrNameID)} {PartnerAttrItem.GetValueStr(false, gift.isPercentage, gift.curValue, Digits)}"));

        nodeContent.Height = labelConvertAttrs.TextHeight + Margin;
        nodeContent.Node.WorldPosition = asked.clickPos;
        // The offset is added to the local position after the world position is set. A button 40
        // high and a bubble 100 high give 20 + 100 + 6 = 126.
        nodeContent.Node.Position += new Vector3(0, asked.clickSize.Y / 2 + nodeContent.Height + Gap, 0);
    }
}
