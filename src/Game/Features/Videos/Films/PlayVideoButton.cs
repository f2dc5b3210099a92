namespace Lantern.Game.Features.Videos;

/// <summary>A button that opens the films of a video system, beginning with its lesson.</summary>
public class PlayVideoButton : Component
{
    /// <summary>The system; 0 or one without a lesson opens nothing.</summary>
    public int name;

    protected virtual string Key => $"{name}";

    protected virtual Action? Closed => null;

    [Op] public void OnClick() => Open();

    /// <summary>False when there is nothing to open.</summary>
    public bool Open()
    {
        if (VideoVo.Instance.LessonOf(Key) is not { } info || VideoSystemPanel.PlayVideoItem.Alive()) return false;
        VideoSystemPanel.SetSystemId(int.Parse(Key));
        VideoSystemPanel.StartPlayVideoByName(info, Closed);
        return true;
    }
}

/// <summary>The same for what a foe teaches: its id begins with the number of its land's system.</summary>
public class PlayVideoButtonProperty : PlayVideoButton
{
    private const int KeyLength = 3;

    public string foeId = "";

    /// <summary>Called when the player has left the films.</summary>
    public Action? onTargetClick;

    public static void Show(FoeLesson lesson)
    {
        var button = lesson.Foe.Need<PlayVideoButtonProperty>();
        (button.foeId, button.onTargetClick) = ($"{lesson.Id}", lesson.Left);
        if (!button.Open()) lesson.Left();
    }

    protected override string Key => foeId.Length < KeyLength ? "" : foeId[..KeyLength];

    protected override Action? Closed => onTargetClick;
}
