using Torvik.Economy;
using Torvik.Localization;

namespace Torvik.Turbo;

/// <summary>
/// Shows charges as a row of icons. New ones light up one after the other, as soon as the first have flown here.
/// </summary>
public sealed class TurboModeEnergyLabel : Component, ICurrencyLabel
{
    private const float Delay = 1;
    private const float SecondsBetween = .075f;
    private const float PulseSize = 1.5f;
    private const float PulseSeconds = .1f;

    /// <summary>The number of older icons that pulse again, so that the player sees more than the last few.</summary>
    private const int Again = 5;

    private Sequence _filling;
    private int _held;
    private int _next;

    public required CurrencyNode CurrencyNode { get; init; }
    public required IReadOnlyList<Image> Icons { get; init; }
    public Color ActiveColor { get; init; } = Color.White;
    public Color NotActiveColor { get; init; } = Color.Black.WithAlpha(.4f);

    /// <summary>The number of charges, since there may be more charges than icons.</summary>
    public Label? EnergyAmountText { get; init; }

    /// <summary>The object to which icons fly; null for the label's own.</summary>
    public GameObject? IconObject { get; init; }

    public GameObject IconPoint => IconObject ?? GameObject;

    public void Animate(int from, int to)
    {
        _filling.Kill();
        _held = 0;
        _next = Math.Max(from - Again, 0);
        Write(from);
        _filling = new Sequence()
            .AppendInterval(Delay)
            .Append(Tween.Count(_next, to, Math.Abs(to - from) * SecondsBetween, count => Light(count, from)))
            .SetUpdate(isIndependentUpdate: true)
            .OnComplete(WriteBalance);
    }

    public void Hold(int amount)
    {
        _held += amount;
        Redraw(CurrencyNode);
    }

    public void Show() { }

    public void Hide(bool forced) { }

    protected override void OnEnable()
    {
        CurrencyNode.Changed += Redraw;
        TopBarView.Enter(this);
        WriteBalance();
    }

    protected override void OnDisable()
    {
        CurrencyNode.Changed -= Redraw;
        TopBarView.Leave(this);
        _held = 0;
        _filling.Kill();
    }

    private void Redraw(CurrencyNode node)
    {
        if (!_filling.IsAlive())
            WriteBalance();
    }

    private void Light(int count, int from)
    {
        for (; _next < count; _next++)
        {
            if (_next >= Icons.Count)
                continue;
            Icons[_next].Color = ActiveColor;
            var icon = Icons[_next].Transform;
            Tween.KillAll(icon);
            icon.ScaleTo(PulseSize, PulseSeconds)
                .SetUpdate(isIndependentUpdate: true)
                .OnComplete(() => icon.ScaleTo(1, PulseSeconds).SetUpdate(isIndependentUpdate: true));
        }
        WriteAmount(Math.Max(from, count));
    }

    private void WriteBalance() => Write(Math.Max(0, CurrencyNode.DisplayOnlyValue - _held));

    private void Write(int amount)
    {
        for (var i = 0; i < Icons.Count; i++)
            Icons[i].Color = i < amount ? ActiveColor : NotActiveColor;
        WriteAmount(amount);
    }

    private void WriteAmount(int amount) => EnergyAmountText?.Text = amount.Written();
}
