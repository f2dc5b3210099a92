namespace Lantern.Game.Features.Army;

/// <summary>A place of the army that is still locked, with what opens it.</summary>
public class BattleQueueLimit : Component
{
    /// <summary>A place that opens with the player's level, and one that a level of the campaign closes.</summary>
    public const string ITEM_PATH = "BattleQueueLimit@01", ITEM_PATHPeople = "BattleQueueLimitPeople@01";

    [Bound] public Label m_des = null!;

    public void SetInit(string text) => m_des.Text = text;
}
