/*
 * Borrows a name plate from a pool while the component is enabled, hangs it over a fellow's digger
 * and refills it at each PlayerUpdated.
 */
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Hangs name and face over a digger whom somebody else steers.</summary>
public sealed class PlayerNamePresenter : Component
{
    private IAvatar _player = null!;
    private PlayerNamePlateUIElement? _plate;

    public required PoolData Pool { get; init; }

    /// <summary>Over the bar of its health.</summary>
    public Vector3 Offset { get; set; } = new(0, 4.7f, 0);

    protected override void OnCreate()
    {
        base.OnCreate();
        _player = Need<IAvatar>();
        // Stays subscribed until destruction, so updates can also come while no plate is held;
        // Show then does nothing.
        _player.PlayerUpdated += Show;
    }

    protected override void OnDestroy()
    {
        _player.PlayerUpdated -= Show;
        base.OnDestroy();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (!this.IsOfFellow || DynamicElementsCanvas.Instance is not { } canvas)
            return;

        _plate = Pools.Get<PlayerNamePlateUIElement>(Pool, canvas.GetTransform(DynamicElementsCanvas.Layer.Background));
        _plate.SetOffset(Offset);
        _plate.SetTarget(Transform);
        Show();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (_plate.Exists())
            Pools.TryReturn(Pool, _plate);
        // Once the plate is back in the pool another digger may get it, so later updates must not
        // write to it.
        _plate = null;
    }

    private void Show() => _plate?.Show(PlayerFace.Of(_player));
}
