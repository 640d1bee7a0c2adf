using Oskel;
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Guidance;
using Torvik.Content.Luck;
using Torvik.Content.Machines;
using Torvik.Content.Mining;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Economy;
using Torvik.Luck;
using Torvik.Machines;
using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Content.Floors;

/// <summary>
/// The rooms where the Office keeps what it would have to give back. The Vault has a door on two floors, and each takes
/// a nest egg.
/// </summary>
internal static class TheVault
{
    /// <summary>The radius of the room, which no other way leads to.</summary>
    public const float Radius = 9;

    /// <summary>
    /// World units from the middle of the room to the entrance. From there the new wheel notices at once a player who
    /// walks on.
    /// </summary>
    private const float Threshold = 4;

    /// <summary>
    /// The radius of the ring that leads out. It lies at the wall: a player who comes in and takes a step back is not
    /// in it yet.
    /// </summary>
    private const float ExitRadius = 1.5f;

    /// <summary>Seconds until the leaf has swung out of the way.</summary>
    private const float OpeningTime = 2.8f;

    /// <summary>The height of the sign over the ring that leads out, once the wheel has given something.</summary>
    private const float SignHeight = 3.4f;

    private static readonly Color Gold = Color.Hex(0xFFC860);

    /// <param name="name">Unique in the cave: what was taken from the room is saved under it.</param>
    /// <param name="leaf">The door with its movements.</param>
    /// <param name="isOpen">The parameter that opens the door.</param>
    /// <param name="door">The middle of the door's threshold, on the plan.</param>
    /// <param name="room">The middle of the room behind the door, on the plan.</param>
    public static void Build(
        CaveBuilder cave,
        string name,
        GameObject leaf,
        AnimBool isOpen,
        Vector2 door,
        Vector2 room
    )
    {
        var front = Before(door);
        var price = new IntRemoteValue("bonus_cave_keys", 1) { Least = 0 };
        var animator = leaf.Need<Animator>();
        cave.Stand(leaf, door.X, door.Y);
        cave.Keep(door.X, door.Y - 1, 4.6f);
        foreach (var (aside, behind) in ((float, float)[])[(-3, 0), (0, .6f), (3, 0)])
            cave.Block(door.X + aside, door.Y + behind, 1.4f);
        cave.Light(door.X, 3.4f, door.Y - 3.4f, Paints.WindowLight, 8, 14, flicker: .03f);
        var board = Easels.Price("nest_egg", default, facing: 0, out var eggs);
        board.Add(
            new GameObject("Glow", at: new(0, 2, .5f))
            {
                new Halo
                {
                    Color = Gold,
                    Brightness = .3f,
                    Radius = 2.2f,
                },
            }.As(out var enough)
        );
        board.Add(
            new KeysLabel
            {
                CurrencyNode = Currencies.NestEggs,
                Capacity = price.Value,
                Text = eggs,
                EnoughSign = enough,
            }
        );
        cave.Stand(board, door.X + 4.4f, door.Y - 2.4f);
        var (enter, exit) = (new UiTrigger { RestartOnSelected = true }, new UiTrigger { RestartOnSelected = true });
        var inside = new GameObject("Inside", at: cave.OnGround(room - new Vector2(0, Threshold)));
        var outside = new GameObject("Outside", at: cave.OnGround(front - new Vector2(0, 3)));
        cave.Root.Add(
            new GameObject(name)
            {
                inside,
                outside,
                new GameObject("Room", at: cave.OnGround(room))
                {
                    new BoxCollider { Size = new(2 * Radius, 8, 2 * Radius), IsTrigger = true },
                    new BonusCaveTrigger(),
                },
                StandingPlaces.Make(cave.OnGround(front), radius: 1.8f, enter),
                StandingPlaces.Make(cave.OnGround(room - new Vector2(0, Radius - ExitRadius)), ExitRadius, exit),
                Townsfolk.Bubble(leaf.Transform, out var bubble, height: 5),
                GameSounds.DoorOpens.ToObject(out var creak),
                GameSounds.Key.ToObject(out var key),
                GameSounds.Refused.ToObject(out var refused, volume: .6f),
                new Vault
                {
                    Door = enter,
                    Exit = exit,
                    Inside = inside.Transform,
                    Outside = outside.Transform,
                    Key = Currencies.NestEggs,
                    KeyAmount = price,
                    OpeningTime = OpeningTime,
                    Contents = [Wheel, Audit, TeaBreak, Delivery],
                    OnOpening = { key.PlaySound, creak.PlaySound, () => animator.Set(isOpen, true) },
                    OnShut = { () => animator.Set(isOpen, false) },
                    OnRefused = { refused.PlaySound, () => bubble.Show("vault_wants_egg") },
                },
            }
        );
        Furnish(cave, $"{name}_parcel", room);
    }

    /// <summary>The first key lies in front of the door.</summary>
    public static void LayFirstEgg(CaveBuilder cave, string name, Vector2 door) =>
        cave.LoosePrize(name, ChunkPrizes.LooseEgg(), Before(door) + new Vector2(-4, -1));

    /// <summary>The place where a player with a key stands.</summary>
    public static Vector2 Before(Vector2 door) => door - new Vector2(0, 4.4f);

    /// <summary>The wheel for one visit.</summary>
    private static GameObject Wheel()
    {
        var wheel = RefundWheel.Build();
        wheel.Transform.LocalPosition = new(0, 0, Threshold + 4.8f);
        wheel.Transform.LocalAngles = new(0, 180, 0);
        var fortune = wheel.Need<WheelOfFortune>();
        wheel.GetInChildren<UiTrigger>(inactive: true)!.GameObject.Add(Guide.Wheel(fortune));
        return new GameObject("Visit")
        {
            wheel,
            new GameObject("Way out", at: new(0, 0, Threshold - Radius + ExitRadius)) { Guide.OutOfVault }.WithSign(
                "door",
                SignHeight,
                () => fortune.IsDone
            ),
        };
    }

    /// <summary>Somebody was counting here, and ran.</summary>
    private static GameObject Audit()
    {
        var visit = Wheel();
        Put(visit, CountingHouse.CoinColumn, -7.4f, 4.6f, width: .5f);
        Put(visit, CountingHouse.MoneyBags, 3.5f, -5, width: .8f, turn: -160);
        Put(visit, CountingHouse.CoinStacks, -3.1f, -4.6f, width: .7f, turn: 20);
        foreach (
            var (x, z) in ((float, float)[])[(-3.4f, -1.6f), (-2.2f, .9f), (2.4f, .7f), (3.6f, -1.9f), (1.6f, -3.4f)]
        )
            Lay(visit, ChunkPrizes.LooseGems(1), x, z);
        return visit;
    }

    /// <summary>The guards have been called away from their cups.</summary>
    private static GameObject TeaBreak()
    {
        var visit = Wheel();
        Put(visit, CountingHouse.CountingDesk, -7.2f, 4.9f, width: 1.1f, turn: 50);
        Put(visit, CountingHouse.MoneyBags, 3.5f, -5, width: .8f, turn: -160);
        Lay(visit, ChunkPrizes.LooseTea(), -3.2f, -1.2f);
        Lay(visit, ChunkPrizes.LooseTea(), 3.2f, -1.2f);
        return visit;
    }

    /// <summary>A crate is sent down, and nobody is there to sign for it.</summary>
    private static GameObject Delivery()
    {
        var visit = Wheel();
        var crate = Chests.FallingCrate();
        crate.Transform.LocalPosition = new(3.2f, 0, Threshold - 1.4f);
        crate.Transform.LocalAngles = new(0, 180, 0);
        visit.Add(crate);
        return visit;
    }

    /// <param name="x">World units from the middle of the room, as <paramref name="z"/> is.</param>
    private static void Put(GameObject visit, Model thing, float x, float z, float width, float turn = 0) =>
        visit.Add(
            new GameObject(thing.Name, at: new(x, 0, z + Threshold), turn: new(0, turn, 0))
            {
                new MeshRenderer { Model = thing },
                new ContactShade { Radius = width },
                new CapsuleCollider
                {
                    Radius = width,
                    Height = 3,
                    Centre = new(0, 1.5f, 0),
                },
            }
        );

    private static void Lay(GameObject visit, GameObject prize, float x, float z)
    {
        prize.Transform.LocalPosition = new(x, 0, z + Threshold);
        prize.Add(Guide.LeftInVault(prize.Need<GenericCollectable>()));
        visit.Add(prize);
    }

    private static void Furnish(CaveBuilder cave, string parcel, Vector2 room)
    {
        cave.Keep(room.X, room.Y, Radius + 3);
        cave.Put(CountingHouse.Carpet, room.X, room.Y - 1);
        cave.Stand(Chests.Parcel(parcel), room.X - 5.6f, room.Y + 1.4f, facing: 40);
        cave.Put(CountingHouse.Safe, room.X + 6, room.Y + 2.4f, room: 1.2f, facing: -40);
        cave.Put(CountingHouse.HenBank, room.X + 6.6f, room.Y - 1.6f, room: 1, facing: -70);
        foreach (var (x, z) in ((float, float)[])[(-3.6f, 6.6f), (3.8f, 6.4f), (-7, -2), (-5, -5.4f), (5, -5.4f)])
        {
            cave.Put(CountingHouse.CoinCandles, room.X + x, room.Y + z, room: .7f, facing: x * 20);
            cave.Light(room.X + x, 2.2f, room.Y + z, Gold, 4.4f, 13);
        }
    }
}
