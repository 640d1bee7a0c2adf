using System.Globalization;
using System.Reflection;

namespace Orlith.TesterGUI;

/// <summary>Controls for what content can set on a component, and buttons for what it can do.</summary>
internal static class ComponentFields
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;

    /// <param name="component">Or a transform.</param>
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
        var actions = component
            .GetType()
            .GetMethods(Own)
            .Where(static method =>
                method is { IsSpecialName: false, IsGenericMethod: false, ReturnType.Name: "Void" }
                && method.GetParameters().Length == 0
            );
        var row = factory.AddRow();
        foreach (var action in actions)
            row.AddButton(
                $"{action.Name}()",
                () => action.Invoke(component, BindingFlags.DoNotWrapExceptions, null, null, null)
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
        var value = member.Get(component);
        if (value is bool isOn)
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

    /// <summary>Half a number is none: it counts with the letter that makes it one.</summary>
    private static void Change(AuthoredMember member, Component component, string text)
    {
        if (member.Type == typeof(string))
            member.Set(component, text);
        else if (member.Type == typeof(int) && int.TryParse(text, CultureInfo.InvariantCulture, out var whole))
            member.Set(component, whole);
        else if (member.Type == typeof(float) && float.TryParse(text, CultureInfo.InvariantCulture, out var number))
            member.Set(component, number);
    }

    private static void AddVector(ElementFactory factory, string name, Func<Vector3> get, Action<Vector3> set)
    {
        for (var axis = 0; axis < 3; axis++)
        {
            var index = axis;
            factory.AddTextField(
                $"{name} {"XYZ"[axis]}",
                get()[axis].ToString(CultureInfo.InvariantCulture),
                text =>
                {
                    if (!float.TryParse(text, CultureInfo.InvariantCulture, out var number))
                        return;
                    var value = get();
                    value[index] = number;
                    set(value);
                }
            );
        }
    }
}
