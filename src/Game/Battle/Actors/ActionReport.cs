namespace Lantern.Game.Battle.Actors;

/// <summary>Reports an actor's action to the stage, the server or both, by the kind of fight. A guild war has spectators too.</summary>
public static class ActionReport
{
    /// <param name="body">The unit id, the action, and what a skill adds.</param>
    public static void Tell(RoleState action, List<object> body)
    {
        if (!RoleProbe.Instance.IsAgainstPerson)
        {
            DispatchMethod.dispatchEvent(ActorsEvents.CC_ROLE_NORMAL_ACT, body);
            var decidesCombat = action is RoleState.Attack or RoleState.Skill or RoleState.Fanji or RoleState.PoFang or RoleState.Dazhao;
            if (GameData.fightType == 0 || (!decidesCombat && GameData.CurrentScene != FightType.Guild))
                return;
        }
        Send(ActorsEvents.CS_ROLE_NORMAL_ACT, body);
    }

    /// <summary>Sends a request whose first value is the id of the unit it is about.</summary>
    public static void Send(string request, List<object> body) => DispatchMethod.dispatchEvent(request, new MyEventParam(body, "8"), true);
}
