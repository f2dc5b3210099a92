namespace Lantern.Game.Story;

// What the steps of a story wait for.

/// <summary>The victory.</summary>
public class StoryLimitObserve_LevelEnd(StoryDBNode data) : BaseViewStoryObserve(data, StoryEvents.UI_PVE_VICTORY_TO_STORY, _ => true);

/// <summary>A step of the tutorial, or the victory.</summary>
public class StoryLimitObserve_GuideEnd(StoryDBNode data) : BaseViewStoryObserve(data, () => StoryVo.Instance.IsAfterVictory
    || GuideVo.Instance(0).curGuideNode?.id == data.GetTriggerParameterList()?.FirstOrDefault());

/// <summary>The player has reached a place or passed it, in the direction that he faces.</summary>
public class StoryLimitObserve_Position(StoryDBNode data, int x) : BaseViewStoryObserve(data, WorldEvents.UI_PLAYER_MOVETO,
    told => told is List<object> and [int at, _, int facing] && (facing == 0 ? at >= x : at <= x))
{
    public override void StartStory()
    {
        base.StartStory();
        TellMoves(true);

        // A player who is already there may not move again, so his place is reported at once.
        if (RoleProbe.Instance.ccLeader?.mEntity is { } player) player.TellPlace(player.getPoint3D());
    }

    public override void EndStory(bool playNext)
    {
        TellMoves(false);
        base.EndStory(playNext);
    }

    private static void TellMoves(bool on) => RoleManager.Instance.entity?.isNotityMoveInfo = on;
}

/// <summary>A foe's life has fallen to this value or below.</summary>
public class StoryLimitObserve_MonsterDied(StoryDBNode data, int foe, int life) : BaseViewStoryObserve(data, UnitsEvents.UI_MONSTER_DIED,
    told => told is List<object> and [int id, int left] && id == foe && left <= life);

/// <summary>The army has played an action to its end.</summary>
public class StoryLimitObserve_HeroAnimationEnd(StoryDBNode data, int action) : BaseViewStoryObserve(data,
    ActorsEvents.UI_HERO_ANIMATION_END, told => told is RoleState state && (int)state == action);

/// <summary>A foe begins a motion.</summary>
public class StoryLimitObserve_MonsterAnimationStart(StoryDBNode data, int foe, int motion) : BaseViewStoryObserve(data,
    StoryEvents.UI_MONSTER_ANIMATION_START,
    told => told is List<object> and [int id, var begun] && id == foe && Convert.ToInt32(begun) == motion);

/// <summary>A combo of that length has broken.</summary>
public class StoryLimitObserve_Lianji(StoryDBNode data, int length) : BaseViewStoryObserve(data, RhythmEvents.LIANJI_HIDE,
    told => length.Equals(told));

/// <summary>A weather has been called.</summary>
public class StoryLimitObserve_WeatherOnClick(StoryDBNode data, int weather) : BaseViewStoryObserve(data, UnitsEvents.UI_WEATHEA_ONCLICK,
    told => weather.Equals(told));

/// <summary>The army begins to carry out a command.</summary>
public class StoryLimitObserve_MyRoleDoAction(StoryDBNode data, int action) : BaseViewStoryObserve(data, ActorsEvents.C_MYROLEDOACTION,
    told => told is RoleState state && (int)state == action);

/// <summary>The life of a unit of the level has sunk below a share.</summary>
public class StoryLimitObserve_RoleHP(StoryDBNode data, string uuid, int percent) : BaseViewStoryObserve(data, ActorsEvents.UI_ROLE_HP,
    told => told is FoeControl unit && unit.role?.roleHpPersent * 100 < percent && unit.Foe_Data_LevelNode_UUID == uuid);
