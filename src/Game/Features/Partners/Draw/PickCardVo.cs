namespace Lantern.Game.Features.Partners;

/// <summary>What the server last said of the card draw.</summary>
[Lasts(One.Login)]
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

    public void OnGetPickCardInfo(Reply reply)
    {
        PickCardInfoRet.Clear();
        PickCardInfoRet.Resolve(reply);
        foreach (var record in reply.Table("pools").Rows)
        {
            PickCardInfoRet.poolInfo.Add(new PickCardPoolInfo());
            PickCardInfoRet.poolInfo[^1].Resolve(record);
        }
    }

    public void OnPickCardRequest() => _totalPartnerCount = PartnerBagVo.Instance.GetTotalPartnerCount();

    public void OnPickCardRetError(PickCardRetResult code) => PickCardRet.retCode = code;

    public void OnPickCardRet(Reply reply)
    {
        PickCardRet.Clear();
        PickCardRet.Resolve(reply);
        PickCardInfoRet.Resolve(reply);

        // A refusal names no pool, and must not empty the counters of the last one.
        if (reply.Has("poolID")) PickCardInfoRet.UpdatePoolInfo(PickCardRet.poolID, reply);
        if (!reply.Has("pickCardData"))
        {
            Log.Write(Log.Error, "pickCardData not found->" + reply.Text(0));
            return;
        }
        PickCardRet.pickCardData.AddRange(reply.Table("pickCardData").Rows.Select(card => new PickCardData(card.Int("heroId"))));
        PickCardRet.SetRewards(Listed("giveItem"), Listed("decomposeItem"));
        PickCardRet.isExceedMaxCapacity = IsExceedMaxCapacity(PickCardRet.pickCardData);

        List<ItemInfo>? Listed(string field) => reply.Has(field) ? reply.Items(field) : null;
    }

    /// <summary>Plain partners that are decomposed as they come take no room.</summary>
    public bool IsExceedMaxCapacity(List<PickCardData> cards)
    {
        var roster = PartnerBagVo.Instance;
        var kept = cards.Count(card => ConfigManager.Instance.GetMonsterDBNode(card.heroId) is { } row
            && !(row.initQuality == PickCardModule.PlainQuality && roster.GetIsAutoDecompose()));
        return _totalPartnerCount + kept > roster.bagCapacity;
    }

    /// <summary>One of the three groups of the common pool, without partners that have yet to arrive, and its chance in percent.</summary>
    public List<int> GetPartnerIdList(int tab, out float rate)
    {
        var row = ConfigManager.Instance.GetPickCardDBNode(PickCardModule.CommonPoolId)!;
        rate = CommonTool.getSplitByFloat(row.probabilityShow, ",")[tab];
        var (campaign, tables) = (LevelSelectModelVo.Instance, ConfigManager.Instance);
        var expected = ColumnText.Groups(row.arrivals, ",", "|").Where(partner => !campaign.HasWon(tables.getLevelByDBNode(partner[1])!)
            && !PartnerBagVo.Instance.GetPartnerCoolectInfo(partner[0]).IsValid).Select(partner => partner[0]);
        return [.. ColumnText.Groups(row.partnerList, "|", ",")[tab].Except(expected)];
    }
}
