namespace Kits;

/// <summary>A sound that is computed when it is first needed.</summary>
public sealed class ClipRecipe : AudioClipReference
{
    private readonly Func<CancellationToken, float[][]> _render;

    private ClipRecipe(string name, Func<CancellationToken, float[][]> render, bool isSeamless, Guid version)
    {
        Name = name;
        _render = render;
        IsSeamless = isSeamless;
        Version = version;
    }

    public ClipRecipe(string name, Func<float[]> render)
        : this(name, _ => [render()], false, render.Method.Module.ModuleVersionId) { }

    /// <summary>A sound in stereo. It is seamless if it is a loop.</summary>
    public ClipRecipe(string name, Func<StereoSound> render, bool isSeamless)
        : this(name, _ => render().Channels, isSeamless, render.Method.Module.ModuleVersionId) { }

    /// <summary>A sound that takes long to compute, so that the work can be cancelled.</summary>
    public ClipRecipe(string name, Func<CancellationToken, StereoSound> render, bool isSeamless)
        : this(name, stop => render(stop).Channels, isSeamless, render.Method.Module.ModuleVersionId) { }

    /// <summary>
    /// The sound's name. The file in the cache has it, too, so no other recipe may have the same one.
    /// </summary>
    public override string Name { get; }
    public bool IsSeamless { get; }

    /// <summary>Changes each time the program with the recipe is built anew.</summary>
    internal Guid Version { get; }

    /// <summary>Several variants of one sound, because a repeated sound must not seem mechanical.</summary>
    /// <param name="render">Makes the sound for a seed.</param>
    public static ClipRecipe[] Siblings(string name, int count, Func<int, float[]> render)
    {
        var version = render.Method.Module.ModuleVersionId;
        int first = name.Aggregate(17, (hash, letter) => hash * 31 + letter) & 0xFFFFFF;
        return
        [
            .. Enumerable
                .Range(1, count)
                .Select(number => new ClipRecipe($"{name}_{number}", _ => [render(first + number)], false, version)),
        ];
    }

    public override Task<AudioClip> LoadAsync() => ClipStudio.Shared.LoadAsync(this);

    public AudioClip Render(CancellationToken stop = default) => new(Name, _render(stop), Sampling.Hz, IsSeamless);
}
