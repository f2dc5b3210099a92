using static Lantern.Rules.BufferEnum;

namespace Lantern.Rules;

/// <summary>How the buffs of one unit affect each other: which may join or pile up, which the newest removes, what ends them.</summary>
public static class Piles
{
    /// <summary>The held copy that another one would only refresh; null if the other one counts as a new copy.</summary>
    public static T? Refreshed<T>(IReadOnlyList<T> held, int buffId) where T : class, IBuff =>
        held.FirstOrDefault(buff => buff.Row.Id == buffId) is { Row.pileqty: < 0 } buff ? buff : null;

    /// <summary>Whether a unit that holds these buffs would take the new one.</summary>
    public static bool Admits(IReadOnlyList<IBuff> held, BuffRow newer) => Admits([.. held.Select(buff => buff.Row)], newer);

    /// <inheritdoc cref="Admits(IReadOnlyList{IBuff}, BuffRow)"/>
    public static bool Admits(IReadOnlyList<BuffRow> held, BuffRow newer)
    {
        var needed = BuffRow.Ids(newer.hasBuffId).ToList();
        if ((needed.Count > 0 && !needed.Exists(Has)) || BuffRow.Ids(newer.noBuffId).Any(Has)) return false;
        var (highest, copies) = (HighestLevel(held, newer.Type), Copies(held, newer.Id));
        return highest < 1 || (newer.Level >= highest && (copies == 0 || copies < newer.pileqty));

        bool Has(int id) => Copies(held, id) > 0;
    }

    /// <summary>The buff that the new copy brings by filling its pile; 0: none.</summary>
    public static int Fills(IReadOnlyList<IBuff> held, BuffRow newer) =>
        newer.pileqty > 0 && newer.pileqty == Copies(held.Select(buff => buff.Row), newer.Id) + 1
            && HighestLevel(held.Select(buff => buff.Row), newer.Type) >= 1 ? Math.Max(newer.MaxBuffId, 0) : 0;

    /// <summary>The buffs that the new one removes, first to last: all that it can, or so many of them, the newest or by chance.</summary>
    /// <param name="draw">A whole number from 0 up to below the given one.</param>
    public static List<T> Washed<T>(IReadOnlyList<T> held, T newer, Func<int, int> draw) where T : class, IBuff
    {
        var doomed = held.Where(buff => buff != newer && IsCanBufferRemoveBuffer(newer.Row, buff.Row)).ToList();
        if (newer.Row.disableBuffMode is [var mode, var count, ..] && mode != (int)BuffRow.DispelBuffMode.all)
        {
            while (doomed.Count > Math.Max(0, count))
                doomed.RemoveAt(mode == (int)BuffRow.DispelBuffMode.random ? draw(doomed.Count) : 0);
        }
        doomed.Reverse();
        return doomed;
    }

    /// <summary>Whether a held buff ends now that its holder has struck, been struck, moved or died.</summary>
    public static bool IsOver(IBuff buff, BuffEndType condition, IFighter? striker) => buff.Row.getEndFlag(condition) && condition switch
    {
        BuffEndType.Attacked => buff.HitsTaken >= buff.Row.buffActionTimes,
        BuffEndType.Attack => buff.HitsMade >= buff.Row.buffActionTimes,
        BuffEndType.TheAttacked => striker != null && buff.Giver == striker && buff.HitsTaken >= buff.Row.buffActionTimes,
        _ => true,
    };

    private static int Copies(IEnumerable<BuffRow> held, int buffId) => held.Count(row => row.Id == buffId);

    private static int HighestLevel(IEnumerable<BuffRow> held, int type) =>
        held.Where(row => row.Type == type).Max(row => (int?)row.Level) ?? -1;

    /// <summary>Whether the newer buff may take a held one away.</summary>
    private static bool IsCanBufferRemoveBuffer(BuffRow newer, BuffRow held) =>
        held.CanBeDispelled == 1 && (Lists(newer.dispelBuffType, held.Type) || Lists(newer.dispelBuffId, held.Id));

    private static bool Lists(string numbers, int number) => BuffRow.Numbers(numbers).Contains(number);
}
