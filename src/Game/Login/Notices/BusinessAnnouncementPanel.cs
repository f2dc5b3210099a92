namespace Lantern.Game.Login;

/// <summary>The marquee: moves the first business notice once from right to left.</summary>
public class BusinessAnnouncementPanel : Component
{
    private const BusinessVo.AnnouncementType Kind = BusinessVo.AnnouncementType.BusinessAnnouncement;

    [Bound] public Picture m_Sprite = null!;
    [Bound] public Label m_contentLabel = null!;

    /// <summary>Design units a second.</summary>
    public float speed = 40;
    public float distance;

    protected override void OnFirst()
    {
        if (BusinessVo.Instance.GetNoticeInfoByType(Kind) is not [var notice, ..]) return;
        m_contentLabel.Text = string.Join(' ', notice.Paragraphs);
        distance = m_Sprite.Width + m_contentLabel.TextWidth;
    }

    protected override void OnFrame()
    {
        // The marquee is hidden during a fight and its result, which use the same place, and while a page covers the city.
        var ui = UIManager.Instance;
        var waits = (SceneManager.curScene is { IsCity: true } && !ui.isOnlyMainView)
            || ui.HasView(UIBaseType.ScreenModule) || ui.HasView(UIBaseType.BattleResult) || ui.HasView(UIBaseType.BattleResultView);
        m_Sprite.Node.Parent!.Shown = !waits;
        if (waits) return;
        if (distance > 0)
        {
            var deltadistance = Now.GameStep * speed;
            m_contentLabel.Node.Position -= new Vector3(deltadistance, 0, 0);
            distance -= deltadistance;
            return;
        }
        Node.Destroy();
        BusinessVo.Instance.RemoveNoticeInfoByType(Kind, 0);
        DispatchMethod.dispatchEvent(LoginEvents.Remove_Business_Announcement);
    }
}
