using Oskel;
using Torvik.Content.Machines;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Followers;
using Torvik.Hero;
using Torvik.Machines;
using Torvik.Manipulators;
using Torvik.StandingStill;

namespace Torvik.Content.Floors;

/// <summary>The machines of the Old Crown.</summary>
[Content]
public static class OldCrownMachines
{
    /// <summary>Seconds until the fire leaves the lion's mouth.</summary>
    private const float LionSpits = .9f;

    /// <summary>World units from a statue to the middle of the ring where the player turns it.</summary>
    public const float BeforeStatue = 3.2f;

    /// <summary>Seconds of a statue's quarter turn.</summary>
    private const float QuarterTurn = 1.6f;

    private static readonly Color Dusk = Color.Hex(0xFFC878);

    private static readonly AnimTrigger LionRoars = new("Lion Roars");
    private static readonly AnimTrigger GuardMumbles = new("Guard Mumbles");

    public static GameObject TurningStatue() => TurningStatue(rightWay: 1);

    /// <summary>The king with his lantern, who makes quarter turns to the left.</summary>
    /// <param name="rightWay">The number of quarter turns after which the statue looks where it should.</param>
    /// <param name="prize">The prize for turning it the right way.</param>
    public static GameObject TurningStatue(int rightWay, HiddenPrize? prize = null)
    {
        var trigger = new UiTrigger { RestartOnSelected = true };
        var figure = new RotateToAngle { Duration = QuarterTurn, Ease = Ease.InOutBack };
        return new("Turning Statue")
        {
            new MeshRenderer { Model = CrownMachines.StatuePlinth },
            new GameObject("Figure", CrownMachines.StatuePlace)
            {
                new MeshRenderer { Model = CrownMachines.Statue },
                new GameObject("Lantern", CrownMachines.StatueLanternPlace) { LanternLight() },
                figure,
            },
            StandingPlaces.Make(new(0, 0, BeforeStatue), radius: 1.4f, trigger),
            GameSounds.Rumble.ToObject(out var grinding, volume: .6f, reach: 26),
            new TurningStatue
            {
                Trigger = trigger,
                Figure = figure,
                RightWay = rightWay,
                Prize = prize,
                OnTurn = { grinding.PlaySound },
            },
        };
    }

    /// <summary>A lion that opens its mouth: fire leaves it towards its front.</summary>
    public static GameObject FireballLion()
    {
        var animator = new Animator
        {
            Controller = new()
            {
                ["Rest"] = new(new Clip("Rest", 1)) { { LionRoars, "Roar" } },
                ["Roar"] = new(
                    new Clip("Roar", 2).Move(
                        Channel.Turn,
                        "Jaw",
                        (0, 0, 0, 0),
                        (.6f, 30, 0, 0),
                        (LionSpits, 52, 0, 0),
                        (1.3f, 42, 0, 0),
                        (2, 0, 0, 0)
                    )
                )
                {
                    { When.End, "Rest" },
                },
            },
        };
        return new GameObject("Fireball Lion")
        {
            new MeshRenderer { Model = CrownMachines.Lion },
            new GameObject("Jaw", CrownMachines.LionJawPlace) { new MeshRenderer { Model = CrownMachines.LionJaw } },
            animator,
        }.ShootFireballs(CrownMachines.LionMouthPlace, LionSpits, () => animator.Fire(LionRoars));
    }

    /// <summary>The points of smaller crowns, below a plate that can be walked on while they are down.</summary>
    public static GameObject CrownSpikes() =>
        new("Crown Spikes")
        {
            new MeshRenderer { Model = CrownMachines.SpikePlate, CastsShadow = false },
            Traps.Spikes(CrownMachines.Spikes, CrownMachines.SpikeHeight, radius: 2.2f, delay: 0),
        };

    public static GameObject SleepingGuard() => SleepingGuard("guard_mumbles_1");

    /// <summary>A guard who is asleep on duty. What he mumbles is true.</summary>
    /// <param name="words">The key of the text.</param>
    public static GameObject SleepingGuard(string words)
    {
        const float Hearing = 4.6f;

        var animator = new Animator
        {
            Rig = CrownMachines.SleepingGuard.Rig,
            Controller = new()
            {
                ["Doze"] = new(SleepingGuardClips.Doze) { { GuardMumbles, "Mumble", .3f } },
                ["Mumble"] = new(SleepingGuardClips.Mumble) { { When.End, "Doze", .3f } },
            },
        };
        var guard = new GameObject("Sleeping Guard")
        {
            new SkinnedRenderer { Model = CrownMachines.SleepingGuard.Model },
            animator,
        };
        guard.Add(Townsfolk.Bubble(guard.Transform, out var bubble));
        guard.Add(
            new GameObject("Hearing")
            {
                new SphereCollider { Radius = Hearing, IsTrigger = true },
                new PlayerDetector { Detected = { () => animator.Fire(GuardMumbles), () => bubble.Show(words) } },
            }
        );
        return guard;
    }

    /// <summary>The king's mill, which nobody has told to stop.</summary>
    public static GameObject CoffeeMill() =>
        new("Coffee Mill")
        {
            new MeshRenderer { Model = OldCrown.CoffeeMill },
            new GameObject("Crank", OldCrown.CoffeeCrankPlace)
            {
                new MeshRenderer { Model = OldCrown.CoffeeCrank },
                new Rotator { RotationSpeed = new(0, 50, 0) },
            },
        };

    /// <summary>A beam of afternoon light that falls through a crack in the roof, and is mostly dust.</summary>
    public static GameObject DustBeam()
    {
        var beam = new GameObject("Dust Beam")
        {
            // From high up the light falls evenly, without a hot spot.
            new GameObject("Light", at: new(0, 12, 0))
            {
                new FixedLight
                {
                    Color = Dusk,
                    Intensity = 2.8f,
                    Range = 13,
                },
            },
            new Decal
            {
                Size = new(3),
                Color = Dusk.WithAlpha(.13f),
                Added = 1,
                Hardness = 0,
            },
            new GameObject("Dust", at: new(-1, 3, -.8f))
            {
                new ParticleSystem
                {
                    Loops = true,
                    Rate = 7,
                    Prewarm = 4,
                    Lifetime = (3, 6),
                    Speed = (.05f, .3f),
                    Size = (.04f, .09f),
                    Color = Dusk,
                    Look = new Puff { Added = 1 },
                    Shape = new Box(new(3, 5, 2)),
                },
            },
        };
        // One inside the other, so that the edges are soft.
        foreach (var width in (float[])[2.1f, 1.5f, .8f])
            beam.Add(
                new Line
                {
                    Points = [new(0, .1f, 0), new(2.4f, 6, -1.8f), new(5, 12, -3.8f)],
                    Width = width,
                    EndWidth = width * .6f,
                    Color = Dusk.WithAlpha(.13f),
                    EndColor = Dusk.WithAlpha(.03f),
                }
            );
        return beam;
    }

    private static Halo LanternLight() =>
        new()
        {
            Color = CaveStones.OldCrown.Lamps,
            Brightness = .25f,
            Radius = 1.6f,
        };
}
