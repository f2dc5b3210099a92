namespace Lantern.Game.App;

/// <summary>The script of the first scene: hands its camera and unit containers to the root and follows the pointer on the map.</summary>
[Lasts(One.Run, "where the pointer is")]
public class MainScript : Component
{
    public Camera? camera3D;
    public Node? roleMainSpace, roleMainEffectSpace;
    public Vector2 mouse, tile;
    public Vector3 scenePoint;

    /// <summary>Replaces the open scenes, with a rest before and after.</summary>
    public void LoadScene(string name, Action? done, float before, float after) => Run(Switch(name, done, before, after));

    protected override void OnFirst()
    {
        GameData.mainScript = this;
        AppConfig.Instance.camera3D = camera3D;
        AppConfig.Instance.roleMainSpace = roleMainSpace;
        AppConfig.Instance.roleMainEffectSpace = roleMainEffectSpace;
    }

    protected override void OnFrame()
    {
        if (roleMainSpace == null || camera3D == null || SceneManager.curScene is not { } map) return;
        mouse = Pointer.Position;
        scenePoint = roleMainSpace.FromWorld(camera3D.ToWorld(new Vector3(mouse, 0)));
        tile = map.scenePoint3DToTile(scenePoint);
    }

    private static IEnumerator<Rest> Switch(string name, Action? done, float before, float after)
    {
        MyDebug.Log("load:" + name);
        yield return Rest.Seconds(before);
        yield return Rest.For(Stage.Current.Open(name));
        yield return Rest.Seconds(after);
        MyDebug.Log("load complete:" + name);
        done?.Invoke();
    }
}
