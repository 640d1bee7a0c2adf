namespace Torvik.Content.Sounds;

/// <summary>Has a sound computed in quiet moments, where it may be needed soon and all at once.</summary>
public sealed class ClipAhead : Component
{
    /// <summary>Seconds until there is quiet: at first the place itself is still being loaded.</summary>
    private const float SecondsUntilQuiet = 15;

    public required ClipRecipe Clip { get; init; }

    protected override void OnEnable() => Later(SecondsUntilQuiet, () => ClipStudio.Shared.Prepare(Clip));
}
