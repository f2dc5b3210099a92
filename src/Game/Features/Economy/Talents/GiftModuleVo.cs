namespace Lantern.Game.Features.Economy;

/// <summary>The player's talents, and the countdown of the one being researched.</summary>
[Lasts(One.Login)]
public class GiftModuleVo : Singleton<GiftModuleVo>
{
    private const string TalentCountdown = "TalentCountdown";

    /// <summary>The highest id reached, by id / 100.</summary>
    public readonly Dictionary<int, int> m_Level = [];

    public readonly OrderedDictionary<string, TalentTable> talentDic = [];
    public TalentTable? m_upgradeTalent;
    public int m_countdown;

    public bool upgradeing => m_upgradeTalent != null;

    public bool IsReached(int id) => m_Level.GetValueOrDefault(id / 100) >= id;

    /// <summary>
    /// Reads the server's list. For each talent: whether it is open, its id, whether it is being researched, and the seconds left.
    /// </summary>
    public void UpdataInfo(string list)
    {
        StopCountdowm();
        m_upgradeTalent = null;
        foreach (var group in CommonTool.GetServerTables(list).Chunk(4))
        {
            if (group is not [var open, var id, var researched, var seconds]) continue;
            var talent = new TalentTable(id, open == 0, researched == 1, seconds);
            talentDic[talent.Key] = talent;
            ResolveLevel(talent);
            if (talent.IsUpgrade) (m_upgradeTalent, m_countdown) = (talent, talent.RemainingTime);
        }
        if (upgradeing) LoopListener.getInstance.addTimeLoopListener(TalentCountdown, 1, Countdown, 0, timFun: static () => Now.Real);
    }

    /// <summary>Asks whether the research is over. The answer is the whole list, with the time that is left.</summary>
    public void EndUpdate()
    {
        if (m_upgradeTalent != null) DispatchMethod.dispatchEvent(EconomyEvents.Talent_CS_EndUpdate, m_upgradeTalent.Address);
    }

    public void StopCountdowm() => LoopListener.getInstance.removeTimeLoopListener(TalentCountdown, Countdown, true);

    // What is still being learnt does not count yet.
    private void ResolveLevel(TalentTable talent) => m_Level[talent.ID / 100] = talent.IsUpgrade ? talent.ID - 1 : talent.ID;

    private void Countdown(object? _)
    {
        if (m_countdown > 0) m_countdown--;
        else EndUpdate();
    }
}
