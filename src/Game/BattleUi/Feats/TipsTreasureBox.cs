namespace Lantern.Game.BattleUi;

/// <summary>The box of an unbroken combo: it springs open and throws out what the feats have earned.</summary>
public class TipsTreasureBox : UIBaseView
{
    public const string ITEM_PATH = "TipsTreasureBox@0";

    private const int PassSeconds = 6;
    private const float ThrowHeight = 300, ThrowSeconds = 0.35f;

    [Bound] public Node m_effect = null!, m_rewardParent = null!;
    [Bound] public Picture m_box = null!, m_bgLabel = null!;
    [Bound] public TurnsByItself goOn = null!;

    /// <summary>The player's place on the level's board of combos.</summary>
    [Bound] public Label m_rank = null!;

    /// <summary>Real seconds until it opens, and until a tap is taken.</summary>
    public float DelayOpen = 0.9f, colseTime = 2;

    /// <summary>Half the distance between two rewards.</summary>
    public int distance = 150;

    private float _shownAt;
    private Action? m_fun;

    private static VictoryModuleVo Feats => VictoryModuleVo.Instance;

    [Op]
    public void OnClick()
    {
        if (Now.Real - _shownAt <= colseTime || IsClosing) return;
        CloseView(delayTime: 0);
        if (m_fun != null) m_fun();
        else VictoryAward.Begin();
    }

    /// <summary>Sets what follows the box where no battle's result pages do.</summary>
    public void SetQuestionQuit(Action fun) => m_fun = fun;

    public void OpenBox()
    {
        m_effect.Shown = m_bgLabel.Node.Shown = true;
        m_box.Node.StopTweens();
        m_box.Node.Angles = Vector3.Zero;
        if (Feats.m_VictoryRewardDBNode is { } tier) m_box.Name = tier.EndBox;
        BattleResultPanel.PlaySound("reward_gain_01_001");
        if (m_fun == null) goOn.After(PassSeconds, OnClick, () => false);
        foreach (var (place, reward) in Feats.BoxReward.Index())
        {
            var across = (2 * place - (Feats.BoxReward.Count - 1)) * distance;
            var cell = RewardCell.OfGoods(m_rewardParent, reward.id, reward.count);
            cell.Node.MoveTo(new Vector3(across, ThrowHeight, 0), ThrowSeconds, Ease.OutBack);
        }
    }

    protected override void OnAwake()
    {
        _shownAt = Now.Real;
        Stage.Current.KeepPicture();                    // the page before has closed, and the result would flash up between the two
    }

    protected override void OnInit()
    {
        if (Feats.m_VictoryRewardDBNode is { } tier) m_box.Name = tier.StartBox;
        var rank = RankingVo.Instance.getLianjiMyRankInfo()?.rank ?? RankInfo.NotListed;
        m_rank.Node.Parent!.Shown = rank != RankInfo.NotListed;
        m_rank.Text = DisplayLanguage.Pick($"连击榜第 {rank} 名", $"Combo board: place {rank}");
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(OpenBox, Node, DelayOpen);
    }
}
