namespace Lantern.Game.App;

/// <summary>Holds the node of the loading screen.</summary>
public class LoadingModel : ModelBase
{
    public Node? m_Loading;

    public override void OpenView() => m_Loading = ResourcesManager.LoadBuiltIn(GameData.LoadingView);

    public override void CloseView()
    {
        GameData.dispose(m_Loading);
        m_Loading = null;
    }
}
