using static Lantern.Game.Features.Equipment.BuildConfigModule;
using static Lantern.Game.Features.Equipment.EquipmentEvents;

namespace Lantern.Game.Features.Equipment;

/// <summary>The preset screen: the strip of presets and what can be done with the active one.</summary>
public partial class BuildConfigPanel : UIBaseView
{
    private const int RulesText = 11521408;

    private static readonly string[] ListChanges =
    [
        CC_BUILD_INFO, CC_SAVE_BUILD_CONFIG, CC_SWITCH_BUILD, CC_RENAME_BUILD_CONFIG,
        CC_ADD_BUILD_CONFIG, CC_DEL_BUILD_CONFIG, CC_REGAIN_BUILD_CONFIG,
    ];

    [Bound] public List<BuildConfigListItem> _configInfoItems = [];
    [Bound] public Grid tableBuildConfigItems = null!, gridButtons = null!;
    [Bound] public Node btnNewConfig = null!, btnRecoverConfig = null!, btnSaveConfig = null!, btnDeleteConfig = null!;

    private static BuildConfigVo Vo => BuildConfigVo.Instance;

    [Op] public void OnClickSaveConfig() => DispatchMethod.dispatchEvent(CS_SAVE_BUILD_CONFIG);
    [Op] public void OnClickTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, RulesText);
    [Op] public override void OnClose() => CloseView();

    [Op]
    public void OnClickNewConfig()
    {
        var result = CanBuildConfigEnlarge(out var cost);
        if (result == BuildConfigEnlargeResult.NoNeedEnlarge) AskName(name => DispatchMethod.dispatchEvent(CS_ADD_BUILD_CONFIG, name));
        else if (result is BuildConfigEnlargeResult.Success or BuildConfigEnlargeResult.ItemNotEnough) OfferPlace(cost);
        else MyDebug.LogError("OnClickNewConfig " + result);
    }

    [Op]
    public void OnClickRenameConfig() =>
        AskName(name => DispatchMethod.dispatchEvent(CS_RENAME_BUILD_CONFIG, new BuildConfigRenameParam(Vo.activedConfigID, name)));

    [Op]
    public void OnClickRecoverConfig()
    {
        if (!IsSwitching()) AskToDropChanges(() => DispatchMethod.dispatchEvent(CS_REGAIN_BUILD_CONFIG));
    }

    [Op]
    public void OnClickDeleteConfig()
    {
        if (IsSwitching() || Vo.activedConfigInfo?.name is not { } name) return;
        Tips.CreateTipsBox(() => DispatchMethod.dispatchEvent(CS_DEL_BUILD_CONFIG),
            DisplayLanguage.Pick($"是否确认删除流派方案：【{name}】?", $"Delete the preset {name}?"));
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BuildConfigPanel;

    protected override void RegistEvent()
    {
        foreach (var change in ListChanges.Append(PartnersEvents.CC_SWITCH_BUILD_OVER)) Listen(change, _ => RefreshBuildConfigList());
        foreach (var change in new[] { CC_BUILD_INFO, PartnersEvents.CC_SWITCH_BUILD_OVER }) Listen(change, _ => RefreshParts());
        Listen(SoulMasterEvents.CC_SAVE_ASSIGN, _ => DispatchMethod.dispatchEvent(CS_BUILD_INFO));
        Listen(CC_REGAIN_BUILD_CONFIG, staysOn =>
        {
            if (staysOn is true) DisplayLanguage.Tip("装备穿戴后无法卸下", "Once worn, gear can't be taken off.");
        });
        Listen(CC_ENLARGE_BUILD_CONFIG, _ =>
        {
            DisplayLanguage.Tip("购买成功", "You have one more place.");
            OnClickNewConfig();
        });
    }

    protected override void OnInit()
    {
        RefreshBuildConfigList();
        Run(LoadParts());
    }

    private static void AskName(Action<string> named) => UIManager.Instance.OpenPanel(UIConfig.BuildConfigNamePanel, named);

    private static bool IsSwitching()
    {
        if (Vo.isSwitchindConfig) DisplayLanguage.Tip("请等待方案切换完成", "Wait until the preset has changed.");
        return Vo.isSwitchindConfig;
    }

    private static void OnClickConfig(int configId)
    {
        if (configId != Vo.activedConfigID && !IsSwitching())
            AskToDropChanges(() => DispatchMethod.dispatchEvent(CS_SWITCH_BUILD_CONFIG, configId));
    }

    /// <summary>Goes on at once if the active preset is saved, else only after a question.</summary>
    public static void AskToDropChanges(Action goOn)
    {
        if (Vo.activedConfigInfo is not { isSaved: false, name: var name }) goOn();
        else Tips.CreateTipsBox(goOn, DisplayLanguage.Pick(
            $"流派方案【{name}】有改动还没保存，会丢掉。继续吗？", $"Changes to {name} that are not saved will be lost. Go on?"));
    }

    private void OfferPlace(ItemInfo cost)
    {
        var (count, name) = (Vo.configList.Count, GoodsLook.Name(GoodsVO.Of(cost.id, 1)));
        var question = DisplayLanguage.Pick($"当前方案数量：{count}个，数量已达上限，\n是否消耗{cost.num}{name}购买？",
            $"Every place is in use ({count}).\nBuy one more for {cost.num} {name.ToLowerInvariant()}?");
        Tips.CreateTipsBox(Buy, question).SetItemIcon(cost.id, cost.num);

        void Buy()
        {
            var result = CanBuildConfigEnlarge(out _);
            if (result == BuildConfigEnlargeResult.Success) DispatchMethod.dispatchEvent(CS_ENLARGE_BUILD_CONFIG, Node.Name);
            else if (result == BuildConfigEnlargeResult.ItemNotEnough) DisplayLanguage.Tip("购买失败，钻石数量不足", "Not enough gems.");
        }
    }

    private void RefreshBuildConfigList()
    {
        foreach (var (place, item) in _configInfoItems.Index())
        {
            item.Node.Shown = place < Vo.configList.Count;
            if (item.Node.Shown) item.Init(Vo.configList.GetAt(place).Value, OnClickConfig);
        }
        var active = Vo.activedConfigInfo;
        btnNewConfig.Shown = CanBuildConfigEnlarge(out _) != BuildConfigEnlargeResult.ExceedMax;
        btnRecoverConfig.Shown = active is { isSaved: false };
        btnSaveConfig.Shown = active is { isSaved: false } or { isMissing: true };
        btnDeleteConfig.Shown = Vo.configList.Count > 1;
        tableBuildConfigItems.LayOut();
        gridButtons.LayOut();
    }
}
