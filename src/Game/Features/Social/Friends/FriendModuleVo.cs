namespace Lantern.Game.Features.Social;

/// <summary>Somebody on the blacklist.</summary>
public record BlackListInfo(int roleSID, string name, bool onLine);

/// <summary>What the last replies said of friends, applications, suggestions and the blacklist.</summary>
[Lasts(One.Login)]
public class FriendModuleVo : Singleton<FriendModuleVo>
{
    public const string NoStamp = "0";

    private const string SeenKey = "ApplyCount";

    public readonly Dictionary<FriendType, Dictionary<int, FriendAllInfo>> List =
        new() { [FriendType.ADD] = [], [FriendType.APPLY] = [], [FriendType.FRIEND] = [] };

    /// <summary>The players whose chat lines are hidden, by role id.</summary>
    public readonly Dictionary<int, BlackListInfo> blacklist = [];

    /// <summary>The stamp of the last friend list; a gift is given once for each stamp.</summary>
    public string FriendTime = NoStamp;

    /// <summary>False while the replies to "apply to all" come in.</summary>
    public bool passTips = true;

    public bool isApplyRed, isPressendRed;

    /// <summary>The buttons on the next player card: 0 those for the chat, 1 to 3 for the three lists; ranking boards use 3, too.</summary>
    public int Type;

    public Dictionary<int, FriendAllInfo> Getdic(FriendType type) => List[type];

    public bool CheckIsFriend(int id) => List[FriendType.FRIEND].ContainsKey(id);

    /// <summary>Adds or replaces rows; the others stay.</summary>
    public void ReSetList(string text, FriendType type)
    {
        foreach (var row in ReplyTable.Read(text).RowsAs<FriendAllInfo>()) List[type][row.roleSID] = row;
    }

    /// <summary>Reads "{[12]=1,[34]=1}".</summary>
    public void RemoveListItem(string text, FriendType type)
    {
        foreach (var entry in text.Split(',')) List[type].Remove(ColumnText.IntOrZero(entry.Split('=')[0].Trim('{', '[', ']')));
    }

    public void SetdataFriendDic(Reply reply)
    {
        if (reply.Count < 3) return;
        FriendTime = reply.Text(1);
        ReSetList(reply.Text(2), FriendType.FRIEND);
        isPressendRed = List[FriendType.FRIEND].Values.Any(friend => friend.receive == "1");
    }

    /// <summary>What has changed since the last list, and who is gone.</summary>
    public void SetdataFriendDic2(Reply reply)
    {
        if (reply.Count < 3) return;
        FriendTime = reply.Text(1);
        ReSetList(reply.Text(2), FriendType.FRIEND);
        RemoveListItem(reply.Text(3), FriendType.FRIEND);
    }

    public void SetdataApplyDic(Reply reply)
    {
        ReSetList(reply.Text(1), FriendType.APPLY);
        if (LocalDateManager.GetIntById(SeenKey) < List[FriendType.APPLY].Count) SetIconFlag();
    }

    /// <summary>Somebody has applied.</summary>
    public void SetIconFlag()
    {
        isApplyRed = true;
        DispatchMethod.dispatchEvent(FriendPanel.FRIENDREDDOT);
    }

    /// <summary>A friend has sent something.</summary>
    public void SetIconFlag2()
    {
        isPressendRed = true;
        DispatchMethod.dispatchEvent(FriendPanel.FRIENDPRENTREDDOT);
    }

    public void ClearFriendAdd() => List[FriendType.ADD].Clear();

    public void SetdataAddDic(Reply reply)
    {
        ClearFriendAdd();
        ReSetList(reply.Text(1), FriendType.ADD);
    }

    /// <summary>An application is answered; 0 stands for all.</summary>
    public void UpdataApplyList(int id)
    {
        if (id == 0) List[FriendType.APPLY].Clear();
        else List[FriendType.APPLY].Remove(id);
        SeeApplications();
    }

    public void SeeApplications()
    {
        isApplyRed = false;
        LocalDateManager.SetIntById(SeenKey, List[FriendType.APPLY].Count);
    }

    public void DonatePhyRetInfo(Reply reply) => Named(reply).ForEach(friend => friend.offer = FriendTime);

    public void ReceivePhyInfo(Reply reply)
    {
        Named(reply).ForEach(friend => friend.receive = FriendTime);
        isPressendRed = false;
    }

    public void UpdataBlackList(Reply reply)
    {
        blacklist.Clear();
        foreach (var row in reply.Table(1).RowsAs<FriendAllInfo>()) blacklist[row.roleSID] = new(row.roleSID, row.name, row.IsOnlist);
    }

    public void UpdataBlackList2(Reply reply)
    {
        if (reply.Int(2) == 1) blacklist[reply.Int(1)] = new(reply.Int(1), reply.Text(3), onLine: true);
        else blacklist.Remove(reply.Int(1));
    }

    public List<BlackListInfo> GetBlackList() => [.. blacklist.Values];

    public override void Revert()
    {
        base.Revert();
        SeeApplications();
    }

    private List<FriendAllInfo> Named(Reply reply) => [.. reply.Text(1).Trim('{', '}').Split(',')
        .Select(id => List[FriendType.FRIEND].GetValueOrDefault(ColumnText.IntOrZero(id))).OfType<FriendAllInfo>()];
}
