namespace Lantern.Game.Features.Army;

/// <summary>A soldier on the merging page, in the list or in one of the five places.</summary>
public class MercenaryCompoundItem : BattleQueueNPCItem
{
    public const string ITEM_PATH = "MercenaryCompoundItem@01";

    public void SetSelectState(bool isActive) => m_IconSelect?.Shown = isActive;
}
