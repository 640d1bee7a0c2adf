/*
 * Finds faults by reflection over types and by reading the instructions of their methods, and
 * returns one line of text for each fault. CodeOf supplies the methods and constructors of a type,
 * Instruction.Of the steps of each, and the rules look for calls, pops and members among them.
 * Bodies of iterators and async methods lie in nested types made by the compiler, so callers must
 * pass those types too, or that code goes unchecked.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Torvik.Content.Rules.Tests;

/// <summary>Finds mistakes that the compiler lets pass.</summary>
internal static class CodeRules
{
    /// <summary>
    /// DeclaredOnly shows each member just at the type that declares it. A fault is therefore not
    /// repeated for subclasses, and NearestAbove knows which class it has reached.
    /// </summary>
    private const BindingFlags AllOwn =
        BindingFlags.Instance
        | BindingFlags.Static
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    private static readonly Type[] MustBeUsed = [typeof(Job), typeof(Task), typeof(Task<>), typeof(IEnumerator<Wait>)];

    /// <summary>An overridden hook must call the base class's own one.</summary>
    public static IEnumerable<string> FindForgottenBaseCalls(IEnumerable<Type> types) =>
        from type in types
        where type.IsSubclassOf(typeof(Component))
        from hook in type.GetMethods(AllOwn)
        where hook.IsVirtual && hook.GetBaseDefinition() is { } first && first.DeclaringType == typeof(Component)
        let above = NearestAbove(hook)
        where above.DeclaringType != typeof(Component) && !Calls(hook, above)
        select $"{type}.{hook.Name} does not call the one of {above.DeclaringType!.Name}";

    /// <summary>All games in the program share its static fields, and would disturb each other.</summary>
    public static IEnumerable<string> FindWritableStatics(IEnumerable<Type> types) =>
        from type in types
        where !IsGenerated(type)
        from field in type.GetFields(AllOwn)
        where field is { IsStatic: true, IsInitOnly: false, IsLiteral: false }
        where !field.IsDefined(typeof(ProcessWideAttribute)) && !field.IsDefined(typeof(ThreadStaticAttribute))
        select $"{type}.{NameOf(field)} is a writable static";

    /// <summary>A routine that is not run does nothing. A task that nobody awaits hides its error.</summary>
    public static IEnumerable<string> FindDroppedResults(IEnumerable<Type> types) =>
        from type in types
        from method in CodeOf(type)
        from dropped in DroppedResults(method)
        select $"{type}.{method.Name} drops the result of {dropped.DeclaringType!.Name}.{dropped.Name}";

    /// <summary>Finds models and clips that no code uses: nobody would ever see them.</summary>
    public static IEnumerable<string> FindUnseen(IEnumerable<Type> types)
    {
        var all = types.ToList();
        // Tokens are unique only within a module, so the module is part of the key. Stores to
        // static fields are left out: the initial value of a static clip field is itself such a
        // store, and would make the field count as used.
        var taken = all.SelectMany(CodeOf)
            .SelectMany(Instruction.Of)
            .Where(static step => step.Member is not null && step.Code != OpCodes.Stsfld)
            .Select(static step => (step.Member!.Module, step.Member.MetadataToken))
            .ToHashSet();
        return from type in all
            from member in type.GetMembers(AllOwn)
            let source = member switch
            {
                PropertyInfo { GetMethod.IsStatic: true } property when IsShown(property.PropertyType) =>
                    property.GetMethod,
                FieldInfo { IsStatic: true } field when IsShown(field.FieldType) && !IsGenerated(field) => field,
                _ => (MemberInfo?)null,
            }
            where source is not null && !taken.Contains((source.Module, source.MetadataToken))
            select $"{type}.{member.Name} is never shown";
    }

    /// <summary>
    /// Finds classes that use a class from a later room. Nested classes, lambdas and iterators belong to the class
    /// around them.
    /// </summary>
    /// <param name="rooms">In their order.</param>
    public static IEnumerable<string> FindUsesOfLaterRooms(string[] rooms, IEnumerable<Type> types)
    {
        return from type in types
            let user = Outermost(type)
            from part in UsedBy(type)
            let used = Outermost(part)
            where PlaceOf(user) < PlaceOf(used)
            select $"{NameOf(user)} uses {NameOf(used)}";

        // IndexOf gives -1 for a type whose room is not listed, such as a library's. Used by
        // others, such a type is never reported; as the user, it comes before all listed rooms.
        // With the order Content, Caves, a Content class that uses a Caves class is reported (0 <
        // 1), the reverse is not.
        int PlaceOf(Type type) => Array.IndexOf(rooms, RoomOf(type));
    }

    /// <summary>The second word of the type's namespace; null if the type is not the game's own.</summary>
    public static string? RoomOf(Type type) => type.Namespace?.Split('.') is ["Torvik", var room, ..] ? room : null;

    private static bool IsShown(Type type) => type == typeof(Model) || type == typeof(Clip);

    /// <summary>
    /// Properties need no step of their own, as their accessors are among the methods. OfType drops
    /// the nulls left by interfaces without a base, constructors without a return type and
    /// instructions without a member.
    /// </summary>
    private static IEnumerable<Type> UsedBy(Type type) =>
        type.GetInterfaces()
            .Append(type.BaseType)
            .Concat(type.GetFields(AllOwn).Select(static field => field.FieldType))
            .Concat(CodeOf(type).SelectMany(UsedBy))
            .OfType<Type>()
            .SelectMany(PartsOf);

    private static IEnumerable<Type?> UsedBy(MethodBase method) =>
        method
            .GetParameters()
            .Select(static parameter => parameter.ParameterType)
            .Append((method as MethodInfo)?.ReturnType)
            .Concat(Instruction.Of(method).SelectMany(static step => TypesOf(step.Member)));

    /// <summary>
    /// Get&lt;Blacksmith&gt;() yields Blacksmith and the class that declares Get. A typeof yields
    /// the type itself, and any other member the type that declares it.
    /// </summary>
    private static IEnumerable<Type?> TypesOf(MemberInfo? member) =>
        member is MethodInfo { IsGenericMethod: true } method
            ? method.GetGenericArguments().Append(method.DeclaringType)
            : [member as Type ?? member?.DeclaringType];

    /// <summary>A class that has a list of rocks also uses rocks.</summary>
    private static IEnumerable<Type> PartsOf(Type type) =>
        type.HasElementType
            ? PartsOf(type.GetElementType()!)
            : type.GetGenericArguments().SelectMany(PartsOf).Append(type);

    private static Type Outermost(Type type) => type.DeclaringType is { } holder ? Outermost(holder) : type;

    /// <summary>
    /// Rooms.Exceptions is compared with texts built from these names, so its entries must also
    /// leave out the leading "Torvik.".
    /// </summary>
    private static string NameOf(Type type) => $"{type.Namespace}.{type.Name}"["Torvik.".Length..];

    /// <summary>
    /// With these flags GetConstructors also returns the static constructor, where static fields
    /// get their initial values.
    /// </summary>
    private static IEnumerable<MethodBase> CodeOf(Type type) =>
        type.GetMethods(AllOwn).Cast<MethodBase>().Concat(type.GetConstructors(AllOwn));

    private static IEnumerable<MethodInfo> DroppedResults(MethodBase method)
    {
        var code = Instruction.Of(method);
        // A call whose result is thrown away is followed directly by a pop, also when written as
        // "_ = Walk()". A result that is stored or passed on has no pop there. The loop starts at
        // 1 because it looks back one step.
        for (int i = 1; i < code.Count; i++)
            if (code[i].Code == OpCodes.Pop && code[i - 1] is { IsCall: true, Member: MethodInfo called })
                if (IsOurs(called) && MustBeUsed.Contains(Open(called.ReturnType)))
                    yield return called;
    }

    // Collections return what they hold, and a library's tasks may be dropped on purpose.
    private static bool IsOurs(MethodInfo method) =>
        method.Module.Assembly == typeof(CodeRules).Assembly || GameAssemblies.All.Contains(method.Module.Assembly);

    /// <summary>
    /// Turns Task&lt;int&gt; into Task&lt;&gt;, so one entry of MustBeUsed covers tasks of any
    /// result. IEnumerator&lt;Wait&gt; stays closed, so iterators over other types are not
    /// reported.
    /// </summary>
    private static Type Open(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Task<>) ? typeof(Task<>) : type;

    /// <summary>
    /// The loop has no end of its own: the hook must override a method first declared by Component,
    /// which the walk then meets at the latest. Comparing base definitions passes over overloads
    /// and methods that merely reuse the name.
    /// </summary>
    private static MethodInfo NearestAbove(MethodInfo hook)
    {
        for (var type = hook.DeclaringType!.BaseType!; ; type = type.BaseType!)
            foreach (var method in type.GetMethods(AllOwn))
                if (method.Name == hook.Name && method.GetBaseDefinition() == hook.GetBaseDefinition())
                    return method;
    }

    private static bool Calls(MethodInfo method, MethodInfo wanted) =>
        Instruction.Of(method).Exists(step => step.IsCall && step.Member is { } called && IsSame(called, wanted));

    /// <summary>
    /// Reflection can give unequal objects for one method, depending on the type it was asked
    /// through. Module and token still agree.
    /// </summary>
    private static bool IsSame(MemberInfo one, MemberInfo other) =>
        one.Module == other.Module && one.MetadataToken == other.MetadataToken;

    /// <summary>
    /// No name written in C# can contain '&lt;', but the compiler uses it in names of its own.
    /// </summary>
    private static bool IsGenerated(MemberInfo member) =>
        member.IsDefined(typeof(CompilerGeneratedAttribute)) || member.Name.Contains('<');

    // The field behind a property is named after it.
    private static string NameOf(FieldInfo field) => field.Name.Split('<', '>') is [_, var name, _] ? name : field.Name;
}
