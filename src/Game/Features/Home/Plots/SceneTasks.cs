using Lantern.Game.Battle.Units.Tasks;

namespace Lantern.Game.Features.Home;

// Tasks of scenes that need no plot runner.

/// <summary>Lets the unit, or at home the companion, say a row of the table of bubbles.</summary>
public class TalkAction : TreeTask
{
    public int bubbleID = -1;

    public override void OnStart()
    {
        if (Node.Get<FoeControl>() is { } unit) unit.talkByBubbleID(bubbleID);
        else CompanionFigure.Current?.Say(bubbleID);
    }
}

/// <summary>Lets any actor say a row of the table of bubbles.</summary>
public class TalkAction2 : TreeTask
{
    public int bubbleID = -1;

    public override void OnStart()
    {
        if (bubbleID >= 0 && ConfigManager.Instance.GetBubbleDBNode(bubbleID) is { } row)
            BubbleControl.Instance.ShowDialogueBubble(Node.Get<Role>(), BubbleControl.TextOf(row));
    }
}

/// <summary>Lets the unit play a motion, and may change its place in the drawing order.</summary>
public class PlayAction : TreeTask
{
    public RoleMotionType motionType;
    public bool loop;
    public int depth = -1;

    public override void OnStart()
    {
        var unit = Node.Get<FoeControl>();
        if (depth > 0 && unit != null) Node.Below<Drawn>().ForEach(drawn => drawn.Queue = depth);
        if (motionType == RoleMotionType.none) return;
        if (unit != null) unit.PlayActionWithAnimationState(motionType, loop);
        else Node.Get<IPlotRole>()?.Play(motionType, loop);
    }
}

/// <summary>Plays any sound, and may wait for its end.</summary>
public class PlaySound : TreeTask
{
    public string soundName = "";
    public bool isWaitForSuccess;

    public override void OnStart()
    {
        if (soundName != "") GameMusicSpace.Static_PlayAudioByName(soundName, MusicSpaceType.plotSoundClip);
    }

    public override Status OnTick() =>
        isWaitForSuccess && GameMusicSpace.Static_isPlayAudio(MusicSpaceType.plotSoundClip) ? Status.Running : Status.Success;
}

/// <summary>Plays a plot's music once, and may wait for its end.</summary>
public class PlayBGM : TreeTask
{
    public PlotMusicPath path;
    public bool isWaitForSuccess;

    public override void OnStart()
    {
        if (path == PlotMusicPath.LevelBGM) KesuSound.getInstance?.Play(Node, LevelMusic());
        else KesuSound.getInstance?.Play(Node, $"{path}", loop: false);
    }

    private static string LevelMusic()
    {
        var level = PVEManager.Instance.Node.Need<PVEScreenModule>().getCurrentLevelNode(isMainScene: true);
        var music = level?.Get<Level_BGM>()?.mLvBGM?.Name ?? "";
        if (level is { Shown: false }) level.Destroy();
        return music;
    }

    public override Status OnTick() => isWaitForSuccess && KesuSound.getInstance?.isPlayingBGM() == true ? Status.Running : Status.Success;
}

/// <summary>Shows an effect on the tree's node and waits. Its copy is used again, unless <see cref="Dynamic"/>.</summary>
public class PlayEffect : TreeTask
{
    public string EffectName = "";
    public float StartDelay, Wait, Speed = 1, Size = 1;
    public Vector3 Position;
    public bool filp, Dynamic;

    private Node? _copy;
    private float _startedAt;

    public override void OnStart()
    {
        _startedAt = Now.Game;
        if (Dynamic || !_copy.Alive()) _copy = Make();
        _copy?.Shown = false;
        _copy?.Shown = true;
    }

    public override Status OnTick() => Now.Game >= _startedAt + StartDelay + Wait ? Status.Success : Status.Running;

    private Node? Make()
    {
        if (GameEffects.Static_GetEffect(EffectName)?.Copy(Node) is not { } copy) return null;
        (copy.Position, copy.Scale) = (Position, new Vector3(filp ? -1 : 1, 1, 1));
        foreach (var particles in copy.Below<Particles>(hidden: true)) (particles.Size, particles.Speed) = (particles.Size * Size, Speed);
        return copy;
    }
}

/// <summary>Waits as long as a node's particles play.</summary>
public class PlayDurationParticleSystem : TreeWait
{
    public Var<Node?> targetGameObject = new();

    public override Status OnTick()
    {
        if (base.OnTick() == Status.Success) return Status.Success;
        if ((targetGameObject.Value ?? Node).Get<Particles>() is not { } particles)
        {
            MyDebug.Log("ParticleSystem is null");
            return Status.Failure;
        }
        waitDuration = particles.Length;
        return Status.Running;
    }
}

/// <summary>Runs the tree of a file as a second tree of the node, with the same variables, until that one ends itself.</summary>
public class PlaySubBehaviorTree : TreeTask
{
    /// <summary>The id of the tree's file.</summary>
    public string source = "";

    private Tree? Addtree;

    private Var<bool> IsRunning => Tree.NeedVar(source + "Running", false);

    public override void OnStart()
    {
        if (!(IsRunning.Value = Content.HasTemplate(source))) return;
        if (Addtree == null)
        {
            Addtree = Node.Add<Tree>();
            (Addtree.StartWhenEnabled, Addtree.Source, Addtree.Name) = (false, source, source);
            Tree.ShareWith(Addtree);
        }
        Addtree.Stop();
        Addtree.Start();
    }

    public override Status OnTick() => IsRunning.Value ? Status.Running : Status.Success;

    public override void OnEnd()
    {
        IsRunning.Value = false;
        Addtree?.Stop();
    }
}

/// <summary>The last task of a second tree: hands back to the first.</summary>
public class PlayMainBehaviorTree : OutSubBehaviorTree;
