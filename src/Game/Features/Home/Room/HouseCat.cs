namespace Lantern.Game.Features.Home;

/// <summary>The grey cat, named Nobody. She waits outside until she has been asked in; from then on the armchair is hers.</summary>
public class HouseCat : HomePiece
{
    public Vector3 armchair, lawn;

    public static bool IsKnown => CheckTriggerTime.HasSeen(PlotTriggerKey.PlotBegin, "nobody");

    public void Enter(bool outdoors)
    {
        if (!IsKnown) return;
        Node.StopTweens();
        Node.Position = outdoors ? lawn : armchair;
        var role = Node.Get<PlotRoleBase>()!;
        role.Face(left: !outdoors);
        role.Play(outdoors ? RoleMotionType.look : RoleMotionType.sleep, true);
    }

    protected override void OnFirst() => Enter(Node.Above<HomeView>() is { garden.Shown: true });
}
