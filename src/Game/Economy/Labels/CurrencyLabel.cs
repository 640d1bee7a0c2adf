using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Economy;

/// <summary>Follows the balance of a currency, and counts slowly when icons bring it.</summary>
public sealed class CurrencyLabel : Component, ICurrencyLabel
{
    /// <summary>Seconds in which the first icons fly, before it counts.</summary>
    private const float Delay = 1;
    private const float CountSeconds = 1;

    private Label _text = null!;
    private UiAnimScalable? _animator;
    private Sequence _count;
    private bool _wasHidden;
    private int _held;

    [Authored]
    public CurrencyNode CurrencyNode { get; set; } = null!;

    /// <summary>
    /// The format of the text, in which <c>{0}</c> is the amount; empty for the amount with the currency's icon.
    /// </summary>
    public string OverrideFormat { get; set; } = "";

    /// <summary>The text; null for the first label below.</summary>
    public Label? Text { get; set; }

    /// <summary>The icon that the others fly to; null for the label's own object.</summary>
    public GameObject? IconObject { get; set; }

    public GameObject IconPoint => IconObject ?? GameObject;

    public void Animate(int from, int to)
    {
        _count.Kill();
        _held = 0;
        Write(from);
        _count = new Sequence()
            .AppendInterval(Delay)
            .Append(Tween.Count(from, to, CountSeconds, Write))
            .SetUpdate(isIndependentUpdate: true)
            .OnComplete(WriteBalance);
    }

    public void Hold(int amount)
    {
        _held += amount;
        if (!_count.IsAlive())
            WriteBalance();
    }

    public void StopAnimation() => _count.Kill();

    public void Show()
    {
        _wasHidden = _animator is { IsShown: false };
        if (_wasHidden)
            _animator!.Show();
    }

    public void Hide(bool forced)
    {
        if (forced || _wasHidden)
            _animator?.Hide();
    }

    public string GetFormattedCurrency(int amount) =>
        OverrideFormat.Length > 0
            ? string.Format(NumberText.Format, OverrideFormat, amount)
            : CurrencyNode.Format(amount);

    protected override void OnCreate()
    {
        _text =
            Text ?? GetInChildren<Label>(inactive: true) ?? throw new InvalidOperationException($"{this} has no text.");
        _animator = GetInChildren<UiAnimScalable>(inactive: true);
    }

    protected override void OnEnable()
    {
        CurrencyNode.Changed += Redraw;
        LocalizationController.LanguageChanged += WriteBalance;
        TopBarView.Enter(this);
        WriteBalance();
    }

    protected override void OnDisable()
    {
        CurrencyNode.Changed -= Redraw;
        LocalizationController.LanguageChanged -= WriteBalance;
        TopBarView.Leave(this);
        _held = 0;
        StopAnimation();
    }

    // Shows the balance, but not while it counts: the new balance would be seen for a moment before its icons have
    // arrived.
    private void Redraw(CurrencyNode node)
    {
        if (!_count.IsAlive())
            WriteBalance();
    }

    private void WriteBalance() => Write(Math.Max(0, CurrencyNode.DisplayOnlyValue - _held));

    private void Write(int amount) => _text.Text = GetFormattedCurrency(amount);
}
