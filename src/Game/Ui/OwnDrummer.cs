namespace Lantern.Game.Ui;

/// <summary>Shows the player's own drummer on its node; before there is a player, the one who was just made, or else Ming.</summary>
public class OwnDrummer : Component
{
    /// <summary>How much higher the model of a new role is numbered than its puppet.</summary>
    private const int NewRoles = 9000;

    /// <summary>The template that holds a puppet's parts and moves them, such as "Figure@01".</summary>
    public string Frame = "";

    /// <summary>Seconds until the drummer appears, so that a large page need not make him in its first frame.</summary>
    public float After;

    public static string Template =>
        CommonTool.getRoleResID(RoleManager.Instance.entity?.getModelId() is > 0 and var model ? model : LoginAccount.mModelID - NewRoles);

    protected override void OnMade()
    {
        if (After > 0) Later(ComeOn, After);
        else ComeOn();
    }

    private void ComeOn() => Content.Use(Template, Node, ("frame", Frame, null));
}
