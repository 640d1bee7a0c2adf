using Torvik.Hero;
using Torvik.Items;

namespace Torvik.Hud;

/// <summary>
/// Shows a pop-up for each piece of ore that lands in the backpack. If there are many pieces, several feeds work at
/// once, and with very many some are left out.
/// </summary>
public sealed class BackpackPickedOreManager : Component
{
    private readonly List<IOrePiece> _queue = [];

    /// <summary>The seconds that each feed still waits.</summary>
    private readonly List<float> _feeds = [];
    private Backpack? _backpack;
    private BackpackOreDisplay? _last;
    private ConfigAsset? _lastKind;
    private int _next;
    private int _feedsWanted;

    public required PoolData OreDisplayPool { get; init; }

    /// <summary>The farthest distance from the middle at which they appear, in canvas units.</summary>
    public float MaxSpawnPositionErrorX { get; set; } = 40;
    public float MaxSpawnPositionErrorY { get; set; } = 20;

    /// <summary>Seconds from one pop-up of a feed to the next.</summary>
    public float NewTileInterval { get; set; } = 0.12f;
    public int MaxFeeds { get; set; } = 8;

    /// <summary>Another feed starts if the queue would take longer than this, in seconds.</summary>
    public float LongestQueueSeconds { get; set; } = 5.5f;

    /// <summary>It only starts if the queue is also longer than this.</summary>
    public int LongQueue { get; set; } = 20;
    public int StartSkippingWhenQueueIsLargerThan { get; set; } = 40;
    public int HowMuchToSkip { get; set; } = 19;

    internal int Feeds => _feeds.Count;

    internal int Waiting => _queue.Count - _next;

    public void AddNewRecord(IOrePiece piece)
    {
        if (_next >= _queue.Count && _feeds.Count == 0)
        {
            _next = 0;
            _queue.Clear();
            _feedsWanted = 1;
        }

        _queue.Add(piece);
        var seconds = NewTileInterval / Math.Max(1, _feeds.Count) * _queue.Count;
        if (seconds > LongestQueueSeconds && _queue.Count > LongQueue)
            _feedsWanted = Math.Min(_feedsWanted + 1, MaxFeeds);
        if (Waiting > StartSkippingWhenQueueIsLargerThan)
            _next += HowMuchToSkip;
    }

    protected override void OnCreate() => PlayerFacade.Follow(this, Watch, Unwatch);

    protected override void OnDestroy() => Pools.TryRelease(OreDisplayPool, force: true);

    protected override void OnFrame()
    {
        for (var i = _feeds.Count - 1; i >= 0; i--)
        {
            _feeds[i] -= Time.Delta;
            if (_feeds[i] > 0)
                continue;
            _feeds.RemoveAt(i);
            if (_next < _queue.Count)
                Show(_queue[_next++]);
        }

        while (_next < _queue.Count && _feeds.Count < _feedsWanted)
            _feeds.Add(NewTileInterval + (_feeds.Count > 0 ? NewTileInterval / _feeds.Count : 0));
    }

    private void Watch(PlayerFacade player)
    {
        _backpack = player.GetInChildren<Backpack>(inactive: true);
        _backpack?.ResourceCollected += AddNewRecord;
    }

    private void Unwatch(PlayerFacade player)
    {
        _backpack?.ResourceCollected -= AddNewRecord;
        _backpack = null;
    }

    private void Show(IOrePiece piece)
    {
        var display = Pools.Get<BackpackOreDisplay>(OreDisplayPool, GameObject);
        var random = Game.Current.Random;
        display.Transform.LocalScale = Vector3.One;
        display.Rect.Position = new Vector2(
            (random.NextSingle() * 2 - 1) * MaxSpawnPositionErrorX,
            (random.NextSingle() * 2 - 1) * MaxSpawnPositionErrorY
        );

        // For several pieces of one kind, text and picture are made only once.
        if (_last.Exists() && _lastKind == piece.Kind)
            display.Copy(_last);
        else
            display.SetMe(piece.Price, Canvases.Current.Icons?.Find(piece.Icon));
        (_last, _lastKind) = (display, piece.Kind);
        display.Anim.InstantShowed();
        display.Anim.Hide();
    }
}
