namespace Lantern.Game.Features.Economy;

/// <summary>Runs the notices of achievements across the city; elsewhere it waits.</summary>
public class AchievementAnnouncementPanel : Component
{
    private const BusinessVo.AnnouncementType Kind = BusinessVo.AnnouncementType.AchievementAnnouncement;
    private const int EarnedText = 11521429;

    [Bound] public Picture m_Sprite = null!;
    [Bound] public Label m_contentLabel = null!;

    /// <summary>Design units a second.</summary>
    public float speed = 40;

    private float _wayLeft;

    protected override void OnFrame()
    {
        m_Sprite.Node.Shown = CheckIsInMain();
        if (!m_Sprite.Node.Shown) return;
        if (_wayLeft <= 0) PlayTween();
        _wayLeft -= speed * Now.GameStep;
        m_contentLabel.Node.Position = new Vector3(_wayLeft - m_contentLabel.TextWidth - m_Sprite.Width / 2, 0, 0);
    }

    private static bool CheckIsInMain() => SceneManager.curScene is MainSceneModel && UIManager.Instance.isOnlyMainView;

    // If the content of a notice is only a text id, it is the rank that the player named in the title has earned.
    private void PlayTween()
    {
        if (BusinessVo.Instance.GetNoticeInfoByType(Kind) is not [var notice, ..])
        {
            DispatchMethod.dispatchEvent(EconomyEvents.Remove_Achievement_Announcement);
            return;
        }
        BusinessVo.Instance.RemoveNoticeInfoByType(Kind, 0);
        m_contentLabel.Text =
            int.TryParse(notice.content, out var rank) ? this.GetText(EarnedText, 0, notice.title, this.GetText(rank)) : notice.content;
        _wayLeft = m_Sprite.Width + m_contentLabel.TextWidth;
    }
}
