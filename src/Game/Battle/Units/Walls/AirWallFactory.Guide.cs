namespace Lantern.Game.Battle.Units;

/// <summary>What must hold for a wall to start its step of the tutorial.</summary>
public enum GuideTriggerConditionType { None, FrirstRole, TeamHP }

// The step of the tutorial that a wall may start before the army has passed it.
public partial class AirWallFactory
{
    public int guideID = -1;
    public GuideTriggerConditionType guideCondition;

    /// <summary>The rows of the unit that must stand in front, and of the one that the step wants there.</summary>
    public int frirstRoleID = -1, wantFirstRoleID = -1;

    /// <summary>A unit's life must be below this.</summary>
    public int teamHP;

    private bool IsGuideDue => RoleProbe.Instance.FirstRowId is var first && guideCondition switch
    {
        GuideTriggerConditionType.FrirstRole => frirstRoleID > 0 ? first == frirstRoleID : wantFirstRoleID > 0 && first != wantFirstRoleID,
        GuideTriggerConditionType.TeamHP =>
            first != wantFirstRoleID && RoleProbe.Instance.mTeam1.Exists(own => !own.isDead() && own.mEntity?.getClientHP() < teamHP),
        _ => true,
    };

    private void OfferGuide(bool isPassed)
    {
        if (IsGuideDue && GuideObserveUtils.StartUnread(guideID))
        {
            RoleProbe.Instance.WantFirst(wantFirstRoleID);
            guideID = -1;
        }
        if (isPassed) guideID = -1;
    }
}
