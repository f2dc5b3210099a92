using ServerTable = System.Collections.Generic.Dictionary<object, object>;

namespace Lantern.Game.Features.Partners;

/// <summary>What the server last said of the card draw.</summary>
public class PickCardVo : Singleton<PickCardVo>
{
    /// <summary>How many partners the player owned when the last draw was asked for.</summary>
    private int _totalPartnerCount;

    public PickCardInfoRet PickCardInfoRet { get; } = new();
    public PickCardRet PickCardRet { get; } = new();

    public bool isSkipAnimation
    {
        get => LocalDateManager.GetBool(SkipKey);
        set => LocalDateManager.SetBool(SkipKey, value);
    }

    private static string SkipKey => "PickCardVoIsSkipAnimation" + RoleManager.Instance.getEntityID();

    /// <summary>The rewards that a decoded reply lists under a key; none when it lacks the key.</summary>
    public static List<ItemInfo>? ResolveRewards(ServerTable reply, string key) => Entries(reply, key)?.ConvertAll(reward =>
        new ItemInfo(Number(reward, "ID"), Number(reward, "count"), $"{reward.GetValueOrDefault("data")}"));

    public override void Revert()
    {
        PickCardInfoRet.Clear();
        PickCardRet.Clear();
    }

    public void OnGetPickCardInfo(object? reply)
    {
        if (reply is not (List<object> and [string text, ..])) return;
        Log.Write(Log.Plain, "OnGetPickCardInfo=====" + text);
        PickCardInfoRet.Clear();
        PickCardInfoRet.Resolve(CommonFunction.GetGetUnserializeFormDicPack(text, 1, true, true));
        foreach (var record in CommonFunction.GetUnserializeFormListPack(text, 2, true, true))
        {
            PickCardInfoRet.poolInfo.Add(new PickCardPoolInfo());
            PickCardInfoRet.poolInfo[^1].Resolve(record);
        }
    }

    public void OnPickCardRequest() => _totalPartnerCount = PartnerBagVo.Instance.GetTotalPartnerCount();

    public void OnPickCardRetError(PickCardRetResult code) => PickCardRet.retCode = code;

    public void OnPickCardRet(string text)
    {
        var record = CommonFunction.GetGetUnserializeFormDicPack(text, 1, true, true);
        PickCardRet.Clear();
        PickCardRet.Resolve(record);
        PickCardInfoRet.Resolve(record);

        // A refusal names no pool, and must not empty the counters of the last one.
        if (record.ContainsKey("poolID")) PickCardInfoRet.UpdatePoolInfo(PickCardRet.poolID, record);
        if (CSerialize.Decode(text).GetValueOrDefault(1) is not ServerTable reply || Entries(reply, "pickCardData") is not { } cards)
        {
            Log.Write(Log.Error, "pickCardData not found->" + text);
            return;
        }
        PickCardRet.pickCardData.AddRange(cards.Select(card => new PickCardData(Number(card, "heroId"))));
        PickCardRet.SetRewards(ResolveRewards(reply, "giveItem"), ResolveRewards(reply, "decomposeItem"));
        PickCardRet.isExceedMaxCapacity = IsExceedMaxCapacity(PickCardRet.pickCardData);
    }

    /// <summary>Plain partners that are decomposed as they come take no room.</summary>
    public bool IsExceedMaxCapacity(List<PickCardData> cards)
    {
        var roster = PartnerBagVo.Instance;
        var kept = cards.Count(card => ConfigManager.Instance.GetMonsterDBNode(card.heroId) is { } row
            && !(row.initQuality == PickCardModule.PlainQuality && roster.GetIsAutoDecompose()));
        return _totalPartnerCount + kept > roster.bagCapacity;
    }

    /// <summary>One of the three groups of the common pool, and its chance in percent.</summary>
    public List<int> GetPartnerIdList(int tab, out float rate)
    {
        var row = ConfigManager.Instance.GetPickCardDBNode(PickCardModule.CommonPoolId)!;
        rate = CommonTool.getSplitByFloat(row.probabilityShow, ",")[tab];
        return ColumnText.Groups(row.partnerList, "|", ",")[tab];
    }

    private static List<ServerTable>? Entries(ServerTable table, string key) =>
        (table.GetValueOrDefault(key) as ServerTable)?.Values.OfType<ServerTable>().ToList();

    private static int Number(ServerTable table, string key) => ColumnText.IntOrZero($"{table.GetValueOrDefault(key)}");
}
