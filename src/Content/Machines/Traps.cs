using Oskel;
using Torvik.Content.Combat;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Machines;

namespace Torvik.Content.Machines;

/// <summary>Traps on the way through the floors. All of them show beforehand where and when they hurt.</summary>
[Content]
public static class Traps
{
    private const float Reach = 26;

    private static readonly Color Fire = Color.Hex(0xFF8A3A);

    public static PoolData Fireballs => Assets.Asset<PoolData>(pool => pool.Reference = Fireball);

    /// <summary>Spikes that lie beneath something on which people walk, and come through it.</summary>
    /// <param name="spikes">The spikes' points are as high as <paramref name="height"/> when they are out.</param>
    /// <param name="delay">Seconds by which it begins later than others.</param>
    public static GameObject Spikes(Model spikes, float height, float radius, float delay)
    {
        var points = new GameObject("Points", at: new(0, -height, 0)) { new MeshRenderer { Model = spikes } };
        return new GameObject("Spikes")
        {
            points,
            GameSounds.Staple.ToObject(out var rattle, volume: .5f, reach: Reach),
            GameSounds.SwordRing.ToObject(out var thrust, volume: .6f, pitchDeviation: .06f, reach: Reach),
            new FloorTrap
            {
                Radius = radius,
                StartingDelay = delay,
                OnWarning = { rattle.PlaySound },
                OnStrike = { thrust.PlaySound },
            },
            new SpikesTrap
            {
                Spikes = points.Transform,
                HiddenY = -height,
                WarningY = -height * .72f,
            },
        };
    }

    /// <summary>Lets a machine shoot along its front.</summary>
    /// <param name="muzzle">The place where the fire comes out, seen from the machine.</param>
    /// <param name="aims">The machine's own movement, <paramref name="aimTime"/> before each shot.</param>
    public static GameObject ShootFireballs(
        this GameObject machine,
        Vector3 muzzle,
        float aimTime,
        Action aims,
        float turnSpeed = 0
    )
    {
        var mouth = new GameObject("Muzzle", at: muzzle);
        machine.Add(mouth);
        machine.Add(GameSounds.Fireball.ToObject(out var shot, volume: .6f, reach: Reach));
        machine.Add(
            new FireballTrap
            {
                BulletsPool = Fireballs,
                Muzzle = mouth.Transform,
                AimTime = aimTime,
                TurnSpeed = turnSpeed,
                OnAim = { aims },
                OnShot = { shot.PlaySound },
            }
        );
        return machine;
    }

    public static GameObject Fireball() =>
        new("Fireball")
        {
            new FireballTrapBullet
            {
                Pool = Fireballs,
                ExplosionPool = StaffBursts.CoalPool,
                DamagePercent = .08f,
                Speed = 9,
            },
            new Halo
            {
                Color = Fire,
                Brightness = .9f,
                Radius = 1,
            },
            new PointLight { Color = Fire, Range = 6 },
            new GameObject("Heart")
            {
                new Halo
                {
                    Color = Paints.FlameHigh,
                    Brightness = 1,
                    Radius = .45f,
                },
                new ParticleSystem
                {
                    Loops = true,
                    Rate = 6,
                    RateByWay = 5,
                    Lifetime = (.25f, .6f),
                    Speed = (.2f, .9f),
                    Gravity = -2,
                    Size = (.14f, .4f),
                    Color = Fire,
                    OtherColor = Paints.FlameHigh,
                    Shape = new Ball(.2f),
                    Look = new Puff { Added = .8f, Hardness = .5f },
                    MaxCount = 50,
                },
            },
        };
}
