namespace Lantern.Game.Battle.Skills;

/// <summary>Starts the cast of a role's own skill when the script has chosen it for a drum command.</summary>
public class ChosenSkillListener : Component
{
    private MySkillBase? _skill;
    private string _event = "";

    internal void Listen(MySkillBase skill)
    {
        StopListening();
        if (skill._playSkillEventName.Length == 0) return;
        (_skill, _event) = (skill, skill._playSkillEventName);
        DispatchMethod.registerEvent(_event, skill.playEnter);
    }

    internal void StopListening()
    {
        if (_skill != null) DispatchMethod.removeEvent(_event, _skill.playEnter);
        _skill = null;
    }
}
