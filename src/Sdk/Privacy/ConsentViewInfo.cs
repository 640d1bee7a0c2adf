/*
 * Resolves the view names of the configuration to types and merges the kinds of consent for each
 * type. Find builds and sorts the list; CreateInstance later makes the view of one entry.
 */
namespace Orlith.Privacy;

/// <summary>A class of views and all the kinds that it asks for.</summary>
internal sealed record ConsentViewInfo(Type ViewType, ConsentType ConsentType)
{
    /// <summary>
    /// The constructor must take no parameters but may be private. Find doesn't check this, so a
    /// type that can't be built throws only here.
    /// </summary>
    public IConsentView CreateInstance() => (IConsentView)Activator.CreateInstance(ViewType, nonPublic: true)!;

    /// <summary>The configured views, each once, in the order of asking.</summary>
    public static IReadOnlyList<ConsentViewInfo> Find(ConsentConfigNode settings, ConsentType[] priority)
    {
        var found = new OrderedDictionary<Type, ConsentType>();
        foreach (var entry in settings.ConsentTypeViewConfigurations.Where(static one => one.ConsentViewTypeName != ""))
        {
            // A type that is new here starts from None, so entries add up: Legal (1) and
            // AgeCompliance (4) for one view give 5.
            if (ReflectionUtility.GetTypeIncludingFormerNames(entry.ConsentViewTypeName) is { IsAbstract: false } type)
                found[type] = found.GetValueOrDefault(type) | entry.ConsentType;
            else
                Log.ErrorFormat(
                    "Consent view '{0}' was not found. Check '{1}'.",
                    entry.ConsentViewTypeName,
                    settings.Key
                );
        }
        // A view ranks by the earliest kind in the priority that it asks for. Views of equal rank
        // keep the order of the configuration, as OrderBy is stable.
        return
        [
            .. found
                .Select(static pair => new ConsentViewInfo(pair.Key, pair.Value))
                .OrderBy(view => Array.FindIndex(priority, type => view.ConsentType.HasFlag(type))),
        ];
    }
}
