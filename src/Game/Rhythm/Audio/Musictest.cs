/*
 * Lets a developer pick one of five modes and sound a command's call without playing it on the
 * drums. The mode buttons go through Choose, which stores the mode and shows it, and the command
 * buttons go through Sound to the piano controller.
 */
namespace Lantern.Game.Rhythm;

/// <summary>The music player and the sounds that a developer compares. Only the panel itself reads it.</summary>
public enum MusictestType
{
    /// <summary>
    /// The label shows these names as they stand, so renaming a member changes the panel's text.
    /// </summary>
    原始不改动, 旧音乐播放器播放新音效, 新音乐播放器播放旧音效, 新音乐播放器播放单一新音效, 新音乐播放器播放单一旧音效,
}

/// <summary>A developer's panel that sounds the army's answer to each command.</summary>
public class Musictest : UIBasePanel
{
    public const string Template = "MusicTest@01";

    /// <summary>
    /// Static, so the choice outlives the panel, and OnInit shows it again when the next one opens.
    /// </summary>
    public static MusictestType type;
    public static Node? gameobj;

    [Bound] public Label tips = null!;

    [Op] public void 原始不改动() => Choose(MusictestType.原始不改动);

    [Op] public void 旧音乐播放器播放新音效() => Choose(MusictestType.旧音乐播放器播放新音效);

    [Op] public void 新音乐播放器播放旧音效() => Choose(MusictestType.新音乐播放器播放旧音效);

    [Op] public void 新音乐播放器播放单一新音效() => Choose(MusictestType.新音乐播放器播放单一新音效);

    [Op] public void 新音乐播放器播放单一旧音效() => Choose(MusictestType.新音乐播放器播放单一旧音效);

    [Op] public void 模拟点击Attack() => Sound(CommondActionType.Attack);

    [Op] public void 模拟点击Move() => Sound(CommondActionType.Move);

    [Op] public void 模拟点击Dodge() => Sound(CommondActionType.Dodge);

    [Op] public void 模拟点击Jump() => Sound(CommondActionType.Jump);

    [Op] public void 模拟点击PoFang() => Sound(CommondActionType.PoFang);

    [Op] public void 模拟点击Fanji() => Sound(CommondActionType.Fanji);

    [Op] public void 退出() => Node.Destroy();

    protected override void OnInit()
    {
        gameobj = Node;
        Node.Put(UIManager.Instance.UIRoot);
        // Chooses the stored mode once more, only to fill the label.
        Choose(type);
    }

    private void Choose(MusictestType chosen) => tips.Text = $"{type = chosen}";

    /// <summary>
    /// Without a piano controller the buttons do nothing.
    /// </summary>
    private static void Sound(CommondActionType command) => GameData.pianoController?.actionSoundPlay(command);
}
