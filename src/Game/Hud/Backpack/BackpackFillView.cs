using Oskel;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>How full the backpack is. The gauge grows with the backpack, and makes a show of being full.</summary>
public sealed class BackpackFillView : Component
{
    private const int CapacityPerLevel = 100;

    private Items.Backpack? _backpack;
    private int _lastCount;

    /// <summary>Height of the gauge of the smallest backpack, in canvas units.</summary>
    public int MinHeight { get; set; } = 780;
    public int MaxHeight { get; set; } = 1200;

    /// <summary>Hundreds of capacity at which the gauge is highest.</summary>
    public int MaxLevel { get; set; } = 15;

    public required GameObject Bar { get; init; }
    public required Label Text { get; init; }
    public required Image FillImg { get; init; }

    /// <summary>Flies here when the backpack is upgraded.</summary>
    public required Sprite BackpackPicture { get; init; }
    public required GameObject CurrencyAnimTargetPoint { get; init; }

    /// <summary>What is shown only while it is full.</summary>
    public UiAnimScalable[] FullAnims { get; set; } = [];
    public GameObject? IconGlow { get; init; }
    public GameObject? BarGlow { get; init; }

    /// <summary>Heard when the last piece drops in, not when a full backpack comes back from the disk.</summary>
    public OskelSoundSourceCompatibilityWrapper? FullSound { get; init; }

    public float CurrentHeight =>
        _backpack is null
            ? MinHeight
            : MinHeight
                + (MaxHeight - MinHeight) * Math.Clamp(_backpack.Size / (float)CapacityPerLevel / MaxLevel, 0, 1);

    protected override void OnCreate() => PlayerFacade.Follow(this, Watch, Unwatch);

    // What happened while the gauge was away could not be shown.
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
        // Behind the screen that sells backpacks there is no gauge to fly to.
        if (TopBarView.Instance is { } bar && Get<UiAnimScalable>() is not { IsShown: false })
            bar.Flight.Fly(BackpackPicture, 1, bar.Rect.Middle, CurrencyAnimTargetPoint.Rect);
        Redraw();
    }
}
