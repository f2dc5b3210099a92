namespace Lantern.Game.Features.Social;

/// <summary>The lists of the friends window: friends, applications received, and players suggested or found.</summary>
public enum FriendType { FRIEND, APPLY, ADD }

/// <summary>A player on one of the lists.</summary>
public class FriendAllInfo : ReplyTable
{
    public int roleSID => Int("roleSID");
    public string name => this["name"];
    public int lvl => Math.Max(1, Int("lvl"));
    public int picture => Int("picture");
    public int vip => Int("vip");
    public int Battle => Int("battle");
    public bool IsOnlist => this["onLine"] == "true";

    /// <summary>"1" while a gift waits, "0" if none came; otherwise the stamp at which it was collected.</summary>
    public string receive { get => field ?? this["receive"]; set; }

    /// <summary>The stamp at which the player last gave this friend stamina.</summary>
    public string offer { get => field ?? this["offer"]; set; }
}
