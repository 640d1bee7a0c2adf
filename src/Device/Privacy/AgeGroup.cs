namespace Device;

/// <summary>As much as has to be known about somebody's age.</summary>
public enum AgeGroup
{
    /// <summary>Under 13.</summary>
    Child,

    /// <summary>13 to 15.</summary>
    Teenager,

    /// <summary>16 or more.</summary>
    Adult,
}

public static class AgeGroups
{
    /// <returns>Null if some of the group are that old and others not.</returns>
    public static bool? IsAtLeast(this AgeGroup group, int years)
    {
        var (youngest, oldest) = group switch
        {
            AgeGroup.Child => (0, 12),
            AgeGroup.Teenager => (13, 15),
            _ => (16, int.MaxValue),
        };
        return youngest >= years ? true
            : oldest < years ? false
            : null;
    }
}
