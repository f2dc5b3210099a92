namespace Lantern.Game.Features.MainCity;

/// <summary>Remembers the buffs that each captain had when the player last saw it.</summary>
[Lasts(One.Login)]
public class SceneMonstersUIVo : Singleton<SceneMonstersUIVo>
{
    public readonly Dictionary<int, List<BufferData>> captionBuffs = [];

    public List<BufferData>? GetBeforeBufferData(int levelID) => captionBuffs.GetValueOrDefault(levelID);

    public void AddBuffs(int levelID, List<BufferData> buffs) => captionBuffs[levelID] = buffs.ConvertAll(buff => buff.Clone());
}
