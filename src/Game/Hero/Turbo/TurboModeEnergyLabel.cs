using Torvik.Economy;

namespace Torvik.Hero.Turbo;

/// <summary>
/// Charges as a row of icons. Those that have come light up one after the other. The game has no use for it at present: only
/// the gallery of screens shows it.
/// </summary>
public sealed class TurboModeEnergyLabel : Component
{
    private const float SecondsBetween = .075f;
    private const float PulseSize = 1.5f;
    private const float PulseSeconds = .1f;

    private int _lit;

    public required CurrencyNode CurrencyNode { get; init; }
    public required IReadOnlyList<Image> Icons { get; init; }
    public Color ActiveColor { get; init; } = Color.White;
    public Color NotActiveColor { get; init; } = Color.Black.WithAlpha(.4f);

    protected override void OnEnable()
    {
        CurrencyNode.Changed += OnChanged;
        _lit = CurrencyNode.Value;
        Redraw();
    }

    protected override void OnDisable() => CurrencyNode.Changed -= OnChanged;

    private void OnChanged(CurrencyNode node)
    {
        CancelCalls();
        _lit = Math.Min(_lit, node.Value);
        Redraw();
        LightNext();
    }

    private void LightNext()
    {
        if (_lit >= CurrencyNode.Value)
            return;
        _lit++;
        Redraw();
        if (_lit <= Icons.Count)
        {
            var icon = Icons[_lit - 1].Transform;
            icon.ScaleTo(PulseSize, PulseSeconds).OnComplete(() => icon.ScaleTo(1, PulseSeconds));
        }
        Later(SecondsBetween, LightNext);
    }

    private void Redraw()
    {
        for (var i = 0; i < Icons.Count; i++)
            Icons[i].Color = i < _lit ? ActiveColor : NotActiveColor;
    }
}
