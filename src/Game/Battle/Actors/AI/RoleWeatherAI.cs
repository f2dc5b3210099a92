namespace Lantern.Game.Battle.Actors;

/// <summary>The AI of a weather unit, which only reports that it was tapped.</summary>
public class RoleWeatherAI : RoleBaseAI
{
    public override void mPlayAction(int actionType, bool isOk)
    {
        if (isOk && mRole is { mRoleState: not RoleState.Action, mRoleVo: { } vo })
            ActionReport.Tell((RoleState)actionType, [vo.id, actionType]);
    }

    protected override void OnFirst() => mRole = Node.Get<Role>();
}
