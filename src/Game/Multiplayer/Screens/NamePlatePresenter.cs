using Torvik.Combat;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>
/// Hangs name and face over everybody in a match except this game's player, who reads them when he is near.
/// </summary>
public sealed class NamePlatePresenter : Component, INamePlatePresenter
{
    private const float ReadableFrom = 7.5f;
    private const float SecondsBetweenLooks = 1 / 6f;

    private IAvatar _avatar = null!;
    private PlayerNamePlateUIElement? _plate;

    public required PoolData Pool { get; init; }

    /// <summary>The object over which the name hangs; null for its owner.</summary>
    public Transform? OverrideAnchor { get; init; }

    /// <summary>The place of the name, over the health bar.</summary>
    public Vector3 Offset { get; set; } = new(0, 5.1f, 0);

    public Vector3 Position => Transform.Position;

    /// <summary>
    /// True if the name would cover the player's own digger. That happens when its owner stands a few steps south of
    /// him.
    /// </summary>
    private bool CoversPlayer =>
        PlayerFacade.Instance is { } player
        && player.Transform.Position - Position is { X: > -2.6f and < 2.6f, Z: > .3f and < 6 };

    public void Show()
    {
        if (CoversPlayer)
            Hide();
        else
            _plate?.Show();
    }

    public void Hide() => _plate?.Hide();

    protected override void OnCreate()
    {
        _avatar = Need<IAvatar>();
        _avatar.PlayerUpdated += RefreshTag;
        Get<ITeamMember>()?.OnTeamChanged += _ => RefreshTag();
    }

    protected override void OnDestroy() => _avatar.PlayerUpdated -= RefreshTag;

    protected override void OnEnable()
    {
        if (_avatar.HasInputAuthority)
        {
            Every(SecondsBetweenLooks, RefreshVisibility);
            return;
        }
        if (DynamicElementsCanvas.Instance is not { } canvas)
            return;

        _plate = Pools.Get<PlayerNamePlateUIElement>(Pool, canvas.GetTransform(DynamicElementsCanvas.Layer.Background));
        _plate.SetOffset(Offset);
        _plate.SetTarget(OverrideAnchor ?? Transform);
        _plate.Hide();
        RefreshTag();
        NamePlatesRegistry.Register(this);
    }

    protected override void OnDisable()
    {
        CancelCalls();
        NamePlatesRegistry.Unregister(this);
        if (_plate.Exists())
            Pools.TryReturn(Pool, _plate);
        _plate = null;
    }

    private void RefreshTag() => _plate?.Show(PlayerFace.Of(_avatar));

    private void RefreshVisibility() => NamePlatesRegistry.ShowInRangeTo(this, ReadableFrom);
}
