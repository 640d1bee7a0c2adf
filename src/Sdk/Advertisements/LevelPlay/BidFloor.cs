using System.Globalization;
using Device;

namespace Orlith.Advertisements.LevelPlay;

/// <summary>
/// The least price of the next offer: more than the best one so far, and after refusals less and less. The remote
/// configuration may change the steps.
/// </summary>
internal sealed class BidFloor(AdFormat format, AdUnitManagerConfiguration settings)
{
    /// <summary>The most steps up and down between two showings.</summary>
    private const int MostSteps = 10;

    private readonly string _name = format.ToString().ToUpperInvariant();
    private bool _isOff = format == AdFormat.Banner;
    private uint _percent = GetPercent(format, settings);
    private uint _retries = GetRetries(format, settings);
    private uint _refusals;
    private int _raises;

    /// <summary>Whether it is worth asking for a better offer.</summary>
    public bool CanRaise => !_isOff && _refusals <= _retries && _raises < MostSteps;

    public bool CanTryAgain => !_isOff && _refusals < MostSteps;

    /// <summary>
    /// Called when all places have answered, and there was an offer. Unless there were too many refusals, they are
    /// forgotten.
    /// </summary>
    public void OnOffer()
    {
        if (_refusals <= _retries)
            _refusals = 0;
    }

    public void Apply(IReadOnlyDictionary<string, string> remote)
    {
        if (format != AdFormat.Banner && remote.TryGetValue("DISABLED_BID_FLOOR_MECHANISM_" + _name, out var disabled))
            _isOff = disabled.Equals("true", StringComparison.OrdinalIgnoreCase);
        if (remote.TryGetValue("INCREASE_BID_FLOOR_" + _name, out var percent))
            _percent = Read(percent) ?? GetPercent(format, settings);
        if (remote.TryGetValue("NUMBER_OF_BID_RETRIES_" + _name, out var retries))
            _retries = Read(retries) ?? GetRetries(format, settings);
    }

    /// <param name="bestRevenue">What the best ready advertisement brings, for one showing.</param>
    /// <returns>The new price for a thousand showings.</returns>
    public double Raise(double bestRevenue)
    {
        _raises++;
        return bestRevenue * 10 * (100 + _percent);
    }

    /// <summary>The new price after a refusal.</summary>
    /// <inheritdoc cref="Raise"/>
    public double Lower(double bestRevenue)
    {
        _refusals++;
        var percent = _refusals <= _retries ? 100 + _percent : 100 - (double)_percent * (_refusals - _retries);
        return bestRevenue * 10 * Math.Max(0, percent);
    }

    public void OnShow() => (_refusals, _raises) = (0, 0);

    private static uint? Read(string text) =>
        uint.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;

    private static uint GetPercent(AdFormat format, AdUnitManagerConfiguration settings) =>
        format == AdFormat.Rewarded
            ? settings.IncreaseBidFloorByPercentRewarded
            : settings.IncreaseBidFloorByPercentInterstitial;

    private static uint GetRetries(AdFormat format, AdUnitManagerConfiguration settings) =>
        format == AdFormat.Rewarded ? settings.NumberOfRetriesRewarded : settings.NumberOfRetriesInterstitial;
}
