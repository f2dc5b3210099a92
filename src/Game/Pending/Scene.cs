namespace Lantern.Game.Pending;

public partial class Scene { public Entity? myRoleEntity; public void update() { } public Vector2 scenePoint3DToTile(Vector3 point) => default; }
