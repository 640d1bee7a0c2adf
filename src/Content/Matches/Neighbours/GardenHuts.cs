using Torvik.Combat;

namespace Torvik.Content.Matches;

/// <summary>Where the clerks of a house live. It gets more comfortable with every level, and so do they.</summary>
[Content]
public static class GardenHuts
{
    public static GameObject Round() => Hut(Garden.Round);

    public static GameObject Pointed() => Hut(Garden.Pointed);

    /// <summary>"Level 1" to "Level 3" are there one at a time; what a level sends belongs below it.</summary>
    static GameObject Hut(Garden garden)
    {
        var hut = new GameObject("Clerks' hut")
        {
            new CapsuleCollider { Radius = 1.9f, Height = 6 },
            new ContactShade { Radius = 1.9f },
            new TeamMember { Team = garden.Team },
        };
        var cloth = new MeshRenderer[GardenModels.Huts.Count];
        for (var level = 0; level < cloth.Length; level++)
        {
            cloth[level] = new MeshRenderer { Model = GardenModels.Huts[level] };
            hut.Add(
                new GameObject($"Level {level + 1}", active: level == 0)
                {
                    cloth[level],
                    new GameObject("Door", at: new(0, 0, 3)),
                }
            );
        }
        hut.Add(new TeamTint { Renderers = cloth });
        return hut;
    }
}
