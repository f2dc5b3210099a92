namespace Lantern.Game.Pending;

public partial class EntityManager { public static EntityManager getInstance() => new(); public Entity? getEntity(long key) => null; public void clearAllEntityData() { } }
