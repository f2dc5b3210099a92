/*
 * Tracks the query state of one unit's skill by a time stamp, with no timer to clear it:
 * setQueryState notes the game time, and getQueryState reports NOQUERY once more than a beat has
 * passed. SkillManager sets QUERYED before it dispatches the skill's event, so a second answer
 * within the beat goes no further. play and resetState clear the state early.
 */
namespace Lantern.Game.Battle.Skills;

public enum SKILLQUERYSTATE { NOQUERY, QUERYING, QUERYED }

/// <summary>Remembers for one beat that the choice of one unit's skill was answered, so that a repeat is dropped.</summary>
public class SkillSOB(SkillDBNode? row)
{
    private SKILLQUERYSTATE _queryState;
    private float _time;
    private bool _canPlay, _canPlayAttackBuff, _canPlayRestoreBuff;

    public SkillDBNode? _skillCfgNode { get; } = row;

    /// <summary>
    /// With a beat of 0.5, a state set at 10.0 is still reported at 10.5 but not at 10.6.
    /// </summary>
    public SKILLQUERYSTATE getQueryState() =>
        Now.Game - _time > RoleBaseAI.BeatLength ? SKILLQUERYSTATE.NOQUERY : _queryState;

    public void setQueryState(SKILLQUERYSTATE state)
    {
        if (state != SKILLQUERYSTATE.NOQUERY) _time = Now.Game;
        _queryState = state;
    }

    public void play() => resetState();

    public void resetState()
    {
        _canPlay = _canPlayAttackBuff = _canPlayRestoreBuff = false;
        _queryState = SKILLQUERYSTATE.NOQUERY;
    }

    public bool canPlay() => _canPlay;
    public void setCanPlay(bool value) => _canPlay = value;
    public bool getCanPlayAttackBuffer() => _canPlayAttackBuff;
    public void setCanPlayAttackBuffer(bool value) => _canPlayAttackBuff = value;
    public bool getCanPlayRestoreBuffer() => _canPlayRestoreBuff;
    public void setCanPlayRestoreBuffer(bool value) => _canPlayRestoreBuff = value;
}
