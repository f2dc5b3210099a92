namespace Lantern.Game.Story;

/// <summary>On a page that is read in the middle of a level's fight: the fight waits until the page has gone.</summary>
public class FightHold : Component
{
    protected override void OnMade() => FightTime.Hold(this);

    protected override void OnGone() => FightTime.Release(this);
}
