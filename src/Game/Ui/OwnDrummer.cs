namespace Lantern.Game.Ui;

/// <summary>Shows the player's own drummer on its node; before there is a player, it shows Ming.</summary>
public class OwnDrummer : Component
{
    private const int Ming = 1001;

    /// <summary>The template that holds a puppet's parts and moves them, such as "Figure@01".</summary>
    public string Frame = "";

    /// <summary>Seconds until the drummer appears, so that a large page need not make him in its first frame.</summary>
    public float After;

    public static string Template => CommonTool.getRoleResID(RoleManager.Instance.entity?.getModelId() is > 0 and var model ? model : Ming);

    protected override void OnMade()
    {
        if (After > 0) Later(ComeOn, After);
        else ComeOn();
    }

    private void ComeOn() => Content.Use(Template, Node, ("frame", Frame, null));
}
