namespace Lantern.Game.Battle.Units;

public enum WeatherAniControllerToolType { Button, Simple, Complex }

/// <summary>For trying out an object's actions: each switch plays the action of its number, or the sequence of its number.</summary>
public class WeatherAniControllerTool : Component
{
    public WeatherAniControllerToolType type;
    public List<bool> Button = [];
    public List<int> complex0 = [], complex1 = [], complex2 = [], complex3 = [], complex4 = [], complex5 = [], complex6 = [], complex7 = [];

    private WeatherAniController? Controller => field ??= Node.Below<WeatherAniController>().FirstOrDefault();

    private List<int>[] complex => [complex0, complex1, complex2, complex3, complex4, complex5, complex6, complex7];

    protected override void OnFrame()
    {
        for (var slot = Button.IndexOf(true); slot >= 0; slot = Button.IndexOf(true))
        {
            Button[slot] = false;
            if (type == WeatherAniControllerToolType.Button) Controller?.PlayAction(slot);
            else if (type == WeatherAniControllerToolType.Complex) Run(InTurn(complex.ElementAtOrDefault(slot) ?? []));
        }
    }

    private IEnumerator<Rest> InTurn(List<int> actions)
    {
        foreach (var action in actions) yield return Rest.Real(Controller?.PlayAction(action) ?? 0);
    }
}
