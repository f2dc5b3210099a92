using System.Text.Json;

namespace Lantern.Game.Debug;

/// <summary>One file of a recording.</summary>
public sealed record ProtocolJsonDataString(List<string> jsonDatas);

/// <summary>
/// Records this client's requests in one file, and the answers in between in another of equal length. Robots of the load test replay them.
/// The console's "record" begins, "record save" writes the files.
/// </summary>
public sealed class ServerPressueText : Singleton<ServerPressueText>
{
    public const string jsonInfoFileName = "jsonData.json", jsonEventFileName = "jsonDataEvent.json";

    /// <summary>Fill a place in one file where the other has an entry.</summary>
    public const string m_NoData = "N_D", m_NoWaitEvent = "N_W_E";

    private const float ReplaySeconds = 1;

    // Not recorded, as they carry names and passwords.
    private const string LoginRequests = "CD_";

    public static readonly List<string> m_DataList = [], m_WaitList = [];

    // A missing file is reported once, not by each of a thousand robots.
    private static readonly HashSet<string> Missing = [];

    // The requests that have not been answered yet.
    private readonly List<string> _open = [];

    /// <summary>Where the recordings lie.</summary>
    public static string Path_Info => Path.Combine(Folders.Kept, "ServerPressueTest");

    /// <summary>Nothing is recorded before the player's chapters have come.</summary>
    public bool isStartRecord { get; private set; }

    public void Begin()
    {
        if (isStartRecord) return;
        DispatchMethod.registerEvent(CampaignEvents.SC_GETCHAPTERDATARET, OnChapters);
        RoleManager.Request(MainCityEvents.CS_GetChapterData);
    }

    public void PushData(string request, IReadOnlyList<object?> values)
    {
        if (!isStartRecord || request.StartsWith(LoginRequests, StringComparison.Ordinal)) return;
        _open.Add(request);
        m_DataList.Add(JsonSerializer.Serialize<List<object?>>([request, .. values]));
        m_WaitList.Add(m_NoWaitEvent);
    }

    /// <summary>Notes the answer to a request. Other messages are left out, as a robot would wait for them in vain.</summary>
    public void AddWaitEvent(string reply)
    {
        var asked = reply.Replace("SC_", "CS_");
        var answered = _open.FindIndex(request => asked.StartsWith(request, StringComparison.Ordinal));
        if (!isStartRecord || answered < 0) return;
        _open.RemoveAt(answered);
        m_DataList.Add(m_NoData);
        m_WaitList.Add(reply);
    }

    public void SaveFileJsonInfoData()
    {
        Directory.CreateDirectory(Path_Info);
        Missing.Clear();
        Save(jsonInfoFileName, m_DataList);
        Save(jsonEventFileName, m_WaitList);

        static void Save(string file, List<string> entries) =>
            File.WriteAllText(Path.Combine(Path_Info, file), JsonSerializer.Serialize(new ProtocolJsonDataString(entries)));
    }

    /// <summary>The entries of a recorded file; none, and a tip, when it is missing or no recording.</summary>
    public static List<string> ReadFile(string name)
    {
        var path = Path.Combine(Path_Info, Path.GetFileName(name == "" ? jsonInfoFileName : name));
        try
        {
            return JsonSerializer.Deserialize<ProtocolJsonDataString>(File.ReadAllText(path))?.jsonDatas ?? [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            if (Missing.Add(path)) DisplayLanguage.Tip("文件不存在:" + path, "No recording: " + path);
            return [];
        }
    }

    /// <summary>Has the robot send the requests of a recording in its own name, all together after a moment.</summary>
    public static void dispathMethod(PressueRobot robot, List<string> entries)
    {
        foreach (var entry in entries.Where(entry => entry != m_NoData))
        {
            if (Read(entry) is not [string request, int or long, .. var values]) return;
            robot.registerDelayFunc(ReplaySeconds, () => robot.Send(request, [.. values]));
        }
    }

    private static List<object>? Read(string entry)
    {
        try
        {
            return Value(JsonDocument.Parse(entry).RootElement) as List<object>;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static object Value(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.Array => json.EnumerateArray().Select(Value).ToList(),
        JsonValueKind.True or JsonValueKind.False => json.GetBoolean(),
        JsonValueKind.Number when json.TryGetInt32(out var whole) => whole,
        JsonValueKind.Number when json.TryGetInt64(out var large) => large,
        JsonValueKind.Number => json.GetDouble(),
        _ => json.ToString(),
    };

    private void OnChapters(object? _)
    {
        DispatchMethod.removeEvent(CampaignEvents.SC_GETCHAPTERDATARET, OnChapters);
        isStartRecord = true;
        DispatchMethod.Requested.Add(sent => PushData(sent.Name, sent.Values));
        SocketMsgList.Received.Add(AddWaitEvent);
    }
}
