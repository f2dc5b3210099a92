/*
 * Carries out the acting that a step's row asks for and holds foes still between steps.
 * DoAnimation may give a unit a speech bubble, then moves the army or the foes, which it picks
 * through FoesOf as StartPause does. A step that hands over with isPause 1 calls StartPause, which
 * adds to pauseMonsters; with any other value it calls StopPause, which empties it. A freeze
 * therefore spans consecutive pausing steps, and StoryVo.Revert also lifts it.
 */
namespace Lantern.Game.Story;

/// <summary>Lets the army or the foes act out a step of a story, and keeps foes frozen from one step to a later one.</summary>
public static class StoryDoAnimation
{
    private const int OwnSide = 1, Foes = 2, WholeWave = 10000, WaveWithoutBosses = 20000;

    /// <summary>In a level with this way of winning, a step's places are counted from where the foe stands.</summary>
    private const int RelativeMode = 5;

    /// <summary>The frozen foes, each with the milliseconds of its skill that count as played when it goes on.</summary>
    [Lasts(One.Fight)] public static readonly Dictionary<FoeControl, int> pauseMonsters = [];

    /// <summary>Returns the speech bubble, which stays until the caller removes it.</summary>
    public static StoryDialogueBubble? DoAnimation(StoryDBNode data)
    {
        var speaker = BaseViewGuideObserve.IsSet(data.DialogueBubble)
            ? BubbleControl.Instance.getPlaySingleBubble(data.TeamType, data.TargetId, isAllWave: false)
            : null;
        if (speaker.Alive())
            StoryDialogueBubble.CreateDialogueBubble(speaker, DisplayLanguage.Pick(data.DialogueBubble, data.EngDialogueBubble),
                StoryDialogueBubble.Stays, null, false, false);
        if (data.TeamType == OwnSide) ActOwnSide((HeroType)data.TargetId, (RoleState)data.OurAnimation);
        if (data.EnemyAnimation > 0)
        {
            // The index in the list also picks a foe's destination, so the third foe gets place 2.
            // FoesOf builds a new list, so a death here can't disturb the loop.
            foreach (var (place, foe) in FoesOf(data, inAnyWave: true).Index()) Act(foe, place, data);
        }
        return StoryDialogueBubble.Of(speaker);
    }

    public static void StartPause(StoryDBNode data)
    {
        // A step aimed at one row passes its WaitTime on, so 1500 ends as resume(1500); a whole
        // wave goes on from 0.
        var playedTime = data.TargetId is WholeWave or WaveWithoutBosses ? 0 : data.WaitTime;
        foreach (var foe in FoesOf(data, inAnyWave: false))
        {
            // A foe that is already frozen keeps its first time and isn't paused twice: after 800,
            // a later 1500 changes nothing.
            if (pauseMonsters.TryAdd(foe, playedTime)) foe.pause();
        }
    }

    public static void StopPause()
    {
        foreach (var (foe, playedTime) in pauseMonsters)
        {
            if (foe.Alive()) foe.resume(playedTime);
        }
        // An entry left behind would make TryAdd fail, and that foe could not be frozen again.
        pauseMonsters.Clear();
    }

    private static List<FoeControl> FoesOf(StoryDBNode data, bool inAnyWave)
    {
        var stage = PVEObjectsManager.Instance;
        List<ScriptsCollection> units = (data.TeamType, data.TargetId) switch
        {
            (not Foes, _) or (_, 0) => [],
            (_, WholeWave) => stage.GetEnemies() ?? [],
            (_, WaveWithoutBosses) => stage.GetEnemiesMissBoss(),
            _ => stage.GetScriptsCollectionByID(data.TargetId, inAnyWave) is { } named ? [named] : [],
        };
        // Units without a FoeControl drop out here, so they use up no place in the movement list.
        return [.. units.Select(unit => unit.myFoeControl).OfType<FoeControl>()];
    }

    private static void ActOwnSide(HeroType who, RoleState act)
    {
        if (who == HeroType.All)
        {
            // The whole army acts through the drums: only the command's first key sequence is
            // played, and an act without one, such as Victory, does nothing.
            if (GameData.pianoController is { mVo: { } commands } drums && DrumsOf(act, commands) is [var keys, ..])
                drums.commondCheck(keys);
            return;
        }
        if (Combat.Scene?.GetRoleByType(who).FirstOrDefault() is not { } role) return;
        Action? motion = act switch
        {
            RoleState.Jump => role.mJump,
            RoleState.Death => role.mDeath,
            RoleState.Attack => role.mAttack,
            RoleState.Victory => role.mVictory,
            _ => null,
        };
        motion?.Invoke();
    }

    private static string[] DrumsOf(RoleState act, PianoInputVo commands) => act switch
    {
        RoleState.Jump => commands.mJump,
        RoleState.Move => commands.mMove,
        RoleState.Attack => commands.mAttack,
        _ => [],
    };

    private static void Act(FoeControl foe, int place, StoryDBNode data)
    {
        switch ((RoleMotionType)data.EnemyAnimation)
        {
            case RoleMotionType.move:
                foe.MovePos(Destination(foe, place, data.GetMovePos()));
                break;
            case RoleMotionType.attack or RoleMotionType.skill:
                foe.Attack(data.SkillId, true, false);
                break;
            case RoleMotionType.defense:
                foe.Defend(-1);
                break;
            case RoleMotionType.death:
                foe.EnemyDeath();
                break;
            case var motion:
                foe.PlayActionWithAnimationState(motion);
                break;
        }
    }

    private static Vector3 Destination(FoeControl foe, int place, List<Vector4> places)
    {
        if (place >= places.Count) return Vector3.Zero;
        var isRelative = LevelSelectModelVo.Instance.GetCurrentLevelDBNode()?.modeList.ContainsKey(RelativeMode) == true;
        // Only X is relative: with the foe at 12, a place of -3 becomes 9; in other levels it
        // stays -3.
        return places[place].AsVector3() + Vector3.UnitX * (isRelative ? foe.X : 0);
    }
}
