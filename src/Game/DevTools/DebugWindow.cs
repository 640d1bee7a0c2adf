using System.Globalization;
using System.Reflection;
using Velmora.DevMode;

namespace Torvik.DevTools;

/// <summary>
/// Has a row for each function with a <see cref="DebugWindowPropertyAttribute"/>. It is open while its object is
/// active, and the game stands still then.
/// </summary>
public sealed class DebugWindow : MonoSingleton<DebugWindow>
{
    private static readonly PerGame<Uses> OfGame = new(() => new Uses());

    private TimeScaleRequest? _stillness;

    /// <summary>The assembly that contains the functions.</summary>
    public Assembly Assembly { get; init; } = typeof(DebugWindow).Assembly;

    /// <summary>An object with a <see cref="DebugWindowPropertyNumber"/>.</summary>
    public required Template NumberRow { get; init; }

    /// <summary>An object with a <see cref="DebugWindowPropertySlider"/>.</summary>
    public required Template SliderRow { get; init; }

    /// <summary>An object with a <see cref="DebugWindowPropertyToggle"/>.</summary>
    public required Template ToggleRow { get; init; }

    /// <summary>An object with a <see cref="DebugWindowPropertyAction"/>.</summary>
    public required Template ActionRow { get; init; }

    /// <summary>The object to which the rows are added.</summary>
    public required GameObject PropertyParent { get; init; }

    /// <summary>Raised after each function that was called from a row.</summary>
    public static event Action? ChangedProperty
    {
        add => OfGame.Value.Changed += value;
        remove => OfGame.Value.Changed -= value;
    }

    public void Show() => GameObject.Active = true;

    public void Hide() => GameObject.Active = false;

    public void Toggle() => GameObject.Active = !GameObject.Active;

    protected override void OnEnable() => _stillness = Time.RequestScale(0);

    protected override void OnDisable() => _stillness?.Release();

    // The search for functions takes time, so it is only done when the window is opened.
    protected override void OnStart()
    {
        foreach (var (function, name) in MarkedFunctions.With<DebugWindowPropertyAttribute>(Assembly))
            PropertyParent.Add(Row(function, name));
    }

    private GameObject Row(MethodInfo function, string name)
    {
        var parameter = function.GetParameters().FirstOrDefault();
        var ends = function.GetCustomAttribute<DebugWindowPropertyAttribute>()!;
        var template =
            parameter == null ? ActionRow
            : parameter.ParameterType == typeof(bool) ? ToggleRow
            : ends.To > ends.From ? SliderRow
            : NumberRow;
        var row = template();
        var property = row.Need<DebugWindowProperty>();
        property.NameText.Text = name;
        if (property is DebugWindowPropertyNumber number)
            number.InputField.TextKind = parameter!.ParameterType == typeof(int) ? TextKind.Integer : TextKind.Decimal;
        if (property is DebugWindowPropertySlider slider)
            (slider.Field.Slider.Minimum, slider.Field.Slider.Maximum) = (ends.From, ends.To);
        if (parameter is { HasDefaultValue: true, DefaultValue: { } start })
            property.SetValue(start);
        property.ValueChanged += value => Call(function, parameter?.ParameterType, value);
        return row;
    }

    private static void Call(MethodInfo function, Type? type, object? value)
    {
        object?[] arguments;
        try
        {
            arguments = type == null ? [] : [Convert.ChangeType(value, type, CultureInfo.InvariantCulture)];
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            // The tester may still be typing.
            GameLog.Current.Warning($"{function.Name} can't take \"{value}\": {error.Message}");
            return;
        }
        function.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        OfGame.Value.Raise();
    }

    private sealed class Uses
    {
        public event Action? Changed;

        public void Raise() => Changed?.Invoke();
    }
}
