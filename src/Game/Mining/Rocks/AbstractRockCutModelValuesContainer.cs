namespace Torvik.Mining;

/// <summary>
/// Lists the parts of a cut rock on its template. It is removed once a cut model has taken them over.
/// </summary>
public abstract class AbstractRockCutModelValuesContainer<TPart> : Component
    where TPart : RockPart
{
    public GameObject? CutModelObject { get; set; }

    /// <summary>The parts. The last one breaks first.</summary>
    public TPart[] Parts { get; set; } = [];

    /// <summary>Removes this component; the model and its parts stay.</summary>
    public void Remove()
    {
        CutModelObject = null;
        Parts = [];
        Destroy();
    }
}

public sealed class ManagedRockCutModelValuesContainer : AbstractRockCutModelValuesContainer<ManagedRockPart>
{
    /// <param name="lowest">The part whose ore goes last.</param>
    public bool HasResources(out int lowest)
    {
        lowest = Math.Max(0, Array.FindIndex(Parts, part => part.HasOre));
        return Parts.Length > 0 && Parts[lowest].HasOre;
    }
}

public sealed class RelicRockCutModelValuesContainer : AbstractRockCutModelValuesContainer<RockPart>;
