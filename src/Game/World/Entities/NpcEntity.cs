namespace Lantern.Game.World;

/// <summary>A figure that nobody plays and that belongs to no army; the weather is one.</summary>
public class NpcEntity(string resourceName, long id) : Entity(resourceName, id)
{
    private bool IsWeather => getNpcType() == 3 && getNpcTeamID() < 0;

    public override string getType() => "NpcEntity";

    public int getNpcType() => GetAttrValue("NPC_TYPE");

    public int getNpcTeamID() => GetAttrValue("NPC_ID");

    public override void setPoint3D(Vector3 point, bool needTrigger = false) =>
        base.setPoint3D(IsWeather ? point with { Y = WeatherHeight } : point);

    public override string getPos(bool needY = false)
    {
        base.getPos(needY);
        if (IsWeather) m_posPoint3D.Y = WeatherHeight;
        return PositionText();
    }
}
