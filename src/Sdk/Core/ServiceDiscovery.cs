/*
 * Turns the loaded types into service entries in two passes. Concrete classes that implement no
 * configurable interface are entered directly; then each configurable interface adds at most one
 * class, picked by Choose from the configuration or the attribute's default.
 */
using System.Reflection;

namespace Orlith;

/// <summary>
/// Finds every service there is: classes by themselves, configurable ones by the name in the configuration.
/// </summary>
internal static class ServiceDiscovery
{
    /// <returns>The configurable services last, in the order of their interfaces.</returns>
    public static List<ServiceEntry> Find(IReadOnlyCollection<Type> types, PropertyTree configuration)
    {
        var services = types.Where(type => typeof(ICoreService).IsAssignableFrom(type)).ToArray();
        var configurable = services.Where(IsConfigurable).ToArray();

        // A class behind a configurable interface is left out here even if it is concrete, because
        // it may enter only by being chosen below. Otherwise it could appear twice or beside its
        // replacement.
        var plain = services.Where(type =>
            type is { IsAbstract: false, IsInterface: false }
            && !Array.Exists(configurable, known => known.IsAssignableFrom(type))
        );
        List<ServiceEntry> entries = [.. plain.Select(type => new ServiceEntry(type, IdentifyingTypeOf(type)))];
        foreach (var known in configurable)
        {
            // An interface for which no class is found gets no entry, so a service that requires
            // it fails the check in ServiceOrder.
            if (Choose(known, configuration) is { } type)
                entries.Add(new ServiceEntry(type, known));
        }
        return entries;
    }

    public static bool IsConfigurable(Type type) => type.IsDefined(typeof(ServiceTypeKeyAttribute), false);

    private static Type IdentifyingTypeOf(Type type) =>
        Array.Find(type.GetInterfaces(), known => known.IsDefined(typeof(ServiceIdentifyingTypeAttribute), false))
        ?? type;

    private static Type? Choose(Type known, PropertyTree configuration)
    {
        var choice = known.GetCustomAttribute<ServiceTypeKeyAttribute>(false)!;
        var name = configuration.ContainsPropertyKey(choice.TypeKey)
            ? configuration.GetProperty(choice.TypeKey)!.Value
            : "";
        if (!string.IsNullOrEmpty(name))
        {
            var chosen = ReflectionUtility.GetTypeIncludingFormerNames(name);
            // IsAbstract is also true for interfaces, so this accepts only a class that can be
            // made.
            if (chosen is { IsAbstract: false } && known.IsAssignableFrom(chosen))
                return chosen;
            Log.ErrorFormat("The type '{0}' is not known or is no {1}. The usual one serves.", name, known);
        }
        return ReflectionUtility.GetTypeIncludingFormerNames(choice.DefaultType);
    }
}
