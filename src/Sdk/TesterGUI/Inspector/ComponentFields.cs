/*
 * Turns a component into controls by reflection. Add sends a transform to three fixed vectors and
 * any other component to AddMembers, which adds its authored members, then the properties marked
 * with DisableEditAttribute, then a button for each fitting method. The kind of control for a
 * member follows from its attribute, type and present value. Typed text goes through TryRead or a
 * float parse, and text that can't be read leaves the component as it is.
 */
using System.Globalization;
using System.Reflection;

namespace Orlith.TesterGUI;

/// <summary>Adds controls for the values that content can set on a component, and buttons for its actions.</summary>
internal static class ComponentFields
{
    private const BindingFlags Open = BindingFlags.Instance | BindingFlags.Public;

    /// <param name="component">A component or a transform.</param>
    public static void Add(ElementFactory factory, object component)
    {
        if (component is Transform transform)
            AddTransform(factory, transform);
        else
            AddMembers(factory, (Component)component);
    }

    private static void AddMembers(ElementFactory factory, Component component)
    {
        foreach (var member in AuthoredMember.Of(component.GetType()))
            Add(factory, member, component);
        // A marked property is always shown, but can be changed only if the attribute allows it
        // and there is a setter.
        foreach (var property in component.GetType().GetProperties(Open))
            if (property.GetCustomAttribute<DisableEditAttribute>() is { } held)
                AddHeld(factory, property, component, held.CanToggle && property.SetMethod != null);
        // Only public methods without parameters and without a result become buttons, since there
        // is nowhere to enter arguments or show what comes back. Event and property accessors have
        // special names and drop out.
        var actions = component
            .GetType()
            .GetMethods(Open)
            .Where(static method =>
                method is { IsSpecialName: false, IsGenericMethod: false, ReturnType.Name: "Void" }
                && method.GetParameters().Length == 0
                // The methods that every component has say nothing about this one.
                && method.DeclaringType != typeof(Component)
            );
        var row = factory.AddRow();
        // Without DoNotWrapExceptions, an exception from the action would arrive inside a
        // TargetInvocationException instead of as itself.
        foreach (var action in actions)
            row.AddButton(
                $"{action.Name}()",
                () => action.Invoke(component, BindingFlags.DoNotWrapExceptions, null, null, null)
            );
    }

    /// <summary>Shows a property that belongs to the running game, and lets testers change it if they may.</summary>
    private static void AddHeld(ElementFactory factory, PropertyInfo property, Component component, bool canChange)
    {
        // The label takes a function, so it can show the property's present value and not just the
        // one from when the part was filled.
        factory.AddLabel(() => $"{property.Name}: {property.GetValue(component) ?? "none"}").Color = UIStyles.DimColor;
        if (!canChange)
            return;
        factory.AddSubFactory(
            "Change it all the same",
            part =>
                part.AddTextField(
                    property.Name,
                    $"{property.GetValue(component)}",
                    text =>
                    {
                        if (TryRead(text, property.PropertyType) is { } value)
                            property.SetValue(component, value);
                    }
                )
        );
    }

    private static void AddTransform(ElementFactory factory, Transform transform)
    {
        AddVector(factory, "Position", () => transform.LocalPosition, value => transform.LocalPosition = value);
        AddVector(factory, "Angles", () => transform.LocalAngles, value => transform.LocalAngles = value);
        AddVector(factory, "Scale", () => transform.LocalScale, value => transform.LocalScale = value);
    }

    private static void Add(ElementFactory factory, AuthoredMember member, Component component)
    {
        // The order of the cases matters: a string with a selector must get its list before the
        // plain text field is considered. A null that neither of the first two cases takes ends as
        // a label with "none". Numbers are written in the invariant culture because TryRead reads
        // them so.
        var value = member.Get(component);
        if (member.Member.GetCustomAttribute<SelectorAttribute>() is { } selector)
            AddSelector(factory, member.Name, selector, $"{value}", element => member.Set(component, element));
        else if (typeof(ConfigAsset).IsAssignableFrom(member.Type))
            AddSelector(
                factory,
                member.Name,
                new ScriptableConfigSelector(member.Type),
                (value as ConfigAsset)?.Name,
                key =>
                {
                    // A key without an asset in the registry leaves the member unchanged.
                    if (Registry.Asset(key) is { } asset)
                        member.Set(component, asset);
                }
            );
        else if (value is bool isOn)
            factory.AddToggle(member.Name, isOn, wish => member.Set(component, wish));
        else if (value is float or int or string)
            factory.AddTextField(
                member.Name,
                Convert.ToString(value, CultureInfo.InvariantCulture)!,
                text => Change(member, component, text)
            );
        else if (value is Enum choice)
            factory.AddDropdownField(
                member.Name,
                Enum.GetNames(member.Type),
                name => member.Set(component, Enum.Parse(choice.GetType(), name)),
                $"{choice}"
            );
        else
            factory.AddLabel($"{member.Name}: {value ?? "none"}").Color = UIStyles.DimColor;
    }

    /// <summary>
    /// The list shows the visible elements but hands on the element at the same index, so both
    /// lists must have the same order: picking the second visible entry passes Elements[1]. If two
    /// visible entries are equal, the first one counts.
    /// </summary>
    private static void AddSelector(
        ElementFactory factory,
        string name,
        SelectorAttribute selector,
        string? chosen,
        Action<string> choose
    ) =>
        factory.AddDropdownField(
            name,
            selector.VisibleElements,
            visible => choose(selector.Elements[selector.VisibleElements.ToList().IndexOf(visible)]),
            chosen
        );

    private static void Change(AuthoredMember member, Component component, string text)
    {
        if (TryRead(text, member.Type) is { } value)
            member.Set(component, value);
    }

    /// <summary>Reads what a tester has typed so far. A text that isn't a number yet gives null.</summary>
    private static object? TryRead(string text, Type type)
    {
        if (type == typeof(string))
            return text;
        // For an int, "12" gives 12, while "", "-" and "1.5" give null, so half-typed text changes
        // nothing.
        if (type == typeof(int) && int.TryParse(text, CultureInfo.InvariantCulture, out var whole))
            return whole;
        return type == typeof(float) && float.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number
            : null;
    }

    private static void AddVector(ElementFactory factory, string name, Func<Vector3> get, Action<Vector3> set)
    {
        for (var axis = 0; axis < 3; axis++)
        {
            // Each closure needs its own copy, as a for loop shares one variable among them; it
            // would be 3 by the time somebody types.
            var index = axis;
            factory.AddTextField(
                $"{name} {"XYZ"[axis]}",
                get()[axis].ToString(CultureInfo.InvariantCulture),
                text =>
                {
                    if (!float.TryParse(text, CultureInfo.InvariantCulture, out var number))
                        return;
                    // The vector is read anew at each change, so the other two axes keep their
                    // present values. Typing 5 for Y while it is (1, 2, 3) sets (1, 5, 3).
                    var value = get();
                    value[index] = number;
                    set(value);
                }
            );
        }
    }
}
