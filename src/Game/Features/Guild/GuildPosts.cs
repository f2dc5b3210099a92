namespace Lantern.Game.Features.Guild;

// The posts of a guild, from 1 (its leader) to 5.
public static class GuildPosts
{
    private const int LeaveTeamText = 610113;

    /// <summary>The icons of the seats of a guild war team.</summary>
    public static readonly string[] PostName = ["", "forward", "center", "header"];

    public static string GetPostName(int post) =>
        ConfigManager.Instance.GetGuildPowerNode(post) is { } row ? $"[b]{(Content.English ? row.english : row.name)}[/b]" : "";

    public static string GetPostIcon(int post) => post is >= 1 and <= 5 ? $"POST{post - 1}" : post.ToString();

    /// <summary>The daily reward for holding the post.</summary>
    public static GoodsVO GetPostReward(int post) =>
        ConfigManager.Instance.GetGuildPositionCostDBNode(post) is { } row ? GoodsVO.Of(row.reward, row.thanks) : GoodsVO.Of(0, 0);

    public static int GetPostPrice(int post) => ConfigManager.Instance.GetGuildPositionCostDBNode(post)?.cost ?? 0;

    /// <summary>Does something that a member of a war team may do only after agreeing to leave it.</summary>
    public static void SecondaryFrame(this object obj, Action fun)
    {
        var store = FamilyVo.Instance;
        if (!store.isTmam) fun();
        else Tips.CreateTipsBox(Leave, obj.GetText(LeaveTeamText));

        void Leave()
        {
            DispatchMethod.dispatchEvent(store.IsCaptain ? GuildEvents.CS_Request_DissolveTeam : GuildEvents.CS_Request_LeaveTeam);
            fun();
        }
    }
}
