using System.Globalization;

namespace Torvik.DevTools;

/// <summary>The row of a function that takes a number between two ends.</summary>
public sealed class DebugWindowPropertySlider : DebugWindowProperty
{
    public required DebugSliderField Field { get; init; }

    public override void SetValue(object value) =>
        Field.SetValue(Convert.ToSingle(value, CultureInfo.InvariantCulture), "{0:0.##}");

    protected override void OnCreate() => Field.ValueChanged += value => Change(value);
}
