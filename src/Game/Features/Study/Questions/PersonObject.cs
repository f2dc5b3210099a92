namespace Lantern.Game.Features.Study;

/// <summary>The one who asks: may hold a conversation before the question, and shows in his face how the answer was.</summary>
public class PersonObject : Component
{
    private const int RightSide = 2;
    private const float MusicUnderVoice = 0.2f;

    [Bound] public Node ChatObject = null!;
    [Bound] public Label NameLabel = null!, ChatLabel = null!;
    [Bound] public Picture left = null!, right = null!;

    public DialogueDBNode? curDialogueDBNode;
    public int curDialogueIndex;

    private Action<string>? _afterwards;

    /// <summary>Plays a conversation and then tells who spoke last; false when there is none.</summary>
    public bool refresh(int dialogueId, Action<string> afterwards)
    {
        curDialogueDBNode = dialogueId > 0 ? GuideVo.Instance(0).GetDialogueDBNode(dialogueId) : null;
        ChatObject.Shown = curDialogueDBNode is { iconIdList.Count: > 0 };
        (curDialogueIndex, _afterwards) = (0, afterwards);
        if (ChatObject.Shown) ShowLine(curDialogueDBNode!);
        return ChatObject.Shown;
    }

    public void ShowNormal() => ShowFace("yuanxiao-talk");

    public void ShowRight() => ShowFace("yuanxiao-happy");

    public void ShowError() => ShowFace("yuanxiao-think");

    [Op]
    public void OnClickFrame()
    {
        if (++curDialogueIndex < curDialogueDBNode!.iconIdList.Count)
        {
            ShowLine(curDialogueDBNode);
            return;
        }
        ChatObject.Shown = right.Node.Shown = false;
        _afterwards?.Invoke(NameLabel.Text);
    }

    private void ShowFace(string name) => (left.Name, left.Node.Shown, right.Node.Shown) = (name, true, false);

    private void ShowLine(DialogueDBNode row)
    {
        string Column(List<string> lines) => lines.ElementAtOrDefault(curDialogueIndex) ?? "";
        (NameLabel.Text, ChatLabel.Text) = (Column(row.nameList), Column(row.dialogueList));
        var portrait = row.iconDirList.ElementAtOrDefault(curDialogueIndex) == RightSide ? right : left;
        (left.Node.Shown, right.Node.Shown) = (portrait == left, portrait == right);
        portrait.Name = row.iconIdList[curDialogueIndex] is > 0 and var icon ? $"{icon}" : "";

        var voice = int.TryParse(Column(row.BGMList), out var soundId) ? ConfigManager.Instance.GetSoundDBNode(soundId)?.fileName : null;
        if (!GameMusicSpace.Static_HasAudioByName(voice, MusicSpaceType.BattleStroyAudio)) return;
        GameMusicSpace.Static_PlayAudioByName(voice, MusicSpaceType.BattleStroyAudio);
        GameMusicSpace.Static_SetBGMVolume(1, MusicUnderVoice);
    }
}
