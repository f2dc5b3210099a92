namespace Lantern.Game.Story;

/// <summary>On a page that is read in the middle of a level's fight: the fight waits until the page has gone.</summary>
public class FightHold : Component
{
    private bool _holds;

    protected override void OnMade()
    {
        _holds = GameData.CurrentScene == FightType.PVE && Now.Scale > 0 && FightManager.Current is { isFighting: true };
        if (_holds) DispatchMethod.dispatchEvent(StoryEvents.PAUSETIME, true);
    }

    protected override void OnGone()
    {
        if (_holds) DispatchMethod.dispatchEvent(StoryEvents.PAUSETIME, false);
    }
}
