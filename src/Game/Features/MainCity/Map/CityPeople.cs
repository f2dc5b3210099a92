namespace Lantern.Game.Features.MainCity;

/// <summary>Lets the other players on the map walk to where the server has them, and reports to it where this player is steered.</summary>
public class CityPeople : Component
{
    /// <summary>The seconds between two reports of the steered player's place.</summary>
    private const float ReportEvery = 0.7f;

    /// <summary>A figure that is further than this from its place is put there at once.</summary>
    private const float LongestWalk = 900;

    private const int NoMoveSkill = -1;

    private readonly Dictionary<Entity, Vector3> _goals = [];

    protected override void OnFirst() => Later(Report, ReportEvery, ReportEvery);

    // In OnLate, so that a new figure has its size and name before it is first drawn.
    protected override void OnLate()
    {
        if (SceneManager.curScene is not MainSceneModel map) return;
        foreach (var person in map._entityMapInScene.Values.OfType<PlayerEntity>().Where(person => !person._isMyRole))
        {
            if (person.mRole is not { } role) continue;
            if (Passerby.Of(role) == null) Passerby.Attach(role);
            if (person._roleBaseAI?.mRole != role) continue;
            var goal = new Vector3(person.GetFloat("ROLE_POSITION_X"), person.GetFloat("ROLE_POSITION_Y"), 0);
            if (!_goals.TryGetValue(person, out var known))
            {
                // The server does not know the houses and the river, so the place may be blocked. There is always room near this player.
                _goals[person] = goal;
                person.setPoint3D(map.FreePointNear(goal, map.myRoleEntity?.getPoint3D() ?? goal));
            }
            else if (known != goal)
            {
                Walk(map, person, role, _goals[person] = goal);
            }
        }
        foreach (var gone in _goals.Keys.Where(person => person.mRole == null).ToList()) _goals.Remove(gone);
    }

    private static void Walk(MainSceneModel map, PlayerEntity person, Role role, Vector3 goal)
    {
        var here = person.getPoint3D();
        var free = map.FreePointNear(goal, here);
        person._moveCmd.Clear();
        person.stopMove();
        if (Vector2.Distance(here.AsVector2(), free.AsVector2()) > LongestWalk)
        {
            person.setPoint3D(free);
            return;
        }
        role.setRoleState(RoleState.Move, true, false);
        if (!person._doArriveFuncs.Contains(OnArrived)) person.pushArrivedCallBack(OnArrived);
        person.moveTo(free, isNotifyServer: false, moveSkillID: NoMoveSkill, flush: true);
        person._stepX = (long)(free.X - here.X);        // until the first step is taken, the figure turns by this
    }

    private static bool OnArrived(Entity person, bool isReached)
    {
        person.mRole?.setRoleState(RoleState.Idle, true, false);
        person.setIdleAnimationByDir(Vector3.Zero);
        return true;
    }

    private static void Report()
    {
        if (RoleManager.Instance.entity is { handerMove: true } player) player.notifyMoveTo([]);
    }
}
