namespace Lantern.Engine;

/// <summary>Turns the touches of its node into callbacks that code can assign.</summary>
public class Listener : Component
{
    public Action<Node>? onClick, onDoubleClick, onSubmit, onDragStart;
    public Action<Node, bool>? onPress, onHover, onSelect;
    public Action<Node, Vector2>? onDrag;

    /// <summary>Gets the dragged node and the node over which it was let go.</summary>
    public Action<Node, Node?>? onDragEnd;

    public Action<Node, float>? onScroll;
    public Action<Node, string>? onKey;

    [Op] public virtual void OnClick() => onClick?.Invoke(Node);
    [Op] public void OnDoubleClick() => onDoubleClick?.Invoke(Node);
    [Op] public void OnPress(bool down) => onPress?.Invoke(Node, down);
    [Op] public void OnHover(bool over) => onHover?.Invoke(Node, over);
    [Op] public void OnSelect(bool selected) => onSelect?.Invoke(Node, selected);
    [Op] public void OnDragStart() => onDragStart?.Invoke(Node);
    [Op] public void OnDrag(Vector2 way) => onDrag?.Invoke(Node, way);
    [Op] public void OnDragEnd() => onDragEnd?.Invoke(Node, Pointer.Over);
    [Op] public void OnScroll(float notches) => onScroll?.Invoke(Node, notches);

    [Op]
    public void OnKey(string key)
    {
        onKey?.Invoke(Node, key);
        if (key == "Return") onSubmit?.Invoke(Node);
    }
}
