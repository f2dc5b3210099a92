namespace Lantern.Game.Pending;

public partial class SkillSystem : Component;
