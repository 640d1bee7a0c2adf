/*
 * Reflects over a component class to learn which engine hooks it overrides, and caches the answer
 * by type. GameObject.Add stores the result in the component's Kind, where Destruction tests the
 * flags before calling OnDestroy and ComponentBatch sorts by Order.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What the engine knows of a component class: which hooks it overrides and its order.</summary>
internal sealed class ComponentType
{
    /// <summary>
    /// Matched by exact text, so a renamed hook must be renamed here too, or its flag is never set.
    /// </summary>
    public static readonly (Hooks Hook, string Method)[] HookMethods =
    [
        (Hooks.Create, "OnCreate"),
        (Hooks.Enable, "OnEnable"),
        (Hooks.Start, "OnStart"),
        (Hooks.Frame, "OnFrame"),
        (Hooks.Late, "OnLateFrame"),
        (Hooks.Step, "OnPhysicsStep"),
        (Hooks.Disable, "OnDisable"),
        (Hooks.Destroy, "OnDestroy"),
        (Hooks.TriggerEnter, "OnTriggerEnter"),
        (Hooks.TriggerExit, "OnTriggerExit"),
        (Hooks.CollisionEnter, "OnCollisionEnter"),
        (Hooks.CollisionExit, "OnCollisionExit"),
        (Hooks.Pause, "OnPause"),
        (Hooks.Focus, "OnFocus"),
        (Hooks.Quit, "OnQuit"),
        (Hooks.NetworkTick, "NetworkTick"),
    ];

    private static readonly ConcurrentDictionary<Type, ComponentType> Known = new();

    public readonly Hooks Hooks;
    public readonly int Order;

    private ComponentType(Type type)
    {
        Order = type.GetCustomAttribute<OrderAttribute>(true)?.Value ?? 0;
        // Overrides are read one level at a time, so inherited ones count too; the walk ends below
        // Component or NetworkBehaviour, whose own overrides set no flag.
        for (var level = type; !IsOfEngine(level) && level != null; level = level.BaseType)
            Hooks |= OverriddenBy(level);
    }

    public static ComponentType Of(Type type) => Known.GetOrAdd(type, static type => new ComponentType(type));

    private static Hooks OverriddenBy(Type type)
    {
        const BindingFlags own =
            BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly;
        Hooks hooks = 0;
        foreach (var method in type.GetMethods(own))
            if (method.IsVirtual && IsOfEngine(method.GetBaseDefinition().DeclaringType))
                foreach (var (hook, name) in HookMethods)
                    if (name == method.Name)
                        hooks |= hook;
        return hooks;
    }

    private static bool IsOfEngine(Type? type) => type == typeof(Component) || type == typeof(NetworkBehaviour);
}
