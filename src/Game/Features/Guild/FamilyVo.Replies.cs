namespace Lantern.Game.Features.Guild;

// Reads the server's answers. The module passes on only those that report success.
public partial class FamilyVo
{
    public void ReSolveFamilyInfo(Reply reply)
    {
        var season = m_familyInfo.time1;
        m_familyInfo.Resolve(reply.Text(1));

        // With a new season, the list of the last season is out of date.
        if (m_familyInfo.time1 != season) m_GuildHistroyInfoList.Clear();
    }

    /// <summary>A guild that is in the list already stays as it is.</summary>
    public void ReSolveGuildApplyList(Reply reply)
    {
        foreach (var guild in reply.Table(0).RowsAs<GuildInfo>()) GuildApplyList.TryAdd(guild.ID, guild);
    }

    public void ReSolveFamilyMemberInfoList(Reply reply)
    {
        isDoneFamilyMemberInfoList = reply.Int(2) == 0;
        foreach (var member in reply.Table(1).RowsAs<GuildMemberInfo>()) GuildMemberInfoList[member.Id] = member;
    }

    public void ReSolveApplyList(Reply reply)
    {
        isDoneApplyList = reply.Int(2) == 0;
        m_familyInfo.ResolveApplyList(reply.Table(1).Values, areFirst: reply.Int(3) > 0);
    }

    public void ReSolveGuildDynamicInfoList(Reply reply)
    {
        isDoneDynamic = reply.Int(2) == 0;
        foreach (var line in reply.Table(1).RowsAs<GuildDynamicInfo>())
        {
            line.Resovle();
            GuildDynamicInfoList[line.id] = line;
        }
    }

    public void ReSolveGuildRelation(Reply reply)
    {
        m_GuildRelate.Resolve(reply.Int(1), reply.Table(2).RowsAs<GuildRelation>(), RelationLightId);
        if (m_GuildRelate.mine is { } centre) (CentrePostion, CentrePostionId) = (centre.position, centre.positionID);
        if (ImmediateBossInfo.GetLight(m_GuildRelate) is not { } sought) return;
        RelationLightPostion = sought.position;
        if (sought.IsOwn) myFirstPostionId = sought.positionID;
        if (CentrePostion == 1) (CentrePostionId, isAllorOn) = (myFirstPostionId, true);
    }

    public void ReSolveImmediateBoss() => m_ImmediateBossInfo.Resolve(m_GuildRelate);

    public void ReSolveFirstImmediateBoss() => m_FirstImmediateBossInfo.Resolve(m_GuildRelate);

    public void ReSolveGuildRelateList(Reply reply)
    {
        m_GuildRelateList.Clear();
        m_GuildRelateList.AddRange(reply.Table(1).RowsAs<GuildRelation>());
        GuildScreens.Raise(GuildEvents.FamilyRelationPagePitchOn, reply.Int(2));
    }

    /// <summary>The vacancies of one rank.</summary>
    public void ReSolveGuildBuyTypeList(Reply reply) =>
        GuildBuyTypeList[(GuildBuyType)reply.Int(3)] = reply.Table(1).RowsAs<GuildBuyinfo>();

    /// <summary>The vacancies of all ranks, each filed under its own.</summary>
    public void ReSlveGuildJump(Reply reply)
    {
        GuildBuyTypeList.Clear();
        foreach (var rank in reply.Table(1).RowsAs<GuildBuyinfo>().GroupBy(post => post.type)) GuildBuyTypeList[rank.Key] = [.. rank];
    }

    public void ReSolveGuildPeraonslInfo(Reply reply) => m_GuildPeraonslInfo = reply.Table(1).As<GuildPeraonslInfo>();

    public void ReSolveGuildCustomersInfo(Reply reply, GuildCustomersInfoType type)
    {
        m_GuildCustomersInfo[type] = [];
        foreach (var row in reply.Table(1).Rows)
        {
            var candidate = type == GuildCustomersInfoType.Friend
                ? GuildCustomersInfo.ResolveFriend(row) : GuildCustomersInfo.ResolveGuildMenber(row);
            m_GuildCustomersInfo[type][candidate.sId] = candidate;
        }
    }

    /// <summary>An invitation went out.</summary>
    public void ReSolveGuildCustomersInfo2(Reply reply) =>
        m_GuildCustomersInfo.GetValueOrDefault(m_GuildCustomersInfoType)?.GetValueOrDefault(reply.Int(2))?.WasInvited = true;

    public void ReSolveGuildDevelopTypeList(Reply reply)
    {
        foreach (var (place, count) in reply.Table(1).Numbers.Index()) GuildDevelopTypeList[(GuildDevelopType)(place + 1)] = count;
    }

    public void ReSolveGuildDevelopTypeList2(Reply reply)
    {
        var kind = (GuildDevelopType)reply.Int(1);
        if (GuildDevelopTypeList.ContainsKey(kind)) GuildDevelopTypeList[kind] = reply.Int(2);
    }

    public void ReSolveGuildWarInfo(Reply reply) => m_GuildWarInfo = reply.Table(1).As<GuildWarInfo>();

    public void ReSolveGuildReward(Reply reply) =>
        m_GuildReward = GuildReward.Resolve(reply.Table(1).Rows.ConvertAll(line => line.Values));

    public void ReSolveFamilyBattleResultInfo(Reply reply) => m_FamilyBattleResultInfo = FamilyBattleResultInfo.ReSolve(reply);

    public void ReSolveGuildWinInfoList(Reply reply)
    {
        GuildWinInfoList.Clear();
        foreach (var line in reply.Table(1).RowsAs<FamilyWinInfo>())
        {
            GuildWinInfoList.Add(line);
            line.rank = GuildWinInfoList.Count;
        }
    }

    public void ReSolveGuildHistroyInfoList(Reply reply)
    {
        m_GuildHistroyInfoList.Clear();
        foreach (var line in reply.Table(1).RowsAs<GuildHistroyInfo>())
        {
            m_GuildHistroyInfoList.Add(line);
            line.rank = m_GuildHistroyInfoList.Count;
        }
    }

    public void ReSolveGuildWarListInfoList(Reply reply)
    {
        AskedSeats = reply.Int(2);
        GuildWarListInfoList.Clear();
        foreach (var seat in reply.Table(1).RowsAs<GuildWarListInfo>()) GuildWarListInfoList[seat.type] = seat;
    }

    /// <summary>Reads the members whom the captain can invite.</summary>
    public void ReSolveGuildWarAllItemListType1(Reply reply) =>
        File(GuildWarAllItemType.OnLine, reply.Table(1).Rows.ConvertAll(GuildWarAllItem.ResolveOnLine));

    /// <summary>Reads the player's invitations into other teams.</summary>
    public void ReSolveGuildWarAllItemListType2(Reply reply) =>
        File(GuildWarAllItemType.Invite, reply.Table(1).Rows.ConvertAll(GuildWarAllItem.ResolveInvite));

    /// <summary>Reads who has fought, and how often. No answer brings this list, only the bench.</summary>
    public void ReSolveGuildWarAllItemListType3(string list) =>
        File(GuildWarAllItemType.Participate, ReplyTable.Read(list).Rows.ConvertAll(GuildWarAllItem.ResolveParticipate));

    public void RemoveGuildWarAllItemList(int key, GuildWarAllItemType type) => GuildWarAllItemList.GetValueOrDefault(type)?.Remove(key);

    public void RemoveApplyList(int index) => m_familyInfo.ApplyList.Remove(index);

    public void RemoveGuildMemberInfoList(int index) => GuildMemberInfoList.Remove(index);

    /// <summary>An application went out or was withdrawn.</summary>
    public void UptadeGuildApplyList(Reply reply) => GuildApplyList.GetValueOrDefault(reply.Int(1))?.IsApply = reply.Int(2) == 0;

    /// <summary>A guild said no: the player may apply again.</summary>
    public void IsDefeatToJoinFamily(Reply reply) => GuildApplyList.GetValueOrDefault(reply.Int(3))?.IsApply = true;

    public void SetGetfamilyInfoFlag(int index) => m_familyInfo.Flag = index;

    public void SetGetfamilyInfoName(string name) => m_familyInfo.Name = name;

    public void SetGetfamilyInfoNotice(string notice) => m_familyInfo.Notice = notice;

    public void SetGetfamilyInfoLevel(int level)
    {
        m_familyInfo.Level = level;
        m_familyInfo.RefreshCurren2();
    }

    private void File(GuildWarAllItemType type, List<GuildWarAllItem> entries)
    {
        GuildWarAllItemList[type] = [];
        foreach (var entry in entries) GuildWarAllItemList[type][entry.Key] = entry;
    }
}
