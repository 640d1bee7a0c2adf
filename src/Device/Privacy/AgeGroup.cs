namespace Device;

/// <summary>The part of a player's age that has to be known.</summary>
public enum AgeGroup
{
    /// <summary>Under 13.</summary>
    Child,

    /// <summary>13 to 15.</summary>
    Teenager,

    /// <summary>16 or more.</summary>
    Adult,

    /// <summary>13 to 17. This is asked where players have to be 18.</summary>
    Minor,

    /// <summary>18 or more. This is asked where players have to be 18.</summary>
    Grown,
}

public static class AgeGroups
{
    /// <returns>The possible answers where players have to be this old.</returns>
    public static IReadOnlyList<AgeGroup> For(int leastAge) =>
        leastAge > 16
            ? [AgeGroup.Child, AgeGroup.Minor, AgeGroup.Grown]
            : [AgeGroup.Child, AgeGroup.Teenager, AgeGroup.Adult];

    /// <returns>Null if some players of the group are this old and others aren't.</returns>
    public static bool? IsAtLeast(this AgeGroup group, int years)
    {
        var (youngest, oldest) = group switch
        {
            AgeGroup.Child => (0, 12),
            AgeGroup.Teenager => (13, 15),
            AgeGroup.Minor => (13, 17),
            AgeGroup.Grown => (18, int.MaxValue),
            _ => (16, int.MaxValue),
        };
        return youngest >= years ? true
            : oldest < years ? false
            : null;
    }
}
