using Torvik.Boot;
using Torvik.Hero;

namespace Torvik.Locations;

/// <summary>The way out of a place. The <see cref="LocationRoot"/> knows where it leads.</summary>
public sealed class LocationExitTrigger : TagTrigger
{
    private const float SecondsAfterArrival = .66f;

    [Runtime]
    public Vector3 DestinationPoint { get; set; }

    /// <summary>
    /// True if the player leaves by walking in; otherwise other code has to call <see cref="Exit"/>, for example a
    /// button.
    /// </summary>
    public bool ExitOnTrigger { get; init; } = true;

    /// <summary>Raised when the player is out.</summary>
    public Signal OnExited { get; } = [];

    public void Exit() => Leave().Forget();

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (ExitOnTrigger)
            Exit();
    }

    private async Job Leave()
    {
        await LoadingPage.Cover();
        PlayerFacade.Instance?.Warp(DestinationPoint);
        OnExited.Raise();
        LoadingPage.Instance?.HideAfter(SecondsAfterArrival);
    }
}
