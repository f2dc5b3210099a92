/*
 * Takes a typed line through SendGMCmd to Obey, which splits it at spaces and offers it to
 * ObeyInBattle first, then to its own list of words. What neither knows goes unchanged to the
 * server through SendMsg, or through SendEventMsg if it starts with "event". Numbers that cannot
 * be read surface as exceptions, and SendGMCmd turns them into tips. OnFrame opens the panel on F5
 * and keeps the saved battle tweaks applied in unpublished builds.
 */
using System.Globalization;

namespace Lantern.Game.Debug;

/// <summary>The developers' console. It knows a few commands itself; all others go to the server's shell.</summary>
public partial class ConsoleDebug : Component
{
    /// <summary>
    /// In a published build F5 works only with server ids from 1 to this one.
    /// </summary>
    private const int LastDevelopmentServer = 19999;
    /// <summary>
    /// Item types: the first is handed out by addPartner instead of zg, the second is left out by
    /// IsGiven.
    /// </summary>
    private const int PartnerItems = 8, UngivenItems = 11;

    /// <summary>A server is chosen, and its id is at most this.</summary>
    public static bool IsServerUpTo(int id) =>
        LoginServerManager.Exists && LoginPanel.loginServerInfo.serverId is var own and > 0 && own <= id;

    public static void SendGMCmd(string? msg)
    {
        if (string.IsNullOrEmpty(msg))
        {
            DisplayLanguage.Tip("输入GM指令", "Type a command.");
            return;
        }
        try
        {
            // Empty words are kept, so a double space adds a word and can make a pattern in Obey
            // miss. The whole text goes along for the server.
            Obey(msg, msg.Split(' '));
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Tips.CreateTipsText(error.Message);
        }
    }

    public static void SendMsg(string msg)
    {
        Log.Write(Log.Plain, "Send gm " + msg);
        RoleManager.Request(DebugEvents.CS_Shell_Command, msg);
    }

    /// <summary>Sends any request: "event#CS_Foo#3#abc".</summary>
    public static void SendEventMsg(string msg)
    {
        // The first piece is dropped. "event#CS_Foo" alone is valid and sends an empty list; a
        // line without "#" throws.
        if (msg.Split('#') is not [_, var name, .. var values]) throw new FormatException("event#NAME#VALUE#…");
        // A value that fits an int is sent as a number, the rest as text: 3 becomes an int,
        // 3000000000 stays a string.
        RoleManager.Request(name, [.. values.Select(value => int.TryParse(value, out var number) ? number : (object)value)]);
    }

    /// <summary>A full stack of every item, a million of both currencies and level 80.</summary>
    public static void TestAddGoods()
    {
        // Without an item table this loop is skipped, and currencies and level are still sent. Max
        // asks for one piece where the stack size is 0.
        foreach (var item in ConfigManager.Instance.GetAllItemDBNode()?.Where(IsGiven) ?? [])
            SendMsg(item.type == PartnerItems ? $"addPartner {item.id} 1" : $"zg {item.id} {Math.Max(item.maxStackCount, 1)}");
        SendMsg("zg 8888 1000000");
        SendMsg("zg 9999 1000000");
        SendMsg("lvl 80");
    }

    protected override void OnFrame()
    {
        var isUnpublished = !AppConfig.Instance.isPublish;
        if (Keys.Down("F5") && (isUnpublished || IsServerUpTo(LastDevelopmentServer))) UIManager.Instance.OpenPanel(ConsoleDebugPanel.Path);
        if (isUnpublished) ApplySavedTweaks();
    }

    private static void Obey(string msg, string[] words)
    {
        // Battle words win over the ones below and are used up here even when no fight is running.
        if (ObeyInBattle(words[0], words[1..])) return;
        var campaign = LevelSelectModelVo.Instance;
        // Patterns without ".." fit an exact number of words: "goods" is obeyed here, while "goods
        // 5" goes to the server.
        switch (words)
        {
            case ["goods"]:
                TestAddGoods();
                break;
            case ["piano"]:
                DispatchMethod.dispatchEvent(RhythmEvents.INPUT_SELECT_ADD);
                break;
            case ["pianoLost"]:
                DispatchMethod.dispatchEvent(RhythmEvents.DEVICE_DISCONNECT_ADD, true);
                break;
            case ["calls"]:
                Content.Make(Musictest.Template);
                break;
            case ["guide", var step]:
                var guides = ConfigManager.Instance.GetAllSystemGuideDBNode().Values;
                // Saves the guide whose list contains the step, or guide 0 if none does, together
                // with the step.
                GuideVo.Instance(0).SaveGuideData(
                    guides.FirstOrDefault(guide => guide.guideIdList.Contains(Whole(step)))?.id ?? 0, Whole(step));
                break;
            case ["heros"]:
                AddAllHeros();
                break;
            case ["soldiers"]:
                AddAllSoldiers();
                break;
            case ["test", .. var rest]:
                HangUpTest.Instance?.Obey(rest);
                break;
            case ["record"]:
                ServerPressueText.Instance.Begin();
                break;
            case ["record", "save"]:
                ServerPressueText.Instance.SaveFileJsonInfoData();
                DisplayLanguage.Tip("存好了：" + ServerPressueText.Path_Info, "Saved: " + ServerPressueText.Path_Info);
                break;
            case ["inlay"]:
                EqInlayModel.Toggle();
                break;
            case ["camp"]:
                CampViewModel.Toggle();
                break;
            case ["camp", var piece]:
                CampEuipModel.Open(Whole(piece));
                break;
            case ["disconnect"]:
                SocketClient.getInstance?.disConnect();
                break;
            case ["startFight", .. var place]:
                // With fewer than two numbers the command ends here and is not sent on.
                if (place is not [var chapter, var level, ..]) break;
                // The server is told of the level first, then the local selection is set, and only
                // then is the restart announced.
                SendMsg($"setMaxLevelID {Whole(chapter)} {Whole(level)} 0");
                campaign.setCurChapterId(Whole(chapter));
                campaign.setCurLevelId(Whole(level));
                DispatchMethod.dispatchEvent(BattleUiEvents.CC_ReStartFight);
                break;
            case ["setChapter", .. var chosen]:
                // A missing number throws and becomes a tip; one outside 1 to 9 is ignored
                // silently.
                if (Whole(chosen.FirstOrDefault()) is not (>= 1 and <= 9 and var number)) break;
                campaign.setCurChapterId(number);
                campaign.curPoint = 1;
                // Map ids follow the chapters: chapter 3 asks for startMapID + 3.
                RoleManager.Request(WorldEvents.CS_GoToMap, number + MainSceneModel.startMapID);
                break;
            default:
                // Tests the start of the whole text, case included, so "events" also lands here
                // and gets the format error as it has no "#".
                if (msg.StartsWith("event", StringComparison.Ordinal)) SendEventMsg(msg);
                else SendMsg(msg);
                break;
        }
    }

    public static void AddAllHeros() => AddUnits("hero", soldiers: false);
    public static void AddAllSoldiers() => AddUnits("soldier", soldiers: true);

    /// <summary>
    /// Sends one command per partner item whose soldier status matches the flag, so heroes and
    /// soldiers split the same item type between them.
    /// </summary>
    private static void AddUnits(string command, bool soldiers)
    {
        foreach (var item in ConfigManager.Instance.GetAllItemDBNode() ?? [])
            if (item.type == PartnerItems && SoulMasterVo.IsSoldier(item.id) == soldiers) SendMsg($"{command} {item.id}");
    }

    // Leaves out gifts that ask for a choice: a full stack would ask a hundred times.
    private static bool IsGiven(ItemDBNode item) =>
        item.type != UngivenItems && item.subType != (int)GoodsSubType.PartnerThreeChooseOne;

    /// <summary>
    /// A null becomes "", which throws a FormatException, so a missing argument is reported like a
    /// bad number. "1.5" throws too.
    /// </summary>
    private static int Whole(string? text) => int.Parse(text ?? "", CultureInfo.InvariantCulture);
    private static float Number(string? text) => float.Parse(text ?? "", CultureInfo.InvariantCulture);
}
