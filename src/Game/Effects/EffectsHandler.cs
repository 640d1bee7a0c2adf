using Torvik.Combat;
using Torvik.Hero;
using Torvik.Statistics;

namespace Torvik.Effects;

/// <summary>
/// Lets effects work on the character beside it, until their time or the character's is over. In a match they do so in the
/// game that decides over it; the others only see them.
/// </summary>
[Order(-15)]
public sealed partial class EffectsHandler : NetworkBehaviour
{
    private readonly List<EffectBase> _activeEffects = [];
    private readonly List<BuffInfo> _buffs = [];
    private StatisticsManager? _statistics;
    private IHealth _health = null!;

    /// <summary>Effects on the player do their damage as it is written; on others it grows with the player's.</summary>
    public bool IsPlayer { get; set; }

    public event Action<EffectInfo>? EffectAdded;
    public event Action<EffectInfo>? EffectRemoved;

    /// <summary>Lets chance decide. Nobody has the same effect twice, and the dead have none.</summary>
    /// <param name="effect">Null does nothing.</param>
    /// <returns>Whether it took hold. In a match that is known only where it is decided.</returns>
    public bool TryAddEffect(EffectInfo? effect)
    {
        if (effect == null || _health.IsDead || HasEffect(effect))
            return false;
        if (HasStateAuthority)
            return TryAddEffect(effect, Self);
        RPC_Take(effect.Guid.ToString(), Self.Strength, Self.Player.OrNull()?.Get<NetworkObject>()?.Id ?? 0);
        return false;
    }

    /// <summary>In any case.</summary>
    public void AddEffect(EffectInfo effect) => AddEffect(effect, Self);

    private bool TryAddEffect(EffectInfo effect, Author author)
    {
        if (_health.IsDead || HasEffect(effect) || Dice.Range(0, 101) > effect.EffectParams.EffectPossibility)
            return false;
        AddEffect(effect, author);
        return true;
    }

    private void AddEffect(EffectInfo effect, Author author)
    {
        Start(effect, author);
        if (IsSpawned && HasStateAuthority)
            RPC_ShowStart(effect.Guid.ToString());
    }

    private void Start(EffectInfo effect, Author author)
    {
        var active = new EffectBase(effect, _health, IsPlayer ? 1 : author.Strength, author.Player);
        _activeEffects.Add(active);
        _buffs.AddRange(effect.EffectParams.Buffs);
        RecalculateBuffs();
        active.Start();
        EffectAdded?.Invoke(effect);
    }

    /// <summary>Ends it at the next frame.</summary>
    public void TryRemoveEffect(EffectInfo effect) => Find(effect)?.Stop();

    public bool HasEffect(EffectInfo effect) => Find(effect) != null;

    /// <summary>Changes a number for the rest of the character's life.</summary>
    public void TryAddBuff(BuffInfo buff)
    {
        _buffs.Add(buff);
        RecalculateBuffs();
    }

    /// <summary>What all buffs together add to a number.</summary>
    public float GetBuffValueByStatId(string statId)
    {
        var sum = 0f;
        foreach (var buff in _buffs)
        {
            if (buff.StatId == statId)
                sum += buff.AddedTo(_statistics?.GetStatValue(statId) ?? 0);
        }
        return sum;
    }

    protected override void OnCreate()
    {
        _health = Need<IHealth>();
        _statistics = Get<StatisticsManager>();
        _health.Died += StopAll;
    }

    // By index: damage may put further effects on.
    protected override void OnFrame()
    {
        for (var i = 0; i < _activeEffects.Count; i++)
        {
            if (!_activeEffects[i].IsOver)
                _activeEffects[i].Advance(Time.Delta);
        }
        RemoveEnded();
    }

    // A pooled character does not take its burns into the next life.
    protected override void OnDisable()
    {
        StopAll(_health);
        RemoveEnded();
    }

    protected override void OnDestroy() => _health.Died -= StopAll;

    /// <summary>The player of this game: whatever is put on somebody here is his doing.</summary>
    private static Author Self =>
        new(
            PlayerFacade.Instance?.GameObject,
            PlayerFacade.Instance?.StatHandler?.Statistics.GetModifiedStatValue(StatsNames.Damage) ?? 1
        );

    private static EffectInfo? Known(string guid) =>
        Guid.TryParse(guid, out var known) ? Assets.Find(known) as EffectInfo : null;

    /// <param name="strength">Damage of whoever has put it on.</param>
    /// <param name="author">Id of his digger.</param>
    [Rpc(From.All, To.StateAuthority)]
    private void Take(string guid, float strength, uint author)
    {
        if (Known(guid) is { } effect && strength is >= 0 and < float.PositiveInfinity)
            TryAddEffect(effect, new(Runner!.Find(author)?.GameObject, strength));
    }

    [Rpc(From.StateAuthority, To.All)]
    private void ShowStart(string guid)
    {
        if (!HasStateAuthority && Known(guid) is { } effect && !HasEffect(effect))
            Start(effect, default);
    }

    [Rpc(From.StateAuthority, To.All)]
    private void ShowEnd(string guid)
    {
        if (!HasStateAuthority && Known(guid) is { } effect)
            TryRemoveEffect(effect);
    }

    private EffectBase? Find(EffectInfo effect)
    {
        foreach (var active in _activeEffects)
        {
            if (active.Info.Id == effect.Id && !active.IsOver)
                return active;
        }
        return null;
    }

    private void StopAll(IHealth health)
    {
        foreach (var active in _activeEffects)
            active.Stop();
    }

    private void RecalculateBuffs()
    {
        if (_statistics is null)
            return;
        foreach (var statistic in _statistics.StatList)
            statistic.SetModificatorValue(ModificatorCollection.Buff, GetBuffValueByStatId(statistic.Id));
    }

    private void RemoveEnded()
    {
        var isAnyOver = false;
        for (var i = _activeEffects.Count - 1; i >= 0; i--)
        {
            var active = _activeEffects[i];
            if (!active.IsOver)
                continue;
            isAnyOver = true;
            _activeEffects.RemoveAt(i);
            foreach (var buff in active.Info.EffectParams.Buffs)
                _buffs.Remove(buff);
            EffectRemoved?.Invoke(active.Info);
            if (IsSpawned && HasStateAuthority)
                RPC_ShowEnd(active.Info.Guid.ToString());
        }
        if (isAnyOver)
            RecalculateBuffs();
    }

    /// <param name="Strength">What the multiples of an effect's damage are multiples of.</param>
    private readonly record struct Author(GameObject? Player, float Strength);
}
