/*
 * Checks the two ways in which requests are held back: Turns runs actions one at a time in the
 * order they were asked for, and Shares limits how many turns an address holds at once. Unfinished
 * tasks stand for waiting requests, so the tests look at IsCompleted before and after a turn ends.
 */
using System.Net;

namespace Lantern.Server.Tests;

/// <summary>Requests wait for their turn.</summary>
public class TurnsTests
{
    [Fact]
    public async Task WhoAsksWhileTheGameIsBusyIsHeardInOrderAndFailsAlone()
    {
        var (turns, heard) = (new Turns(), new List<int>());
        using var isBusy = new ManualResetEventSlim();
        using var goesOn = new ManualResetEventSlim();
        // Runs on another thread because the action blocks until goesOn is set, which this thread
        // does further down.
        var first = Task.Run(() => turns.Take(() =>
        {
            isBusy.Set();
            goesOn.Wait();
            heard.Add(0);
        }));
        isBusy.Wait();
        // ToList makes the four calls now, while the first action is still running; a lazy
        // sequence would not have queued them yet.
        var later = Enumerable.Range(1, 4).Select(number => turns.Take(() =>
        {
            heard.Add(number);
            if (number == 2) throw new InvalidOperationException("no");
        })).ToList();
        Assert.DoesNotContain(later, turn => turn.IsCompleted);

        goesOn.Set();
        await Assert.ThrowsAsync<InvalidOperationException>(() => Task.WhenAll([first, .. later]));
        // The list has no lock of its own, so its order relies on actions not overlapping. Number
        // 2 is added before it throws, and 3 and 4 still run.
        Assert.Equal([0, 1, 2, 3, 4], heard);
        Assert.Equal([false, true, false, false], later.Select(turn => turn.IsFaulted));

        await Assert.ThrowsAsync<InvalidOperationException>(() => turns.Take(() => throw new InvalidOperationException("no")));
        await turns.Take(() => heard.Add(5));
        Assert.Equal(5, heard[^1]);
    }

    [Fact]
    public async Task AnAddressThatTakesTooMuchWaitsForItselfOnly()
    {
        var (greedy, other, shares) = (IPAddress.Parse("10.0.0.1"), IPAddress.Parse("10.0.0.2"), new Shares(2));
        var first = await shares.Take(greedy);
        await shares.Take(greedy);
        var third = shares.Take(greedy);
        Assert.True(shares.Take(other).IsCompleted);
        Assert.False(third.IsCompleted);

        first.Dispose();
        first.Dispose();                            // one turn ends once
        await third;
        // The second and third turns are still held, which fills the share of two. Had the double
        // Dispose freed two places, this would complete at once.
        Assert.False(shares.Take(greedy).IsCompleted);
    }
}
