using Torvik.Collectables;
using Torvik.Dialogues;
using Torvik.Hero;

namespace Torvik.Town;

/// <summary>
/// A townsperson who hears of every victory first. He beckons until the player comes near, tells him the latest news,
/// and throws gems about for joy.
/// </summary>
public sealed class FreshNews : Component
{
    private const float Near = 5;
    private const float SecondsBetweenLooks = .25f;

    private IDataProperty<int> _told = null!;

    /// <summary>The gems that weren't picked up yet. They are thrown again at the next start.</summary>
    private IDataProperty<int> _lying = null!;
    private Townsperson _person = null!;

    /// <summary>The key under which the number of told news is saved.</summary>
    public required string DataKey { get; init; }

    /// <summary>The news, in the order in which they come true.</summary>
    public required IReadOnlyList<SpokenText> News { get; init; }

    /// <summary>The number of news that have come true.</summary>
    public required Func<int> Count { get; init; }

    /// <summary>The parameter of the animator that is set while there is something new.</summary>
    public required AnimBool Beckoning { get; init; }
    public required CurrencyCollectableDropper Gems { get; init; }
    public int GemsCount { get; init; } = 5;

    public Signal OnTold { get; } = [];

    [Runtime]
    public bool IsDue { get; private set; }

    private SpokenText Latest => News[Math.Min(_told.Value, News.Count) - 1];

    protected override void OnCreate()
    {
        _told = DataSaveManager.Instance.GetProperty(DataKey, 0);
        _lying = DataSaveManager.Instance.GetProperty($"{DataKey}_gems", 0);
        _person = Need<Townsperson>();
        if (_told.Value > 0)
            _person.News = Latest;
    }

    protected override void OnStart() => Throw(_lying.Value);

    protected override void OnEnable() => Every(SecondsBetweenLooks, Look);

    protected override void OnDisable() => CancelCalls();

    private void Look()
    {
        IsDue = _told.Value < Count();
        _person.Animator.Set(Beckoning, IsDue);
        if (!IsDue || _person.IsFestive || Townsperson.IsAnybodySpeaking)
            return;

        // Other greetings have to wait.
        _person.StaySilent();
        if (
            PlayerFacade.Instance is { IsInTown: true, Control.IsLocked: false } player
            && Vectors.FlatDistance(player.Transform.Position, Transform.Position) < Near
        )
            Tell();
    }

    private void Tell()
    {
        DataSaveManager.Instance.Together(() =>
        {
            _told.Value = Count();
            _lying.Value += GemsCount;
        });
        IsDue = false;
        _person.Animator.Set(Beckoning, false);
        _person.Tell(Latest);
        Throw(GemsCount);
        OnTold.Raise();
    }

    private void Throw(int count)
    {
        Gems.Drop(count);
        foreach (var gem in Gems.Dropped.TakeLast(count))
            gem.GameObject.Need<CurrencyCollectable>().Collected += OnTaken;
    }

    private void OnTaken(ICollectable gem)
    {
        gem.Collected -= OnTaken;
        _lying.Value--;
    }
}
