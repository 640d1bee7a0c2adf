using Orlith.Advertisements.Selectors;
using Orlith.Serialization.JsonSchema;

namespace Orlith.Advertisements;

public sealed class AdvertisementsConfigNode : ConfigNode
{
    private const int LeastBannerTimeMs = 1000;

    public override string Key => "AdvertisementsConfigNode";

    /// <summary>The settings of single units. Units without an entry have the defaults.</summary>
    public List<AdvertisementsAdUnitConfiguration> AdUnitConfigs { get; set; } = [];

    public int BannerRefreshTimeMs { get; set; } = 25000;

    /// <summary>Milliseconds that one provider may take.</summary>
    public int TimeoutPrepareAfterMs { get; set; } = 10000;

    /// <summary>Milliseconds for which a player who wants to see an advertisement waits, twice at most.</summary>
    public int TimeoutShowPrepareAfterMs { get; set; } = 1500;

    /// <summary>
    /// The full name of an <see cref="IMediationProviderSource"/>, whose provider is then the only mediation of each
    /// unit.
    /// </summary>
    [TypeSelector(typeof(IMediationProviderSource))]
    public string MediationProviderSource { get; set; } = "";

    /// <summary>
    /// True to allow <see cref="IDummyProvider"/>s. Never use it in a released game: what they show brings no money.
    /// </summary>
    public bool UseDummyProvidersOnDevice { get; set; }

    /// <summary>True if banners, interstitials and rewarded films are always chosen by the pattern.</summary>
    public bool EnableSelectorLocking { get; set; } = true;

    /// <summary>True if banners are removed while the player turns to another window.</summary>
    public bool DestroyBannersOnFocusLost { get; set; }

    public bool HasExplicitMediationProviderSource => !string.IsNullOrWhiteSpace(MediationProviderSource);

    /// <param name="unit">The interface of its results.</param>
    public AdvertisementsAdUnitConfiguration GetConfigForAdUnit(Type unit) =>
        AdUnitConfigs.Find(config => config.AdUnitResultType == unit.Name) ?? new();

    /// <summary>Whether another selector than the pattern would be ignored.</summary>
    public bool IsSelectorLocked(Type unit) =>
        EnableSelectorLocking && GetDefaultSelector(unit) == typeof(PatternSelector<>);

    /// <returns>The open class, such as <see cref="PatternSelector{T}"/>.</returns>
    public Type GetSelectorTypeForAdUnit(Type unit)
    {
        var usual = GetDefaultSelector(unit);
        var name = GetConfigForAdUnit(unit).SelectorType;
        if (name.Length == 0 || name == usual.FullName)
            return usual;

        if (IsSelectorLocked(unit))
        {
            Log.WarningFormat("[Advertisements] The selector of {0} is locked; {1} is not used.", unit.Name, name);
            return usual;
        }
        if (
            ReflectionUtility.GetTypeIncludingFormerNames(name)
                is { IsGenericTypeDefinition: true, IsAbstract: false } type
            && ReflectionUtility.InheritsOrImplements(type, typeof(ISelector<>))
        )
            return type;

        Log.ErrorFormat("[Advertisements] Could not find selector type {0}, using {1}.", name, usual.Name);
        return usual;
    }

    /// <returns>The only provider of the unit; null if the source doesn't know one, or isn't there.</returns>
    public Type? GetMediationProviderTypeForAdUnit(Type unit)
    {
        if (!HasExplicitMediationProviderSource)
            return null;
        try
        {
            if (ReflectionUtility.CreateInstance<IMediationProviderSource>(MediationProviderSource) is { } source)
                return source.GetProviderType(unit);
            Log.ErrorFormat(
                "[Advertisements] Could not find mediation provider source type {0}.",
                MediationProviderSource
            );
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[Advertisements] {0} can't say who serves {1}: {2}", MediationProviderSource, unit, error);
        }
        return null;
    }

    public override bool Validate()
    {
        var before = (BannerRefreshTimeMs, TimeoutPrepareAfterMs);
        BannerRefreshTimeMs = Math.Max(BannerRefreshTimeMs, LeastBannerTimeMs);
        TimeoutPrepareAfterMs = Math.Max(TimeoutPrepareAfterMs, 1);
        return before != (BannerRefreshTimeMs, TimeoutPrepareAfterMs);
    }

    public override IEnumerable<ValidationResult> ValidatePrebuild()
    {
        if (UseDummyProvidersOnDevice)
            yield return new(ValidationSeverity.Warning, "Nobody pays for what dummy providers show.");
    }

    internal ISelector<T> CreateSelector<T>()
        where T : class, IAdResult =>
        (ISelector<T>)Activator.CreateInstance(GetSelectorTypeForAdUnit(typeof(T)).MakeGenericType(typeof(T)))!;

    /// <summary>Whether a unit may have a provider of that class.</summary>
    internal bool Allows(Type provider, Type unit)
    {
        var isDummy = provider.IsAssignableTo(typeof(IDummyProvider));
        if (isDummy && !UseDummyProvidersOnDevice)
            return false;
        // A dummy may also stand in for the studio's own games, or for an auction.
        var isMediation =
            provider.IsAssignableTo(typeof(IMediationProvider))
            || isDummy
                && !provider.IsAssignableTo(typeof(ICrossPromoProvider))
                && !provider.IsAssignableTo(typeof(IBiddingProvider));
        return !HasExplicitMediationProviderSource
            || !isMediation
            || GetMediationProviderTypeForAdUnit(unit)?.IsAssignableFrom(provider) == true;
    }

    private static Type GetDefaultSelector(Type unit) =>
        unit == typeof(IAppOpenAdResult) ? typeof(FirstReadySelector<>)
        : unit == typeof(IMoreGamesAdResult) ? typeof(CrossPromoFirstSelector<>)
        : typeof(PatternSelector<>);
}

/// <summary>The settings that differ from unit to unit.</summary>
public sealed class AdvertisementsAdUnitConfiguration
{
    /// <summary>The interface of the unit's results, such as "IBannerAdResult".</summary>
    public string AdUnitResultType { get; set; } = "";

    /// <summary>The full name of an <see cref="ISelector{T}"/>; empty for the unit's usual one.</summary>
    [TypeSelector(typeof(ISelector<>))]
    public string SelectorType { get; set; } = "";

    /// <summary>True if an advertisement is kept ready from the start.</summary>
    public bool AutoPrepare { get; set; } = true;

    /// <summary>True if an advertisement is kept ready after the first showing.</summary>
    public bool AutoPrepareOnFinished { get; set; } = true;

    public bool AutoRetryOnPrepareFailed { get; set; } = true;
}

/// <summary>Says which class serves a unit when several mediations are part of the program.</summary>
public interface IMediationProviderSource
{
    /// <param name="unit">The interface of its results.</param>
    Type? GetProviderType(Type unit);
}
