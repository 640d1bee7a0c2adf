/*
 * Carries the outcome of one showing in settable properties: a provider creates the result for a
 * placement and sets the flags as the showing goes on. The subclasses tell the kinds apart by
 * their interfaces, and the rewarded one also adds its own data to the log text through Details.
 */
namespace Orlith.Advertisements;

public abstract class AdResultBase(string placement) : IAdResult
{
    public bool WasSuccess { get; set; }
    public string? ErrorDescription { get; set; }
    public string Placement { get; set; } = placement;
    public bool WasClicked { get; set; }
    public Type? ProviderType { get; set; }

    /// <summary>Further words about results of that kind, and a space.</summary>
    private protected virtual string Details => "";

    public override string ToString()
    {
        var error = string.IsNullOrEmpty(ErrorDescription) ? "" : $"Error: {ErrorDescription}";
        // A new RewardedAdResult gives "Result: WasSuccess: False WasRewarded: False Type:
        // RewardedAdResult Provider: null" and two spaces, since the error is empty.
        return $"Result: WasSuccess: {WasSuccess} {Details}Type: {GetType().Name} Provider: {ProviderType?.Name ?? "null"} {error} ";
    }
}

public sealed class BannerAdResult(string placement) : AdResultBase(placement), IBannerAdResult;

public class InterstitialAdResult(string placement) : AdResultBase(placement), IInterstitialAdResult;

public class RewardedAdResult(string placement) : AdResultBase(placement), IRewardedAdResult
{
    public bool WasRewarded { get; set; }
    public double Length { get; set; }

    private protected override string Details => $"WasRewarded: {WasRewarded} ";
}

public sealed class AppOpenAdResult(string placement) : AdResultBase(placement), IAppOpenAdResult;

public sealed class MoreGamesResult(string placement) : AdResultBase(placement), IMoreGamesAdResult;
