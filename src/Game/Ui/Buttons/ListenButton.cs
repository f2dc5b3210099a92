namespace Lantern.Game.Ui;

/// <summary>A button that lets a line be heard. It shows only where there is a recording.</summary>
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
