using Oskel;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Travel;

namespace Torvik.Content.Doors;

/// <summary>The stones between which the player can travel.</summary>
public static class Waypoints
{
    /// <summary>A stone whose lamp lights up when the player comes by. From then on he can travel there.</summary>
    /// <param name="id">Unique in its cave and never changed: it is saved.</param>
    public static GameObject Waypoint(string id)
    {
        // A little aside, so that a player who goes straight on slides past the stone.
        var portal = new GameObject("Portal", at: new(.8f, 1, -2.6f), active: false)
        {
            GameSounds.Portal.ToObject(out var sound),
            new Halo
            {
                Color = Portals.Light,
                Brightness = 0,
                Radius = 3,
            }.As(out var flare),
            Rings().As(out var rings),
            new WayPointTransform
            {
                EnterSound = sound,
                Flare = flare,
                Particle = rings,
            }.As(out var transform),
        };
        return new GameObject(id)
        {
            new MeshRenderer { Model = CaveMachines.Waypoint, Tint = Color.Hex(0x5C6480) }.As(out var stone),
            new GameObject("Foot")
            {
                new CapsuleCollider { Radius = 1.2f, Height = 4 },
            },
            new ContactShade { Radius = 1.4f },
            new GameObject("Lamp", at: new(0, 2.4f, 0), active: false)
            {
                new FixedLight
                {
                    Color = Portals.Light,
                    Intensity = 1.5f,
                    Range = 10,
                },
                new Halo
                {
                    Color = Portals.Light,
                    Brightness = .24f,
                    Radius = 2,
                },
            }.As(out var lamp),
            portal,
            GameSounds.Notice.ToObject(out var chime),
            new SphereCollider { Radius = 7, IsTrigger = true },
            new WayPointUnlock
            {
                WayPointTransform = transform,
                Sign = lamp,
                Stone = stone,
                UnlockedTint = Portals.Light,
                OnUnlocked = { () => chime.PlaySound() },
            }.As(out var point),
            MapGround.Around(transform, point),
        };
    }

    private static ParticleSystem Rings() =>
        new()
        {
            PlaysAtOnce = false,
            Loops = true,
            Rate = 60,
            Lifetime = (.4f, .9f),
            Speed = (1, 3),
            Gravity = -6,
            Size = (.04f, .1f),
            Color = Portals.Light,
            Look = new Puff { Added = 1 },
            Shape = new Ring(1.3f),
        };
}
