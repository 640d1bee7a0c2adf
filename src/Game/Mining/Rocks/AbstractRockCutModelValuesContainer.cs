namespace Torvik.Mining;

/// <summary>Tells on the template of a cut rock which parts it has. It goes once a cut model knows them.</summary>
public abstract class AbstractRockCutModelValuesContainer<TPart> : Component
    where TPart : RockPart
{
    public GameObject? CutModelObject { get; set; }

    /// <summary>The last one breaks first.</summary>
    public TPart[] Parts { get; set; } = [];

    /// <summary>The model and its parts stay.</summary>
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
