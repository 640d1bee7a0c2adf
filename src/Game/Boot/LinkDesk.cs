using Device;
using Orlith;
using Orlith.Attribution;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.States;
using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>Follows a link from outside, as soon as the player stands about with nothing else to do.</summary>
public sealed class LinkDesk : Component
{
    private const string Place = "deep_link_value";

    /// <summary>
    /// The last link, so that it is not followed again when a scene is reloaded or services are restarted.
    /// </summary>
    private static readonly PerGame<Uri?> Followed = new();

    /// <summary>
    /// The places to which links can lead, by the name in the link. Links with other names lead nowhere.
    /// </summary>
    public required IReadOnlyDictionary<string, Action<IReadOnlyDictionary<string, string>>> Doors { get; init; }

    /// <summary>The mode of the screen in which the player walks about.</summary>
    public required UiAnimState Calm { get; init; }

    /// <summary>True if the player is free. For new players, none of these places exists yet.</summary>
    private bool IsFree =>
        Time.Scale > 0
        && LoadingPage.Instance is not { IsActive: true }
        && !Attention.IsOn(Sight.Match)
        && Beginning.IsOver
        && Calm.CompareWith(UiAnimStateMachine.CurrentState)
        && PlayerFacade.Instance is { IsInCombat: false, Health: not { IsDead: true } };

    protected override void OnFrame()
    {
        // The same link opened twice is followed twice.
        var latest = Handset.Current.Links.Latest;
        if (ReferenceEquals(latest, Followed.Value) || !IsFree)
            return;
        if (Core.GetService<IAttributionService>()?.DeepLinkData is not { } link)
            return;
        Followed.Value = latest;
        if (Doors.TryGetValue(link[Place], out var open))
            open(link);
        else
            GameLog.Current.Message("A link leads to a place that there is not.");
    }
}
