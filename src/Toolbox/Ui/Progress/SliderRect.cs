using Torvik.Localization;

namespace Torvik.Ui;

/// <summary>A bar that also shows as a text how full it is: "40%", or "2/5".</summary>
public sealed class SliderRect : Component
{
    public required Image Progress { get; init; }
    public required Label Text { get; init; }

    /// <summary>The value of a full bar; 0 if values go from 0 to 1.</summary>
    public int ValueIntMax { get; set; }

    [Authored]
    public float Value
    {
        get;
        set
        {
            field = value;
            UpdateLabel();
        }
    }

    protected override void OnEnable() => UpdateLabel();

    private void UpdateLabel()
    {
        Progress.Amount = ValueIntMax > 0 ? Value / ValueIntMax : Value;
        Text.Text =
            ValueIntMax > 0
                ? $"{((int)Value).Written()}/{ValueIntMax.Written()}"
                : $"{((int)MathF.Round(Value * 100)).Written()}%";
    }
}
