using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;

namespace Lantern.Game.Tests;

/// <summary>Which parts of the program may use which others.</summary>
public class LayerTests
{
    /// <summary>
    /// Client and server share only the protocol, the tables and the rules, and none of these knows the client or the server.
    /// </summary>
    [Theory]
    [InlineData("Rules", "")]
    [InlineData("Wire", "")]
    [InlineData("Lua", "")]
    [InlineData("Engine", "")]
    [InlineData("Server", "Lua Rules Wire")]
    [InlineData("Game", "Engine Lua Rules Wire")]
    public void APartKnowsOnlyThoseBelowIt(string part, string below)
    {
        var known = Assembly.Load("Lantern." + part).GetReferencedAssemblies().Select(other => other.Name!)
            .Where(name => name.StartsWith("Lantern.", StringComparison.Ordinal)).Select(name => name["Lantern.".Length..]);
        Assert.Equal(below, string.Join(' ', known.Order()));
    }

    /// <summary>
    /// A blow must end the same way in a level and on the server, so the code that runs the fight passes in the dice and the clock.
    /// </summary>
    [Fact]
    public void TheRulesHaveNeitherDiceNorClock()
    {
        using var file = new PEReader(File.OpenRead(typeof(Lantern.Rules.Effect).Assembly.Location));
        var names = file.GetMetadataReader();
        var used = names.TypeReferences.Select(names.GetTypeReference).Select(type => names.GetString(type.Name)).ToList();
        Assert.Contains("Math", used);
        string[] own = ["Random", "RandomNumberGenerator", "Guid", "DateTime", "DateTimeOffset", "Stopwatch", "TimeProvider", "Timer"];
        Assert.Empty(used.Intersect(own));
    }

    /// <summary>
    /// A test plays the same fight each time, because the engine gives the game its clock (<see cref="Now"/>) and its dice
    /// (<see cref="Chance"/>). Logs and the load test may use the machine's. A Stopwatch may measure how long work takes.
    /// </summary>
    [Fact]
    public void TheGameHasNeitherDiceNorClockOfItsOwn()
    {
        var own = from type in typeof(DispatchMethod).Assembly.GetTypes()
                  where type.DeclaringType == null && PartOf(type) != "Debug"
                  from member in TypeReferences.MembersUsedBy(type)
                  where IsOfTheMachine(member)
                  select $"{Short(type)} uses {member.DeclaringType!.Name}.{member.Name}";
        Assert.Empty(own);

        static bool IsOfTheMachine(MemberInfo member) => $"{member.DeclaringType?.Name}.{member.Name}" is
            "Random..ctor" or "Random.get_Shared" or "Guid.NewGuid" or "DateTime.get_Now" or "DateTime.get_UtcNow" or "DateTime.get_Today"
            or "DateTimeOffset.get_Now" or "DateTimeOffset.get_UtcNow" or "Environment.get_TickCount" or "Environment.get_TickCount64";
    }

    /// <summary>The bus, the tables and the frames serve the whole client and use none of its other parts.</summary>
    [Fact]
    public void TheClientsToolsKnowNothingAboveThem()
    {
        Assert.Empty(Named(["Core", "Config", "Net"], part => part is not ("Core" or "Config" or "Net" or "Script")));
    }

    /// <summary>
    /// Screens, maps, the bag, the fight and the stories serve every feature and know none. A feature reaches them by an event, or
    /// registers with them, as it does its badges.
    /// </summary>
    [Fact]
    public void NothingBelowTheFeaturesKnowsOne() =>
        Assert.Empty(
            Named(["Resources", "Modules", "Ui", "World", "Battle", "BattleUi", "Items", "Rhythm", "Story"], part => part == "Features"));

    /// <summary>A unit and its figure on the stage know each other. Apart from that, the world uses none of the layers above it.</summary>
    [Fact]
    public void TheWorldKnowsOnlyTheFiguresOnIt()
    {
        string[] above = ["App", "Battle", "BattleUi", "Items", "Legacy", "Login", "Rhythm", "Sdk", "Story"];
        var others = Named(["World"], above.Contains).Where(line => !IsFigure(line.Split(' ')[^1])).ToList();
        Assert.Empty(others);

        static bool IsFigure(string name) =>
            name.StartsWith("Battle.Actors.", StringComparison.Ordinal) || name.StartsWith("Battle.Units.Foe", StringComparison.Ordinal);
    }

    private static IEnumerable<string> Named(string[] parts, Func<string, bool> isAbove)
    {
        var game = typeof(DispatchMethod).Assembly;
        return game.GetTypes().Where(type => type.DeclaringType == null && parts.Contains(PartOf(type)))
            .SelectMany(type => TypeReferences.Of(type).Where(other => other.Assembly == game && isAbove(PartOf(other)))
                .Select(other => $"{Short(type)} names {Short(other)}")).Order();
    }

    private static string Short(Type type) => type.FullName!.Replace("Lantern.Game.", "");

    private static string PartOf(Type type) =>
        type.Namespace is { } space && space.StartsWith("Lantern.Game.") ? space.Split('.')[2] : "Core";
}
