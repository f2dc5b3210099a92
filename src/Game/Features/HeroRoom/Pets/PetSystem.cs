/*
 * Keeps a record and a cat figure for the pets on the map, both keyed by the unit's id. OnMade
 * listens for units that come and go and then takes in the pets already there; OnEnter adds record
 * and figure, and onPetDead removes them. Each figure carries a PetFollower, which gets the
 * owner's id from OnEnter and looks up the owner's node every frame. From the distance to that
 * node it decides whether to jump, walk or rest.
 */
namespace Lantern.Game.Features.HeroRoom;

/// <summary>The pets of the player on the city's map. Each follows its player.</summary>
public class PetSystem : Component
{
    private const string Figure = "CityCat@01";

    public readonly Dictionary<long, PetSOB> petsList = [];

    /// <summary>
    /// Can lack an id that petsList has, when no figure could be made.
    /// </summary>
    private readonly Dictionary<long, Node> _figures = [];
    private int _curPetID;

    /// <summary>
    /// Gives null once the component is no longer alive, so callers must check for it.
    /// </summary>
    public static PetSystem? getInstance { get => field.Alive() ? field : null; private set; }

    public void setCurPetID(int id) => _curPetID = id;
    public int getCurPetID() => _curPetID;

    protected override void OnMade()
    {
        getInstance = this;
        DispatchMethod.registerEvent(WorldEvents.SCREEN_DYNAMIC_ADD_ROLE, OnEnter);
        DispatchMethod.registerEvent(WorldEvents.SCREEN_DYNAMIC_REMOVE_ROLE, onPetDead);
        // Pets that came before the registration are taken in here. OnEnter skips an id it already
        // knows, so a pet met both ways is added once.
        foreach (var pet in SceneManager.curScene?.getScenesEntitysFormList().OfType<PetEntity>() ?? []) OnEnter(pet);
    }

    // The node that holds the figures outlasts the map, so they are removed here.
    protected override void OnGone()
    {
        foreach (var figure in _figures.Values) figure.Destroy();
    }

    private void OnEnter(object? entity)
    {
        // Without a main space the pet isn't recorded either.
        if (entity is not PetEntity pet || petsList.ContainsKey(pet.m_unitID) || MapView.mainSpace is not { } space) return;
        petsList[pet.m_unitID] = new PetSOB(pet.m_unitID, [], pet);
        petsList[pet.m_unitID].setPetName(pet.getName());
        setCurPetID((int)pet.m_unitID);
        if (Content.Make(Figure, space) is not { } figure) return;
        figure.Get<PetFollower>()!.Owner = pet.OwnerId;
        _figures[pet.m_unitID] = figure;
    }

    private void onPetDead(object? entity)
    {
        if (entity is not PetEntity pet || !petsList.Remove(pet.m_unitID, out var record)) return;
        record.release();
        if (_figures.Remove(pet.m_unitID, out var figure)) figure.Destroy();
    }
}

/// <summary>Follows a unit of the map two steps behind, and sits down where the unit stops.</summary>
public class PetFollower : Component
{
    private const float Behind = 95, Near = 60, LeastPace = 110, Lag = 1.6f, Shrunk = 0.62f, TurnSeconds = 3, LostAt = 900;

    public long Owner;

    private float _sits, _away;
    private Puppet _cat = null!;

    private Node? Leader => EntityManager.getInstance().getEntity(Owner)?.mRole?.Node;

    /// <summary>Tapped, the cat looks away.</summary>
    [Op]
    public void OnTouched()
    {
        _away = TurnSeconds;
        Play("tsundere");
        GameMusicSpace.Static_PlayAudioByName("effect3_3_1", MusicSpaceType.clickStuffSoundClip);
    }

    protected override void OnMade() => (_cat, Node.Angles) = (Node.Below<Puppet>()[0], new Vector3(180, 0, 0));

    protected override void OnLate()
    {
        // Without a leader the figure stays where it is, and its resting time stands still.
        if (Leader is not { } leader) return;
        var way = leader.Position - Node.Position;
        var distance = way.AsVector2().Length();
        // Too far off, or still at the origin, the cat is put down 95 to the left of its leader.
        // Otherwise two limits keep it from starting and stopping at each small step: a resting
        // cat gets up beyond 155 (95 + 60), a walking one goes on until 95.
        if (distance > LostAt || Node.Position == Vector3.Zero) Place(leader.Position + new Vector3(-Behind, 0, 0));
        else if (distance > (_sits > 0 ? Behind + Near : Behind)) Follow(way, distance);
        else Rest();
    }

    private void Follow(Vector3 way, float distance)
    {
        (_sits, _away) = (0, 0);
        Play("walk");
        // The pace grows with the gap: at distance 195 it is 100 * 1.6 + 110 = 270 per second.
        var pace = Math.Max(LeastPace, (distance - Behind) * Lag + LeastPace);
        // The step is capped at what is left to 95, so at distance 100 it moves 5 at most and
        // doesn't overshoot. The distance is above 95 here, so the division is sound.
        Place(Node.Position + way * (Math.Min(pace * Now.GameStep, distance - Behind) / distance));
        Node.Scale = new Vector3(way.X < 0 ? -Shrunk : Shrunk, Shrunk, 1);
    }

    private void Rest()
    {
        _sits += Now.GameStep;
        // After a tap the chosen motion holds until _away runs out. Then a round of 14 seconds
        // goes idle, look from 7, eat from 11: at 26 seconds the rest is 12, so it eats. Past 40
        // it sleeps.
        if ((_away -= Now.GameStep) <= 0) Play(_sits > 40 ? "sleep" : _sits % 14 > 11 ? "eat" : _sits % 14 > 7 ? "look" : "idle");
    }

    private void Play(string motion)
    {
        // Called every frame, so a motion already playing isn't started again.
        if (_cat.Motion != motion) _cat.Play(motion);
    }

    private void Place(Vector3 place) => Node.Position = place with { Z = place.Y / 1000 };
}
