/*
 * Finds methods by name through reflection once per component type and name, then calls them
 * through cached delegates. Send walks the target's components, takes each one's Receiver from the
 * shared cache and picks its parameterless or its one-parameter delegate. Both have the shape of
 * Call, so Send needs to know neither the component's type nor the parameter's.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// Calls a method by name on the components of an object, without garbage. Clips and timelines name methods with
/// nameof.
/// </summary>
public static class Messages
{
    /// <summary>
    /// A type without a fitting method is kept too, as a Receiver with two nulls, so a failed
    /// search is not repeated.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type Type, string Method), Receiver> Receivers = new();

    private delegate void Call(object target, object? argument);

    /// <summary>
    /// With an argument the method that takes one is preferred, without one the method without parameters.
    /// </summary>
    /// <returns>False when no component has such a method.</returns>
    public static bool Send(GameObject target, string method, object? argument = null)
    {
        var any = false;
        for (var i = 0; i < target.Parts.Count; i++)
        {
            var component = target.Parts[i];
            var receiver = Receivers.GetOrAdd(
                (component.GetType(), method),
                static key => Receiver.Find(key.Type, key.Method)
            );
            // A null argument counts as none. If only the one-parameter method exists, it then
            // gets its type's default, for example 0 for an int.
            if ((argument == null ? receiver.Plain ?? receiver.One : receiver.One ?? receiver.Plain) is not { } call)
                continue;

            // Set before the call, so a method that throws still counts as found; the catch lets
            // the remaining components have their turn.
            any = true;
            try
            {
                call(component, argument);
            }
            catch (Exception error)
            {
                Game.Current.Report(error, component);
            }
        }
        return any;
    }

    private sealed record Receiver(Call? Plain, Call? One)
    {
        private const BindingFlags Own =
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

        public static Receiver Find(Type component, string name)
        {
            Call? plain = null;
            Call? one = null;
            // Climbs from the most derived type and stops before Component. As ??= keeps the first
            // match, a derived method wins over one of its base classes, whose private methods are
            // found as well.
            for (var type = component; type != null && type != typeof(Component); type = type.BaseType)
                foreach (var method in type.GetMethods(Own))
                {
                    if (method.Name != name || method.ReturnType != typeof(void))
                        continue;

                    var parameters = method.GetParameters();
                    if (parameters.Length == 0)
                        plain ??= Make(nameof(CallPlain), method, type);
                    else if (parameters.Length == 1)
                        one ??= Make(nameof(CallWithOne), method, type, parameters[0].ParameterType);
                }
            return new(plain, one);
        }

        private static Call Make(string maker, MethodInfo method, params Type[] types) =>
            (Call)
                typeof(Receiver)
                    .GetMethod(maker, BindingFlags.Static | BindingFlags.NonPublic)!
                    .MakeGenericMethod(types)
                    .Invoke(null, [method])!;

        private static Call CallPlain<T>(MethodInfo method)
            where T : class
        {
            var call = method.CreateDelegate<Action<T>>();
            return (target, _) => call((T)target);
        }

        private static Call CallWithOne<T, TArgument>(MethodInfo method)
            where T : class
        {
            var call = method.CreateDelegate<Action<T, TArgument>>();
            return (target, argument) => call((T)target, Convert<TArgument>(argument));
        }

        /// <summary>
        /// An int 3 sent to a float parameter arrives as 3f. A conversion that fails throws inside
        /// the call, so Send reports it.
        /// </summary>
        private static T Convert<T>(object? argument) =>
            argument switch
            {
                T fits => fits,
                null => default!,
                _ => (T)System.Convert.ChangeType(argument, typeof(T)),
            };
    }
}
