/*
 * Shows one flip-book item at a time and follows it with the next. OnMade indexes the items by
 * type; PlayAnim swaps the shown item and hands it Continue as callback, which plays the motion
 * the item chose, or goes back to idle and reports the end to the caller.
 */
using static Lantern.Game.Battle.Actors.RoleMotionType;

namespace Lantern.Game.Battle.Actors;

/// <summary>A set of flip-book motions that runs by itself from one to the next.</summary>
public class RoleFrameAnim : Component
{
    [Bound] public List<RoleFrameAnimItem> anims = [];
    public RoleMotionType curr = frame_none;

    public Dictionary<RoleMotionType, RoleFrameAnimItem> AnimDict { get; } = [];

    public void PlayAnim(RoleMotionType motionType, bool isLoop, Action? func = null)
    {
        if (IsRefused(motionType))
        {
            func?.Invoke();
            return;
        }
        if (AnimDict.TryGetValue(curr, out var shown))
            shown.Node.Shown = false;
        if (!AnimDict.TryGetValue(motionType, out var item))
            return;
        item.Node.Shown = true;
        curr = motionType;
        item.Play(isLoop, next => Continue(next, isLoop, func));
    }

    protected override void OnMade()
    {
        AnimDict.Clear();
        foreach (var item in anims)
        {
            if (item.type <= none || item.GetAnim() == null)
                MyDebug.LogError("RoleFrameAnim type error:" + item.type);
            else if (!AnimDict.TryAdd(item.type, item))
                MyDebug.LogError("RoleFrameAnim type repeat:" + item.type);
        }
    }

    /// <summary>
    /// The click stages are let in only from a range of current motions, so the order of the enum's
    /// values matters. The listed motions may restart while current, which repeating the idle
    /// needs.
    /// </summary>
    private bool IsRefused(RoleMotionType motion) => motion switch
    {
        daze_click_stage1 => curr is < daze_idle_normal or > daze_idle_random3,
        daze_click_stage2 => curr is < daze_idle_normal or > daze_click_stage1,
        daze_idle_normal or daze_find_food or daze_eat_loop or daze_ill_loop or daze_sleep_loop or daze_ghost_loop
            or daze_death_error => false,
        _ => motion == curr,
    };

    private void Continue(RoleMotionType next, bool isLoop, Action? func)
    {
        if (next > frame_none)
        {
            PlayAnim(next, isLoop, func);
            return;
        }
        // Idle starts before the caller is told, so a motion begun in func replaces it; after a
        // death the last motion stays.
        if (curr is not (daze_death or daze_death_error))
            PlayAnim(daze_idle_normal, false);
        func?.Invoke();
    }
}
