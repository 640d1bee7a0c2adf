/*
 * Builds the raft, the soap fountain, the healing barrel and the Vault's door as trees of objects,
 * each with an Animator at its root. The clips find their parts by paths of object names, so the
 * constants and the names given to the parts must agree. DrainsFloor sets the parameters of raft
 * and fountain and hands the door's to TheVault, while the barrel sets its own. The parameters
 * stand above the controllers, which read them as the static fields are set from top to bottom.
 */
using Oskel;
using Torvik.Content.Bosses;
using Torvik.Content.Sounds;
using Torvik.Machines;
using Torvik.Places;

namespace Torvik.Content.Floors;

/// <summary>
/// The machines that carry, throw and heal in the Drains, put together from their pieces. Each moves by its animator.
/// Other classes make it work, and tell the animator what it is doing.
/// </summary>
[Content]
public static class WaterMachines
{
    /// <summary>True while somebody rides on a raft.</summary>
    public static readonly AnimBool IsRidden = new("Ridden");

    /// <summary>
    /// Set when somebody steps on a soap fountain's cushion. It throws him <see cref="ThrowsAt"/> seconds later.
    /// </summary>
    public static readonly AnimTrigger IsSteppedOn = new("Stepped on");
    /// <summary>
    /// In seconds. DrainsFloor gives it to the thrower, and the Throwing clip places keys by it, so
    /// both move together. It must stay between .6 and .9, the cushion's keys before and after it.
    /// </summary>
    public const float ThrowsAt = .72f;

    /// <summary>True for a barrel that has been drunk from, until it is full again.</summary>
    public static readonly AnimBool IsEmpty = new("Empty");

    /// <summary>True while the Vault's door is open.</summary>
    public static readonly AnimBool IsOpen = new("Open");

    /// <summary>
    /// These paths start below the object that holds the Animator. Parts that lie deeper are built
    /// with only the last piece of their path as a name, such as "Sail", so a new name must be
    /// written in both places.
    /// </summary>
    private const string Deck = "Deck";
    private const string Sail = $"{Deck}/Sail";
    private const string Vacancy = $"{Deck}/Vacancy";
    private const string Cushion = "Cushion";
    private const string Jet = "Jet";
    private const string Level = "Level";
    private const string Mug = "Mug";
    private const string Leaf = "Leaf";
    private const string Wheel = $"{Leaf}/Wheel";
    private const string Bolts = $"{Leaf}/Bolts";

    /// <summary>
    /// Both states use Bob. A ridden raft rocks almost twice as fast, in 1.7 seconds instead of
    /// 3.2, and dips to .1 instead of .06.
    /// </summary>
    private static readonly AnimatorController RaftMoves = new()
    {
        ["Moored"] = new(Bob("Moored", 3.2f, dip: .06f, tilt: 1.4f, belly: 1)) { { IsRidden, "Ridden", .4f } },
        ["Ridden"] = new(
            Bob("Ridden", 1.7f, dip: .1f, tilt: 2.6f, belly: 1.7f)
                .Move(Channel.Turn, Vacancy, E.Back, (0, 0, 0, 0), (.35f, 0, 180, 0), (1.7f, 0, 180, 0))
        )
        {
            { !IsRidden, "Moored", .4f },
        },
    };

    /// <summary>
    /// The cushion is pressed flat by .6, springs up at .72 and has collapsed by .9, while the jet
    /// reaches full size at .82. Throwing ends with the sizes at which Breathing begins, so the
    /// change does not jump. At rest the jet is shrunk to .01, too small to notice. Only Breathing
    /// answers the trigger.
    /// </summary>
    private static readonly AnimatorController FountainMoves = new()
    {
        ["Breathing"] = new(
            new Clip("Breathing", 2.4f, loop: true)
                .Move(Channel.Size, Cushion, (0, 1, 1, 1), (1.2f, 1.05f, 1.16f, 1.05f), (2.4f, 1, 1, 1))
                .Move(Channel.Size, Jet, (0, .01f), (2.4f, .01f))
        )
        {
            { IsSteppedOn, "Throwing" },
        },
        ["Throwing"] = new(
            new Clip("Throwing", 2.6f)
                .Move(
                    Channel.Size,
                    Cushion,
                    E.Out,
                    (0, 1, 1, 1),
                    (.6f, 1.2f, .3f, 1.2f),
                    (ThrowsAt, .7f, 1.5f, .7f),
                    (.9f, .2f, .1f, .2f),
                    (1.8f, .2f, .1f, .2f),
                    (2.6f, 1, 1, 1)
                )
                .Move(
                    Channel.Size,
                    Jet,
                    E.Out,
                    (0, .01f, .01f, .01f),
                    (ThrowsAt - .06f, .6f, .01f, .6f),
                    (ThrowsAt + .1f, 1, 1, 1),
                    (1.5f, .9f, .8f, .9f),
                    (2.1f, .5f, .01f, .5f),
                    (2.6f, .01f, .01f, .01f)
                )
        )
        {
            { When.End, "Breathing" },
        },
    };

    /// <summary>
    /// The mug tips while the level sinks to .04, and Filling starts from that same height. Drunk
    /// has no way out at its end: it waits until IsEmpty is false, however long that takes, and
    /// only then fills up.
    /// </summary>
    private static readonly AnimatorController BarrelMoves = new()
    {
        ["Full"] = new(new Clip("Full", 1, loop: true)) { { IsEmpty, "Drunk" } },
        ["Drunk"] = new(
            new Clip("Drunk", 1.2f)
                .Move(Channel.Turn, Mug, E.Back, (0, 0, 0, 0), (.3f, -70, 0, 0), (.8f, -70, 0, 0), (1.2f, 0, 0, 0))
                .Move(Channel.Size, Level, (0, 1, 1, 1), (.2f, 1, 1, 1), (1.1f, 1, .04f, 1))
        )
        {
            { !IsEmpty, "Filling" },
        },
        ["Filling"] = new(new Clip("Filling", 1.5f).Move(Channel.Size, Level, (0, 1, .04f, 1), (1.5f, 1, 1, 1)))
        {
            { When.End, "Full" },
        },
    };

    /// <summary>
    /// The keys keep the order of a real lock: the wheel has turned by 1.2, the bolts are drawn in
    /// by 1.5, and the leaf starts at 1.6 and swings 112 degrees. Opening is left only when IsOpen
    /// is false.
    /// </summary>
    private static readonly AnimatorController VaultMoves = new()
    {
        ["Shut"] = new(new Clip("Shut", 1, loop: true)) { { IsOpen, "Opening" } },
        ["Opening"] = new(
            new Clip("Opening", 3.4f)
                .Move(Channel.Turn, Wheel, (0, 0, 0, 0), (1.2f, 0, 0, 170), (3.4f, 0, 0, 170))
                .Move(
                    Channel.Size,
                    Bolts,
                    E.Back,
                    (0, 1, 1, 1),
                    (1.1f, 1, 1, 1),
                    (1.5f, .86f, .86f, 1),
                    (3.4f, .86f, .86f, 1)
                )
                .Move(Channel.Turn, Leaf, (0, 0, 0, 0), (1.6f, 0, 0, 0), (3.4f, 0, 112, 0))
        )
        {
            { !IsOpen, "Shut", 1 },
        },
    };

    /// <summary>A raft. Its deck is its origin: a quarter of a unit below the banks.</summary>
    public static GameObject Raft() =>
        new("Raft")
        {
            new GameObject(Deck, tag: SeeThrough.StaysSolid)
            {
                // Bob moves the deck and not the root, which leaves the root to the ride. The sail
                // is not made with Piece, because Piece gives no tag.
                new MeshRenderer { Model = Waterworks.RaftDeck },
                new GameObject("Sail", Waterworks.SailPlace, tag: SeeThrough.StaysSolid)
                {
                    new MeshRenderer { Model = Waterworks.RaftSail },
                },
                Piece("Vacancy", Waterworks.RaftSign, Waterworks.RaftSignPlace),
            },
            new Animator { Controller = RaftMoves },
        };

    /// <summary>
    /// The bowl belongs to the root, cushion and jet are children. DrainsFloor relies on this when
    /// it switches the children of a fountain in a camp.
    /// </summary>
    public static GameObject SoapFountain() =>
        new("Soap Fountain")
        {
            new MeshRenderer { Model = Waterworks.FountainBowl },
            Piece(Cushion, Waterworks.FountainCushion, Waterworks.FoamPlace),
            Piece(Jet, Waterworks.FountainJet, Waterworks.FoamPlace),
            new Animator { Controller = FountainMoves },
        };

    /// <param name="name">Unique in its cave: the time at which it is full again is saved under it.</param>
    public static GameObject HealingBarrel(string name)
    {
        // Made before the tree, because the two handlers below need it: drinking sets IsEmpty, and
        // filling clears it. The sound is likewise declared above the handler that plays it.
        var animator = new Animator { Controller = BarrelMoves };
        return new(name)
        {
            new MeshRenderer { Model = Waterworks.TonicStand },
            Piece("Barrel", SumpThings.Tonic.Whole, WorldScale.ToObject(new(0, .24f, 0))),
            Piece(Level, Waterworks.TonicLevel, Waterworks.TonicLevelPlace),
            Piece(Mug, Waterworks.TonicMug, Waterworks.TonicMugPlace),
            animator,
            GameSounds.Potion.ToObject(out var gulp, reach: 20),
            new HealingBarrel
            {
                OnDrunk = { gulp.PlaySound, () => animator.Set(IsEmpty, true) },
                OnFilled = { () => animator.Set(IsEmpty, false) },
            },
        };
    }

    /// <summary>
    /// Wheel and bolts are children of the leaf, so they swing with it when it turns, while the
    /// frame on the root stands still.
    /// </summary>
    public static GameObject VaultDoor() =>
        new("Vault Door")
        {
            new MeshRenderer { Model = Waterworks.VaultFrame },
            new GameObject(Leaf, Waterworks.VaultLeafPlace)
            {
                new MeshRenderer { Model = Waterworks.VaultLeaf },
                Piece("Wheel", Waterworks.VaultWheel, Waterworks.VaultWheelPlace),
                Piece("Bolts", Waterworks.VaultBolts, Waterworks.VaultWheelPlace),
            },
            new Animator { Controller = VaultMoves },
        };

    /// <summary>
    /// Makes a part with one model and no tag. Its name is what the clips look for.
    /// </summary>
    private static GameObject Piece(string name, Model model, Vector3 at) =>
        new(name, at) { new MeshRenderer { Model = model } };

    /// <summary>
    /// One rocking of a raft, as a loop: the first and last keys are equal, so it closes without a
    /// jump. Halfway the deck is lowest, its tilt is reversed and the sail is a fifth flatter: a
    /// belly of 1.7 becomes 1.36.
    /// </summary>
    private static Clip Bob(string name, float seconds, float dip, float tilt, float belly) =>
        new Clip(name, seconds, loop: true)
            .Move(Channel.Position, Deck, (0, 0, 0, 0), (seconds / 2, 0, -dip, 0), (seconds, 0, 0, 0))
            .Move(Channel.Turn, Deck, (0, tilt, 0, -tilt), (seconds / 2, -tilt, 0, tilt), (seconds, tilt, 0, -tilt))
            .Move(Channel.Size, Sail, (0, 1, 1, belly), (seconds / 2, 1, 1, belly * .8f), (seconds, 1, 1, belly));
}
