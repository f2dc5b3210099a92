namespace Lantern.Game.Features.SoulMaster;

/// <summary>One seal of a soul weapon; a tap tells what it gives.</summary>
public class StampItem : Component
{
    private const int OpensAtText = 11500045;

    [Bound] public Picture m_Icon = null!;
    [Bound] public Label m_StampLock = null!;

    private int m_stampID;

    public void SetData(int stampId) => m_stampID = stampId;

    public void SetLockInfo(bool isLock, int star, int index)
    {
        m_Icon.Name = (isLock ? "Gray_" : "seal-") + (index + 1);
        m_StampLock.Text = isLock ? this.GetText(OpensAtText, 0, star) : "";
    }

    [Op] public void OnClickSoulStamp() => UIManager.Instance.OpenPanel(UIConfig.WeaponSoulSealTips, (m_stampID, Node.WorldPosition));
}
