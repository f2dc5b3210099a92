namespace Lantern.Game.Pending;

public partial class PVE_SkillBox : Component { public void setBoxColliderActive(bool on) { } }
