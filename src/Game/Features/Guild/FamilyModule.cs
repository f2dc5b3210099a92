namespace Lantern.Game.Features.Guild;

/// <summary>Owns the guild window, sends what its screens raise, and files the replies.</summary>
public partial class FamilyModule : ModuleBase
{
    public const string TeamName = "FamilyModuleTeamName";

    private const int ErrorTexts = 550000, RefusedText = 610094, AcceptedText = 610095, InvitedText = 9992;
    private const int NoSuchPostText = 550035, NoSuchPost = 35, AskedText = 610092, OfferedText = 610093, Ranks = 5;

    private static FamilyVo Store => FamilyVo.Instance;
    private static PersonalInfo Me => PersonalShowVo.Instance.Info;
    private static DataEyeInfo Analytics => PersonalShowVo.Instance.m_DataEyeInfo;

    protected override string Group => TeamName;

    public override void addEvents()
    {
        Listen(GuildEvents.Family_MODEL_ADD, _ => UIManager.Instance.OpenPanel(UIConfig.FamilyCreateView));
        Listen(GuildEvents.Family_MODEL_REMOVE, _ =>
        {
            Store.isInGuildWarPanel = false;
            UIManager.Instance.ClosePanel(UIConfig.FamilyCreateView);
        });
        AddMembership();
        AddAdministration();
        AddPosts();
        AddWar();
    }

    public override void revert() => Store.Revert();

    public override void dispose()
    {
        base.dispose();
        UIManager.Instance.ClosePanel(UIConfig.FamilyCreateView);
    }

    /// <summary>Whether a reply reports success; else its code is shown.</summary>
    public static bool ReceiveMessages(Reply reply)
    {
        if (reply[0] is string || reply.Int(0) == 0) return true;
        Raise(RhythmEvents.SOUND_UI, UISoundType.Deficiency);
        reply.CreateTipsText(ErrorTexts + reply.Int(0));
        return false;
    }

    protected override bool Accepts(string name, Reply reply)
    {
        MyDebug.Print(reply.Values, name);
        return ReceiveMessages(reply);
    }

    private static void Raise(string name, object? payload = null) => DispatchMethod.dispatchEvent(name, payload);

    /// <summary>A request whose attempts and successes are counted.</summary>
    private void Counted(string request, string reply, DataEyeReasonType reason, TriggerType attempt, Action<Reply> take,
        params string[] then) =>
        Serve(request, reply, take + (_ => Analytics.TriggerTimes(attempt + 1)), before: _ => Analytics.Count(reason, attempt), then);

    private void AddMembership()
    {
        Serve(GuildEvents.CS_Request_GuildList, GuildEvents.SC_Response_GuildList,
            reply => Store.GuildApplyList.Add(reply.Int(1) == 0 ? [] : reply.Table(0).RowsAs<GuildInfo>()),
            then: GuildEvents.FamilyApplyCreateUI_UPDATE);
        Serve(GuildEvents.CS_Request_SearchGuildList, GuildEvents.SC_Response_SearchGuildList, reply =>
        {
            Store.GuildApplyList.Clear();
            Store.GuildApplyList.Add(reply.Table(0).RowsAs<GuildInfo>());
            Store.GuildApplyList.IsDone = true;
        }, then: GuildEvents.FamilyApplyCreateUI_UPDATE);
        Counted(GuildEvents.CS_Requset_CreateGuild, GuildEvents.SC_Response_CreateGuild, DataEyeReasonType.创建公会, TriggerType.创建公会次数,
            reply => Enter(reply.Int(1)), GuildEvents.DestroyFamilyCreatePage);
        Serve(GuildEvents.CS_Request_ApplyForMembership, GuildEvents.SC_Response_ApplyForMembership,
            reply => MarkApplication(reply.Int(1), reply.Int(2) != 0));
        Serve(GuildEvents.CS_Requset_ApplyList, GuildEvents.SC_Response_ApplyList,
            reply => Store.ApplyList.Add([.. reply.Table(1).Values.Chunk(3).Where(entry => entry.Length == 3)
                .Select(entry => new GuildApplyInfo(ColumnText.IntOrZero(entry[0]), ColumnText.IntOrZero(entry[1]), entry[2]))]),
            then: GuildEvents.FamilyInfoPage_UI_UPDATE);
        Serve(GuildEvents.CS_Request_Approval, GuildEvents.SC_Response_Approval, OnApproval, then: GuildEvents.FamilyInfoPage_UI_UPDATE);
        Serve(GuildEvents.CS_Request_Exit, GuildEvents.SC_Response_Exit, _ => Quit());
        Forward(GuildEvents.CS_Request_Kickedout, _ => Analytics.SetReason(DataEyeReasonType.公会踢人));
        OnReply(GuildEvents.SC_Response_Kickedout, reply =>
        {
            if (CommonFunction.IsMyId(reply.Int(1)))
            {
                Quit();
                return;
            }
            Store.GuildMemberInfoList.Remove(reply.Int(1));
            Raise(GuildEvents.FamilyMembersPageUI_UPDATE);
            RefreshPosts();
        }, then: [GuildEvents.FamilyKickOutPagefdgfdhg, GuildEvents.FamilyMemberButtonDESTROY]);

        // After a refusal the server names the guild that the player was in before.
        Serve(GuildEvents.CS_Request_InviteToGuild, GuildEvents.SC_Response_InviteToGuild, reply =>
        {
            if (reply.Int(1) != Me.FamilyId) Enter(reply.Int(1));
        }, then: GuildEvents.FamilyInvitePageDESTROY);
    }

    private void AddAdministration()
    {
        const string info = GuildEvents.FamilyInfoPage_UI_UPDATE;
        Serve(GuildEvents.CS_Requset_GuildData, GuildEvents.SC_Response_GuildData, reply =>
        {
            var guild = Store.m_familyInfo = FamilyInfo.Resolve(reply.Text(1));
            (Me.FacName, Me.guildflagid) = (guild.Name, guild.Flag);
        }, then: info);
        Serve(GuildEvents.CS_Request_GuildMemberList, GuildEvents.SC_Response_GuildMemberList,
            reply => Store.GuildMemberInfoList.Add(reply.Table(1).RowsAs<GuildMemberInfo>()), then: GuildEvents.FamilyMembersPageUI_UPDATE);
        Serve(GuildEvents.CS_Request_GuildMemberMessage, GuildEvents.SC_Response_GuildMemberMessage,
            reply => GuildScreens.Open<FamilyPersonalInfo>(reply.Table(1).As<GuildPeraonslInfo>()));
        Serve(GuildEvents.CS_Request_DynamicList, GuildEvents.SC_Response_DynamicList,
            reply =>
            {
                var lines = reply.Table(1).RowsAs<GuildDynamicInfo>();
                lines.ForEach(line => line.Flag = Store.m_familyInfo.Flag);
                Store.GuildDynamicInfoList.Add(lines);
            }, then: GuildEvents.FamilyDynamicPage1);
        Serve(GuildEvents.CS_Request_ModifyNotice, GuildEvents.SC_Response_ModifyNotice,
            reply => Store.m_familyInfo.Notice = reply.Text(1), then: [info, GuildEvents.FamilyReNoticePageDESTROY]);
        Counted(GuildEvents.CS_Request_ModifyGuildName, GuildEvents.SC_Response_ModifyGuildName, DataEyeReasonType.修改公会名称,
            TriggerType.修改公会名称次数,
            reply => Me.FacName = Store.m_familyInfo.Name = reply.Text(1), info);
        Counted(GuildEvents.CS_Request_ModifyIcon, GuildEvents.SC_Response_ModifyIcon, DataEyeReasonType.修改公会旗帜, TriggerType.修改公会旗帜次数,
            reply => Me.guildflagid = Store.m_familyInfo.Flag = reply.Int(1), info, FamilyChooseFlag.DESTROY);
        Counted(GuildEvents.CS_Request_Upgrade, GuildEvents.SC_Response_Upgrade, DataEyeReasonType.升级公会, TriggerType.升级公会次数,
            _ => Raise(GuildEvents.CS_Requset_GuildData, 0), GuildEvents.FamilyUpgradeDESTROY);
        Serve(GuildEvents.CS_Request_OpenSacrifice, GuildEvents.SC_Response_OpenSacrifice,
            reply => Store.GuildDevelopTypeList = reply.Table(1).Numbers, then: GuildEvents.FamilyDevelopPageUI_UPDATE);
        Counted(GuildEvents.CS_Request_Sacrifice, GuildEvents.SC_Response_Sacrifice, DataEyeReasonType.公会祭祀, TriggerType.公会祭祀次数, reply =>
        {
            var (kind, count) = (reply.Int(1), reply.Int(2));
            if (kind <= Store.GuildDevelopTypeList.Count) Store.GuildDevelopTypeList[kind - 1] = count;
            Raise(GuildEvents.FamilyDevelopPageUI_GoBack, (kind, count));
        }, GuildEvents.FamilyDevelopPageUI_UPDATE);
    }

    private void AddPosts()
    {
        Listen(GuildEvents.CS_Request_Relation, post => Store.RelationLightId = post as int? ?? 0);
        Serve(GuildEvents.CS_Request_Relation, GuildEvents.SC_Response_Relation, OnTree,
            then: [GuildEvents.FamilyRelationPageCreateUPdata, GuildEvents.FamilyMemberButtonDESTROY]);
        Forward(GuildEvents.CS_Requset_GuildQuickLookData);
        Listen(GuildEvents.SC_Response_GuildQuickLookData, payload => OnQuickLook(new Reply(payload)));
        Serve(GuildEvents.CS_Request_PositionList, GuildEvents.SC_Response_PositionList,
            reply => Store.GuildBuyTypeList[reply.Int(3)] =
                reply.Table(1).RowsAs<GuildRelation>(), then: GuildEvents.FamilyBuyPanel_UI_UPDATE);
        Forward(GuildEvents.CS_Request_PromotionDemoted, _ => Analytics.SetReason(DataEyeReasonType.公会跳槽购买));
        OnReply(GuildEvents.SC_Response_PromotionDemoted, reply =>
        {
            Store.RelationLightId = reply.Int(2);
            Store.isMyFirstPostionId = true;
            RefreshPosts();
            Raise(GuildEvents.FamilyRelationPageSetPosition, reply.Int(1));
        }, then: GuildEvents.FamilyBuyPanelQuit);
        Serve(GuildEvents.CS_Request_TeamPositionList, GuildEvents.SC_Response_TeamPositionList, reply =>
        {
            Store.GuildBuyTypeList.Clear();
            foreach (var rank in reply.Table(1).RowsAs<GuildRelation>().GroupBy(post => post.position))
                Store.GuildBuyTypeList[rank.Key] = [.. rank];
        }, then: GuildEvents.FamilyBuyPanel_UI_UPDATE);
        Serve(GuildEvents.CS_Request_InviteToTeam, GuildEvents.SC_Response_InviteToTeam, reply =>
        {
            if (CommonFunction.IsMyId(reply.Int(1))) reply.CreateTipsText(AskedText);
            else Tips.CreateTipsText(reply.GetText(OfferedText, 0, Contenders.Name(reply.Text(4))));
        }, then: [GuildEvents.FamilySubordinatePage01destory, GuildEvents.FamilyMemberButtonDESTROY]);
        Serve(GuildEvents.CS_Request_GuildAllMemberMessage, GuildEvents.SC_Response_GuildAllMemberMessage,
            reply => TakeCandidates(reply, GuildCustomersInfoType.GuildMenber), then: GuildEvents.FamilyCustomersUpdate);
        Serve(GuildEvents.CS_Request_GuildAllFriendMessage, GuildEvents.SC_Response_GuildAllFriendMessage,
            reply => TakeCandidates(reply, GuildCustomersInfoType.Friend), then: GuildEvents.FamilyCustomersUpdate);
        Serve(GuildEvents.CS_Request_Invite, GuildEvents.SC_Response_Invite, reply =>
        {
            reply.CreateTipsText(InvitedText);
            foreach (var candidate in Store.m_GuildCustomersInfo.Values.SelectMany(kind => kind).Where(one => one.sId == reply.Int(2)))
                candidate.WasInvited = true;
            RefreshPosts();
        }, then: GuildEvents.FamilyCustomersUpdate);
    }

    private static void OnTree(Reply reply)
    {
        var tree = Store.m_GuildRelate;
        tree.Resolve(reply.Int(1), reply.Table(2).RowsAs<GuildRelation>(), Store.RelationLightId);
        if (tree.mine is { } centre) (Store.CentrePostion, Store.CentrePostionId) = (centre.position, centre.positionID);
        if (ImmediateBossInfo.GetLight(tree) is { } sought)
        {
            Store.RelationLightPostion = sought.position;
            if (sought.IsOwn) Store.myFirstPostionId = sought.positionID;
        }
        Store.m_ImmediateBossInfo.Resolve(tree);
        if (Store.isMyFirstPostionId) Store.m_FirstImmediateBossInfo.Resolve(tree);
        if (tree.mine?.position == 1) Store.m_ImmediateBossInfo.info = new(Store.m_FirstImmediateBossInfo.info);
        Store.isMyFirstPostionId = false;
        Raise(GuildEvents.FamilyPosGrayUI, Store.RelationLightPostion);
    }

    private void OnQuickLook(Reply reply)
    {
        if (!Store.isIgnoreError && reply.Int(0) == NoSuchPost)
        {
            this.CreateTipsText(NoSuchPostText);
        }
        else if (reply.Int(0) is not (0 or NoSuchPost))
        {
            ReceiveMessages(reply);
        }
        else if (Store.isClickLeader)
        {
            if (!reply.Table(1).Has("id")) return;
            Raise(GuildEvents.CS_Request_Relation, reply.Table(1).Int("id"));
            Raise(GuildEvents.FamilyRelationPagePlayUp, false);
        }
        else
        {
            Raise(GuildEvents.FamilyRelationPagePitchOn, reply.Int(2));
            Raise(GuildEvents.FamilyRelationPageUPdataLoopPool, reply.Table(1).RowsAs<GuildRelation>());
        }
    }

    private static void TakeCandidates(Reply reply, GuildCustomersInfoType kind) => Store.m_GuildCustomersInfo[kind] =
        [.. reply.Table(1).RowsAs<GuildCustomersInfo>()
            .OrderByDescending(candidate => candidate.lvl).ThenBy(candidate => candidate.position)];

    private static void RefreshPosts()
    {
        Raise(GuildEvents.CS_Requset_GuildData, Me.FamilyId);
        Raise(GuildEvents.CS_Request_Relation, Store.RelationLightId);
    }

    private static void MarkApplication(int guildId, bool isWaiting)
    {
        Store.GuildApplyList.Items.Find(guild => guild.ID == guildId)?.IsApply = !isWaiting;
        Raise(GuildEvents.FamilyApplyCreateUI_UPDATE);
    }

    private static void OnApproval(Reply reply)
    {
        var (applicant, accepted) = (reply.Int(1), reply.Int(2) == 1);
        Store.ApplyList.Remove(applicant);
        if (!CommonFunction.IsMyId(applicant))
        {
            if (accepted) Raise(GuildEvents.CS_Requset_GuildData, Me.FamilyId);
            return;
        }
        reply.CreateTipsText(accepted ? AcceptedText : RefusedText);
        if (accepted) Enter(reply.Int(3));
        else MarkApplication(reply.Int(3), isWaiting: false);
    }

    private static void Enter(int guildId)
    {
        PersonalShowVo.Instance.SetGuildId(guildId);

        // The open window asks for itself.
        if (UIManager.Instance.GetPanel(UIConfig.FamilyCreateView) == null) Raise(GuildEvents.CS_Requset_GuildData, guildId);
        else Raise(GuildEvents.FamilyCreateEnter);
    }

    private static void Quit()
    {
        PersonalShowVo.Instance.SetGuildId(0);
        Store.Revert();
        Raise(GuildEvents.FamilyCreatePanelQuit);
    }
}
