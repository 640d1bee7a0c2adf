using Orlith.Attribution;
using Orlith.Partners;

namespace Orlith.Advertisements.UserJourney;

/// <summary>Follows which advertisements a player sees, so that bad ones can be found.</summary>
[ServiceIdentifyingType]
public interface IUserJourneyService : ICoreService
{
    /// <summary>
    /// The player's name in the network's reports; empty if the network may not know him. It belongs in no log.
    /// </summary>
    string UserId { get; }

    void ChangeUserId(string userId);

    /// <summary>Begins to follow the player. This comes with the network's own start.</summary>
    /// <param name="appKey">The game's name at the network.</param>
    void StartUserJourney(string appKey);
}

[RequiredServices]
[InitializeAfterServices(typeof(IConsentService))]
public sealed class LevelPlayUserJourneyService : PartnerService, IUserJourneyService
{
    private bool _hasStarted;

    public string UserId { get; private set; } = "";

    protected override string Partner => "ad quality";

    public void ChangeUserId(string userId)
    {
        UserId = userId;
        if (_hasStarted)
            Report("change user", new Dictionary<string, object?> { ["user"] = KnownUser });
    }

    public void StartUserJourney(string appKey)
    {
        // The network may need several attempts.
        if (_hasStarted)
            return;
        if (UserId.Length == 0)
            UserId = Core.GetService<IAttributionService>()?.UniqueDeviceId ?? "";
        _hasStarted = true;
        Report("start", new Dictionary<string, object?> { ["app_key"] = appKey, ["user"] = KnownUser });
    }

    /// <summary>The value itself goes only to the partner.</summary>
    private string KnownUser => UserId.Length > 0 ? "known" : "unknown";
}
