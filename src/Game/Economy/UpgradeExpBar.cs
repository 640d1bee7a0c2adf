namespace Torvik.Economy;

/// <summary>A bar of an <see cref="UpgradeButton"/> that fills with each level bought, and gives experience when it is full.</summary>
public sealed class UpgradeExpBar : Component
{
    private const float FillSeconds = .5f;

    private UpgradeButton _button = null!;
    private UpgradeNode? _node;
    private Tween _fill;

    /// <summary>The part of it that fills.</summary>
    public required Image Bar { get; set; }

    /// <summary>Levels until it is full.</summary>
    public int BuyInterval { get; set; } = 5;

    public IntRemoteValue ExpRewardAmount { get; set; } = new("UPGRADEKEY_EXPKEY", 2500);

    /// <summary>Tells how much experience is given.</summary>
    public event Action<int>? ExpDropped;

    /// <summary>Levels bought since it was last full.</summary>
    public int BuyCounter => _node == null ? 0 : _node.Level % BuyInterval;

    private float Share => (float)BuyCounter / BuyInterval;

    protected override void OnCreate() =>
        _button =
            GetInParents<UpgradeButton>(inactive: true)
            ?? throw new InvalidOperationException($"{this} belongs into an {nameof(UpgradeButton)}.");

    protected override void OnEnable()
    {
        _button.NodeChanged += Follow;
        Follow(_button.UpgradeNode);
    }

    protected override void OnDisable()
    {
        _button.NodeChanged -= Follow;
        Follow(null);
    }

    private void Follow(UpgradeNode? node)
    {
        if (_node != null)
            _node.LevelChanged -= UpdateBar;
        _node = node;
        if (_node != null)
            _node.LevelChanged += UpdateBar;
        _fill.Kill();
        Bar.Amount = Share;
    }

    private void UpdateBar()
    {
        _fill.Kill();
        var isFull = BuyCounter == 0;
        _fill = Bar.FillTo(isFull ? 1 : Share, FillSeconds)
            .SetUpdate(isIndependentUpdate: true)
            .OnComplete(() => Bar.Amount = Share);
        if (isFull)
            ExpDropped?.Invoke(ExpRewardAmount.Value);
    }
}
