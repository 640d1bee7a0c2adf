using Device;
using Orlith;
using Orlith.Attribution;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.States;
using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>Goes where a link from outside leads, as soon as the player stands about with nothing else to do.</summary>
public sealed class LinkDesk : Component
{
    private const string Place = "deep_link_value";

    /// <summary>The same link is not followed again when a scene is reloaded or services start anew.</summary>
    private static readonly PerGame<Uri?> Followed = new();

    /// <summary>Where links can lead, by the name in them. Everything else that one says leads nowhere.</summary>
    public required IReadOnlyDictionary<string, Action<IReadOnlyDictionary<string, string>>> Doors { get; init; }

    /// <summary>The player walks about.</summary>
    public required UiAnimState Calm { get; init; }

    /// <summary>New players have none of it yet.</summary>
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
