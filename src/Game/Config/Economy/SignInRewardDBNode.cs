namespace Lantern.Game.Config;

/// <summary>A package for a number of days signed in.</summary>
public class SignInRewardDBNode
{
    public int id { get; set; }
    public string item { get; set; } = "";
    public int needSignInDays { get; set; }

    public List<GoodsVO> GetGoodsVOList()
    {
        List<GoodsVO> list = [];
        foreach (var pair in item.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split('|')))
            list.AddGoods(ColumnText.IntOrZero(pair[0]), ColumnText.IntOrZero(pair.ElementAtOrDefault(1)));
        return list;
    }
}
