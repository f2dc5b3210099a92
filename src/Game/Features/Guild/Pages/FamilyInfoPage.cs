namespace Lantern.Game.Features.Guild;

/// <summary>The guild's figures, notice and applicants, with the controls that the player's post allows.</summary>
public class FamilyInfoPage() : GuildPage(UI_UPDATE)
{
    public const string UI_UPDATE = "FamilyInfoPage_UI_UPDATE";

    private const int NoRightText = 550006;

    [Bound] public List<Label> m_deslist = [];
    [Bound] public Label m_Name = null!, m_Notice = null!;
    [Bound] public Picture m_Cloth = null!, m_Falg = null!, m_FalgShadow = null!;
    [Bound] public LoopPool m_loopPool = null!;

    /// <summary>
    /// The buttons to raise the guild's level, rename it, change its flag, turn all applicants down, and edit the notice.
    /// </summary>
    [Bound] public List<Node> m_GoList = [];
    [Bound] public Node m_nobody = null!;

    [Op]
    public void OnUpgrade()
    {
        if (Store.getAuthority.upgrade == 1) GuildScreens.Open<FamilyUpgrade>();
        else this.CreateTipsText(NoRightText);
    }

    [Op] public void OnRename() => GuildScreens.Open<FamilyReNamePage>();
    [Op] public void OnFlag() => GuildScreens.Open<FamilyChooseFlag>();
    [Op] public void OnNotice() => GuildScreens.Open<FamilyReNoticePage>();

    [Op]
    public void OnClear()
    {
        foreach (var applicant in Store.m_familyInfo.ApplyList.Keys.ToList())
            GuildScreens.Raise(GuildEvents.CS_Request_Approval, new[] { applicant, 0 });
    }

    protected override void Draw()
    {
        var (guild, rights) = (Store.m_familyInfo, Store.getAuthority);
        if (guild.ID == 0) return;
        object[] figures =
        [
            Store.GetGuildNodeDB().Title, guild.Chairman.In(colour.name), guild.Curren2, guild.Rank,
            $"{guild.Wealth:n0}", $"{guild.TotalMembers:n0}", colour.Colour_select($"{guild.post}", guild.postName),
            $"{guild.MyMembers:n0}", guild.Tax,
        ];
        foreach (var (label, figure) in m_deslist.Zip(figures)) label.Text = $"{figure}";
        (m_Name.Text, m_Notice.Text) = (guild.Name, DisplayLanguage.Half(guild.Notice));
        (m_Cloth.Name, m_Falg.Name) = ($"banner_{FamilyCreateItem.ColourOf(guild.Flag)}", $"{guild.Flag}");
        m_FalgShadow.Name = m_Falg.Name;
        var isAwaited = guild.ApplyList.Count > 0;
        bool[] allowed =
        [
            ConfigManager.Instance.GetGuildNode(guild.Level + 1) != null, rights.transfer == 1, rights.upgrade == 1,
            rights.recruit == 1 && isAwaited, rights.promotion == 1,
        ];
        foreach (var (button, isAllowed) in m_GoList.Zip(allowed)) button.Shown = isAllowed;
        m_GoList[0].Get<Picture>()!.Gray = rights.upgrade != 1;
        m_nobody.Shown = !isAwaited;
        m_loopPool.m_function = AskForMore;
        m_loopPool.Show(guild.ApplyList.Values.ToList());
    }

    private static void AskForMore()
    {
        if (!Store.isDoneApplyList) GuildScreens.Raise(GuildEvents.CS_Requset_ApplyList, Store.m_familyInfo.ApplyList.Count);
    }
}
