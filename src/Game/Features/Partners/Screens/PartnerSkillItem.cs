namespace Lantern.Game.Features.Partners;

/// <summary>A skill as it is now and, if a later level changes it, its next version.</summary>
public sealed record PartnerSkillInfoPanelData(
    List<PartnerSkillInfo> partnerSkillInfo, SkillDBNode nowSkillDBNode, SkillDBNode? nextSkillDBNode = null);

/// <summary>The icon of a partner's skill or of one of its steps. A tap describes it.</summary>
public class PartnerSkillItem : SkillIcon
{
    // The skill levels that stand for an entry that is not reached yet, and for one that cannot improve any more.
    public const int NotYet = 0, Highest = -1;
    public const int HighestText = 11000120, NotesText = 11000096, FromLevelPart = 2;

    [Bound] public Node? maxGo, lockGo;

    private PartnerSkillInfo? _skillInfo;
    private int _index;

    public void Init(PartnerSkillInfo entry, int index, bool isMain)
    {
        (_skillInfo, _index, ClickReceiver, ClickEvent) = (entry, index, Node, nameof(OnOpenDetail));
        Init($"{entry.iconID}", entry.nameID, entry.skillLevel, entry.skillType);
        desLabel?.Text = this.GetText(entry.descID);
        if (!isMain) _labelLevel?.Text = this.GetText(NotesText, FromLevelPart, entry.unlockLevel);
        else if (entry.skillLevel == Highest) _labelLevel?.Text = this.GetText(HighestText);
        SetLockGo(entry.skillLevel == NotYet);
        SetMaxGo(!isMain && entry.skillLevel == Highest);
    }

    public void SetLockGo(bool locked)
    {
        lockGo?.Shown = locked;
        textureIcon.Gray = locked;
    }

    public void SetMaxGo(bool max) => maxGo?.Shown = max;

    [Op]
    public void OnOpenDetail()
    {
        if (_skillInfo == null || PartnerBagVo.Instance.CurrentPartner.InTheArmy().LevelRow() is not { } row) return;

        // A slot that is still empty is described by the skill that will fill it.
        if (SkillOf(row) == 0 && NextVersion(0) is { } first) row = first;
        if (SkillRowOf(row) is not { } skill) return;

        var later = NextVersion(skill.Id, after: row);
        var data = later?.GetSkillShows(_index).FindLast(entry => entry.skillType == _skillInfo.skillType) is { } next
            ? new PartnerSkillInfoPanelData([_skillInfo.Clone(), next], skill, SkillRowOf(later))
            : new PartnerSkillInfoPanelData([_skillInfo.Clone()], skill);
        UIManager.Instance.OpenPanel(UIConfig.PartnerSkillInfoPanel, data);
    }

    private int SkillOf(PartnerLevelUpDBNode row) => ColumnText.Ints(row.skillIds, ",").ElementAtOrDefault(_index);

    private SkillDBNode? SkillRowOf(PartnerLevelUpDBNode row) => SkillSystem.getInstance.getSkillDBNodeBySkillId(SkillOf(row));

    /// <summary>The first later level at which the slot holds another skill.</summary>
    private PartnerLevelUpDBNode? NextVersion(int skillId, PartnerLevelUpDBNode? after = null)
    {
        var (partner, last) = (PartnerBagVo.Instance.CurrentPartner.InTheArmy(), PartnerBagVo.Instance.GetPartnerMaxLevel());
        return Enumerable.Range(1, Math.Max(last - partner.level, 0)).Select(steps => partner.LevelRow(steps))
            .FirstOrDefault(row => row != null && row.id > (after?.id ?? 0) && SkillOf(row) != skillId && SkillOf(row) != 0);
    }
}
