namespace Lantern.Engine;

/// <summary>Makes the labels below its node that were given the same size and width shrink together, so that a row looks even.</summary>
public class EvenLabels : Component
{
    private List<Label> _labels = [];
    private int _arranged = -1;

    protected override void OnLate()
    {
        if (_arranged != Node.Stage.Arrangement)
        {
            _arranged = Node.Stage.Arrangement;
            _labels = Node.Below<Label>().FindAll(static label => label.OwnSize.X > 0);
        }
        foreach (var label in _labels)
        {
            var most = float.MaxValue;
            foreach (var other in _labels)
            {
                if (other.Size != label.Size || other.OwnSize.X != label.OwnSize.X || other.Text == "") continue;
                _ = other.Layout;
                most = MathF.Min(most, other.Fitting.Size);
            }
            label.MostSize = most;
        }
    }
}
