namespace Lantern.Game.Features.Campaign;

/// <summary>The vocations that a level can let in.</summary>
public enum LimitProfession { all, attack, defense, support }

/// <summary>The sign of a vocation that a level lets in.</summary>
public class LevelLimitItem : UIBasePanel
{
    [Bound] public Picture m_Profession = null!;

    public LimitProfession m_LimitProfessin;

    public void SetInit(LimitProfession profession) => m_Profession.Name = $"profession{(int)(m_LimitProfessin = profession)}";
}
