using Oskel;
using Torvik.Content.Guidance;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Machines;
using Torvik.StandingStill;
using Torvik.Town;
using Torvik.Travel;

namespace Torvik.Content.Doors;

/// <summary>The arches between caves and town.</summary>
[Content]
public static class Portals
{
    /// <summary>The radius of the ground between the stones, where the player has to stand.</summary>
    private const float GroundRadius = 1.9f;

    internal static readonly Color Light = Color.Hex(0x8FE8FF);

    /// <summary>The colour of portals that don't lead home.</summary>
    private static readonly Color Violet = Color.Hex(0xC48CFF);

    /// <summary>The way back to town, for players who stand still in it. Its front is its own z.</summary>
    public static GameObject WayHome() =>
        new("Way home")
        {
            new MeshRenderer { Model = TownProps.Portal }.As(out var arch),
            Outlook(arch),
            Veil(),
            Back(-1),
            new SphereCollider { Radius = GroundRadius, IsTrigger = true },
            new UiTrigger
            {
                RestartOnSelected = true,
                WaitsForCards = true,
                // Some portals stand at the edge of a boss's court, where the player catches his breath.
                RestsDuring = Unrest.Fight,
                OnSelected = { static () => TeleportTrigger.Instance?.StartTeleport() },
            },
            Guide.Portal(),
            Guide.WayOut,
        };

    /// <summary>A portal to a place without any other way, and back. It has no stones: it came by itself.</summary>
    public static GameObject ThereAndBack(Transform there)
    {
        var portal = new Portal
        {
            Destination = there,
            Lighting = new PointLight { Color = Violet, Range = 12 },
        };
        var place = new GameObject("Portal")
        {
            Whirl(Violet),
            new GameObject("Light", at: TownProps.PortalLightPlace) { portal.Lighting },
            new GameObject("Ring", at: new(0, .05f, 0))
            {
                new Decal
                {
                    Size = new(GroundRadius),
                    Color = Violet.WithAlpha(.8f),
                    Hole = .86f,
                },
                new Breathing(),
            },
            new SphereCollider { Radius = GroundRadius, IsTrigger = true },
            GameSounds.Portal.ToObject(out var sound),
            portal,
        };
        portal.OnTeleport.Add(sound.PlaySound);
        return place;
    }

    /// <summary>A portal that opens over a player who is carried off from a place without a door.</summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject OverPlayer()
    {
        var look = Whirl(Violet);
        look.Transform.LocalPosition = default;
        look.Transform.LocalAngles = new(90, 0, 0);
        return new("Portal over the player")
        {
            look,
            GameSounds.Portal.ToObject(out var sound),
            new Passenger(),
            new MakePortal { Look = look, OnTeleport = { sound.PlaySound } },
        };
    }

    /// <summary>Stops players who run into a portal, so that they don't run out at its back.</summary>
    /// <param name="side">The direction of the back along z: 1 or -1.</param>
    public static BoxCollider Back(int side) => new() { Centre = new(0, 1.5f, side * 1.1f), Size = new(3.2f, 3, .6f) };

    /// <summary>The town, small and bright in the dark.</summary>
    private static GameObject Outlook(MeshRenderer arch)
    {
        const float Shrinks = 6;

        var pane = new MeshRenderer { Model = TownProps.PortalPane, CastsShadow = false };
        return new GameObject("Outlook", at: TownProps.PortalLightPlace)
        {
            pane,
            new GameObject("Eye in town")
            {
                new Camera
                {
                    Look = SceneLook.Town with { HasFog = false, Vignette = 0 },
                    Background = Color.Hex(0x9CC05A),
                },
                new PortalScript
                {
                    Portal2 = pane,
                    Arch = arch,
                    Radius = TownProps.PortalRadius,
                    Shrinks = Shrinks,
                },
            },
        };
    }

    /// <summary>The light of a portal through which players can see.</summary>
    private static GameObject Veil()
    {
        const float Density = .22f;

        var light = Whirl();
        light.Need<MeshRenderer>().Surface = new() { Color = Color.White.WithAlpha(Density) };
        return light;
    }

    /// <summary>The light in a portal that works.</summary>
    public static GameObject Whirl() => Whirl(Light);

    private static GameObject Whirl(Color color) =>
        new("Light", at: TownProps.PortalLightPlace)
        {
            new MeshRenderer
            {
                Model = TownProps.PortalLight,
                Tint = color,
                Glow = .55f,
            },
            new FixedLight
            {
                Color = color,
                Intensity = 3,
                Range = 10,
            },
            new Halo
            {
                Color = color,
                Brightness = .12f,
                Radius = 2.4f,
            },
        };
}
