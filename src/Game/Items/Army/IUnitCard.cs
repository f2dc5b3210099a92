namespace Lantern.Game.Items;

/// <summary>A card that shows a kind of unit.</summary>
public interface IUnitCard
{
    void SetDate(MonsterDBNode? row);
}
