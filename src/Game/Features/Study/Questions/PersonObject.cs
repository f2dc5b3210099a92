/*
 * Plays an optional conversation line by line, then shows a face that matches the answer. A call
 * to refresh looks up the conversation and shows its first line; each tap in OnClickFrame shows
 * the next one, until the icons run out and the stored callback is invoked. Portraits and faces
 * exclude each other: ShowLine clears the faces, and showing a face hides both portraits.
 */
namespace Lantern.Game.Features.Study;

/// <summary>The faces of the character who asks the questions.</summary>
public enum QuestionPersonState { None, Normal, Right, Error }

/// <summary>The character who asks. A conversation may come before the question; his face shows whether the answer was right.</summary>
public class PersonObject : Component
{
    private const int RightSide = 2;
    private const float SlideFrom = 500, SlideSeconds = 0.4f;

    [Bound] public Node ChatObject = null!;
    [Bound] public Label NameLabel = null!, ChatLabel = null!;
    [Bound] public Picture left = null!, right = null!;
    [Bound] public Node NormalSprite = null!, RightSprite = null!, ErrorSprite = null!;

    public DialogueDBNode? curDialogueDBNode;
    public int curDialogueIndex;
    public QuestionPersonState state;

    /// <summary>
    /// Invoked only from the tap after the last line. When refresh returns false it is not called,
    /// so the caller has to go on by itself.
    /// </summary>
    private Action<string>? _afterwards;
    private float _leftPlace, _rightPlace;

    /// <summary>Plays a conversation, and then calls back with the last speaker's name; false when there is no conversation.</summary>
    public bool refresh(int dialogueId, Action<string> afterwards)
    {
        curDialogueDBNode = dialogueId > 0 ? GuideVo.Instance(0).GetDialogueDBNode(dialogueId) : null;
        // The icon list sets the number of lines, so a row without icons counts as no conversation
        // even if it has text.
        ChatObject.Shown = curDialogueDBNode is { iconIdList.Count: > 0 };
        (curDialogueIndex, _afterwards) = (0, afterwards);
        if (ChatObject.Shown) ShowLine(curDialogueDBNode!);
        return ChatObject.Shown;
    }

    public void ShowNormal() => ShowFace(QuestionPersonState.Normal);
    public void ShowRight() => ShowFace(QuestionPersonState.Right);
    public void ShowError() => ShowFace(QuestionPersonState.Error);

    [Op]
    public void OnClickFrame()
    {
        if (++curDialogueIndex < curDialogueDBNode!.iconIdList.Count)
        {
            ShowLine(curDialogueDBNode);
            return;
        }
        ChatObject.Shown = false;
        _afterwards?.Invoke(NameLabel.Text);
    }

    /// <summary>
    /// The resting places are read once, before any slide, because ShowLine moves the portraits
    /// away from them.
    /// </summary>
    protected override void OnMade() => (_leftPlace, _rightPlace) = (left.Node.Position.X, right.Node.Position.X);

    private void ShowFace(QuestionPersonState face)
    {
        state = face;
        (NormalSprite.Shown, RightSprite.Shown, ErrorSprite.Shown) =
            (face == QuestionPersonState.Normal, face == QuestionPersonState.Right, face == QuestionPersonState.Error);
        if (face != QuestionPersonState.None) left.Node.Shown = right.Node.Shown = false;
    }

    private void ShowLine(DialogueDBNode row)
    {
        // A list that is shorter than the icon list gives empty text instead of failing.
        string Column(List<string> chinese, List<string> english) =>
            (Content.English ? english : chinese).ElementAtOrDefault(curDialogueIndex) ?? "";
        ShowFace(QuestionPersonState.None);
        NameLabel.Text = Column(row.nameList, row.ENGNameList);
        ChatLabel.Text = Column(row.dialogueList, row.ENGList).Replace(@"\n", "\n");
        // Any direction other than 2, or a missing one, puts the speaker on the left.
        var isRight = row.iconDirList.ElementAtOrDefault(curDialogueIndex) == RightSide;
        var (portrait, place) = isRight ? (right, _rightPlace) : (left, _leftPlace);
        (left.Node.Shown, right.Node.Shown) = (!isRight, isRight);
        var icon = row.iconIdList[curDialogueIndex];
        portrait.Name = icon > 0 ? $"{icon}" : "";
        portrait.NativeSize();
        // Starts from the stored place, not the current X, so a tap during a slide does not shift
        // the portrait for good.
        portrait.Node.Position = portrait.Node.Position with { X = place + (isRight ? SlideFrom : -SlideFrom) };
        portrait.Node.MoveTo(portrait.Node.Position with { X = place }, SlideSeconds);

        var voice = int.TryParse(Column(row.BGMList, row.BGMList), out var soundId)
            ? ConfigManager.Instance.GetSoundDBNode(soundId)?.fileName : null;
        GameMusicSpace.Static_PlayAudioByName(voice, MusicSpaceType.BattleStroyAudio);
    }
}
