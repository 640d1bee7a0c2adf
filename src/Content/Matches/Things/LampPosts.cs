using Oskel;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Matches;

/// <summary>Lamp-posts that defend what they have stood beside for years.</summary>
[Content]
public static class LampPosts
{
    /// <summary>Seconds from <see cref="Shoot"/> until the light leaves the lamp.</summary>
    public const float Fires = .34f;

    /// <summary>Of its animator.</summary>
    public static readonly AnimTrigger Shoot = new("Shoot");

    static readonly Color LampGold = Color.Hex(0xFFD070);

    /// <summary>Looks for somebody to disapprove of.</summary>
    static readonly Clip Peer = new("Peer", 5, Look);

    /// <summary>Takes a breath, and says what it thinks in light.</summary>
    static readonly Clip Glare = new Clip("Glare", 1.1f)
        .K(0, E.Lin, (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(.24f, E.Out, (J.Chest, -24, 0, 0), (J.Head, -18, 0, 0), (J.Squash, .09f, 0, 0))
        .K(Fires, E.In, (J.Chest, 17, 0, 0), (J.Head, 12, 0, 0), (J.Squash, -.08f, 0, 0))
        .K(.46f, E.Out, (J.Chest, 4, 0, 0), (J.Head, -6, 0, 0), (J.Squash, .02f, 0, 0))
        .K(.7f, E.Lin, (J.Chest, 8, 0, 0), (J.Head, 4, 0, 0))
        .K(1.1f, E.IO, (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0), (J.Squash, 0, 0, 0))
        .On(Fires, nameof(LampBeam.OnShoot));

    static readonly AnimatorController Moves = new()
    {
        ["Peer"] = new(Peer) { { Shoot, "Glare", .08f } },
        ["Glare"] = new(Glare) { { Shoot, "Glare", .05f, true }, { When.End, "Peer", .3f } },
    };

    /// <summary>Its foot stands still; "Figure" turns to whomever <see cref="LookAtTarget"/> is told.</summary>
    /// <param name="team">Whose colour its hood has.</param>
    public static GameObject Post(int team)
    {
        var hood = new SkinnedRenderer { Model = LampPost.Body.Model };
        var flare = new GameObject("Flare", active: false)
        {
            new Halo
            {
                Color = LampGold,
                Brightness = .7f,
                Radius = 1.9f,
            },
        };
        var aim = new Line
        {
            InWorld = true,
            Width = .05f,
            Color = LampGold.WithAlpha(.5f),
        };
        var beam = new Line
        {
            InWorld = true,
            Width = .34f,
            EndWidth = .22f,
            Color = LampGold,
            EndColor = Color.White,
        };
        return new GameObject("Lamp-post")
        {
            new CapsuleCollider { Radius = .8f, Height = 6 },
            new ContactShade { Radius = .9f },
            new TeamMember { Team = team },
            new TeamTint { Renderers = [hood] },
            new GameObject("Figure")
            {
                new Animator { Rig = LampPost.Body.Rig, Controller = Moves },
                hood,
                new LookAtTarget { RotationSpeed = 6 },
                new GameObject("Lamp")
                {
                    new OnBone { Joint = J.Head, Place = LampPost.Light },
                    new PointLight
                    {
                        Color = LampGold,
                        Intensity = 3,
                        Range = 9,
                    },
                    flare,
                }.As(out var lamp),
                GameSounds.SwordRing.ToObject(out var ring),
                new LampBeam
                {
                    Lamp = lamp.Transform,
                    Aim = aim,
                    Beam = beam,
                    Flare = flare,
                    OnFired = { ring.PlaySound },
                },
            },
            new GameObject("Aim", active: false) { aim },
            new GameObject("Beam", active: false) { beam },
        };
    }

    static void Look(Pose pose, float phase)
    {
        var way = phase * MathF.Tau;
        pose[J.Chest] = new(MathF.Sin(way * 2) * 3, MathF.Sin(way) * 20, 0);
        pose[J.Head] = new(MathF.Sin(way * 3) * 5, MathF.Sin(way - .6f) * 14, MathF.Sin(way * 2) * 6);
    }
}
