/*
 * Shows the author of one comment and keeps that comment, because the chat button later takes the
 * id, name and picture to whisper to from it. Hiding only switches the node off, so SetData can
 * bring it back for another author.
 */
namespace Lantern.Game.Features.Videos;

/// <summary>The author of a comment, and a way to talk to him.</summary>
public class AppraiseChatArea : UIBasePanel
{
    private const int ChatTexts = 250003, NotToYourself = 4;

    [Bound] public Picture m_headIcon = null!;
    [Bound] public Label m_levelTf = null!, m_nameTf = null!;

    public AppraiseInfo appraiseInfo = new();

    public void SetData(AppraiseInfo info)
    {
        (appraiseInfo, Node.Shown) = (info, true);
        (m_headIcon.Name, m_levelTf.Text) = (Contenders.Portrait(info.pictureID), Contenders.Level(info.level));
        Contenders.ShowName(m_nameTf, info.name, info.roleID);
    }

    [Op]
    public void OnClickChat()
    {
        // On the player's own comment a tip takes the place of the whisper.
        if (appraiseInfo.IsMyItem) this.CreateTipsText(ChatTexts, NotToYourself);
        else ChatSystemMoudle.Whisper(appraiseInfo.roleID, appraiseInfo.name, appraiseInfo.pictureID);
    }

    [Op] public void OnClickHide() => Node.Shown = false;
}
