namespace Lantern.Game.Features.MainCity;

/// <summary>The pictures of the rings, by the kind of buff; the one in the middle has its own.</summary>
public enum MapBuffRing { Blue, BlueCenter, Green, GreenCenter, Red, RedCenter }

/// <summary>The rings on the ground around a captain, one for each of its buffs.</summary>
public class MapCaptainBuffRings : Component
{
    private const float FadeSeconds = 1 / 1.4f;

    /// <summary>Which of the five rings are used, by the number of buffs.</summary>
    private static readonly int[][] Places = [[], [1], [0, 1], [2, 3, 4], [1, 2, 3, 4], [0, 1, 2, 3, 4]];

    [Bound] public List<Picture> gos = [];

    /// <summary>Lights the ring of each buff that is <paramref name="shown"/>; those of the <paramref name="missing"/> soon fade.</summary>
    public void OnRefresh(List<BuffDBNode> shown, List<BuffDBNode> configured, List<BuffDBNode> missing)
    {
        gos.ForEach(ring => ring.Node.Shown = false);
        var (unplaced, lit) = (shown.ConvertAll(buff => buff.Id), new List<(int Buff, Node Ring)>());
        foreach (var (buff, place) in configured.Zip(Places.ElementAtOrDefault(configured.Count) ?? []))
        {
            if (unplaced.Remove(buff.Id)) lit.Add((buff.Id, InsertItem(place, buff)));
        }

        foreach (var lost in missing)
        {
            if (lit.FindLastIndex(entry => entry.Buff == lost.Id) is not (var at and >= 0)) continue;
            PlayAni(lit[at].Ring);
            lit.RemoveAt(at);
        }
    }

    private Node InsertItem(int place, BuffDBNode buff)
    {
        var ring = gos[place];
        ring.Name = $"{SetBuffRingString(place, buff.SubType)}";
        (ring.Node.Shown, ring.Node.Alpha) = (true, 1);
        return ring.Node;
    }

    private static MapBuffRing SetBuffRingString(int place, int subType) => subType switch
    {
        1 => place == 0 ? MapBuffRing.RedCenter : MapBuffRing.Red,
        3 => place == 0 ? MapBuffRing.GreenCenter : MapBuffRing.Green,
        _ => place == 0 ? MapBuffRing.BlueCenter : MapBuffRing.Blue,
    };

    private static void PlayAni(Node ring) => ring.FadeTo(0, FadeSeconds).Wait = MonsterUIItem.LossDelay;
}
