namespace Lantern.Game.World;

/// <summary>Material lying on a map. The factory builds none, so the server must not send this kind.</summary>
public class MaterialEntity(string resourceName, long id) : Entity(resourceName, id);
