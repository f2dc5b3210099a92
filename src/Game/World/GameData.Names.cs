/*
 * Holds fixed strings and three whole-number limits as compile-time constants, so this part of the
 * class has no state, runs no code and needs no order of calls. Each constant is a member of
 * GameData like those declared beside the class's mutable fields, so a new name must not clash
 * with one there. Unlike a setting such as feverScale, a value here cannot be changed while the
 * game runs.
 */
namespace Lantern.Game.World;

// Paths of built-in templates and the screen names of the stand-alone drum game.
public static partial class GameData
{
    public const string DemoView = "MyViews/DemoView";
    public const string TipsView = "MyViews/TipsView";
    public const string RoleSelectBuyView = "MyViews/RoleSelectBuyView";
    public const string RoleSelectBuyChildView = "MyViews/RoleSelectBuyChildView";
    public const string ToolTipView = "MyViews/ToolTipView";
    public const string MainView = "MyViews/MainView";
    /// <summary>
    /// The value is what counts in a lookup, and here it is not spelled like the constant, so a
    /// search for one misses the other.
    /// </summary>
    public const string ChapterView = "MyViews/ChaperView";
    /// <summary>
    /// The subfolder belongs to the path: a view's path cannot be built from "MyViews/" and the
    /// constant's name alone.
    /// </summary>
    public const string NetBreakView = "MyViews/Loading/NetBreakView";
    public const string NetWaitView = "MyViews/Loading/NetWaitView";
    public const string LevelEnterView = "MyViews/LevelEnterView";
    public const string RoleSelectView = "MyViews/RoleSelectView";
    public const string RoleSelectUpgradeView = "MyViews/RoleSelectUpgradeView";
    public const string FightResultView = "MyViews/FightResultView";
    public const string MercenaryView = "MyViews/Mercenary/MercenaryView";
    public const string TaskView = "MyViews/Task/TaskView";
    public const string RegenerationView = "MyViews/Loading/RegenerationView";
    public const string StartLogoView = "MyViews/Loading/StartLogoView";
    public const string GUIFightView = "MyViews/GUIFightView";
    public const string RoleSpaceView = "MyViews/RoleSpaceView";
    public const string DeviceConnectView = "MyViews/DeviceConnectView";
    public const string FightTouchView = "MyViews/FightTouchView";
    public const string InputSelectView = "MyViews/InputSelectView";
    public const string DeviceDisconnectView = "MyViews/DeviceDisconnectView";
    public const string FightMoveBall = "MyViews/FightMoveBall";
    public const string BeginAnimView = "MyViews/BeginAnimView";
    public const string LoadingView = "MyViews/Loading/LoadingView";

    public const string guiChapter = "guiChapter";
    public const string guiLevel = "guiLevel";
    public const string guiRoleSelect = "guiRoleSelect";
    public const string guiFight = "guiFight";
    public const string guiAttack = "guiAttack";
    public const string guiLevelSelect = "guiLevelSelect";
    public const string guiSkillSelect = "guiSkillSelect";
    public const string guiSkill = "guiSkill";
    /// <summary>
    /// From here on the values carry a folder, while guiChapter to guiSkill above are bare names
    /// equal to their constants.
    /// </summary>
    public const string guiMainUI = "MyXml/guiMainUI";
    public const string guiTouchMainUI = "MyXml/guiTouchMainUI";
    public const string ChinaShowText = "MyXml/ChinaShowText";

    /// <summary>
    /// Shares its folder and file stem with the next path; only the ending, YX or UP, tells them
    /// apart.
    /// </summary>
    public const string BattleResult_HeroLight = "Effects/UI_ParticalSystem/jingyanjiesuan/jingyanjiesuan-YX";
    public const string BattleResult_NPC_Level_Up = "Effects/UI_ParticalSystem/jingyanjiesuan/jingyanjiesuan-UP";
    public const string viewParent = "UI Root";

    public const int sampleOcMaxCount = 3, ocMaxCount = 4, maxLife = 10;
}
