namespace Lantern.Game.BattleUi;

// The row of buffs and the shield.
public partial class FightCardView
{
    /// <summary>As many as the card has room for.</summary>
    [Bound] public List<CardBuffItem> _buffGOList = [];

    [Bound] public CardShieldBar? shieldBarCode;

    /// <summary>Shows each kind of running buff once, with its number. Buffs without an icon are only for developers.</summary>
    public void RefreshBuffUI()
    {
        var shown = 0;
        // Over a fallen unit, only the countdown to its return is shown.
        var buffs = overHead && entity?.isClientDead() == true ? null : entity?.Controller?.foeData?.bufferList;
        for (var i = 0; i < buffs?.Count && shown < _buffGOList.Count; i++)
        {
            if (buffs[i] is not { isExcuteEffect: true, bufferData: { } row }) continue;
            if ((row.IconId == "" && AppConfig.Instance.isPublish) || Running(buffs, row.Id, before: i) > 0) continue;
            _buffGOList[shown].Show(row, Running(buffs, row.Id, buffs.Count), shown);
            shown++;
        }
        for (; shown < _buffGOList.Count; shown++) _buffGOList[shown].Node.Shown = false;
    }

    public void RreshShield()
    {
        if (entity == null || blood == null || shieldBarCode is not { } bar) return;
        var lives = entity.getClientMaxHP() is > 0 and var most ? entity.getClientShield() / most : 0;
        bar.EnableBar(lives > 0);
        bar.ChangeBar((int)lives);
        bar.SetBarFillAmount(lives % 1);
    }

    private static int Running(List<BufferData> buffs, int id, int before)
    {
        var count = 0;
        for (var i = 0; i < before; i++)
            if (buffs[i].isExcuteEffect && buffs[i].bufferID == id) count++;
        return count;
    }
}
