namespace Lantern.Game.Features.Partners;

/// <summary>Deals the cards of a draw face down, to be turned one by one or all in a row.</summary>
public class PickCardResultPanel : UIBaseView
{
    [Bound] public Node nodeOne = null!, nodeTen = null!, btnShowAll = null!, btnConfirm = null!, btnPickCard = null!;
    [Bound] public Label labelShowAll = null!, labelPickCard = null!;
    [Bound] public ItemIcon costItem = null!;
    [Bound] public FloatingLines nodeTips = null!;

    private readonly List<PickCardResultItem> _cards = [];
    private bool _isShowingAll, _isDone;

    public PickCardResultPanel() => m_UIBaseType = UIBaseType.PickCardResultPanel;

    private bool IsOne => _cards.Count == 1;

    [Op] public void OnClickConfirm() => UIManager.Instance.ClosePanel(UIConfig.PickCardResultPanel);

    [Op] public void OnClickPickCard() => PickCardView.AskAndPickCard(IsOne, drawn: OnClickConfirm);

    [Op]
    public void OnClickShowAll()
    {
        if (_isShowingAll) return;
        (_isShowingAll, btnShowAll.Shown) = (true, false);
        Run(Turn(_cards));
    }

    [Op]
    public void OnClickCardItem(PickCardResultItem card)
    {
        if (_isShowingAll) return;
        if (card.hasOpened) PickCardResultDisplayPanel.Open(card.partnerId, playTween: false, isCopy: !card.nodeNew.Shown);
        else Run(Turn([card]));
    }

    public void ShowTips(List<string> lines) => nodeTips.Show(lines);

    protected override void OnInit() => Run(Deal());

    private IEnumerator<Rest> Deal()
    {
        var drawn = PickCardVo.Instance.PickCardRet.pickCardData;
        foreach (var (place, card) in (drawn.Count == 1 ? nodeOne : nodeTen).Children.Zip(drawn))
        {
            var item = PickCardResultItem.Create(place);
            (item.ClickReceiver, item.ClickEvent) = (Node, nameof(OnClickCardItem));
            item.Init(card.heroId, _cards.Count);
            _cards.Add(item);
        }
        yield return Rest.Real(PickCardResultItem.EntranceTweenDuration + PickCardResultItem.EntranceTweenDelay * _cards.Count);
        CheckAndShowCloseBtn();
    }

    /// <summary>Turns the cards that are still face down. After one of the best, the next waits until its close-up is closed.</summary>
    private IEnumerator<Rest> Turn(List<PickCardResultItem> cards)
    {
        foreach (var card in cards.Where(card => !card.IsTurning))
        {
            yield return Rest.For(Run(card.OpenCard()));
            if (card.Quality < PickCardModule.MaxPartnerQuality) continue;
            yield return Rest.Until(IsStageFree);
            PickCardResultDisplayPanel.Open(card.partnerId, playTween: true, isCopy: !card.nodeNew.Shown);
            yield return Rest.Until(IsStageFree);
        }
        if (cards == _cards) _isShowingAll = false;
        CheckAndShowCloseBtn();

        static bool IsStageFree() => !UIManager.Instance.HasView(UIBaseType.PickCardResultDisplayPanel);
    }

    /// <summary>Says that extra copies are used for stars; not for plain partners, which take none, nor when there is no room.</summary>
    private IEnumerable<string> CopiesLine()
    {
        var copies = _cards.Where(card => card.nodeOwned.Shown && card.Quality > PickCardModule.PlainQuality)
            .Select(card => card.labelName.Text).Distinct().ToList();
        if (copies.Count == 0 || PickCardVo.Instance.PickCardRet.isExceedMaxCapacity) return [];
        var (chinese, english) = copies is [var name] ? (name, name) : ("伙伴", "friends");
        return [DisplayLanguage.Pick($"多来的{chinese}，留着升星用。", $"Keep the extra {english} for stars.")];
    }

    private void CheckAndShowCloseBtn()
    {
        labelShowAll.Text = IsOne ? DisplayLanguage.Pick("翻开", "Flip") : DisplayLanguage.Pick("一键翻开", "Flip All");
        labelPickCard.Text = IsOne ? DisplayLanguage.Pick("再抽1次", "One More") : DisplayLanguage.Pick("再抽10次", "Ten More");
        PickCardPanel.RefreshMaterialItem(costItem, IsOne, "FFF0CF");

        var allOpen = _cards.TrueForAll(card => card.hasOpened);
        btnShowAll.Shown = !allOpen && !_isShowingAll;
        btnConfirm.Shown = btnPickCard.Shown = allOpen;
        if (allOpen && !_isDone) ShowTips([.. CopiesLine(), .. PickCardView.RewardLines()]);
        _isDone = allOpen;
    }
}
