/*
 * Adds the fight link and card data to the card view; its refresh methods leave the view
 * unchanged.
 */
namespace Lantern.Game.Pending;

public partial class BattleUIModel { public void dispose() { } }

public partial class FightCardView
{
    public long fightIdx;
    public Fight? fight;
    public FightCardVo CardVo = new();
    /// <summary>
    /// Returns the distance passed in, so a minimum carried from card to card survives: 5 in gives
    /// 5 out.
    /// </summary>
    public float freshEntityUI(string cardId, float minDistance) => minDistance;
    public void freshDeathEntity() { }
    public void getExtraSkillCD() { }
    public void InitCardImg() { }
}
