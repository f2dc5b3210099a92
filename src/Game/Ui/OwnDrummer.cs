namespace Lantern.Game.Ui;

/// <summary>Brings the player's own drummer onto its node, in a frame with the motions that the place needs. Before there is a player, it is Ming.</summary>
public class OwnDrummer : Component
{
    private const int Ming = 1001;

    /// <summary>The template that holds a puppet's parts and moves them, such as "Figure@01".</summary>
    public string Frame = "";

    /// <summary>Seconds until he comes on, so that a large page need not make him in its first frame.</summary>
    public float After;

    public static string Template => CommonTool.getRoleResID(RoleManager.Instance.entity?.getModelId() is > 0 and var model ? model : Ming);

    protected override void OnMade()
    {
        if (After > 0) Later(ComeOn, After);
        else ComeOn();
    }

    private void ComeOn() => Content.Use(Template, Node, ("frame", Frame, null));
}
