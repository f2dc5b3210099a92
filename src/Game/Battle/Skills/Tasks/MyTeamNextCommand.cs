namespace Lantern.Game.Battle.Skills;

/// <summary>
/// Has <see cref="MyTeamActionAI"/> drum another command next, once. No tree runs it by itself: a tap on a command's hint
/// starts it by its name.
/// </summary>
public class MyTeamNextCommand : MyAction
{
    public const string Variable = "NextCommand";

    public RoleState roleAction;

    public override void OnStart() => Tree.NeedVar(Variable, RoleState.none).Value = roleAction;
}
