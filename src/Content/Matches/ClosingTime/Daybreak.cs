using Torvik.Content.Models;

namespace Torvik.Content.Matches;

/// <summary>
/// Things that the winners of a night at the till see: the chest and its place, a camera and light for it, and the
/// morning, which is off until then.
/// </summary>
[Content]
public static class Daybreak
{
    /// <summary>
    /// The places of the hens, away from where the chest comes down: no player who cheers beside it has one between his
    /// feet.
    /// </summary>
    private static readonly Vector2[] HenPlaces =
    [
        new(4.8f, .3f),
        new(-7.5f, -4),
        new(6.1f, -1.5f),
        new(-6, .5f),
        new(4.5f, -2.6f),
        new(-5.9f, -1.9f),
    ];

    private static readonly Color SunGold = Color.Hex(0xFFC46A);

    /// <summary>The prize. Its own z leads away from the till.</summary>
    [Unseen]
    public static GameObject Prize()
    {
        var dawn = new GameObject("Dawn", active: false)
        {
            new GameObject("Prize light", at: new(1.5f, 5, 3))
            {
                new PointLight
                {
                    Color = SunGold,
                    Intensity = 6,
                    Range = 13,
                },
            },
            Morning(),
        };
        return WinnersChests.Place(dawn);
    }

    /// <summary>The sun comes up behind the gate, and the hens take the square over.</summary>
    private static GameObject Morning()
    {
        var morning = new GameObject("Morning")
        {
            new LookWhileActive { Change = static _ => MatchLooks.Morning, FadeSeconds = 4 },
            new GameObject("Sun", at: new(-9, 13, -48))
            {
                new Halo
                {
                    Color = Color.Hex(0xFFE3A0),
                    Brightness = .8f,
                    Radius = 7,
                },
                new Halo
                {
                    Color = SunGold,
                    Brightness = .35f,
                    Radius = 24,
                },
            },
        };
        for (var i = 0; i < HenPlaces.Length; i++)
        {
            var hen = i % 3 == 2 ? Hens.BrownHen : Hens.Hen;
            morning.Add(
                new GameObject("Hen", at: new(HenPlaces[i].X, 0, HenPlaces[i].Y), turn: new(0, i * 77, 0))
                {
                    new Animator { Rig = hen.Rig, Controller = Pecking },
                    new SkinnedRenderer { Model = hen.Model },
                    new ContactShade { Radius = .4f },
                }
            );
        }
        return morning;
    }

    /// <summary>The hens look for the change.</summary>
    private static readonly AnimatorController Pecking = new()
    {
        ["Peck"] = new(
            new Clip("Peck", 1.9f, loop: true)
                .K(0, E.Lin, (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0))
                .K(.3f, E.Out, (J.Chest, 26, 0, 0), (J.Head, 34, 0, 0))
                .K(.42f, E.In, (J.Chest, 34, 0, 0), (J.Head, 52, 0, 0))
                .K(.54f, E.Out, (J.Chest, 28, 0, 0), (J.Head, 34, 0, 0))
                .K(.66f, E.In, (J.Chest, 34, 0, 0), (J.Head, 52, 0, 0))
                .K(1.0f, E.IO, (J.Chest, -4, 0, 0), (J.Head, -10, 30, 0))
                .K(1.5f, E.IO, (J.Chest, 0, 0, 0), (J.Head, 0, -28, 0))
                .K(1.9f, E.IO, (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0))
        ),
    };
}
