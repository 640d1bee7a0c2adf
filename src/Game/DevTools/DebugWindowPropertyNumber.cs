using System.Globalization;

namespace Torvik.DevTools;

/// <summary>The row of a function that takes a number. It is called with every letter typed.</summary>
public sealed class DebugWindowPropertyNumber : DebugWindowProperty
{
    private const string Empty = "1";

    public required InputField InputField { get; init; }

    public override void SetValue(object value) =>
        InputField.SetSilently(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");

    // The field takes a comma as well as a point, and never groups of digits.
    protected override void OnCreate() =>
        InputField.Changed.Add(text => Change(text.Length == 0 ? Empty : text.Replace(',', '.')));
}
