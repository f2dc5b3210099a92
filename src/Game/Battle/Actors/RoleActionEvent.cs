namespace Lantern.Game.Battle.Actors;

/// <summary>Passes the events of a unit's motions on to their listeners.</summary>
public class RoleActionEvent : Component
{
    /// <summary>Called once, then cleared.</summary>
    public Action<string>? mAttackEvent, mSkillEvent, mActionEndEvent;

    /// <summary>Called every time.</summary>
    public Action<string>? mCameraShake, mAttackPointEvent, mActionFinishedEvent, mMusicPlay;

    [Op] public void attack() => TellOnce(ref mAttackEvent);

    [Op] public void skill() => TellOnce(ref mSkillEvent);

    [Op] public void actionEnd() => TellOnce(ref mActionEndEvent);

    [Op] public void cameraShake() => mCameraShake?.Invoke("");

    [Op] public void actionFinished() => mActionFinishedEvent?.Invoke("");

    [Op] public void attackPoint(string value) => mAttackPointEvent?.Invoke(value);

    [Op] public void musicPlay(string text) => mMusicPlay?.Invoke(text);

    // Cleared first, so that the callback may ask for the next call.
    private static void TellOnce(ref Action<string>? callback)
    {
        var call = callback;
        callback = null;
        call?.Invoke("");
    }
}
