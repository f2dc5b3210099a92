namespace Lantern.Game.Legacy.Drum;

/// <summary>A storm: bolts strike one after the other, again and again, each time somewhere else.</summary>
public class Lightning : Component
{
    private const float Step = 0.01f, Rumble = 0.35f;

    public int lightningCount = 6;

    /// <summary>How far to either side they strike.</summary>
    public float range = 9;

    private readonly List<LightningPanel> lightnings = [];

    public void StartShowLightning(float seconds) => Run(Storm(Now.Game + seconds));

    protected override void OnFirst()
    {
        for (var i = 0; i < lightningCount; i++)
            lightnings.Add(Content.Make("DrumBolt@01", DrumBox.Find<SceneStart>()?.Node.Parent)!.Get<LightningPanel>()!);
    }

    // A round that has begun is finished.
    private IEnumerator<Rest> Storm(float end)
    {
        while (Now.Game < end)
        {
            foreach (var bolt in lightnings)
            {
                bolt.Show(Node.WorldPosition + new Vector3(Chance.Float(-range, range), 0, 0));
                yield return Rest.Seconds(Step);
            }
            ZSound.Effect("Lightning_06");
            yield return Rest.Seconds(Rumble);
        }
        lightnings.ForEach(bolt => bolt.EndShow());
    }
}

/// <summary>One bolt.</summary>
public class LightningPanel : Component
{
    public void Show(Vector3 place)
    {
        Node.WorldPosition = place;
        Node.Get<FullScreenAnim>()?.ResetToBeginning();
        Node.Alpha = 1;
    }

    public void EndShow()
    {
        Node.Alpha = 0;
        Node.Get<FullScreenAnim>()?.Pause();
    }

    protected override void OnMade() => EndShow();
}
