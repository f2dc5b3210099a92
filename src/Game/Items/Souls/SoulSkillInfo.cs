namespace Lantern.Game.Items;

/// <summary>Which skill of which soul weapon; a lent one has every star.</summary>
public record struct SoulSkillInfo(int soulID, int Type, bool isFulll);
