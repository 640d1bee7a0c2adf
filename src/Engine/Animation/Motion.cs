namespace Engine;

/// <summary>What a state plays: one clip or a blend of several.</summary>
public abstract class Motion : ISharedData
{
    internal abstract Clip[] Clips { get; }

    /// <summary>Writes how much of each clip plays now; together they give 1.</summary>
    internal abstract void Weigh(Animator animator, Span<float> weights);

    internal abstract Motion Replace(Func<Clip, Clip> by);
}
