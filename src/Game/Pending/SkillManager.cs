namespace Lantern.Game.Pending;

public partial class SkillManager : Component;
