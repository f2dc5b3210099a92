namespace Lantern.Game.Tests;

/// <summary>One screen with sample data. xunit opens it before each of its tests; the preview tool draws it.</summary>
public abstract class TestScene : GameTest, IAsyncLifetime
{
    /// <summary>Sets the stage. The preview tool calls this too.</summary>
    public void Begin()
    {
        StartInterface();
        Open();
    }

    /// <summary>An answer of the server. Some module or screen must be there to hear it.</summary>
    protected static void Hear(string reply, params object[] values)
    {
        Assert.True(DispatchMethod.IsHeard(reply), $"Nobody hears {reply}: does the scene lack its module?");
        DispatchMethod.dispatchEvent(reply, values.ToList());
    }

    Task IAsyncLifetime.InitializeAsync()
    {
        Begin();
        return Task.CompletedTask;
    }

    Task IAsyncLifetime.DisposeAsync() => Task.CompletedTask;

    [Fact]
    public void OpensWithoutErrors()
    {
        Play(0.5f);
        Assert.Empty(Errors);
        foreach (var english in new[] { false, true })
        {
            Content.English = english;
            List<string> faults = [.. Readable.Faults(UIManager.Instance.UIRoot!), .. Crowding.Faults(UIManager.Instance.UIRoot!)];
            Assert.True(faults.Count == 0, $"In {(english ? "English" : "Chinese")}:\n{string.Join('\n', faults)}");
        }
        Assert.DoesNotContain(Logged, line => line.Contains("There is no picture", StringComparison.Ordinal));
    }

    /// <summary>Fills the stores and shows the screen.</summary>
    protected abstract void Open();
}
