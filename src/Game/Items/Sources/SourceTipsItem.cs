namespace Lantern.Game.Items;

/// <summary>The cell of a unit whose sources are listed.</summary>
public class SourceTipsItem : Component
{
    private const int OwnedText = 9957;

    [Bound] public Label m_num = null!;

    public void SetDate(MonsterDBNode row) => Node.Get<RewardCell>()!.ShowUnit(row);

    /// <summary>Says how many the player has.</summary>
    public void SetNumById(int id) => m_num.Text = $"{this.GetText(OwnedText)}: {BagVo.Instance.GetGoodsNum(id)}";
}
