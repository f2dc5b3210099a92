namespace Lantern.Game.Rhythm;

/// <summary>A developer's panel that sounds the army's answer to each command.</summary>
public class Musictest : UIBasePanel
{
    public const string Template = "MusicTest@01";

    [Op] public void 模拟点击Attack() => Sound(CommondActionType.Attack);

    [Op] public void 模拟点击Move() => Sound(CommondActionType.Move);

    [Op] public void 模拟点击Dodge() => Sound(CommondActionType.Dodge);

    [Op] public void 模拟点击Jump() => Sound(CommondActionType.Jump);

    [Op] public void 模拟点击PoFang() => Sound(CommondActionType.PoFang);

    [Op] public void 模拟点击Fanji() => Sound(CommondActionType.Fanji);

    [Op] public void 退出() => Node.Destroy();

    protected override void OnInit() => Node.Put(UIManager.Instance.UIRoot);

    private static void Sound(CommondActionType command) => GameData.pianoController?.actionSoundPlay(command);
}
