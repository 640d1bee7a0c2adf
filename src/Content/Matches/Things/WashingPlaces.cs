using Torvik.Combat;
using Torvik.Content.Clips;

namespace Torvik.Content.Matches;

/// <summary>A place in the street that can be taken over, by hanging out one's washing.</summary>
[Content]
public static class WashingPlaces
{
    public const float Radius = 3.7f;

    const int Levels = 3;
    const int Stones = 12;

    /// <summary>
    /// Its owner is its <see cref="TeamMember"/>. "Level 1" to "Level 3" are there one at a time; what a level brings belongs
    /// below it.
    /// </summary>
    public static GameObject Place()
    {
        var lines = new GameObject("Lines")
        {
            new MeshRenderer { Model = WashingModels.Lines },
            new Spinning { Speed = new(0, 16, 0) },
        };
        var washing = new MeshRenderer[Levels];
        var place = new GameObject("Washing place")
        {
            new MeshRenderer { Model = WashingModels.Pole },
            new CapsuleCollider { Radius = .9f, Height = 6 },
            new ContactShade { Radius = 1 },
            lines,
        };
        for (var level = 0; level < Levels; level++)
        {
            washing[level] = new MeshRenderer { Model = WashingModels.Washing[level] };
            place.Add(
                new GameObject($"Level {level + 1}", active: level == 0)
                {
                    new GameObject("Washing")
                    {
                        washing[level],
                        new Spinning { Speed = new(0, 16, 0) },
                    },
                }
            );
        }
        var stones = new MeshRenderer[Stones];
        for (var i = 0; i < Stones; i++)
        {
            // From the north on, as a clock.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Stones);
            stones[i] = new MeshRenderer { Model = WashingModels.RingStone };
            place.Add(new GameObject("Stone", at: new(-sine * Radius, 0, -cosine * Radius)) { stones[i] });
        }
        var ring = new Decal { Size = new(Radius + .35f), Hole = .8f };
        place.Add(new GameObject("Ring") { ring });
        place.Add(new TeamMember { Team = TeamManager.NeutralTeam });
        place.Add(
            new WashingPlace
            {
                Washing = washing,
                Stones = stones,
                Ring = ring,
            }
        );
        return place;
    }
}
