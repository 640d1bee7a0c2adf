using Torvik.Commentary;

namespace Torvik.Items;

/// <summary>The trigger round the player in which loose ore leaps into the backpack, not too much at a time.</summary>
public sealed class PickupDrops : Component
{
    public const string OreTag = "Ore";

    private Collider? _collider;
    private int _inUse;
    private bool _hasLeftSome;

    public required Backpack Backpack { get; set; }

    /// <summary>The number of pieces that it takes before it rests.</summary>
    public int Limit { get; set; } = 100;

    /// <summary>The number of these pieces that it forgets in each physics step.</summary>
    public int Cooldown { get; set; } = 10;

    /// <summary>Raised when there was no room for a piece.</summary>
    public Signal OnBackpackFull { get; } = [];

    public Signal OnPickedOre { get; } = [];

    protected override void OnCreate() => _collider = Get<Collider>();

    protected override void OnPhysicsStep()
    {
        if (_hasLeftSome && Backpack is { IsSizeLimited: true, CanPickupMore: true })
        {
            // When it is switched on again, it notices all pieces inside it anew.
            _hasLeftSome = false;
            _collider?.Enabled = false;
        }
        _collider?.Enabled = _inUse < Limit;
        if (_inUse > 0)
            _inUse -= Cooldown;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (_inUse > Limit)
            return;
        if (!Backpack.CanPickupMore)
        {
            _hasLeftSome = true;
            OnBackpackFull.Raise();
            VoiceEvents.Instance?.BackpackFull();
            return;
        }
        if (other.GameObject.Tag != OreTag || other.GameObject.Get<IOrePiece>() is not { } piece)
            return;

        piece.PickUp(Backpack);
        OnPickedOre.Raise();
        VoiceEvents.Instance?.PickedOre();
        _inUse++;
    }
}
