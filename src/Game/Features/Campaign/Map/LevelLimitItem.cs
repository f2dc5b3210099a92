namespace Lantern.Game.Features.Campaign;

/// <summary>The sign of a vocation that a level lets in.</summary>
public class LevelLimitItem : UIBasePanel
{
    [Bound] public Picture m_Profession = null!;

    public void SetInit(int profession) => m_Profession.Name = $"profession{profession}";
}
