using System.Globalization;

namespace Torvik.DevTools;

/// <summary>A slider that shows its value.</summary>
public sealed class DebugSliderField : Component
{
    public required Slider Slider { get; init; }
    public required Label Text { get; init; }

    /// <summary>The text, with {0} for the number.</summary>
    public string TextFormat { get; set; } = "{0}";

    /// <summary>Raised when the slider was moved.</summary>
    public event Action<float>? ValueChanged;

    public float Value => Slider.Value;

    /// <summary>Shows another value without raising an event.</summary>
    public void SetValue(float value, string newTextFormat)
    {
        TextFormat = newTextFormat;
        Slider.SetSilently(value);
        Write();
    }

    protected override void OnCreate()
    {
        Slider.Changed.Add(OnChanged);
        Write();
    }

    private void OnChanged(float value)
    {
        Write();
        ValueChanged?.Invoke(value);
    }

    private void Write() => Text.Text = string.Format(CultureInfo.InvariantCulture, TextFormat, Value);
}
