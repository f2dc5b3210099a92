namespace Lantern.Game.BattleUi;

// The offer to try two drums in the first level, between two fights. The way from there leads back to this page.
public partial class BattleConfig
{
    [Bound] public Node btnTwoDrums = null!;

    [Op]
    public void OnTwoDrums() => Tips.CreateTipsBox(() =>
    {
        PianoInputVo.ChooseLayout(oneButton: false);
        RoadHome.Practise(new LevelData(_dbnode.id));
        _isStarting = true;
        EnterLevel(LevelSelectModelVo.Instance.getCurrentLevelId());
        Close(isStar: false);
    }, DisplayLanguage.Pick("去第一关练练两面鼓？\n四下一个口令，劲更大。\n想换回来，按暂停就行。",
        "Practise two drums in the first level?\nFour taps make a stronger command.\nTo change back, pause the fight."));

    private void OfferTwoDrums()
    {
        btnTwoDrums.Shown = PianoInputVo.OneButton && !LockFunction.Instance.IsLock("TwoDrumsNews")
            && GuideIds.getGuideIDs((int)GuideOccasion.TwoDrums) >= 0 && RoleManager.Instance.GetPower() > _dbnode.cost;
        if (btnTwoDrums.Shown) GuideObserveUtils.StartOnce(GuideOccasion.DrumsNews);
    }
}
