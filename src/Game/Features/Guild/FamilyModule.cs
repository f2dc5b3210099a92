namespace Lantern.Game.Features.Guild;

/// <summary>Opens the guild window, sends the requests of its screens, and hands the replies to the store.</summary>
public partial class FamilyModule : ModuleBase
{
    public const string TeamName = "FamilyModuleTeamName";

    private const int ErrorTexts = 550000, RefusedText = 610094, AcceptedText = 610095, InvitedText = 9992;
    private const int NoSuchPostText = 550035, NoSuchPost = 35, OfferIsGone = 17, AskedText = 610092, OfferedText = 610093;
    private const int ApplicantText = 610199, AppliedTexts = 610200, MasterText = 610202, RemovedText = 610207;
    private const int NoRightText = 550006, NoGuild = 2;

    private static FamilyVo Store => FamilyVo.Instance;
    private static PersonalInfo Me => PersonalShowVo.Instance.Info;
    private static DataEyeInfo Analytics => DataEyeInfo.Current;

    protected override string Group => TeamName;

    public override void addEvents()
    {
        Listen(GuildEvents.Family_MODEL_ADD, FamilyAdd);
        Listen(GuildEvents.Family_MODEL_REMOVE, FamilyMove);
        AddMembership();
        AddAdministration();
        AddPosts();
        AddWar();
    }

    public override void dispose()
    {
        base.dispose();
        FamilyMove(null);
    }

    /// <summary>
    /// Does something for which the player's post must allow recruiting. The post is known once the guild's data have come.
    /// </summary>
    public static void Recruit(Action recruit)
    {
        Store.Recruits = recruit;
        Raise(GuildEvents.CS_Requset_GuildData, 0);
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
        // If the player has just left the guild or was removed, the open page's last requests fail, and nobody needs to hear why.
        if (reply[0] is not string && reply.Int(0) == NoGuild && !Me.isHasGuild) return false;
        if (ReceiveMessages(reply)) return true;
        if (reply.Int(0) == OfferIsGone) Raise(GuildEvents.FamilyInvitePageDESTROY);
        return false;
    }

    private static void Raise(string name, object? payload = null) => DispatchMethod.dispatchEvent(name, payload);

    private static void FamilyAdd(object? _) => UIManager.Instance.OpenPanel(UIConfig.FamilyCreateView);

    private static void FamilyMove(object? _)
    {
        (Store.isInGuildWarPanel, Store.Guest, Store.Recruits) = (false, null, null);
        UIManager.Instance.ClosePanel(UIConfig.FamilyCreateView);
    }

    /// <summary>A request whose attempts and successes are counted.</summary>
    private void Counted(string request, string reply, DataEyeReasonType reason, TriggerType attempt, Action<Reply> take,
        params string[] then) =>
        Serve(request, reply, take + (_ => Analytics.TriggerTimes(attempt + 1)), before: _ => Analytics.Count(reason, attempt), then);

    private void AddMembership()
    {
        Serve(GuildEvents.CS_Request_GuildList, GuildEvents.SC_Response_GuildList, reply =>
        {
            if (reply.Int(1) == 0) Store.isDoneGuildApplyList = true;
            else Store.ReSolveGuildApplyList(reply);
        }, then: FamilyApplyCreate.UI_UPDATE);
        Serve(GuildEvents.CS_Request_SearchGuildList, GuildEvents.SC_Response_SearchGuildList, reply =>
        {
            Store.GuildApplyList.Clear();
            Store.isDoneGuildApplyList = true;
            Store.ReSolveGuildApplyList(reply);
            if (Store.GuildApplyList.Count == 0) DisplayLanguage.Tip("没找到这个戏班，再看看名字。", "No guild has that name. Check it again.");
        }, then: FamilyApplyCreate.UI_UPDATE);
        Counted(GuildEvents.CS_Requset_CreateGuild, GuildEvents.SC_Response_CreateGuild, DataEyeReasonType.创建公会, TriggerType.创建公会次数,
            reply => Enter(reply.Int(1), FamilyCreatePanel.UI_UPDATE), GuildEvents.DestroyFamilyCreatePage);
        Serve(GuildEvents.CS_Request_ApplyForMembership, GuildEvents.SC_Response_ApplyForMembership, reply =>
        {
            Store.UptadeGuildApplyList(reply);
            this.CreateTipsText(AppliedTexts, reply.Int(2) == 1 ? 0 : 1);
        }, then: FamilyApplyCreate.UI_UPDATE);
        Serve(GuildEvents.CS_Requset_ApplyList, GuildEvents.SC_Response_ApplyList, reply =>
        {
            Store.ReSolveApplyList(reply);
            // When nobody has asked for it, the message names a new applicant.
            if (Store.m_familyInfo.ApplyList.GetValueOrDefault(reply.Int(3)) is { } newcomer)
                Tips.CreateTipsText(this.GetText(ApplicantText, 0, Contenders.Name(newcomer.PlayerName)));
        }, then: FamilyInfoPage.UI_UPDATE);
        Serve(GuildEvents.CS_Request_ClearApply, GuildEvents.SC_Response_ClearApply, _ => Store.ClearApplyList(),
            then: FamilyInfoPage.UI_UPDATE);
        Serve(GuildEvents.CS_Request_Approval, GuildEvents.SC_Response_Approval, OnApproval, then: FamilyInfoPage.UI_UPDATE);
        Serve(GuildEvents.CS_Request_Exit, GuildEvents.SC_Response_Exit, _ => Leave(), then: GuildEvents.FamilyQuitItemDESTROY);
        Serve(GuildEvents.CS_Request_Kickedout, GuildEvents.SC_Response_Kickedout, reply =>
        {
            if (RoleChecks.IsMyId(reply.Int(1)))
            {
                Leave();
                Tips.CreateTipsText(this.GetText(RemovedText, 0, Me.FacName));
                return;
            }
            Store.RemoveGuildMemberInfoList(reply.Int(1));
            RefreshPosts();
        }, before: _ => Analytics.SetReason(DataEyeReasonType.公会踢人),
            then: [GuildEvents.FamilyKickOutPagefdgfdhg, GuildEvents.FamilyMemberButtonDESTROY]);

        // After a refusal the server names the guild that the player was in before.
        Serve(GuildEvents.CS_Request_InviteToGuild, GuildEvents.SC_Response_InviteToGuild, reply =>
        {
            if (reply.Int(1) != Me.FamilyId) Enter(reply.Int(1), FamilyCreatePanel.Enter);
        }, then: GuildEvents.FamilyInvitePageDESTROY);
    }

    private void AddAdministration()
    {
        Serve(GuildEvents.CS_Requset_GuildData, GuildEvents.SC_Response_GuildData, reply =>
        {
            Store.ReSolveFamilyInfo(reply);
            (Me.FacName, Me.guildflagid) = (Store.m_familyInfo.Name, Store.m_familyInfo.Flag);
            // The server also sends the guild's data when the guild has a new master.
            if (reply.Int(2) == 1)
            {
                if (Store.m_familyInfo.post == 1) this.CreateTipsText(MasterText);
                RefreshMembers();
                Raise(GuildEvents.CS_Request_Relation, 0);
            }
            ContinueRecruiting();
        }, then: [FamilyInfoPage.UI_UPDATE, FamilyMembersPage.UI_UPDATE]);
        Serve(GuildEvents.CS_Request_GuildMemberList, GuildEvents.SC_Response_GuildMemberList, Store.ReSolveFamilyMemberInfoList,
            then: FamilyMembersPage.UI_UPDATE);
        Serve(GuildEvents.CS_Request_GuildMemberMessage, GuildEvents.SC_Response_GuildMemberMessage,
            IfAwaited(GuildEvents.CS_Request_GuildMemberMessage, reply =>
            {
                Store.ReSolveGuildPeraonslInfo(reply);
                GuildScreens.Open<FamilyPersonalInfo>();
            }), then: FamilyPersonalInfo.UI_Update);
        Serve(GuildEvents.CS_Request_DynamicList, GuildEvents.SC_Response_DynamicList, Store.ReSolveGuildDynamicInfoList,
            then: FamilyDynamicPage.UI_UPDATE);
        Serve(GuildEvents.CS_Request_ModifyNotice, GuildEvents.SC_Response_ModifyNotice,
            reply => Store.SetGetfamilyInfoNotice(reply.Text(1)),
            then: [FamilyInfoPage.UI_UPDATE, GuildEvents.FamilyReNoticePageDESTROY]);
        Counted(GuildEvents.CS_Request_ModifyGuildName, GuildEvents.SC_Response_ModifyGuildName, DataEyeReasonType.修改公会名称,
            TriggerType.修改公会名称次数, reply => Store.SetGetfamilyInfoName(Me.FacName = reply.Text(1)),
            FamilyInfoPage.UI_UPDATE, GuildEvents.FamilyWarWaitingPage2, GuildEvents.FamilyReNamePageDESTROY);
        Counted(GuildEvents.CS_Request_ModifyIcon, GuildEvents.SC_Response_ModifyIcon, DataEyeReasonType.修改公会旗帜, TriggerType.修改公会旗帜次数,
            reply => Store.SetGetfamilyInfoFlag(Me.guildflagid = reply.Int(1)), FamilyInfoPage.UI_UPDATE, FamilyChooseFlag.DESTROY);
        Counted(GuildEvents.CS_Request_Upgrade, GuildEvents.SC_Response_Upgrade, DataEyeReasonType.升级公会, TriggerType.升级公会次数, reply =>
        {
            Store.SetGetfamilyInfoLevel(reply.Int(1));
            Raise(GuildEvents.CS_Requset_GuildData, 0);
        }, FamilyInfoPage.UI_UPDATE, GuildEvents.FamilyUpgradeDESTROY);
        Serve(GuildEvents.CS_Request_Transfer, GuildEvents.SC_Response_Transfer, _ => RefreshMembers());
        Serve(GuildEvents.CS_Request_OpenSacrifice, GuildEvents.SC_Response_OpenSacrifice, Store.ReSolveGuildDevelopTypeList,
            then: GuildEvents.FamilyDevelopPageUI_UPDATE);
        Counted(GuildEvents.CS_Request_Sacrifice, GuildEvents.SC_Response_Sacrifice, DataEyeReasonType.公会祭祀, TriggerType.公会祭祀次数, reply =>
        {
            Store.ReSolveGuildDevelopTypeList2(reply);
            Raise(GuildEvents.FamilyDevelopPageUI_GoBack, reply);
        });
    }

    private void AddPosts()
    {
        Serve(GuildEvents.CS_Request_Relation, GuildEvents.SC_Response_Relation, OnSC_Response_QuitTeam, before: OnCS_Request_QuitTeam,
            then: [FamilyRelationPage.OnCreateUPdata, GuildEvents.FamilyRelationButtonDESTROY]);
        Forward(GuildEvents.CS_Requset_GuildQuickLookData);
        OnPush(GuildEvents.SC_Response_GuildQuickLookData, OnQuickLook);
        Serve(GuildEvents.CS_Request_PositionList, GuildEvents.SC_Response_PositionList, Store.ReSolveGuildBuyTypeList,
            then: GuildEvents.FamilyBuyPanel_UI_UPDATE);
        Serve(GuildEvents.CS_Request_TeamPositionList, GuildEvents.SC_Response_TeamPositionList, Store.ReSlveGuildJump,
            then: GuildEvents.FamilyBuyPanel_UI_UPDATE);
        Serve(GuildEvents.CS_Request_PromotionDemoted, GuildEvents.SC_Response_Promotion, reply =>
        {
            Store.RelationLightId = reply.Int(2);
            Store.isMyFirstPostionId = true;
            RefreshPosts();
            Raise(GuildEvents.FamilyRelationPageSetPosition, reply.Int(1));
        }, before: _ => Analytics.SetReason(DataEyeReasonType.公会跳槽购买), then: GuildEvents.FamilyBuyPanelQuit);
        Serve(GuildEvents.CS_Request_InviteToTeam, GuildEvents.SC_Response_InviteToTeam, reply =>
        {
            if (!RoleChecks.IsMyId(reply.Int(1)))
            {
                Tips.CreateTipsText(reply.GetText(OfferedText, 0, Contenders.Name(reply.Text(4))));
                return;
            }
            // A robot takes its post at once.
            reply.CreateTipsText(AskedText);
            RefreshMembers();
            Raise(GuildEvents.FamilySubordinatePage01destory);
            Raise(GuildEvents.FamilyMemberButtonDESTROY);
        });
        Serve(GuildEvents.CS_Request_JoinTeam, GuildEvents.SC_Response_JoinTeam, null);
        Serve(GuildEvents.CS_Request_IsSub, GuildEvents.CS_Response_IsSub, null);
        ServeCandidates(GuildEvents.CS_Request_GuildAllMemberMessage, GuildEvents.SC_Response_GuildAllMemberMessage,
            GuildCustomersInfoType.GuildMenber);
        ServeCandidates(GuildEvents.CS_Request_GuildAllFriendMessage, GuildEvents.SC_Response_GuildAllFriendMessage,
            GuildCustomersInfoType.Friend);
        Serve(GuildEvents.CS_Request_Invite, GuildEvents.SC_Response_Invite, reply =>
        {
            reply.CreateTipsText(InvitedText);
            Store.ReSolveGuildCustomersInfo2(reply);
            Raise(GuildEvents.FamilyCustomersUpdate, Store.m_GuildCustomersInfoType);
            RefreshPosts();
        });
    }

    private void ServeCandidates(string request, string answer, GuildCustomersInfoType type) => Serve(request, answer, reply =>
    {
        Store.ReSolveGuildCustomersInfo(reply, type);
        Raise(GuildEvents.FamilyCustomersUpdate, type);
    });

    /// <summary>Notes which post the tree is asked for.</summary>
    private static void OnCS_Request_QuitTeam(object? post) => Store.RelationLightId = post as int? ?? 0;

    /// <summary>The tree around a post has come.</summary>
    private static void OnSC_Response_QuitTeam(Reply reply)
    {
        Store.ReSolveGuildRelation(reply);
        Store.ReSolveImmediateBoss();
        if (Store.isMyFirstPostionId) Store.ReSolveFirstImmediateBoss();
        if (Store.m_GuildRelate.mine?.position == 1) Store.m_ImmediateBossInfo.info = new(Store.m_FirstImmediateBossInfo.info);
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
            Store.ReSolveGuildRelateList(reply);
            Raise(GuildEvents.FamilyRelationPageUPdataLoopPool);
        }
    }

    private void ContinueRecruiting()
    {
        var recruit = Store.Recruits;
        Store.Recruits = null;
        if (recruit != null && Store.getAuthority.recruit != 1) this.CreateTipsText(NoRightText);
        else recruit?.Invoke();
    }

    private static void RefreshMembers()
    {
        Store.ClearGuildMemberInfoList();
        Raise(GuildEvents.CS_Request_GuildMemberList, 0);
    }

    private static void RefreshPosts()
    {
        Raise(GuildEvents.CS_Requset_GuildData, Me.FamilyId);
        Raise(GuildEvents.CS_Request_Relation, Store.RelationLightId);
    }

    private static void OnApproval(Reply reply)
    {
        var (applicant, accepted) = (reply.Int(1), reply.Int(2) == 1);
        Store.RemoveApplyList(applicant);
        if (!RoleChecks.IsMyId(applicant))
        {
            if (accepted) Raise(GuildEvents.CS_Requset_GuildData, Me.FamilyId);
            return;
        }
        reply.CreateTipsText(accepted ? AcceptedText : RefusedText);
        if (accepted)
        {
            Enter(reply.Int(3), FamilyCreatePanel.Enter);
            Raise(GuildEvents.DestroyFamilyCreatePage);
        }
        else
        {
            Store.IsDefeatToJoinFamily(reply);
            Raise(FamilyApplyCreate.UI_UPDATE);
        }
    }

    /// <param name="news">The event that turns the open window to the guild. The window then asks for the guild's data itself.</param>
    private static void Enter(int guildId, string news)
    {
        PersonalShowVo.Instance.SetGuildId(guildId);
        if (UIManager.Instance.GetPanel(UIConfig.FamilyCreateView) == null) Raise(GuildEvents.CS_Requset_GuildData, guildId);
        else Raise(news);
    }

    private static void Leave()
    {
        PersonalShowVo.Instance.SetGuildId(0);
        Store.Revert();
        Raise(FamilyCreatePanel.QUIT);
    }
}
