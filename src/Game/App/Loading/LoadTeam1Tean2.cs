namespace Lantern.Game.App;

/// <summary>Marks a unit with the name of its template, whom it acts on, and the NPCs of its map.</summary>
public class LoadTeam1Tean2 : Component
{
    public string prefabName = "Goddess@05";
    public InfluenceType type;
    public FindTargetType TargetType;

    public ReadOnlyDictionary<long, Entity>? m_dic { get; private set; }
    public Role? role => field ??= Node.Get<Role>();

    protected override void OnMade()
    {
        prefabName += "(Clone)";
        m_dic = SceneManager.curScene?.getScenesNpcEntitys();
    }
}
