namespace Lantern.Game.Features.Partners;

/// <summary>Shows what a level does to a partner's skills: a new one, a better one, or nothing.</summary>
public class PartnerSkillChange : Component
{
    [Bound] public Node nodeUnlock = null!, nodeLevelUp = null!;
    [Bound] public Node? nodeNoSkill;
    [Bound] public SkillIcon skillUnlocked = null!, skillBefore = null!, skillAfter = null!;

    public PartnerSkillChangedState Show(PartnerLevelUpDBNode from, PartnerLevelUpDBNode to)
    {
        var state = PartnerViewUtility.GetSkillChangedState(from.skillIds, to.skillIds, out var before, out var after);
        (nodeUnlock.Shown, nodeLevelUp.Shown) = (state == PartnerSkillChangedState.New, state == PartnerSkillChangedState.LevelUp);
        nodeNoSkill?.Shown = state == PartnerSkillChangedState.None;
        if (nodeUnlock.Shown) skillUnlocked.Init(after);
        if (!nodeLevelUp.Shown) return state;
        skillBefore.Init(before);
        skillAfter.Init(after);
        return state;
    }
}
