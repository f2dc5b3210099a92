namespace Lantern.Game.Features.Partners;

/// <summary>The partners of a choose-one gift, one at a time and in full; it is opened with the place of the first to show.</summary>
public class PickCardSelectHeroDisplayPanel : UIBaseView
{
    [Bound] public PickCardHeroInfoWidget heroInfo = null!;
    [Bound] public Label labelIntro = null!;

    private List<int> _heroIdList = [];
    private int _curIndex;

    public PickCardSelectHeroDisplayPanel() => m_UIBaseType = UIBaseType.PickCardSelectHeroDisplayPanel;

    public int CurPartnerId => _curIndex >= 0 && _curIndex < _heroIdList.Count ? _heroIdList[_curIndex] : -1;

    [Op] public void OnClickLast() => Show(_curIndex - 1);
    [Op] public void OnClickNext() => Show(_curIndex + 1);

    [Op]
    public void OnClickBack()
    {
        Node.Destroy();
        UIManager.Instance.OpenPanel(UIConfig.PickCardSelectHeroPanel, _curIndex);
    }

    [Op]
    public void OnClickConfirm()
    {
        if (SelectPanel.SelectGift is not { } gift) return;
        Node.Destroy();
        BagVo.Instance.CS_OPEN_ANY_SELECT_GIFT(gift, 1, new GoodUse(gift, GoodAbilityType.Optional, 1, new() { [_curIndex + 1] = 1 }));
        DispatchMethod.dispatchEvent(ItemsEvents.CC_BAG_SECOND_CLOSE);
    }

    /// <summary>Return doesn't choose: a player who has pressed it on every page so far would take a friend unseen.</summary>
    [Op] public void OnReturn() => DisplayLanguage.Tip("想好了，就按空格键。", "Sure? Then press Space.");

    protected override void OnInit()
    {
        // Counts all partners met so far as known, so that none is marked as new here.
        PartnerBagVo.Instance.CachePartnerCollectInfos();
        _heroIdList = SelectPanel.SelectableList;
        Show(_data as int? ?? 0);
    }

    private void Show(int index)
    {
        if (_heroIdList.Count == 0) return;
        _curIndex = (index + _heroIdList.Count) % _heroIdList.Count;
        heroInfo.Init(CurPartnerId, playTween: false);
        labelIntro.Text = SelectPanel.GetIntro(CurPartnerId);
    }
}
