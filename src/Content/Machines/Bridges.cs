using Oskel;
using Torvik.Content.Cameras;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Guidance;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Machines;
using Torvik.Minimap;
using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Content.Machines;

/// <summary>Bridges to the richer corners of the floors, which the player pays for.</summary>
public static class Bridges
{
    /// <summary>World units from the middle to each bank.</summary>
    private const float Half = 4.9f;

    /// <summary>World units from which the player has seen the bridge. From then on he finds it on the map.</summary>
    private const float Sight = 12;

    private const int DoubledRent = 20000;
    private const int DoubledRentEachFloor = 4000;

    private const int Gems = 15;
    private const int GemsEachFloor = 5;

    /// <param name="name">Begins with the cave's id. It is saved under that name that the bridge was built.</param>
    /// <param name="floor">The floor's number, from 0.</param>
    /// <param name="facing">The side from which the player comes: 0 is the south, 90 the east.</param>
    /// <param name="view">The place on the other bank that the player is shown; null for straight ahead.</param>
    public static void PaidBridge(
        this CaveBuilder cave,
        string name,
        int floor,
        float x,
        float z,
        float facing = 0,
        Vector2? view = null
    )
    {
        const float Beyond = 19;

        var bridge = Build(name, floor, facing);
        cave.Stand(bridge, x, z, facing: facing);
        var beyond = view is { } shown
            ? bridge.Transform.ToLocalPoint(cave.OnGround(shown))
            : new Vector3(0, 0, -Beyond);
        bridge.Add(Outlook($"{name}_outlook", bridge.Need<Bridge>(), facing, beyond));
        foreach (var along in (float[])[-Half, 0, Half, Half + 2.6f])
        {
            var place = bridge.Transform.ToWorldPoint(new(0, 0, along));
            cave.Keep(place.X, place.Z, 2.4f);
        }
    }

    /// <param name="isBuilt">True if the bridge stands from the start.</param>
    public static GameObject Build(string name, int floor, float facing = 0, bool isBuilt = false)
    {
        var price = new IntRemoteValue($"{name}_cost", FloorTraits.All[floor].BridgePrice);
        var doubled = new IntRemoteValue($"{name}_cost_doubled", DoubledRent + DoubledRentEachFloor * floor);
        var trigger = new UiTrigger { State = ScreenStates.Bridge, RestsDuring = Unrest.Pursuit };
        var boards = new GameObject("Boards", at: new(0, 0, -Half), tag: SeeThrough.StaysSolid)
        {
            new MeshRenderer { Model = CaveMachines.Bridge },
        };
        if (TroddenProps.Find(CaveMachines.Bridge) is { } planks)
            boards.Add(planks);
        var effects = new GameObject("Effects")
        {
            Dust().As(out var dust),
            GameSounds.BuildingRises.ToObject(out var sound),
        };
        var bridge = new Bridge
        {
            Coins = Currencies.Coins,
            BuildCosts = isBuilt ? [new IntRemoteValue($"{name}_cost", -1)] : [price, doubled],
            BuildCurrencyCost = new IntRemoteValue($"{name}_gems", Gems + GemsEachFloor * floor),
            VideoAdConfig = Advertisements.BuildBridge,
            Deck = new GameObject("Deck", at: new(0, 0, Half)) { boards },
            NotBuilt = NotBuilt(trigger, facing, out var text),
            PriceText = text,
            Dust = dust,
            Sound = sound,
        };
        trigger.OnSelected.Add(bridge.SetCurrentBridge);
        trigger.GameObject.Add(Guide.Bridge(bridge));
        return new GameObject(name)
        {
            bridge.Deck,
            bridge.NotBuilt,
            effects,
            bridge,
            new BridgeAnalytics { AnalyticsId = name },
            new GameObject($"{name}_mark")
            {
                new SphereCollider { Radius = Sight, IsTrigger = true },
                new MinimapDiscoverIconMarker { Discovered = new(Icons.Get("coin")) }.As(out var marker),
                new BridgeIcon { Marker = marker },
            },
        };
    }

    /// <summary>A look at the other bank, from the same direction as the game always looks.</summary>
    private static GameObject Outlook(string name, Bridge bridge, float facing, Vector3 beyond)
    {
        // Players who only pass by, or have just arrived, are left alone. The trigger reaches round the ring: a film
        // that began inside the ring would close the price, which only comes back when the player steps off and on
        // again.
        const float Near = 3.4f;

        return new(name)
        {
            new GameObject("Beyond", at: beyond, turn: new(0, facing - 180, 0))
            {
                CloseUp.Make(new(0, 22, -20), new(0, 1, 0), out var moment, seconds: 2.6f),
            },
            new SphereCollider
            {
                Centre = new(0, 0, Half + 1.9f),
                Radius = Near,
                IsTrigger = true,
            },
            new BridgeCutscene { Bridge = bridge, Moment = moment },
        };
    }

    private static GameObject NotBuilt(UiTrigger trigger, float facing, out Label price) =>
        new("Not built")
        {
            new MeshRenderer { Model = CaveMachines.BridgeBroken },
            new GameObject("Barrier", layer: WorldLayers.Walls)
            {
                // No further out than the banks: walkers are helped past corners.
                new BoxCollider { Centre = new(0, 2, 0), Size = new(4.6f, 5, 7.4f) },
                new NavObstacle { Size = new(4.6f, 5, 7.4f) },
            },
            // The price always looks to the south, from where the camera sees it.
            Easels.Price("coin", new(3.8f, 0, Half + .8f), facing, out price),
            // Players who walk up to the gap stand in this ring.
            StandingPlaces.Make(new(0, 0, Half + 1.2f), radius: 2.7f, trigger),
        };

    private static ParticleSystem Dust() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 12, Times: 5, Every: .16f)],
            Duration = .9f,
            Lifetime = (.6f, 1.3f),
            Speed = (1, 4),
            Size = (.4f, 1.2f),
            Drag = 2,
            Color = Color.Hex(0xE8D6B4).WithAlpha(.6f),
            Shape = new Box(new(3.6f, .2f, 9)),
        };
}
