/*
 * Plays the city from a role's first visit home to check that the pet comes along as a PetFollower
 * node and not as a second Role with a PetEntity. The first test leads one role through the visit,
 * a walk, a broken connection with a new login, and a return to the world, so its steps build on
 * one another. The second test needs no world: it fills a PetSOB by hand and reads it back.
 */
namespace Lantern.Game.Tests;

/// <summary>The cat that follows the player through the city, and the record of a pet.</summary>
public class PetTests : PlayThrough
{
    [Fact]
    public void TheCatComesAfterTheFirstVisitToTheHomeAndFollowsTheDrummer()
    {
        GrownRoleInTheWorld(20);
        // Empty before the home is opened, so the one pet awaited below can only come from this
        // visit.
        Assert.Empty(PetSystem.getInstance!.petsList);
        TapWhenShown("btnHome");
        Until(() => UIManager.Instance.GetPanel(HomeView.Template) != null);
        Play(1);
        Until(() => PetSystem.getInstance!.petsList.Count == 1);
        UIManager.Instance.ClosePanel(HomeView.Template);

        Assert.DoesNotContain(Stage.Root.Below<Role>(hidden: true), role => role.mEntity is PetEntity);
        var cat = Stage.Root.Below<PetFollower>().Single();
        var player = RoleManager.Instance.entity!.mRole!.Node;
        var before = player.Position;
        DispatchMethod.dispatchEvent(WorldEvents.CC_MoveTo, new List<object> { before + new Vector3(400, 0, 0) });
        Play(6);
        Assert.True((player.Position - before).Length() > 200);
        // The lower bound keeps the cat from standing on the player, and the upper one shows that
        // it came along, since he has moved more than 200 by now.
        Assert.InRange((player.Position - cat.Node.Position).AsVector2().Length(), 40, 200);

        DispatchMethod.dispatchEvent(LoginServModule.BrokenNetwork);        // as when the player logs out
        Play(2);
        PressStart();
        UntilInTheWorld();
        Play(1);
        // A new login must not leave the earlier follower beside a new one.
        Assert.Single(Stage.Root.Below<PetFollower>());

        ReturnToTheWorld();
        Until(() => PetSystem.getInstance!.petsList.Values.SingleOrDefault()?.getPetName() == "没谁");
        Play(1);
        Assert.DoesNotContain(Stage.Root.Below<Role>(hidden: true), role => role.mEntity is PetEntity);
        Shoot("cat");
        Tap("CityCat@01(Clone)/cat");
        Assert.Equal("tsundere", Stage.Root.Below<PetFollower>().Single().Node.Below<Puppet>()[0].Motion);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ARecordWithoutAUnitAnswersFromWhatIsKnown()
    {
        var pet = new PetSOB(7, new() { ["skill"] = new Dictionary<string, object>() });
        pet.setPetLevel(3);
        pet.setSkills(new() { ["purr"] = 1 });
        // Level and skills come back as they were set, while a property that nobody supplied reads
        // as 0.
        Assert.Equal((3, "purr", 0), (pet.getPetLevel(), pet.getSkills()!.Keys.Single(), pet.getProperty("ROLE_LEVEL")));
        Assert.Null(pet.getPetEntity());
        pet.release();
        Assert.Equal((null, 0), (pet.getSkills(), pet.getPetLevel()));
    }
}
