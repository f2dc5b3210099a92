namespace Lantern.Game.Features.Videos;

/// <summary>A button that shows a film of the machine in a small player above the screen.</summary>
public class VideoShow : Component
{
    public string path = "";

    /// <summary>The player that was opened last.</summary>
    public AppraiseVideoView? VideoControl;

    [Op]
    public void StartVideo()
    {
        if (!VideoControl.Alive()) VideoControl = UIManager.Instance.Open<AppraiseVideoView>(AppraiseVideoView.AppraiseVideo, path);
    }
}
