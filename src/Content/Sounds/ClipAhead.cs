namespace Torvik.Content.Sounds;

/// <summary>Has a sound computed in quiet moments, where it may be needed soon and all at once.</summary>
public sealed class ClipAhead : Component
{
    public required ClipRecipe Clip { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        ClipStudio.Shared.Prepare(Clip);
    }
}
