namespace Lantern.Game.Features.Guild;

/// <summary>A question with a price in gems. The price is only shown: the server checks it.</summary>
public abstract class GuildDeal(params string[] closers) : GuildPopup(closers)
{
    [Bound] public Label m_need = null!, m_curr = null!;
    [Bound] public Label? m_des;

    /// <summary>The daily reward for holding a post.</summary>
    [Bound] public GoodsItem? m_reward;

    [Op] public abstract void OnConfirm();

    protected void ShowReward(int rank) => m_reward?.SetData(GuildPosts.GetPostReward(rank));

    protected void ShowPrice(int price)
    {
        var gems = RoleManager.Instance.GetMoney();
        (m_need.Text, m_curr.Text) = (CommonFunction.ChangeNumber(price),
            CommonFunction.ChangeNumber(gems).In(gems < price ? colour.NotEnough : colour.CostEnough));
    }
}
