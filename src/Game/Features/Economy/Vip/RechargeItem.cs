/*
 * Shows one parcel with its amount, required level and button, and handles a click on it. A click
 * moves the selection mark to this parcel, then either says why it can't be taken or opens
 * RechargeTips to confirm. Whether it is taken or reached is worked out anew on each use, but the
 * pictures change only when SetData runs again.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>One parcel of diamonds.</summary>
public class RechargeItem : Component
{
    private const int Words = 240003, TakenText = 240002;

    /// <summary>The mark that is shown now: one parcel at a time is chosen.</summary>
    [Lasts(One.Login)] private static Node? m_SelectIcon;

    [Bound] public Picture m_card = null!, m_Icon = null!, m_button = null!;
    [Bound] public Node m_IconSelect = null!;
    [Bound] public Label m_LabelTitle = null!, m_LabelDes = null!, m_LabelPrice = null!;

    public RechargeDBNode m_Node = new();
    public int m_Index;

    private bool IsTaken => VipVo.Instance.takenParcels.Contains(m_Node.id);
    private bool IsReached => RoleManager.Instance.GetLevel() >= m_Node.level;

    /// <summary>
    /// The index is passed on to RechargeTips, which uses it for the payment call, so it must be
    /// the parcel's own and not just a place on the screen.
    /// </summary>
    public void SetData(RechargeDBNode row, int index)
    {
        (m_Node, m_Index) = (row, index);
        (m_card.Name, m_Icon.Name) = (IsTaken ? "card_off" : "card", $"{row.id}");
        (m_LabelTitle.Text, m_LabelDes.Text) = (this.GetText(Words, 0, row.diamond + row.extraDiamond), this.GetText(Words, 2, row.level));
        (m_LabelPrice.Text, m_button.Name) =
            (this.GetText(Words, IsTaken ? 4 : 3), IsReached && !IsTaken ? "small_confirm" : "small_disabled");
    }

    [Op]
    public void OnClick()
    {
        // The mark is static and can outlive the node it points to, hence the check. Hiding comes
        // before showing, so a second click on the same parcel leaves its mark visible.
        if (m_SelectIcon.Alive()) m_SelectIcon!.Shown = false;
        (m_SelectIcon = m_IconSelect).Shown = true;
        // Taken is tested first, so a parcel that was already taken never gives the message about
        // the level. That message is the text SetData put on the label.
        if (IsTaken) this.CreateTipsText(TakenText, 1);
        else if (!IsReached) Tips.CreateTipsText(m_LabelDes.Text);
        else UIManager.Instance.OpenPanel(RechargeTips.Template, (m_Node, m_Index));
    }
}
