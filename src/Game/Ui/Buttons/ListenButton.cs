namespace Lantern.Game.Ui;

/// <summary>A button that plays the recording of a line. It is hidden if there is none.</summary>
public class ListenButton : Component
{
    public MusicSpaceType Channel = MusicSpaceType.teacherAudioClip;

    public string Line
    {
        get;
        set
        {
            field = value;
            Node.Shown = GameMusicSpace.HasVoice(value);
        }
    } = "";

    [Op] public void Listen() => GameMusicSpace.Static_PlayAudioByName(Line, Channel);

    protected override void OnMade() => Line = Line;
}
