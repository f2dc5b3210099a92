namespace Lantern.Game.Pending;

public partial class VictoryModuleVo
{
    public static VictoryModuleVo Instance => new();
    public void Cheak007(Role role, BuffDBNode row) { }
    public void Cheak009_012(SkillDBNode row) { }
    public void Cheak037_038(BuffDBNode row) { }
}
