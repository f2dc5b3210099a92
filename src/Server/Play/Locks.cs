namespace Lantern.Server;

/// <summary>Which features are open to a role, by their rows in the table "features". The client applies the same rule.</summary>
public sealed class Locks(Realm realm, int roleId)
{
    /// <summary>The role has the level and the win that the row asks for. On a developer's server everything is open.</summary>
    public bool IsOpen(int featureId) => realm.Options.HasShell || IsEarned(featureId);

    /// <summary>
    /// The same without the exception for developers. A feature that the role has once seen open stays open, whatever its row asks for now.
    /// </summary>
    public bool IsEarned(int featureId)
    {
        var row = realm.Tables.Row("features", featureId) ?? throw new InvalidOperationException($"There is no feature {featureId}.");
        var rule = row.Ints("parameter");
        var work = realm.Work;
        return work.State<Profile>(roleId).Level >= rule[0] && (rule[1] <= 0 || work.State<CampaignState>(roleId).IsWon(rule[1]))
            || work.State<UnlockState>(roleId).Shown.Contains(featureId);
    }

    /// <summary>Refuses the request while the feature is locked, with the reply if one is given.</summary>
    public void Require(int featureId, string? reply = null, params object[] values) =>
        Refusal.Unless(IsOpen(featureId), $"feature {featureId} is locked", reply, values);
}
