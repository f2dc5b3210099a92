namespace Lantern.Game.Story;

/// <summary>The packs of pictures that a list may be taken from.</summary>
public enum GameTextrueFolder
{
    arena_rank_Common, chapter_bg_Common, coin_Common, DefensiveStrategy_icon_Common, riziz_bg_Common, fate_Common, goods_Common,
    head_bigcolor_Common, head_bigicon_Common, hero_midicon_Common, hero_smallicon_Common, others_add_Common, recharge_Common,
    skill_Common, startAnimation_bg_Common, talent_Common, task_Common, truning_bg_Common, ui_bg_Common, question_Common,
    explore_Common, god_tree_Common,
}

/// <summary>Names the pictures of the picture book, by the number of the page.</summary>
public class GameTextrueSpace : Component
{
    public const string ITEM_PATH = "GameTextrueSpace@01";

    public GameTextrueFolder Turnning = GameTextrueFolder.chapter_bg_Common;
    public List<string> TurnningBg = [], TurnningBgMask = [], TurnningBg3 = [];
    public List<string> TurnningPageLeft = [], TurnningPageRight = [], TurnningPage = [];

    public static GameTextrueSpace? Instance => field ??= ResourcesManager.Load3(ITEM_PATH, false)?.Get<GameTextrueSpace>();

    public static List<string>? Static_TextureByName(string name) => name switch
    {
        nameof(TurnningBg) => Instance?.TurnningBg,
        nameof(TurnningBgMask) => Instance?.TurnningBgMask,
        nameof(TurnningBg3) => Instance?.TurnningBg3,
        nameof(TurnningPageLeft) => Instance?.TurnningPageLeft,
        nameof(TurnningPageRight) => Instance?.TurnningPageRight,
        nameof(TurnningPage) => Instance?.TurnningPage,
        _ => null,
    };

    /// <summary>Leaves the picture as it is when the list has no such entry.</summary>
    public static void Static_LoadTurnningTexture(List<string>? source, int index, Picture _Texture)
    {
        if (Instance is not { } space || source?.ElementAtOrDefault(index) is not { } name) return;
        (_Texture.Pack, _Texture.Name) = ($"{space.Turnning}", name);
    }
}
