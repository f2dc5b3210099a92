/*
 * Reports tagged volumes that enter or leave to the PositionMove found above, passing Name so that
 * the receiver can tell which volume met them.
 */
namespace Lantern.Game.Legacy.Drum;

/// <summary>A volume below a unit that tells it what comes and goes: what it sees, what stands around it, what its blow hits.</summary>
public class ColliderEnter : Component
{
    public const string Around = "Around", Blow = "Attack", Sight = "Collider_AttackAround";

    private static readonly string[] Noticed = ["Player", "Boss", "Npc", "Building", "Floor", "Hide"];

    public string Name = "";

    /// <summary>It starts closed.</summary>
    public bool startNullSize;

    public bool isShow = true;

    private PositionMove? SctiptToMethod;
    private Box? boxCollider;

    public event Action<string, Volume>? EnterEvent;

    /// <summary>
    /// Without a box the whole assignment is skipped, so isShow keeps its old value too.
    /// </summary>
    public void SetShow(bool open) => boxCollider?.Enabled = isShow = open;

    protected override void OnMade()
    {
        SctiptToMethod = Node.Above<PositionMove>();
        boxCollider = Node.Get<Box>();
        if (startNullSize) SetShow(false);
    }

    protected override void OnMeet(Volume mine, Volume other)
    {
        if (!Noticed.Contains(other.Node.Tag)) return;
        // isShow gates only this step; EnterEvent is raised regardless. The effect appears a fifth
        // of the way from the other node to this one: X 10 and 0 give 8.
        if (isShow && SctiptToMethod?.Z7_TriggerEnter(other, Name) == true)
            SctiptToMethod.ShowAttackEmit(Vector3.Lerp(other.Node.WorldPosition, Node.WorldPosition, 0.2f));
        EnterEvent?.Invoke(Name, other);
    }

    protected override void OnLeave(Volume mine, Volume other)
    {
        // Does not ask isShow, so what entered an open volume can still be reported as leaving
        // once it is closed.
        if (Noticed.Contains(other.Node.Tag)) SctiptToMethod?.Z7_TriggerExit(other, Name);
    }
}
