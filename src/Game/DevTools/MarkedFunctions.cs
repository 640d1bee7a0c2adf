using System.Reflection;
using Velmora.DevMode;

namespace Torvik.DevTools;

/// <summary>Finds static functions with a certain attribute.</summary>
internal static class MarkedFunctions
{
    private const BindingFlags Own =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <returns>The functions, in the order in which they are written.</returns>
    public static IEnumerable<(MethodInfo Function, string Name)> With<TMark>(Assembly assembly)
        where TMark : Attribute, IDebugWindowAttribute =>
        from type in assembly.GetTypes()
        from function in type.GetMethods(Own).OrderBy(static function => function.MetadataToken)
        let mark = function.GetCustomAttribute<TMark>()
        where mark != null
        select (function, mark.Name.Length > 0 ? mark.Name : function.Name);
}
