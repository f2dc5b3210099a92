namespace Lantern.Game.BattleUi;

// The row of buffs and the shield.
public partial class FightCardView
{
    /// <summary>As many as the card has room for.</summary>
    [Bound] public List<CardBuffItem> buffItems = [];

    [Bound] public CardShieldBar? shieldBarCode;

    /// <summary>Shows each kind of running buff that has an icon once, with its number.</summary>
    public void RefreshBuffUI()
    {
        var shown = 0;
        var buffs = entity?.Controller?.foeData?.bufferList;
        for (var i = 0; i < buffs?.Count && shown < buffItems.Count; i++)
        {
            if (buffs[i] is not { isExcuteEffect: true, bufferData: { IconId: not "" } row }) continue;
            if (Running(buffs, row.Id, before: i) == 0) buffItems[shown++].Show(row.IconId, Running(buffs, row.Id, buffs.Count));
        }
        for (; shown < buffItems.Count; shown++) buffItems[shown].Node.Shown = false;
    }

    public void RreshShield()
    {
        if (entity != null && blood != null) shieldBarCode?.Show(entity.getClientShield(), entity.getClientMaxHP());
    }

    private static int Running(List<BufferData> buffs, int id, int before)
    {
        var count = 0;
        for (var i = 0; i < before; i++)
            if (buffs[i].isExcuteEffect && buffs[i].bufferID == id) count++;
        return count;
    }
}
