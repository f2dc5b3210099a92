namespace Lantern.Game.Tests;

public sealed class LockAgreementTests : PlayThrough
{
    [Theory]
    [InlineData(3, 1003)]
    [InlineData(15, 1008)]
    public void ClientAndServerLockTheSameFeatures(int level, int wonThrough)
    {
        GrownRoleInTheWorld(level, wonThrough);
        int[] features = [125, 46, 58, 48, 53, 49, 51, 50];
        List<bool> onServer = [];
        OnServer(player => onServer.AddRange(features.Select(player.Locks.IsOpen)));
        Assert.Equal(onServer, features.Select(id => !LockFunction.Instance.IsLock(id)));
        Assert.Equal(level == 3 ? 3 : 7, onServer.Count(open => open));
    }
}
