namespace Lantern.Game.App;

/// <summary>
/// The page that reports on the server's save. While the disk is full, the game is paused until it can be saved; after damage, the page
/// says which copy has replaced the save.
/// </summary>
public class SaveNotice : Component
{
    public const string Message = "SC_SaveState", Template = "SaveNotice";
    private const string LastTold = "SaveRepairTold";
    private const int Saved = 0, Waits = 1, FromCopy = 2;

    [Bound] public Label m_text = null!;
    [Bound] public Node m_waiting = null!, m_close = null!;

    private MySocket? _line;

    private static bool IsHome => AppConfig.Instance.homeStage != null;

    /// <summary>Acts on the message, and returns the page that is open then.</summary>
    public static SaveNotice? Follow(SaveNotice? open, object? message)
    {
        var reply = new Reply(message);
        var (state, copyOf, aside) = (reply.Int(0), reply.Text(1), reply.Text(2));
        if (state > Waits && Prefs.Text(LastTold) == copyOf + aside) return open;
        if (open.Alive()) open.Node.Destroy();
        if (state == Saved) return null;
        if (state == Waits) PictureCache.ThinOut();
        if (state > Waits) Prefs.Set(LastTold, copyOf + aside);

        var page = ResourcesManager.LoadBuiltIn(Template)!.Get<SaveNotice>()!;
        page._line = SocketClient.getInstance?._mySocket;
        page.m_waiting.Shown = state == Waits;
        page.m_close.Shown = state != Waits;
        page.m_text.Text = state == Waits ? FullDisk() : (state == FromCopy ? Copied(copyOf) : Anew()) + (IsHome ? Kept(aside) : "");
        if (state == Waits) page.Node.Add<FightHold>();
        return page;
    }

    [Op] public void OnClose() => Node.Destroy();

    protected override void OnMade()
    {
        Node.Put(UIManager.Instance.UIRoot);
        Node.Get<Panel>()!.ArriveWhole();
    }

    // A lost connection cannot report that there is room again, so the page closes. If there is still none, the next connection reports it.
    protected override void OnFrame()
    {
        if (m_waiting.Shown && _line?.isConnected() == false) Node.Destroy();
    }

    private static string FullDisk() => IsHome
        ? DisplayLanguage.Pick("磁盘满了，存不了档。\n腾出一点地方，戏就接着演。什么都不会丢，只是别关掉游戏。",
            "The disk is full, so your game cannot be saved.\nMake some room, and the show goes on. Nothing is lost as long as the game stays open.")
        : DisplayLanguage.Pick("服务器的磁盘满了，存不了档。\n等它腾出地方，戏就接着演。",
            "The server's disk is full, so your game cannot be saved.\nThe show goes on as soon as there is room.");

    private static string Copied(string time) => DisplayLanguage.Pick(
        $"存档坏了，已经换上 {time} 的备份。", $"The save was damaged. The copy from {time} has taken its place.");

    private static string Anew() => DisplayLanguage.Pick(
        "存档坏了，又没有完好的备份，只好从头开演。", "The save was damaged and there is no good copy, so a new game begins.");

    private static string Kept(string file) => file == "" ? "" : DisplayLanguage.Pick(
        $"\n坏掉的文件还留着：\n{file}", $"\nThe damaged file is kept:\n{file}");
}
