namespace Lantern.Game.Story;

// What ends a step: a tap, a drop or the time to read it.
public abstract partial class GuideOverlay
{
    /// <summary>The listeners on all touch areas of a node.</summary>
    protected static List<MyEventListener> Touches(Node? node) => node?.Below<Box>().ConvertAll(box => MyEventListener.Get(box.Node)) ?? [];

    /// <summary>
    /// Ends the step with what its "triggerEventType" names, as a rule a tap on the target: Return taps the copy, whose tap goes on to the
    /// real one.
    /// </summary>
    protected void AwaitTap()
    {
        foreach (var touch in Touches(m_CloneObj ?? m_OriginObj)) Hook(touch);
        m_CloneObj?.Below<Box>().FirstOrDefault()?.Node.Add<Shortcut>().Key = "Return";
    }

    /// <summary>Ends the step with a tap anywhere or, where no mask would catch one, after the time to read it.</summary>
    protected void AwaitReading(Node hint)
    {
        const float ReadingSeconds = 7;       // some hints are spoken, for up to six seconds
        hint.Shown = m_IsLock;
        if (m_IsLock) MyEventListener.Get(m_Model.Node).onClick = _ => OnDone();
        else Later(OnDone, FightTime.ToRead(ReadingSeconds));
    }

    public void OnTargetClick(Node? _)
    {
        if (!Hide()) return;
        if (m_CloneObj != null && m_OriginObj.Alive()) triggerButton(m_OriginObj.Below<Box>().FirstOrDefault()?.Node);
        m_OnClickTarget?.Invoke();
    }

    private void Hook(MyEventListener touch)
    {
        switch (_step?.TriggerEventType)
        {
            case "onDoubleClick": touch.onDoubleClick += OnTargetClick; break;
            case "onDragStart": touch.onDragStart += OnTargetClick; break;
            case "onPress": touch.onPress += OnTurnedOn; break;
            case "onHover": touch.onHover += OnTurnedOn; break;
            case "onDragEnd": touch.onDragEnd += OnDropped; break;
            default: touch.onClick += OnTargetClick; break;
        }
    }

    private void OnTurnedOn(Node touched, bool on)
    {
        if (on) OnTargetClick(touched);
    }

    // If the event names a node, only a drop on that node counts.
    private void OnDropped(Node dragged, Node? over)
    {
        if (_step!.TriggerEventHoveredObject is var place && (place == "" || over?.Name == place)) OnTargetClick(dragged);
    }

    private void triggerButton(Node? target)
    {
        switch (_step?.TriggerEventType)
        {
            case "onDoubleClick": target?.Send("OnDoubleClick"); break;
            case "onPress": target?.Send("OnPress", true); break;
            case "onDragStart" or "onDragEnd" or "onHover": break;      // the real thing cannot be carried along
            default: target?.Send("OnClick"); break;
        }
    }

    private bool TryLift(string name)
    {
        if (GuideTargets.findGameObjectByUI(name, _step!) is not { Active: true } found) return false;
        var (copy, place) = (Lift(found), Array.IndexOf(_step!.finishInfo.Split(','), name));
        copy.Below<Box>().ForEach(box => box.Enabled = _step.cloneBoxColls.ElementAtOrDefault(place));
        if (_step.clonePos.ElementAtOrDefault(place) is var position && position != Vector3.Zero) copy.Position = position;
        GuideTargets.setDepth<Area>(copy, place - 1, _step, Node.Get<Panel>()?.Depth ?? 0);
        return true;
    }
}
