/*
 * Puts its track on the play stack when the player enters and takes it off on exit or when the
 * component is disabled.
 */
using Torvik.Places;

namespace Torvik.Music;

/// <summary>Asks for its music while the player is inside.</summary>
public sealed class AreaSounds : PlayerTrigger
{
    public required BackgroundMusic CaveBackgroundMusic { get; init; }

    protected override void InternalTriggerEnter(Collider collider) => CaveBackgroundMusic.AddToPlayStack();

    protected override void InternalTriggerExit(Collider collider) => CaveBackgroundMusic.RemoveFromPlayStack();

    protected override void OnDisable()
    {
        base.OnDisable();
        // Removes the track even if no exit was reported, so after a normal exit this is a second
        // removal.
        CaveBackgroundMusic.RemoveFromPlayStack();
    }
}
