namespace Lantern.Game.Features.Guild;

/// <summary>Owns the guild window, sends what its screens raise, and files the replies.</summary>
public partial class FamilyModule : ModuleBase
{
    public const string TeamName = "FamilyModuleTeamName";

    private const int ErrorTexts = 550000, RefusedText = 610094, AcceptedText = 610095, InvitedText = 9992;

    private static FamilyVo Store => FamilyVo.Instance;
    private static PersonalInfo Me => PersonalShowVo.Instance.Info;
    private static DataEyeInfo Analytics => PersonalShowVo.Instance.m_DataEyeInfo;

    public override void addEvents()
    {
        Hear(GuildEvents.Family_MODEL_ADD, _ => UIManager.Instance.OpenPanel(UIConfig.FamilyCreateView));
        Hear(GuildEvents.Family_MODEL_REMOVE, _ =>
        {
            Store.isInGuildWarPanel = false;
            UIManager.Instance.ClosePanel(UIConfig.FamilyCreateView);
        });
        AddMembership();
        AddAdministration();
        AddPosts();
        AddWar();
    }

    public override void removeEvents() => DispatchMethod.removeEvent2(TeamName);

    public override void revert() => Store.Revert();

    /// <summary>Whether a reply reports success; else its code is shown.</summary>
    public static bool ReceiveMessages(List<object> reply)
    {
        if (reply is not [var first, ..]) return false;
        if (first is string || CommonTool.ToInt32(first) is not (not 0 and var code)) return true;
        Raise(RhythmEvents.SOUND_UI, UISoundType.Deficiency);
        reply.CreateTipsText(ErrorTexts + code);
        return false;
    }

    private static void Hear(string name, MethodDelgate handler) => DispatchMethod.registerEvent2(TeamName, name, handler);

    private static void Raise(string name, object? payload = null) => DispatchMethod.dispatchEvent(name, payload);

    private static int Int(object value) => CommonTool.ToInt32(value);

    private static string Text(object value) => CommonFunction.RemoveTerminate($"{value}");

    private static void Forward(string request, Action? before = null) => Hear(request, arguments =>
    {
        before?.Invoke();
        CommonFunction.SendMessage(request, request, arguments);
    });

    /// <summary>Hands a successful reply over, and then tells the screens.</summary>
    private static void OnReply(string reply, Action<List<object>>? take, params string[] news) => Hear(reply, payload =>
    {
        if (payload is not List<object> values || !ReceiveMessages(values)) return;
        take?.Invoke(values);
        foreach (var name in news) Raise(name);
    });

    private static void Serve(string request, string reply, Action<List<object>>? take, params string[] news)
    {
        Forward(request);
        OnReply(reply, take, news);
    }

    /// <summary>A request whose attempts and successes are counted.</summary>
    private static void Counted(string request, string reply, DataEyeReasonType reason, TriggerType attempt, Action<List<object>> take,
        params string[] news)
    {
        Forward(request, () => Analytics.Count(reason, attempt));
        OnReply(reply, take + (_ => Analytics.TriggerTimes(attempt + 1)), news);
    }

    private static void AddMembership()
    {
        Serve(GuildEvents.CS_Request_GuildList, GuildEvents.SC_Response_GuildList, reply =>
        {
            Store.GuildApplyList.Add(GuildRecord.ListOf<GuildInfo>(reply[0]));
            if (GuildRecord.Of<GuildRecord>(reply[2]).Values is [var id, var name, var master, var rank, var post])
                GuildScreens.Open<FamilyInvitePage>(new MailGuildInviteInfo(Int(id), name, Contenders.Name(master), Int(rank), Int(post)));
        }, GuildEvents.FamilyApplyCreateUI_UPDATE);
        Serve(GuildEvents.CS_Request_SearchGuildList, GuildEvents.SC_Response_SearchGuildList, reply =>
        {
            Store.GuildApplyList.Clear();
            Store.GuildApplyList.Add(GuildRecord.ListOf<GuildInfo>(reply[0]));
            Store.GuildApplyList.IsDone = true;
        }, GuildEvents.FamilyApplyCreateUI_UPDATE);
        Counted(GuildEvents.CS_Requset_CreateGuild, GuildEvents.SC_Response_CreateGuild, DataEyeReasonType.创建公会, TriggerType.创建公会次数,
            reply => Enter(Int(reply[1])), GuildEvents.DestroyFamilyCreatePage);
        Serve(GuildEvents.CS_Request_ApplyForMembership, GuildEvents.SC_Response_ApplyForMembership,
            reply => MarkApplication(reply[1], reply[2]));
        Serve(GuildEvents.CS_Requset_ApplyList, GuildEvents.SC_Response_ApplyList,
            reply => Store.ApplyList.Add([.. GuildRecord.Of<GuildRecord>(reply[1]).Values
            .Chunk(3).Where(entry => entry.Length == 3).Select(entry => new GuildApplyInfo(Int(entry[0]), Int(entry[1]), entry[2]))]),
            GuildEvents.FamilyInfoPage_UI_UPDATE);
        Serve(GuildEvents.CS_Request_Approval, GuildEvents.SC_Response_Approval, OnApproval, GuildEvents.FamilyInfoPage_UI_UPDATE);
        Serve(GuildEvents.CS_Request_Exit, GuildEvents.SC_Response_Exit, _ => Quit());
        Forward(GuildEvents.CS_Request_Kickedout, () => Analytics.SetReason(DataEyeReasonType.公会踢人));
        OnReply(GuildEvents.SC_Response_Kickedout, reply =>
        {
            if (CommonFunction.IsMyId(Int(reply[1]))) Quit();
            else RefreshPosts();
        }, GuildEvents.FamilyKickOutPagefdgfdhg, GuildEvents.FamilyMemberButtonDESTROY);

        // After a refusal the server names the guild that the player was in before.
        Serve(GuildEvents.CS_Request_InviteToGuild, GuildEvents.SC_Response_InviteToGuild, reply =>
        {
            if (Int(reply[1]) != Me.FamilyId) Enter(Int(reply[1]));
        }, GuildEvents.FamilyInvitePageDESTROY);
    }

    private static void AddAdministration()
    {
        const string info = GuildEvents.FamilyInfoPage_UI_UPDATE;
        Serve(GuildEvents.CS_Requset_GuildData, GuildEvents.SC_Response_GuildData, reply =>
        {
            var guild = Store.m_familyInfo = FamilyInfo.Resolve($"{reply[1]}");
            (Me.FacName, Me.guildflagid) = (guild.Name, guild.Flag);
            Store.ApplyList.Restart();
        }, info);
        Serve(GuildEvents.CS_Request_GuildMemberList, GuildEvents.SC_Response_GuildMemberList,
            reply => Store.GuildMemberInfoList.Add(GuildRecord.ListOf<GuildMemberInfo>(reply[1])), GuildEvents.FamilyMembersPageUI_UPDATE);
        Serve(GuildEvents.CS_Request_GuildMemberMessage, GuildEvents.SC_Response_GuildMemberMessage,
            reply => GuildScreens.Open<FamilyPersonalInfo>(GuildRecord.Of<GuildPeraonslInfo>(reply[1])));
        Serve(GuildEvents.CS_Request_DynamicList, GuildEvents.SC_Response_DynamicList,
            reply => Store.GuildDynamicInfoList.Add(GuildRecord.ListOf<GuildDynamicInfo>(reply[1])), GuildEvents.FamilyDynamicPage1);
        Serve(GuildEvents.CS_Request_ModifyNotice, GuildEvents.SC_Response_ModifyNotice,
            reply => Store.m_familyInfo.Notice = Text(reply[1]), info, GuildEvents.FamilyReNoticePageDESTROY);
        Counted(GuildEvents.CS_Request_ModifyGuildName, GuildEvents.SC_Response_ModifyGuildName, DataEyeReasonType.修改公会名称,
            TriggerType.修改公会名称次数,
            reply => Me.FacName = Store.m_familyInfo.Name = Text(reply[1]), info, GuildEvents.FamilyReNamePageDESTROY);
        Counted(GuildEvents.CS_Request_ModifyIcon, GuildEvents.SC_Response_ModifyIcon, DataEyeReasonType.修改公会旗帜, TriggerType.修改公会旗帜次数,
            reply => Me.guildflagid = Store.m_familyInfo.Flag = Int(reply[1]), info, FamilyChooseFlag.DESTROY);
        Counted(GuildEvents.CS_Request_Upgrade, GuildEvents.SC_Response_Upgrade, DataEyeReasonType.升级公会, TriggerType.升级公会次数,
            _ => Raise(GuildEvents.CS_Requset_GuildData, 0), GuildEvents.FamilyUpgradeDESTROY);
        Serve(GuildEvents.CS_Request_OpenSacrifice, GuildEvents.SC_Response_OpenSacrifice,
            reply => Store.GuildDevelopTypeList =
                GuildRecord.Of<GuildRecord>(reply[1]).Values.ConvertAll(Int), GuildEvents.FamilyDevelopPageUI_UPDATE);
        Counted(GuildEvents.CS_Request_Sacrifice, GuildEvents.SC_Response_Sacrifice, DataEyeReasonType.公会祭祀, TriggerType.公会祭祀次数, reply =>
        {
            var (kind, count) = (Int(reply[1]), Int(reply[2]));
            if (kind <= Store.GuildDevelopTypeList.Count) Store.GuildDevelopTypeList[kind - 1] = count;
            Raise(GuildEvents.FamilyDevelopPageUI_GoBack, (kind, count));
        }, GuildEvents.FamilyDevelopPageUI_UPDATE);
    }

    private static void AddPosts()
    {
        Hear(GuildEvents.CS_Request_Relation, post => Store.RelationLightId = post as int? ?? 0);
        Serve(GuildEvents.CS_Request_Relation, GuildEvents.SC_Response_Relation,
            reply => Store.m_GuildRelate = new GuildRelate(Int(reply[1]), GuildRecord.ListOf<GuildRelation>(reply[2])),
            GuildEvents.FamilyRelationPageCreateUPdata, GuildEvents.FamilyMemberButtonDESTROY);
        Serve(GuildEvents.CS_Requset_GuildQuickLookData, GuildEvents.SC_Response_GuildQuickLookData,
            reply => Raise(GuildEvents.FamilyRelationPageUPdataLoopPool, GuildRecord.ListOf<GuildRelation>(reply[1])));
        Serve(GuildEvents.CS_Request_PositionList, GuildEvents.SC_Response_PositionList,
            reply => Store.GuildBuyTypeList[Int(reply[3])] =
                GuildRecord.ListOf<GuildRelation>(reply[1]), GuildEvents.FamilyBuyPanel_UI_UPDATE);
        Forward(GuildEvents.CS_Request_PromotionDemoted, () => Analytics.SetReason(DataEyeReasonType.公会跳槽购买));
        OnReply(GuildEvents.SC_Response_PromotionDemoted, reply =>
        {
            Store.RelationLightId = Int(reply[2]);
            RefreshPosts();
        }, GuildEvents.FamilyBuyPanelQuit);
        Serve(GuildEvents.CS_Request_GuildAllMemberMessage, GuildEvents.SC_Response_GuildAllMemberMessage, TakeCandidates,
            GuildEvents.FamilyCustomersUpdate);
        Serve(GuildEvents.CS_Request_GuildAllFriendMessage, GuildEvents.SC_Response_GuildAllFriendMessage, TakeCandidates,
            GuildEvents.FamilyCustomersUpdate);
        Serve(GuildEvents.CS_Request_Invite, GuildEvents.SC_Response_Invite, reply =>
        {
            reply.CreateTipsText(InvitedText);
            Store.m_GuildCustomersInfo.Find(candidate => candidate.sId == Int(reply[2]))?.WasInvited = true;
            RefreshPosts();
        }, GuildEvents.FamilyCustomersUpdate);
    }

    private static void TakeCandidates(List<object> reply) => Store.m_GuildCustomersInfo =
        [.. GuildRecord.ListOf<GuildCustomersInfo>(reply[1])
            .OrderByDescending(candidate => candidate.lvl).ThenBy(candidate => candidate.position)];

    private static void RefreshPosts()
    {
        Raise(GuildEvents.CS_Requset_GuildData, Me.FamilyId);
        Raise(GuildEvents.CS_Request_Relation, Store.RelationLightId);
    }

    private static void MarkApplication(object guildId, object isWaiting)
    {
        Store.GuildApplyList.Items.Find(guild => guild.ID == Int(guildId))?.IsApply = Int(isWaiting) == 0;
        Raise(GuildEvents.FamilyApplyCreateUI_UPDATE);
    }

    private static void OnApproval(List<object> reply)
    {
        var (applicant, accepted) = (Int(reply[1]), Int(reply[2]) == 1);
        Store.ApplyList.Remove(applicant);
        if (!CommonFunction.IsMyId(applicant))
        {
            if (accepted) Raise(GuildEvents.CS_Requset_GuildData, Me.FamilyId);
            return;
        }
        reply.CreateTipsText(accepted ? AcceptedText : RefusedText);
        if (accepted) Enter(Int(reply[3]));
        else MarkApplication(reply[3], 0);
    }

    private static void Enter(int guildId)
    {
        PersonalShowVo.Instance.SetGuildId(guildId);
        Raise(GuildEvents.CS_Requset_GuildData, guildId);
        Raise(GuildEvents.FamilyCreateEnter);
    }

    private static void Quit()
    {
        PersonalShowVo.Instance.SetGuildId(0);
        Store.Revert();
        Raise(GuildEvents.FamilyCreatePanelQuit);
    }
}
