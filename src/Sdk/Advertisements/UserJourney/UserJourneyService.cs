using Orlith.Partners;

namespace Orlith.Advertisements.UserJourney;

/// <summary>Follows which advertisements a player gets to see, so that bad ones can be found.</summary>
[ServiceIdentifyingType]
public interface IUserJourneyService : ICoreService
{
    /// <summary>Begins with the network's own start.</summary>
    /// <param name="appKey">By which the network knows the game.</param>
    void StartUserJourney(string appKey);
}

[RequiredServices]
[InitializeAfterServices(typeof(IConsentService))]
public sealed class LevelPlayUserJourneyService : PartnerService, IUserJourneyService
{
    protected override string Partner => "ad quality";

    public void StartUserJourney(string appKey) =>
        Report("start", new Dictionary<string, object?> { ["app_key"] = appKey });
}
