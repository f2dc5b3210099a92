namespace Lantern.Game.Features.Videos;

/// <summary>Plays one of the game's own films, if the player is being taught.</summary>
public class PlayVideoAction : TreeTask
{
    // The task's name is that of the film, without folder and ending.
    public int Title = VideoInfo.Lessons, TitleIndex;
    public float Time = VideoInfo.UsualTime;

    public override void OnStart()
    {
        if (GuideVo.isTeaching && !PlayVideo.IsPlayingVideo) PlayVideo.StartPlayVideoByName(new VideoInfo(Name, Title, TitleIndex, Time));
    }

    public override Status OnTick() => PlayVideo.IsPlayingVideo ? Status.Running : Status.Success;
}
