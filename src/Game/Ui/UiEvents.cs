namespace Lantern.Game.Ui;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class UiEvents
{
    public const string CC_BAG_OPTIONAL_1 = "CC_BAG_OPTIONAL_1";
    public const string CC_BAG_OPTIONAL_2 = "CC_BAG_OPTIONAL_2";
    public const string CC_ChangeToggleUI = "CC_ChangeToggleUI";
    public const string CC_OpenSoulMaster = "CC_OpenSoulMaster";
    public const string TOOLTIP_MODEL_ADD = "TOOLTIP_MODEL_ADD";
    public const string TOOLTIP_MODEL_REMOVE = "TOOLTIP_MODEL_REMOVE";
    public const string ToggleItemEvent = "ToggleItemEvent";
    public const string UI_REMOVE_TIPSGOODS = "UI_REMOVE_TIPSGOODS";
    public const string mActiveCommonLoadingView = "mActiveCommonLoadingView";
    public const string mDestroyCommonLoadingView = "mDestroyCommonLoadingView";
    public const string mDisActiveCommonLoadingView = "mDisActiveCommonLoadingView";
}
