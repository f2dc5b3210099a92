namespace Lantern.Server;

/// <summary>A role's sign-ins.</summary>
public sealed class SignInState
{
    /// <summary>Year × 100 + month.</summary>
    public int Month { get; set; }

    /// <summary>How often each day of the month was signed: once, or twice on a VIP day.</summary>
    public List<int> Signed { get; set; } = [];

    /// <summary>The month before this one. If only a wrong clock had ended it, it goes on later.</summary>
    public int MonthBefore { get; set; }

    public List<int> SignedBefore { get; set; } = [];

    public int LastDay { get; set; }

    /// <summary>The days counted towards the present round of packages.</summary>
    public int Total { get; set; }

    public int NextPackage { get; set; } = 1;
}

/// <summary>The monthly sign-in. Its packages run on from month to month, and start over after the last.</summary>
public sealed class SignIn : Feature
{
    private const int OpenFunction = 28, VipPoints = 2;

    public SignIn(Realm realm) : base(realm)
    {
        On("CS_GetSignInData", request => Tell(request.Player));
        On("CS_SignIn", Sign);
        On("CS_RewardPackage", ClaimPackage);
    }

    private DateOnly Date => DateOnly.FromDayNumber(Realm.Today);
    private int DaysInMonth => DateTime.DaysInMonth(Date.Year, Date.Month);

    public override void OnNewDay(Player player) => Tell(player);

    private void Tell(Player player)
    {
        var state = StateOf(player);
        player.Send("SC_GetSignInData_Ret", TableText.List(Enumerable.Range(0, DaysInMonth).Select(state.Signed.ElementAtOrDefault)),
            state.Signed.Count, state.Total, state.NextPackage, state.Month, DaysInMonth, IsDue(state) ? 0 : 1);
    }

    // If the clock is set back and forth, there are more days to sign than the month has.
    private bool IsDue(SignInState state) => state.LastDay != Realm.Today && state.Signed.Count < DaysInMonth;

    private void Sign(Request request)
    {
        const string reply = "SC_SignIn_Ret";
        var (player, state) = (request.Player, StateOf(request.Player));
        var isFirst = IsDue(state);
        var day = Tables.Row("sign_in_days", state.Signed.Count + (isFirst ? 1 : 0));
        var mayRepeat = day?.Int("vip") == 1 && state.Signed is [.., 1] && Realm.Feature<Vip>().LevelOf(player) >= day.Int("vipLevel");
        player.Locks.Require(OpenFunction, reply, 0);
        Refusal.Unless(day != null && (isFirst || mayRepeat), "signed in already", reply, 0);
        if (isFirst)
        {
            state.Signed.Add(0);
            (state.LastDay, state.Total) = (Realm.Today, state.Total + 1);
            player.Bag.Add(Currency.VipPoints, VipPoints);
        }
        state.Signed[^1]++;
        player.Bag.Add(day.Int("itemId"), day.Int("count"));
        request.Reply(reply, 1, state.Signed[^1], state.Signed.Count, state.Total);
    }

    private void ClaimPackage(Request request)
    {
        const string reply = "SC_RewardPackage_Ret";
        var state = StateOf(request.Player);
        var package = Tables.Row("sign_in_packages", state.NextPackage)!;
        Refusal.Unless(state.Total >= package.Int("needSignInDays"), "too few days", reply, 0);
        request.Player.Bag.Add(Gain.Listed(package, "item", ',', '|'));
        request.Reply(reply, 1, ++state.NextPackage, state.Total);
        if (Tables.Row("sign_in_packages", state.NextPackage) != null) return;
        (state.NextPackage, state.Total) = (1, state.Total - package.Int("needSignInDays"));
        Tell(request.Player);
    }

    private SignInState StateOf(Player player)
    {
        var (state, month) = (player.State<SignInState>(), Date.Year * 100 + Date.Month);
        if (state.Month == month) return state;
        var signed = state.MonthBefore == month ? state.SignedBefore : [];
        (state.MonthBefore, state.SignedBefore, state.Month, state.Signed) = (state.Month, state.Signed, month, signed);
        return state;
    }
}
