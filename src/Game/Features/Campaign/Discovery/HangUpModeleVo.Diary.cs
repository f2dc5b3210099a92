using ServerTable = System.Collections.Generic.Dictionary<object, object>;

namespace Lantern.Game.Features.Campaign;

// The server sends the whole diary when the party sets out. Each line and reward counts once the server's clock reaches its time.
public partial class HangUpModeleVo
{
    private const int SecondsPerLine = 5;

    public readonly DisCoveryRewardInfo DisCoveryReward = new();

    /// <summary>The diary as the server has sent it.</summary>
    public string OriginalEventScript = "";

    /// <summary>All lines, also those that are not due yet.</summary>
    public readonly List<EventScriptItemInfo> EventScriptItemUUID = [];

    /// <summary>
    /// The lines that are due, then one that says whether the party is away or back. Only to be read while there is a party.
    /// </summary>
    public List<EventScriptItemInfo> GetEventQueue =>
        [.. EventScriptItemUUID.TakeWhile(line => line.StartTime <= SystemTime.Seconds), EventScriptItemInfo.Status(DisConveyMap!)];

    /// <summary>What has been found by now, without the money, by item.</summary>
    public readonly OrderedDictionary<int, DisCoveryRewerdItemInfo> DisCoveryRewerdItemUUID = [];

    public List<int> GetRewerdQueue
    {
        get
        {
            DisCoveryRewerdItemUUID.Clear();
            foreach (var item in DisCoveryReward.GetReward)
                DisCoveryRewerdItemUUID[item.id] = new DisCoveryRewerdItemInfo(item.id, item.num);
            return [.. DisCoveryRewerdItemUUID.Keys];
        }
    }

    /// <summary>Reads a diary: steps with their "time", their "dialogScriptList" and tables of "itemID" and "count".</summary>
    public void DiscoveryDoneReward(string script)
    {
        OriginalEventScript = script;
        EventScriptItemUUID.Clear();
        DisCoveryReward.Clear();
        var steps = CSerialize.Decode(script, true, true).Values.OfType<ServerTable>().Take(1)
            .SelectMany(top => top.Values.OfType<ServerTable>().Take(1)).SelectMany(list => list.Values.OfType<ServerTable>());
        foreach (var step in steps) ReadStep(step);
        DispatchMethod.dispatchEvent(HangUpModule.UI_EventScript);
    }

    private void ReadStep(ServerTable step)
    {
        var time = Number(step, "time") - SecondsPerLine;
        var isAlone = BattleQueueVo.Instance.DiscoveryListDate.Count == 1;
        foreach (var id in $"{step.GetValueOrDefault("dialogScriptList")}".Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            time += SecondsPerLine;
            if (ConfigManager.Instance.getEventScriptDBNodeByItem(ColumnText.IntOrZero(id)) is { } row)
                EventScriptItemUUID.Add(EventScriptItemInfo.Line(row, time, isAlone));
        }

        var rewards =
            step.Values.OfType<ServerTable>().Select(item => new ItemInfo(Number(item, "itemID"), Number(item, "count"))).ToList();
        if (rewards.Count > 0) EventScriptItemUUID.Add(EventScriptItemInfo.ResolveReward(rewards, time));
        DisCoveryReward.AddReward(time, rewards);

        static int Number(ServerTable table, string key) => LevelChapterInfo.Number(table.GetValueOrDefault(key));
    }
}
