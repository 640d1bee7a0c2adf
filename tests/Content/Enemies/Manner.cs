namespace Torvik.Content.Enemies.Tests;

/// <summary>How somebody fights.</summary>
internal enum Manner
{
    /// <summary>Lets go of the keys.</summary>
    Motionless,

    /// <summary>Runs to whoever is nearest, and looks neither at blows nor at the floor.</summary>
    Heedless,

    /// <summary>Runs to whoever is nearest, and leaves circles on the floor.</summary>
    Bold,

    /// <summary>Steps aside when a blow begins, and comes back when it is over.</summary>
    Careful,
}
