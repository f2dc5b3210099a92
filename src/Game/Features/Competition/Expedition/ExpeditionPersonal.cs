namespace Lantern.Game.Features.Competition;

/// <summary>The card of a player on the ladder, with the button that challenges.</summary>
public class ExpeditionPersonal : UIBaseView
{
    public const string Template = "ExpeditionPersonal@01";

    private const int NoGuildText = 610084;

    [Bound] public Picture head = null!, emblem = null!, skill = null!, quality = null!;
    [Bound] public Label playerName = null!, level = null!, power = null!, place = null!, guild = null!, skillName = null!;
    [Bound] public Grid army = null!;
    [Bound] public Node btnChallenge = null!;

    // On a slow line, the card of another player may arrive while this one is shown.
    private ExpeditionPersonalInfo m_info = null!;

    /// <summary>The boards also show the ladder to players for whom the expedition is still locked.</summary>
    [Op]
    public void OnChallenge()
    {
        if (!LockFunction.Instance.IsLock(ModuleType.ExpeditionModule, tips: true))
            DispatchMethod.dispatchEvent(CompetitionEvents.CS_Request_Challenge, m_info.sId);
    }

    public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.VipView;

    protected override void OnInit()
    {
        m_info = ExpeditionVo.Instance.m_ExpeditionPersonalInfo;
        var band = ExpeditionVo.ScanExpeditionRewardDBNodeByRanking(m_info.curRank);
        Contenders.ShowName(playerName, m_info.name, m_info.sId);
        (head.Name, level.Text, power.Text) =
            (Contenders.Portrait(m_info.icon), Contenders.Level(m_info.levelObg), CommonFunction.ChangeNumber(m_info.power));
        (emblem.Name, place.Text) = (ExpeditionVo.EmblemOf(band.id - 1), $"NO.{m_info.curRank} {ExpeditionVo.HonourOf(band)}");
        guild.Text = m_info.facName == "" ? this.GetText(NoGuildText) : DisplayLanguage.NameOf(m_info.facName);
        quality.Name = OwnLineUp.FrameOf(m_info.bigSkill);
        Contenders.ShowArmy(army, m_info.m_queuelist);
        btnChallenge.Shown = !RoleChecks.IsMyId(m_info.sId);
        if (SkillSystem.getInstance.getSkillDBNodeBySkillId(m_info.bigSkill) is { } ultimate)
            (skill.Name, skillName.Text) = ($"{ultimate.IconId}", this.GetText(ultimate.NameID));
    }
}
