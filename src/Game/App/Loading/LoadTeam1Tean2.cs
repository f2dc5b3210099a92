namespace Lantern.Game.App;

/// <summary>Marks a unit with the template it was made from, whom it acts on, and the figures of its map.</summary>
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
