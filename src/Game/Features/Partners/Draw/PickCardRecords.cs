namespace Lantern.Game.Features.Partners;

/// <summary>Whether a draw may be made; the server refuses with the same codes.</summary>
public enum PickCardRetResult { Success, Locked, Max, ItemNotEnough, NotPickFirstOne, Error }

/// <summary>A draw of one card or of ten.</summary>
public readonly record struct PickCardRequestArgs(bool isOnePickCard)
{
    public int Count => isOnePickCard ? 1 : 10;
}

/// <summary>One card that was drawn.</summary>
public readonly record struct PickCardData(int heroId);

/// <summary>One counter of a pool's guarantees.</summary>
public readonly record struct PickCardKeyValueInfo(int k, int v);

/// <summary>A pool that the server offers.</summary>
public class PickCardPoolInfo
{
    public readonly List<PickCardKeyValueInfo> minimumInfo = [];
    public int poolID;

    /// <summary>The best card is guaranteed within so many draws.</summary>
    public int MinimumNumber => minimumInfo.FirstOrDefault().v;

    public void Resolve(ReplyTable record)
    {
        if (record.Has("poolID")) poolID = record.Int("poolID");
        ResolveMinimumInfo(record);
    }

    /// <summary>Reads pairs such as "k=1|v=30".</summary>
    public void ResolveMinimumInfo(ReplyTable record)
    {
        minimumInfo.Clear();
        var pieces = record["minimumInfo"].Split('|');
        if (pieces.Length % 2 != 0) return;
        var numbers = pieces.Select(piece => ColumnText.IntOrZero(piece[(piece.IndexOf('=') + 1)..]));
        minimumInfo.AddRange(numbers.Chunk(2).Select(pair => new PickCardKeyValueInfo(pair[0], pair[1])));
    }
}

/// <summary>How far the player has come with drawing cards, and the pools on offer.</summary>
public class PickCardInfoRet
{
    public readonly List<PickCardPoolInfo> poolInfo = [];
    public int retCode, todayPickNum;

    // The first single draw and the first draw of ten are still to come.
    public bool isFirstOne, isFirstTen;

    public PickCardPoolInfo? CurrentPool => poolInfo.Find(pool => pool.poolID == GetPoolID());

    public int GetPoolID() =>
        isFirstOne ? PickCardModule.FirstOnePoolId : isFirstTen ? PickCardModule.FirstTenPoolId : PickCardModule.CommonPoolId;

    /// <summary>The pool that serves a draw: that of the first ten serves no single ones.</summary>
    public int PoolFor(PickCardRequestArgs draw) =>
        draw.isOnePickCard && GetPoolID() == PickCardModule.FirstTenPoolId ? PickCardModule.CommonPoolId : GetPoolID();

    /// <summary>Takes over the fields that the record has.</summary>
    public void Resolve(ReplyTable record)
    {
        if (record.Has("retCode")) retCode = record.Int("retCode");
        if (record.Has("todayPickNum")) todayPickNum = record.Int("todayPickNum");
        if (record.Has("isFirstOne")) isFirstOne = record.Flag("isFirstOne");
        if (record.Has("isFirstTen")) isFirstTen = record.Flag("isFirstTen");
    }

    public void UpdatePoolInfo(int poolId, ReplyTable record) => poolInfo.Find(pool => pool.poolID == poolId)?.Resolve(record);

    public void Clear() => poolInfo.Clear();
}

/// <summary>What the last draw brought.</summary>
public class PickCardRet
{
    public readonly List<PickCardData> pickCardData = [];
    public PickCardRetResult retCode;
    public int poolID;
    public List<ItemInfo>? pickCardRewards, decomposeRewards;
    public bool isExceedMaxCapacity;

    public void Resolve(ReplyTable record)
    {
        if (record.Has("retCode")) retCode = (PickCardRetResult)record.Int("retCode");
        if (record.Has("poolID")) poolID = record.Int("poolID");
    }

    public void SetRewards(List<ItemInfo>? given, List<ItemInfo>? decomposed) => (pickCardRewards, decomposeRewards) = (given, decomposed);

    public void Clear()
    {
        pickCardData.Clear();
        SetRewards(null, null);
    }
}
