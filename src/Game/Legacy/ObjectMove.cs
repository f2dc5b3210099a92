namespace Lantern.Game.Legacy;

/// <summary>Lets the walker on its node fall, while a level of the stand-alone drum game runs.</summary>
public class ObjectMove : Component
{
    private const float Gravity = 10;

    [Bound] public Puppet? ani;
    public bool isCheckState;                       // look for the walker in the next frame
    public Walker? controller;
    public Vector3 moveVelocity;

    public Vector3 GetVelocity() => moveVelocity;
    public void SetVelocity(Vector3 v) => moveVelocity = v;
    public Puppet? GetAni() => ani;

    public virtual void StartState() => controller = Node.Get<Walker>();

    public virtual void UsGravity()
    {
        if (controller == null || ZGameClass.GameState == ZGameClass.NoLevel) return;
        if (!controller.OnGround) moveVelocity.Y -= Gravity * Now.GameStep;
        controller.Move(moveVelocity * Now.GameStep);
    }

    protected override void OnFrame()
    {
        if (isCheckState) StartState();
        isCheckState = false;
        UsGravity();
    }
}
