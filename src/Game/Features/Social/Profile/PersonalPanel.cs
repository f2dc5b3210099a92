namespace Lantern.Game.Features.Social;

/// <summary>The player's own profile, and the most used settings. Outside the city only the settings are shown.</summary>
public class PersonalPanel : UIBaseView
{
    private const int NoGuildText = 610084, PortraitRefusedText = 9036;
    private const int TooFewDiamonds = -2, VipView = 16;

    /// <summary>The tabs and their pages.</summary>
    [Bound] public Toggle Button0 = null!, Button1 = null!;
    [Bound] public Node personalInfo = null!, setting = null!;

    /// <summary>Leads to all settings where the profile, which has the same button, is not shown.</summary>
    [Bound] public Node ButtonSet = null!;

    [Bound] public Picture m_head = null!, m_vip = null!, m_guildflag = null!;
    [Bound] public Node m_guildlock = null!, m_backlist = null!, m_systemMsg = null!, m_gift = null!;
    [Bound] public Label m_name = null!, m_roleId = null!, m_battle = null!, m_family = null!, m_lv = null!, m_sliderLabre = null!;
    [Bound] public Slider m_slider = null!;
    [Bound] public PersonalPoint m_dial = null!;
    [Bound] public PersonalRename m_rename = null!;
    [Bound] public personalReHead m_reHead = null!;

    private static PersonalInfo Info => PersonalShowVo.Instance.Info;

    private (string Name, MethodDelgate Handler)[] Handlers =>
    [
        (SocialEvents.PersonalOpenPersonal, OnOpenPersonal),
        (SocialEvents.PersonalPanelCreateBlack, OnCreateBlack),
        (SocialEvents.PersonalReName, OnReName),
        (SocialEvents.PersonalReHead, OnReHead),
        (SocialEvents.CC_ClosePersonalShow, OnClosePersonalShow),
    ];

    [Op]
    public override void OnClose()
    {
        CloseView(SocialEvents.PersonalShow_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(SocialEvents.CC_OpenPerson, false);
    }

    [Op] public void Bnt_ReName() => m_rename.Node.Shown = true;
    [Op] public void Bnt_ReHead() => m_reHead.Node.Shown = true;

    [Op] public void Bnt_Messages() => m_systemMsg.Shown = true;
    [Op] public void Bnt_4() => m_gift.Shown = true;

    [Op] public void OnPage(int page) => (personalInfo.Shown, setting.Shown) = (page == 0, page == 1);

    [Op] public void Bnt_BlackList() => DispatchMethod.dispatchEvent(SocialEvents.CS_GetBlack);

    [Op]
    public void Bnt_Vip()
    {
        OnClose();
        ModulesManager.Instance.CommonOpenView(VipView);
    }

    [Op]
    public void Bnt_Settings()
    {
        OnClose();
        UIManager.Instance.OpenPanel(UIConfig.GameSettignsPanel);
    }

    public void OnOpenPersonal(object? _)
    {
        (m_head.Name, m_vip.Name) = (Info.Portrait, "Vip" + Info.VipLevel);
        m_vip.Node.Shown = Info.VipLevel > 0;
        (m_name.Text, m_roleId.Text, m_battle.Text, m_lv.Text) =
            (Info.Name, Info.RoldId, CommonFunction.ChangeNumber(ColumnText.IntOrZero(Info.Rank)), "LV " + Info.Lv);
        m_family.Text = Info.isHasGuild ? Info.FacName : this.GetText(NoGuildText);
        (m_guildlock.Shown, m_guildflag.Node.Shown, m_guildflag.Name) = (!Info.isHasGuild, Info.isHasGuild, $"{Info.guildflagid}");
        m_slider.Value = m_dial.m_Sprite.Amount = (float)Info.EXP / Math.Max(Info.EXPMax, 1);
        m_sliderLabre.Text = $"{CommonFunction.ChangeNumber(Info.EXP)}/{CommonFunction.ChangeNumber(Info.EXPMax)}";
    }

    protected override void RegistEvent()
    {
        foreach (var (name, handler) in Handlers) Listen(name, handler);
    }

    protected override void OnInit()
    {
        if (GameData.CurrentScene == FightType.Main) Stage.Current.KeepPicture();      // the city's buttons vanish at once
        DispatchMethod.dispatchEvent(SocialEvents.CC_OpenPerson, true);
        ButtonSet.Shown = GameData.CurrentScene != FightType.Main;
        if (ButtonSet.Shown)
        {
            Button0.Node.Shown = false;
            Button1.Value = true;
        }
        OnOpenPersonal(null);
        DispatchMethod.dispatchEvent(StoryEvents.CS_GetPlayerInfo);
    }

    // The city must get its controls back even if other code closes the window.
    protected override void RemoveEvent()
    {
        if (!IsClosing) DispatchMethod.dispatchEvent(SocialEvents.CC_OpenPerson, false);
    }

    /// <summary>The blacklist has arrived.</summary>
    private void OnCreateBlack(object? _) => m_backlist.Shown = true;

    private void OnClosePersonalShow(object? _) => OnClose();

    private void OnReName(object? reply)
    {
        if (CodeOf(reply) is var code and < 0)
        {
            if (code == TooFewDiamonds) m_rename.TellTooPoor();
            else m_rename.TellRefused();
            return;
        }
        (Info.Name, Info.isReName) = (m_rename.AskedName, true);
        RoleManager.Instance.entity?.setName(Info.Name);
        ShowChange(m_rename);
    }

    private void OnReHead(object? reply)
    {
        if (CodeOf(reply) == 0)
        {
            Tips.CreateTipsText(this.GetText(PortraitRefusedText));
            return;
        }
        Info.HeadId = $"{PersonalShowVo.Instance.m_head}";
        ShowChange(m_reHead);
    }

    private void ShowChange(PersonalBase page)
    {
        page.Btn_Cancel();
        OnOpenPersonal(null);
        DispatchMethod.dispatchEvent(ChapterPersonal.Updata);
    }

    private static int CodeOf(object? reply) => CommonTool.ToInt32((reply as List<object>)?.FirstOrDefault());
}
