namespace Lantern.Game.Debug;

/// <summary>The skill-test mode over the city: the line-up of the text "Role" on a bare stage, with two commands to give.</summary>
public class TestLineUp : UIBaseView
{
    public const string Template = "TestLineUp@01";

    private const string City = "DrumCity@01(Clone)";

    private (bool Test, bool Main, FightType Scene, FightType Fight) _before;
    private List<Node> _hidden = [];
    private Scene? _map;

    [Op] public void OnMarch() => DispatchMethod.dispatchEvent(RhythmEvents.PIANO_INPUT_MOVE);

    /// <summary>The player's units use their skill on the foe, which loses no life here.</summary>
    [Op]
    public void OnAttack()
    {
        foreach (var own in RoleProbe.Instance.mTeam1)
        {
            if (own.mGetDefaultSkill() is not { } skill) continue;
            (skill.mRole, skill.mTest) = (own, RoleProbe.Instance.mTeam2.FirstOrDefault());
            skill.testPlay();
        }
    }

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => (m_UIBaseType, m_UIOperateType) = (UIBaseType.ConsoleDebugPanel, UIOperateType.NoBoxCollider);

    protected override void OnInit()
    {
        _before = (GameData.test, GameData.mainScene, GameData.CurrentScene, GameData.fightType);
        Node?[] city =
            [Stage.Current.Root.Search(City), AppConfig.Instance.roleMainSpace, UIManager.Instance.GetView(UIBaseType.MainView)?.Node];
        _hidden = [.. city.OfType<Node>().Where(node => node.Shown)];
        _hidden.ForEach(node => node.Shown = false);
        _map = SceneManager.curScene;
        Change((true, false, FightType.PVE, FightType.PVE), SceneManager.getInstance()?.getScene(SceneManager.LevelMap));
    }

    protected override void OnGone()
    {
        base.OnGone();
        if (_hidden.Count == 0) return;
        foreach (var node in _hidden.Where(node => node.Alive())) node.Shown = true;
        Change(_before, _map);
    }

    // The old mode's stage is removed before the mode changes, and the new one's is made after.
    private static void Change((bool Test, bool Main, FightType Scene, FightType Fight) mode, Scene? map)
    {
        DispatchMethod.dispatchEvent(StageEvents.SCREEN_MODEL_REMOVE);
        if (map != null) SceneManager.getInstance()!.setCurrentScene(map);
        (GameData.test, GameData.mainScene, GameData.CurrentScene, GameData.fightType) = mode;
        DispatchMethod.dispatchEvent(WorldEvents.SCREEN_MODEL_ADD);
    }
}
