using Torvik.Hero;
using Torvik.Statistics;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Combat;

/// <summary>Lets effects work on the character beside it, until their time is over or it dies.</summary>
[Order(-15)]
public sealed class EffectsHandler : Component
{
    private readonly List<EffectBase> _activeEffects = [];
    private readonly List<BuffInfo> _buffs = [];
    private readonly List<(EffectInfo Effect, double Until)> _shown = [];
    private StatisticsManager? _statistics;
    private IHealth _health = null!;

    /// <summary>
    /// True for the player. Effects on him do their damage as it is written; on others it grows with the player's
    /// damage.
    /// </summary>
    public bool IsPlayer { get; set; }

    /// <summary>The damage that effects on others multiply, if this game's player puts them on.</summary>
    public static float Strength => PlayerFacade.Instance?.StatHandler?.DamageWith(ToolType.Weapon) ?? 1;

    public event Action<EffectInfo>? EffectAdded;
    public event Action<EffectInfo>? EffectRemoved;

    /// <summary>
    /// Puts an effect on, if chance lets it take hold. A character never has the same effect twice, and a dead one has
    /// none.
    /// </summary>
    /// <param name="effect">The effect; null does nothing.</param>
    /// <param name="strength">
    /// The damage that it multiplies; null for <see cref="Strength"/>, that of this game's player.
    /// </param>
    /// <param name="author">The character to blame for what the effect does.</param>
    /// <returns>Whether it took hold.</returns>
    public bool TryAddEffect(EffectInfo? effect, float? strength = null, GameObject? author = null)
    {
        if (effect == null || _health.IsDead || HasEffect(effect))
            return false;
        if (Dice.Range(0, 101) > effect.EffectParams.EffectPossibility)
            return false;

        AddEffect(effect, strength, author);
        return true;
    }

    /// <summary>Puts an effect on in any case.</summary>
    /// <inheritdoc cref="TryAddEffect"/>
    public void AddEffect(EffectInfo effect, float? strength = null, GameObject? author = null)
    {
        var active = new EffectBase(effect, _health, IsPlayer ? 1 : strength ?? Strength, author);
        _activeEffects.Add(active);
        _buffs.AddRange(effect.EffectParams.Buffs);
        RecalculateBuffs();
        active.Start();
        EffectAdded?.Invoke(effect);
    }

    /// <summary>
    /// Shows an effect that works in another game of a match, but no longer than it lasts: while the server is silent,
    /// nothing reports its end.
    /// </summary>
    internal void Show(EffectInfo effect, bool isOn)
    {
        if (isOn)
        {
            var seconds = effect.EffectParams.EffectTime;
            _shown.Add((effect, seconds == EffectParamsStruct.Endless ? double.MaxValue : Time.Now + seconds));
            EffectAdded?.Invoke(effect);
        }
        else if (_shown.FindIndex(shown => shown.Effect == effect) is >= 0 and var index)
            Hide(index);
    }

    /// <summary>Stops showing effects that work in another game.</summary>
    internal void EndShown()
    {
        while (_shown.Count > 0)
            Hide(0);
    }

    /// <summary>Ends an effect in the next frame.</summary>
    public void TryRemoveEffect(EffectInfo effect) => Find(effect)?.Stop();

    /// <summary>Stops an effect's time and damage until it is resumed. Its changes of the numbers stay.</summary>
    public void PauseEffect(EffectInfo effect) => Find(effect)?.IsPaused = true;

    public void ResumeEffect(EffectInfo effect) => Find(effect)?.IsPaused = false;

    public bool HasEffect(EffectInfo effect) => Find(effect) != null;

    /// <summary>Changes a number for the rest of the character's life.</summary>
    public void TryAddBuff(BuffInfo buff)
    {
        _buffs.Add(buff);
        RecalculateBuffs();
    }

    /// <summary>The sum that all buffs together add to a number.</summary>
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

    protected override void OnStart()
    {
        if (_statistics is null)
            return;
        // A buff that adds a part of a base value adds more once that value grows.
        foreach (var statistic in _statistics.StatList)
            statistic.ValueChanged += (_, _) => RecalculateBuff(statistic);
    }

    // The loop goes by index, because damage may add further effects.
    protected override void OnFrame()
    {
        for (var i = 0; i < _activeEffects.Count; i++)
        {
            if (!_activeEffects[i].IsOver)
                _activeEffects[i].Advance(Time.Delta);
        }
        RemoveEnded();
        for (var i = _shown.Count - 1; i >= 0; i--)
        {
            if (_shown[i].Until < Time.Now)
                Hide(i);
        }
    }

    // A pooled character does not take its burns into the next life.
    protected override void OnDisable()
    {
        StopAll(_health);
        RemoveEnded();
        EndShown();
    }

    protected override void OnDestroy() => _health.Died -= StopAll;

    private EffectBase? Find(EffectInfo effect)
    {
        foreach (var active in _activeEffects)
        {
            if (active.Info.Id == effect.Id && !active.IsOver)
                return active;
        }
        return null;
    }

    private void Hide(int index)
    {
        var effect = _shown[index].Effect;
        _shown.RemoveAt(index);
        EffectRemoved?.Invoke(effect);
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
            RecalculateBuff(statistic);
    }

    private void RecalculateBuff(Statistic statistic) =>
        statistic.SetModificatorValue(ModificatorCollection.Buff, GetBuffValueByStatId(statistic.Id));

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
        }
        if (isAnyOver)
            RecalculateBuffs();
    }
}
