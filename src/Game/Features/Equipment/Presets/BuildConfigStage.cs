namespace Lantern.Game.Features.Equipment;

/// <summary>
/// The player's figure on the stage, with the units that fight beside it in the live build. A tap on one describes its skills.
/// </summary>
public class BuildConfigStage : Component
{
    private const int FirstDrummer = 1000;

    /// <summary>Seconds from the appearance of one unit to the next.</summary>
    private const float Step = 0.08f;

    [Bound] public StageFigure drummer = null!;

    /// <summary>The places behind the player's figure, the one nearest to the front first.</summary>
    [Bound] public List<StageFigure> places = [];

    [Bound] public Picture soul = null!;
    [Bound] public List<SoulMasterSkillIcon> passives = [];

    private List<SoulMasterSkillInfo> _friends = [];

    private static SoulMasterVo Master => SoulMasterVo.Instance;

    [Op] public void OnClickDrummer() => BattleDetail.Open(FightCardVo.GetPlayerDetail());
    [Op] public void OnClickPassive(SoulMasterSkillInfo info) => SoulMasterPanel.OnClickPassiveSkill(info, false);

    [Op]
    public void OnClickSoul()
    {
        if (WeaponSoulVo.Instance.FirstInUse is { } inUse)
            UIManager.Instance.OpenPanel(UIConfig.WeaponSoulSkillShow,
                new SoulSkillInfo(inUse.soulID, WeaponSoulSkillShow.Attached, false));
    }

    [Op]
    public void OnClickFriend(int place)
    {
        if (place < _friends.Count) SoulMasterPanel.OnClickMainSkill(_friends[place], false);
    }

    public void Refresh()
    {
        _friends = Master.mainSkills.FindAll(slot => slot is { sourceType: SoulMasterSkillSourceType.Partner, isValid: true });
        drummer.Show(FirstDrummer + Math.Max(RoleManager.Instance.GetRaceId(), 1));
        foreach (var (place, figure) in places.Index())
        {
            var unit = place < _friends.Count ? _friends[place].GetPartnerId() : 0;
            Later(() => figure.Show(unit), Step * (place + 1));
        }
        var inUse = WeaponSoulVo.Instance.FirstInUse;
        (soul.Name, soul.Node.Shown) = (inUse?.soulDB?.Image02 ?? "", inUse != null);
        foreach (var (icon, slot) in passives.Zip(Master.passiveSkills)) icon.Init(slot);
    }

    protected override void OnMade()
    {
        foreach (var icon in passives) (icon.ClickReceiver, icon.ClickEvent) = (Node, nameof(OnClickPassive));
    }
}
