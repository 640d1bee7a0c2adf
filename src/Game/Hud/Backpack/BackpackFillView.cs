using Oskel;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>
/// Shows how full the backpack is. The gauge grows with the backpack, and celebrates when that is full.
/// </summary>
public sealed class BackpackFillView : Component
{
    private const int CapacityPerLevel = 100;

    private Items.Backpack? _backpack;
    private int _lastCount;

    /// <summary>The height of the gauge for the smallest backpack, in canvas units.</summary>
    public int MinHeight { get; set; } = 780;
    public int MaxHeight { get; set; } = 1200;

    /// <summary>The capacity in hundreds at which the gauge has its greatest height.</summary>
    public int MaxLevel { get; set; } = 15;

    public required GameObject Bar { get; init; }
    public required Label Text { get; init; }
    public required Image FillImg { get; init; }

    /// <summary>A picture that flies to the gauge when the backpack is upgraded.</summary>
    public required Sprite BackpackPicture { get; init; }
    public required GameObject CurrencyAnimTargetPoint { get; init; }

    /// <summary>Objects that are shown only while it is full.</summary>
    public UiAnimScalable[] FullAnims { get; set; } = [];
    public GameObject? IconGlow { get; init; }
    public GameObject? BarGlow { get; init; }

    /// <summary>The sound when the last piece drops in. It isn't played when a full backpack is loaded.</summary>
    public OskelSoundSourceCompatibilityWrapper? FullSound { get; init; }

    public float CurrentHeight =>
        _backpack is null
            ? MinHeight
            : MinHeight
                + (MaxHeight - MinHeight) * Math.Clamp(_backpack.Size / (float)CapacityPerLevel / MaxLevel, 0, 1);

    protected override void OnCreate() => PlayerFacade.Follow(this, Watch, Unwatch);

    // Changes could not be shown while the gauge was hidden.
    protected override void OnEnable()
    {
        if (_backpack is not null)
            Redraw();
    }

    private void Watch(PlayerFacade player)
    {
        _backpack = player.GetInChildren<Items.Backpack>(inactive: true);
        if (_backpack is null)
            return;
        _backpack.UpgradeHolder.LevelChanged += OnUpgraded;
        _backpack.OnCountChanged += Fill;
        _backpack.SizeChanged += Redraw;
        _lastCount = _backpack.Count;
        Redraw();
    }

    private void Unwatch(PlayerFacade player)
    {
        if (_backpack is null)
            return;
        _backpack.UpgradeHolder.LevelChanged -= OnUpgraded;
        _backpack.OnCountChanged -= Fill;
        _backpack.SizeChanged -= Redraw;
        _backpack = null;
    }

    private void Redraw()
    {
        Bar.Rect.SizeDelta = Bar.Rect.SizeDelta with { Y = CurrentHeight };
        Refresh(_backpack!.Count);
    }

    private void Fill(int count)
    {
        var size = _backpack!.Size;
        if (_lastCount > 0 && _lastCount < size && count >= size)
            FullSound.OrNull()?.PlaySound();
        _lastCount = count;
        Refresh(count);
    }

    private void Refresh(int count)
    {
        var capacity = _backpack!.Size;
        var share = _backpack.PercentOfCapacity;
        FillImg.Amount = share;
        Text.Text = $"{Math.Min(count, capacity)} / {capacity}";
        ShowFull(share >= 1);
    }

    private void ShowFull(bool isFull)
    {
        foreach (var anim in FullAnims)
            if (isFull && !anim.IsShown)
                anim.Show();
            else if (!isFull)
                anim.Hide();
        if (IconGlow is not null)
            IconGlow.Active = isFull;
        if (BarGlow is not null)
            BarGlow.Active = isFull;
    }

    private void OnUpgraded()
    {
        // Behind the screen that sells backpacks there is no gauge to which the picture could fly.
        if (TopBarView.Instance is { } bar && Get<UiAnimScalable>() is not { IsShown: false })
            bar.Flight.Fly(BackpackPicture, 1, bar.Rect.Middle, CurrencyAnimTargetPoint.Rect);
        Redraw();
    }
}
