namespace Lantern.Game.Battle.Actors;

/// <summary>Sits on every unit template: cues the unit back to idle when its action is over and keeps its idle on the beat.</summary>
public class RolePrompter : Component
{
    /// <summary>Seconds by which the idle may be off the music before its speed is corrected.</summary>
    private const float Slack = 0.02f;

    /// <summary>How much faster or slower the idle may play while it catches up.</summary>
    private const float Pull = 0.5f;

    private Role? _role;
    private float _lastMusicTime;

    protected override void OnMade() => _role = Node.Get<Role>();

    protected override void OnFixed()
    {
        if (_role is not { PveType: RoleEnum.PVE_Role, mRoleState: not RoleState.Victory, mRoleBaseAI: { Enabled: true } ai })
            return;

        // If a motion ended while a skill held the unit, nothing else returns the unit to idle.
        if (_role.isActionDone)
            ai.actionOver();
        ai._checkState();
    }

    protected override void OnFrame()
    {
        if (_role is not { IsResting: true, animator: { Speed: > 0, Length: > 0 } puppet })
            return;
        var music = RoleBaseAI.MusicTime;
        var isPlaying = music != _lastMusicTime;
        _lastMusicTime = music;
        var late = isPlaying ? MathF.IEEERemainder(music - puppet.Progress * puppet.Length, RoleBaseAI.BeatLength) : 0;
        if (Math.Abs(late) > Slack)
            puppet.Speed = 1 + Pull * Math.Sign(late);
        else if (_role.timeScale > 0)
            puppet.Speed = isPlaying ? 1 : _role.timeScale;
    }
}
