namespace Lantern.Game.Features.Guild;

/// <summary>The guild's figures, notice and applicants, with the controls that the player's post allows.</summary>
public class FamilyInfoPage() : GuildPage(GuildEvents.FamilyInfoPage_UI_UPDATE)
{
    [Bound] public List<Label> m_deslist = [];
    [Bound] public Label m_Name = null!, m_Notice = null!;
    [Bound] public Picture m_Falg = null!;
    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public Node btnUpgrade = null!, btnRename = null!, btnFlag = null!, btnEditNotice = null!, btnClear = null!, m_nobody = null!;

    [Op] public void OnUpgrade() => GuildScreens.Open<FamilyUpgrade>();
    [Op] public void OnRename() => GuildScreens.Open<FamilyReNamePage>();
    [Op] public void OnFlag() => GuildScreens.Open<FamilyChooseFlag>();
    [Op] public void OnNotice() => GuildScreens.Open<FamilyReNoticePage>();
    [Op] public void OnClear() =>
        Store.ApplyList.Items.ForEach(applicant => GuildScreens.Raise(GuildEvents.CS_Request_Approval, new[] { applicant.ID, 0 }));

    protected override void Draw()
    {
        var (guild, rights) = (Store.m_familyInfo, Store.Rights);
        if (guild.ID == 0) return;
        object[] figures =
        [
            guild.Level, guild.Chairman.In(colour.name), guild.Curren2, guild.Rank, guild.Wealth, guild.TotalMembers,
            colour.PostText(guild.post), guild.MyMembers, FamilyUpgrade.BonusOf(ConfigManager.Instance.GetGuildNode(guild.Level)!),
        ];
        foreach (var (label, figure) in m_deslist.Zip(figures)) label.Text = $"{figure}";
        (m_Name.Text, m_Notice.Text, m_Falg.Name) = (guild.Name, guild.Notice, $"{guild.Flag}");
        btnUpgrade.Shown = ConfigManager.Instance.GetGuildNode(guild.Level + 1) != null;
        (btnRename.Shown, btnFlag.Shown, btnEditNotice.Shown) = (rights.transfer == 1, rights.upgrade == 1, rights.promotion == 1);
        m_nobody.Shown = Store.ApplyList.Items.Count == 0;
        btnClear.Shown = rights.recruit == 1 && !m_nobody.Shown;
        Store.ApplyList.ShowIn(m_loopPool);
    }
}
