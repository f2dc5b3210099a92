namespace Lantern.Game.Battle.Stage;

/// <summary>The handle under which the registry, the attack rows and the controller know one unit of the stage.</summary>
public class ScriptsCollection
{
    public Node? myTransform;
    public FoeControl? myFoeControl;
    public Role? myRole;

    /// <summary>The unit's slot in its attack row; 1 is the front.</summary>
    public int PositonIndex;

    /// <summary>Makes a unit's handle and gives it to its controller and its actor.</summary>
    public static ScriptsCollection Link(FoeControl controller, Role role) =>
        controller.MyScriptsCollection = role.MyScriptsCollection =
            new ScriptsCollection { myTransform = controller.Node, myFoeControl = controller, myRole = role };

    public Node? MyTransform => myTransform.Alive() ? myTransform : null;
    public FoeControl? MyFoeControl => myFoeControl.Alive() ? myFoeControl : null;
    public Role? MyRole => myRole.Alive() ? myRole : null;

    public LevelNode? LevelNode => myFoeControl?.foeData?.levelNode;

    /// <summary>The unit's place on the lane; 0 once it is gone.</summary>
    public float X => MyTransform?.Position.X ?? 0;

    public virtual void Dispose() => (myTransform, myFoeControl, myRole) = (null, null, null);
}
