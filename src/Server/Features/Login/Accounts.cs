using System.Net;
using System.Security.Cryptography;
using System.Text;

namespace Lantern.Server;

/// <summary>The addresses from which an account's owner has logged in lately.</summary>
public sealed class KnownPlaces
{
    public List<string> Addresses { get; set; } = [];
}

/// <summary>The first connection of a login: accounts, making a role, and the address and code for the second.</summary>
public sealed class Accounts : Feature
{
    private const int LongestName = 36;
    private const int LongestPassword = 64;
    private const int MostPlaces = 8;
    private const int ServerFull = -2, Banned = -3, TooManyTries = -4;
    private const string Letters = "abcdefghijkmnpqrstuvwxyzABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    // A password drawn at random cannot be guessed, however quick its hash.
    private const int DrawnPasswordRounds = 1;

    private static readonly Dictionary<object, object> NoRoles = [];

    private readonly Allowance<IPAddress> _newAccounts;

    // Wrong passwords are limited from one address for one account, from one address for all accounts, and from everywhere for one account.
    // The last limit is wide, and does not apply to addresses where the owner has logged in before: otherwise anybody who knows the name
    // could lock the owner out.
    private readonly Allowance<(int Account, IPAddress From)> _tries;
    private readonly Allowance<IPAddress> _triesFrom;
    private readonly Allowance<int> _triesAt;

    public Accounts(Realm realm) : base(realm)
    {
        // A whole class behind one address can join at once.
        _newAccounts = new(realm, AtOnce(60), secondsForOne: 60);
        _tries = new(realm, AtOnce(10), secondsForOne: 30);
        _triesFrom = new(realm, AtOnce(50), secondsForOne: 10);
        _triesAt = new(realm, AtOnce(200), secondsForOne: 10);

        int AtOnce(int most) => realm.Options.CountsStrangers ? most : int.MaxValue;

        // The values: open; the load, where 2 means full; not new.
        OnDoor("CD_GetSceneInfo", request => request.Reply("DC_GetSceneInfo", 1, Realm.Lobby.IsFull ? 2 : 0, 0));
        OnDoor("CD_CreateUser", CreateUser);
        OnDoor("CD_QuickUser", QuickUser);
        OnDoor("CD_Login", Login);
        OnGateway("CD_CheckPlayer", request => request.Reply("DC_CheckPlayerResult", IsFreeName(request.Text(0)) ? 1 : 0));
        OnGateway("CD_CreatePlayer", CreatePlayer);
        OnGateway("CD_ChoosePlayer", ChoosePlayer);
    }

    private Store Store => Realm.Store;

    /// <summary>Gives the role a name for which <see cref="IsFreeName"/> holds.</summary>
    public void Rename(Player player, string name)
    {
        Store.Execute("UPDATE roles SET name = $1 WHERE id = $2", name, player.Id);
        player.Profile.Name = name;
    }

    // A client of another generation is turned away.
    private void OnDoor(string name, Action<Request> handler) => OnGateway(name, request =>
    {
        if (!int.TryParse(request.Version.Split('.')[0], out var version) || version == Realm.Options.Version) handler(request);
        else request.Reply("CD_VersionError");
    });

    private static IPAddress From(Request request) => request.Session.Connection.Remote.Address;

    /// <summary>The accounts with the names of their roles, the one that has come furthest first.</summary>
    public List<(string Name, string Role)> Listed() => Store.All(
        """
        SELECT accounts.name, coalesce(roles.name, '') FROM accounts LEFT JOIN roles ON account = accounts.id
        LEFT JOIN role_state ON role = roles.id AND part = 'Profile' ORDER BY json_extract(json, '$.Level') DESC, accounts.id
        """, row => (row.GetString(0), row.GetString(1)));

    private void CreateUser(Request request)
    {
        var (name, password) = (request.Text(0), request.Text(1));
        var acceptable = IsName(name) && password.Length is > 0 and <= LongestPassword;
        Require(acceptable && _newAccounts.TryTake(From(request)));
        request.Slowly(() => Passwords.Hash(password, Realm.Options.PasswordRounds), hash =>
        {
            Require(true);
            request.Reply("DC_CreateUserResult", AddAccount(name, hash), Lobby.NewVerifyCode());
        });

        void Require(bool condition) => Refusal.Unless(
            condition && FindAccount(name) == null, "the account is taken, malformed or one too many", "DC_CreateUserResult", 0);
    }

    private void QuickUser(Request request)
    {
        Refusal.Unless(_newAccounts.TryTake(From(request)), "too many accounts", "DC_QuickUserResult", 0, "", "", 0);
        var (name, password) = ("g" + RandomNumberGenerator.GetString(Letters, 11), RandomNumberGenerator.GetString(Letters, 16));
        var id = AddAccount(name, Passwords.Hash(password, DrawnPasswordRounds));
        request.Reply("DC_QuickUserResult", id, name, password, Lobby.NewVerifyCode());
    }

    private void Login(Request request)
    {
        var (account, password, from) = (FindAccount(request.Text(0)), request.Text(1), From(request));
        request.Session.AccountId = 0;
        if (account != null && IsHost(password))
        {
            Enter(request, account);
            return;
        }
        var isKnown = account != null && Realm.Shared<KnownPlaces>(account.Id).Addresses.Contains($"{from}");
        var mayTry = _triesFrom.TryTake(from)
            && (account == null || _tries.TryTake((account.Id, from)) && (isKnown || _triesAt.TryTake(account.Id)));
        Refusal.Unless(mayTry, "too many wrong passwords", "DC_LoginResult", 0, NoRoles, TooManyTries);
        if (account == null) throw Wrong();
        if (Passwords.RoundsOf(account.PasswordHash) == DrawnPasswordRounds) Admit(Passwords.Matches(password, account.PasswordHash));
        else request.Slowly(() => Passwords.Matches(password, account.PasswordHash), Admit);

        void Admit(bool matches)
        {
            if (!matches) throw Wrong();
            _triesFrom.GiveBack(from);
            _tries.GiveBack((account.Id, from));
            if (!isKnown) _triesAt.GiveBack(account.Id);
            var places = Realm.Shared<KnownPlaces>(account.Id);
            places.Addresses = [.. places.Addresses.Where(place => place != $"{from}").TakeLast(MostPlaces - 1), $"{from}"];
            Enter(request, account);
        }

        static Refusal Wrong() => new("unknown account or wrong password", "DC_LoginResult", 0, NoRoles, 0);
    }

    private void Enter(Request request, Account account)
    {
        var role = RoleOf(account.Id);
        Refusal.Unless(!account.Banned, "the account is banned", "DC_LoginResult", account.Id, NoRoles, Banned);
        var hasSeat = !Realm.Lobby.IsFull || role != null && Realm.Lobby.Find(role.Id) != null;
        Refusal.Unless(hasSeat, "the server is full", "DC_LoginResult", account.Id, NoRoles, ServerFull);
        request.Session.AccountId = account.Id;
        Realm.TellRepair(request.Session);
        request.Reply("DC_LoginResult", account.Id, RoleList(role), Lobby.NewVerifyCode(), account.Id.ToString(), 0, role == null ? 0 : 1);
    }

    private void CreatePlayer(Request request)
    {
        // The account and the model that the client names are ignored: the server knows the account and chooses the model.
        var (name, sex, race, world) = (request.Text(0), request.Int(1), request.Int(3), request.Int(6, 0, short.MaxValue));
        var account = request.Session.AccountId;
        var acceptable = account != 0 && RoleOf(account) == null && IsFreeName(name) && Tables.Row("races", race) != null;
        Refusal.Unless(acceptable, "no such role can be made", "DC_CreatePlayerResult", 0, NoRoles, 0);

        Store.Execute("INSERT INTO roles (account, name, world, created) VALUES ($1, $2, $3, $4)", account, name, world, Realm.Now);
        var role = RoleOf(account)!;
        var profile = Realm.Work.State<Profile>(role.Id);
        (profile.Name, profile.Race, profile.Sex) = (name, race, sex);
        request.Reply("DC_CreatePlayerResult", 1, RoleList(role), Lobby.NewVerifyCode());
    }

    private void ChoosePlayer(Request request)
    {
        var roleId = request.Int(0);
        Refusal.Unless(RoleOf(request.Session.AccountId)?.Id == roleId, "not a role of this account");
        var here = request.Session.Connection.Local;
        var address = new GatewayInfoMsg(here.Address.ToString(), here.Port, Realm.Lobby.IssueTicket(roleId)) { IsHere = true };
        address.generateMsg();
        request.Session.Send(address);
    }

    private bool IsHost(string password) => Realm.Options.HostKey is { Length: > 0 } key
        && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(password));

    private static bool IsName(string name) => name.Length is > 0 and <= LongestName
        && Wording.IsName(name) && !name.Any(char.IsWhiteSpace);

    public bool IsFreeName(string name) =>
        IsName(name) && (Names.Width(name) <= OwnProfile.LongestName || IsDrawn(name)) && !IsRobotsName(name) && !IsTaken(name);

    private bool IsTaken(string name) => Wording.HasCaseOfItsOwn(name)
        ? Store.All("SELECT name FROM roles WHERE length(name) = length($1)", row => row.GetString(0), name)
            .Exists(taken => Wording.AreAlike(taken, name))
        : Store.First("SELECT 1 FROM roles WHERE name = $1", _ => true, name);

    // The clients of a load test, of which there are thousands, are named like this.
    private static bool IsDrawn(string name) => Guid.TryParseExact(name, "D", out _);

    private bool IsRobotsName(string name) => Realm.Feature<Robots>().Named(name) != null;

    private int AddAccount(string name, string passwordHash)
    {
        Store.Execute("INSERT INTO accounts (name, password_hash) VALUES ($1, $2)", name, passwordHash);
        return FindAccount(name)!.Id;
    }

    private Account? FindAccount(string name) => Store.First(
        "SELECT id, password_hash, banned FROM accounts WHERE name = $1",
        row => new Account(row.GetInt32(0), row.GetString(1), row.GetBoolean(2)), name);

    private Role? RoleOf(int account) => Store.First(
        "SELECT id, world, created FROM roles WHERE account = $1",
        row => new Role(row.GetInt32(0), row.GetInt32(1), Math.Min(row.GetInt64(2), Realm.Now)),
        account);

    // The client chooses the role as soon as it reads the id, so the id stands last.
    private static Dictionary<object, object> RoleList(Role? role) => role == null
        ? NoRoles
        : new() { [1] = new Dictionary<object, object> { ["createTime"] = role.Created, ["worldID"] = role.World, ["roleID"] = role.Id } };

    private sealed record Account(int Id, string PasswordHash, bool Banned);

    private sealed record Role(int Id, int World, long Created);
}
