namespace Lantern.Game.Core;

/// <summary>Passes a battle actor's "OnChangeState" message on to the skills that listen to it.</summary>
public class MyFightEventListener : Component
{
    public Action<Node, List<object>>? onChangeState;

    public static MyFightEventListener Get(Node node) => node.Need<MyFightEventListener>();

    [Op] public void OnChangeState(List<object> list) => onChangeState?.Invoke(Node, list);

    public void dispose() => onChangeState = null;
}
