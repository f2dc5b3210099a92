namespace Lantern.Game.Features.Partners;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class PartnersEvents
{
    public const string CC_DECOMPOSE_PARTNER = "CC_DECOMPOSE_PARTNER";
    public const string CC_FILTER_CHANGED = "CC_FILTER_CHANGED";
    public const string CC_GET_PARTNER_COLELCT_INFO = "CC_GET_PARTNER_COLELCT_INFO";
    public const string CC_GET_PARTNER_COLLECT_REWARDS = "CC_GET_PARTNER_COLLECT_REWARDS";
    public const string CC_LEVEL_UP_RESONANCE_SLOT = "CC_LEVEL_UP_RESONANCE_SLOT";
    public const string CC_LOCK_PARTNER = "CC_LOCK_PARTNER";
    public const string CC_OPEN_MAIN = "CC_OPEN_MAIN";
    public const string CC_RETURN_PARTNER = "CC_PARTNER_RESTART";
    public const string CC_RETURN_PARTNER_REWARD_QUERY = "CC_GET_PARTNER_RESTART_INFO";
    public const string CC_SET_AUTO_DECOMPOSE_PARTNER = "CC_SET_AUTO_DECOMPOSE_PARTNER";
    public const string CC_STAR_UP_PARTNER = "CC_STAR_UP_PARTNER";
    public const string CC_SWITCH_BUILD_OVER = "CC_SWITCH_BUILD_OVER";
    public const string CS_ADD_BAG_LIMIT = "CS_ADD_BAG_LIMIT";
    public const string CS_DECOMPOSE_PARTNER = "CS_DECOMPOSE_PARTNER";
    public const string CS_GET_PARTNER_COLLECT_REWARDS = "CS_GET_PARTNER_COLLECT_REWARDS";
    public const string CS_GET_PICKCARD_INFO = "CS_GET_PICKCARD_INFO";
    public const string CS_LEVEL_UP_RESONANCE_SLOT = "CS_LEVEL_UP_RESONANCE_SLOT";
    public const string CS_LOCK_PARTNER = "CS_LOCK_PARTNER";
    public const string CS_PICKCARD = "CS_PICKCARD";
    public const string CS_RETURN_PARTNER = "CS_PARTNER_RESTART";
    public const string CS_RETURN_PARTNER_REWARD_QUERY = "CS_GET_PARTNER_RESTART_INFO";
    public const string CS_SET_AUTO_DECOMPOSE_PARTNER = "CS_SET_AUTO_DECOMPOSE_PARTNER";
    public const string CS_STAR_UP_PARTNER = "CS_STAR_UP_PARTNER";
    public const string SC_DECOMPOSE_PARTNER = "SC_DECOMPOSE_PARTNER";
    public const string SC_GET_PARTNER_COLLECT_REWARDS = "SC_GET_PARTNER_COLLECT_REWARDS";
    public const string SC_GET_PICKCARD_INFO_RET = "SC_GET_PICKCARD_INFO_RET";
    public const string SC_LEVEL_UP_RESONANCE_SLOT = "SC_LEVEL_UP_RESONANCE_SLOT";
    public const string SC_LOAD_ALL_RESONANCE_SLOT = "SC_LOAD_ALL_RESONANCE_SLOT";
    public const string SC_LOCK_PARTNER = "SC_LOCK_PARTNER";
    public const string SC_PICKCARD_RET = "SC_PICKCARD_RET";
    public const string SC_RETURN_PARTNER = "SC_PARTNER_RESTART";
    public const string SC_RETURN_PARTNER_REWARD_QUERY = "SC_GET_PARTNER_RESTART_INFO";
    public const string SC_STAR_UP_PARTNER = "SC_STAR_UP_PARTNER";
    public const string CC_PICKCARD_RET = "UI_PICKCARD_RET";
    public const string CC_REFRESH_PICKCARD_INFO = "UI_REFRESH_PICKCARD_INFO";
}
