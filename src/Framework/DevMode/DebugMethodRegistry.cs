/*
 * Builds the button list of the developer mode by reflection over all types. Marked functions
 * become entries through Describe, once for each target that TargetsOf finds; providers are run by
 * Ask and return entries of their own. The result is a snapshot: components that appear later are
 * missing until it is collected again.
 */
using System.Reflection;
using Orlith;

namespace Velmora.DevMode;

/// <summary>Finds everything that the developer mode can do now.</summary>
public static class DebugMethodRegistry
{
    /// <summary>
    /// DeclaredOnly finds a function just at the class that declares it. Without it, a public
    /// function would turn up again for each subclass and give double buttons. Components of
    /// subclasses still count as targets.
    /// </summary>
    private const BindingFlags Declared =
        BindingFlags.Static
        | BindingFlags.Instance
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    public static IReadOnlyList<DebugMethodEntry> CollectAllMethods()
    {
        var entries = new List<DebugMethodEntry>();
        // Functions of open generic types can't be invoked, so those types are left out.
        foreach (var type in ReflectionUtility.AllTypes.Where(static type => !type.ContainsGenericParameters))
        foreach (var method in type.GetMethods(Declared))
        {
            // A button has no arguments for the function, and no place for a result.
            if (method.GetParameters().Length > 0)
                continue;
            if (method.ReturnType == typeof(void) && method.GetCustomAttribute<DebugMethodAttribute>() is { } mark)
                entries.AddRange(Describe(type, method, mark));
            else if (method.IsDefined(typeof(DebugActionsProviderAttribute)))
                foreach (var target in TargetsOf(type, method))
                    entries.AddRange(Ask(method, target));
        }
        // DebugMethodWindow draws a heading whenever the category changes, so entries of one
        // category must stand together.
        return
        [
            .. entries
                .OrderBy(static entry => entry.Category, StringComparer.Ordinal)
                .ThenBy(static entry => entry.Order)
                .ThenBy(static entry => entry.DisplayName, StringComparer.Ordinal),
        ];
    }

    private static IEnumerable<DebugMethodEntry> Describe(Type type, MethodInfo method, DebugMethodAttribute mark)
    {
        // Without a name in the mark, a static Reset of class Shop is called "Shop.Reset", and one
        // of a component just "Reset".
        var name =
            mark.Name.Length > 0 ? mark.Name
            : method.IsStatic ? $"{type.Name}.{method.Name}"
            : method.Name;
        // A component's name is added to tell its button from the others: "Reset (Lamp)". Without
        // such a component in the scene there is no button.
        return TargetsOf(type, method)
            .Select(target => Describe(target is null ? name : $"{name} ({target.Name})", method, target, mark));
    }

    /// <summary>The components that have the function. Null stands for a static function's class.</summary>
    private static Component?[] TargetsOf(Type type, MethodInfo method) =>
        method.IsStatic
            ? new Component?[1]
            : [.. Game.Current.Scenes.FindAll<Component>().Where(type.IsInstanceOfType)];

    /// <summary>Asks one provider. If it fails, the others are still asked.</summary>
    private static IReadOnlyList<DebugMethodEntry> Ask(MethodInfo provider, Component? target)
    {
        try
        {
            // The entries are copied inside the try because a provider written with yield runs
            // only while it is enumerated, and its errors would otherwise escape the catch.
            return
            [
                .. (IEnumerable<DebugMethodEntry>)
                    provider.Invoke(target, BindingFlags.DoNotWrapExceptions, null, null, null)!,
            ];
        }
        catch (Exception error)
        {
            Game.Current.Report(error, target);
            return [];
        }
    }

    /// <summary>
    /// The status function is looked up by name at each call. If none is found, or its result is no
    /// string, the text is null.
    /// </summary>
    private static DebugMethodEntry Describe(
        string name,
        MethodInfo method,
        Component? target,
        DebugMethodAttribute mark
    ) =>
        new(
            name,
            mark.Category,
            mark.Order,
            () => method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, null, null),
            mark.Status is { } status
                ? () => method.DeclaringType!.GetMethod(status, Declared)?.Invoke(target, null) as string
                : null
        );
}
