namespace Torvik.Content.Enemies.Tests;

/// <summary>How a player fights.</summary>
internal enum Manner
{
    /// <summary>Lets go of the keys.</summary>
    Motionless,

    /// <summary>Runs to the nearest enemy, and looks neither at blows nor at the floor.</summary>
    Heedless,

    /// <summary>Runs to the nearest enemy, and leaves circles on the floor.</summary>
    Bold,

    /// <summary>Steps aside when a blow begins, and comes back when it is over.</summary>
    Careful,
}
