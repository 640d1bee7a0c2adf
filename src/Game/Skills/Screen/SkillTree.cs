using Torvik.Economy;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Skills;

/// <summary>Fills the screen of skills with what the player knows, and does what is asked for there.</summary>
public sealed class SkillTree : Component
{
    /// <summary>A double click pays once.</summary>
    private const float SecondsBetweenPurchases = .45f;

    private PlayerSkillsManager? _skills;
    private PlayerAbilitySkill? _chosen;
    private PlayerAbilitySkill? _held;
    private double _nextPurchase;
    private bool _isOpen;

    public required Page<SkillPage, SkillWish> Page { get; init; }

    /// <summary>Whose coming and going is that of the screen.</summary>
    public required UiAnimScalable Anim { get; init; }

    /// <summary>A skill was hung on the belt, or a place for one bought.</summary>
    public Signal OnHung { get; } = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        Page.Wished += Fulfil;
        Anim.OnShow.Add(Open);
        Anim.OnHide.Add(Close);
        PlayerFacade.Follow(this, Watch, Unwatch);
    }

    protected override void OnDestroy()
    {
        Page.Wished -= Fulfil;
        Anim.OnShow.Remove(Open);
        Anim.OnHide.Remove(Close);
        base.OnDestroy();
    }

    private void Watch(PlayerFacade player)
    {
        _skills = player.Skills;
        _skills.Changed += Redraw;
        player.Gems.Changed += Redraw;
    }

    private void Unwatch(PlayerFacade player)
    {
        _skills?.Changed -= Redraw;
        player.Gems.Changed -= Redraw;
        _skills = null;
    }

    /// <summary>Shows first what can be learned now.</summary>
    private void Open()
    {
        (_isOpen, _held) = (true, null);
        _chosen = _skills?.Collection.Skills.FirstOrDefault(static skill =>
            skill is { IsOpen: true, Next: { } next } && skill.PriceCurrency.CanAfford(next.Price)
        );
        Redraw();
    }

    private void Close() => _isOpen = false;

    private void Fulfil(SkillWish wish)
    {
        if (_skills is null)
            return;

        switch (wish)
        {
            case SkillWish.Look look:
                (_chosen, _held) = (_skills.Collection.Find(look.Skill), null);
                break;
            case SkillWish.Hold hold:
                _held = _held is null ? _skills.Collection.Find(hold.Skill) : null;
                break;
            case SkillWish.Raise raise when _skills.Collection.Find(raise.Skill) is { Next: { } next } skill:
                var before = skill.Current;
                if (Buy(skill.PriceCurrency, next.Price, () => _skills.Upgrade(skill)))
                    Celebrate(skill, before);
                break;
            case SkillWish.Turn:
                BeltSide.IsLeft = !BeltSide.IsLeft;
                OnHung.Raise();
                break;
            case SkillWish.Choose choose:
                Choose(_skills.Slots[choose.Place - 1]);
                break;
        }
        Redraw();
    }

    private void Choose(SkillSlot slot)
    {
        if (slot.IsLocked)
        {
            if (Buy(PlayerFacade.Instance!.Gems, slot.Price, () => _skills!.Buy(slot)))
                OnHung.Raise();
        }
        else if (_held is { } held)
        {
            _skills!.Put(held, slot);
            _held = null;
            OnHung.Raise();
        }
        else if (slot.Skill is { } skill)
            _chosen = skill;
        else if (_chosen is { IsUnlocked: true } chosen)
        {
            _skills!.Put(chosen, slot);
            OnHung.Raise();
        }
    }

    private bool Buy(CurrencyNode currency, int price, Func<bool> buy)
    {
        if (Time.RealNow < _nextPurchase)
            return false;

        if (!currency.CanAfford(price))
            InfoMessage.Show(currency.NotEnough);
        else if (buy())
        {
            _nextPurchase = Time.RealNow + SecondsBetweenPurchases;
            return true;
        }
        return false;
    }

    private static void Celebrate(PlayerAbilitySkill skill, PlayerAbilityLevel? before)
    {
        var now = skill.Current!;
        TriumphView.Instance?.Show(
            new(skill.Id, skill.Id, skill.Level, From: 0, [.. Compare(before ?? now, before is null ? null : now)]),
            skill.Kind == SkillKind.Fight ? Rarity.Epic : Rarity.Rare
        );
    }

    private void Redraw(CurrencyNode gems) => Redraw();

    private void Redraw()
    {
        if (_skills is null || !_isOpen)
            return;

        var skills = _skills.Collection.Skills;
        _chosen ??= skills[0];
        Page.Show(
            new SkillPage(
                [.. skills.Where(static skill => skill.Kind == SkillKind.Fight).Select(Describe)],
                [.. skills.Where(static skill => skill.Kind == SkillKind.Dig).Select(Describe)],
                [.. _skills.Slots.Select(Describe)],
                new(
                    Describe(_chosen),
                    [.. Compare(_chosen.Current ?? _chosen.Levels[0], _chosen.IsUnlocked ? _chosen.Next : null)],
                    _skills.Slots.Any(slot => slot.Skill == _chosen)
                ),
                BeltSide.IsLeft
            )
        );
    }

    private static Cost Price(CurrencyNode currency, int price) =>
        new(currency.Icon, price, Math.Max(0, price - currency.Value));

    private SkillCard Describe(PlayerAbilitySkill skill) =>
        new(
            skill.Id,
            skill.Kind,
            skill.Level,
            skill.Next is { } next ? Price(skill.PriceCurrency, next.Price) : null,
            skill.Requirement?.Id,
            skill.IsOpen,
            skill == _chosen
        );

    private BeltPlace Describe(SkillSlot slot) =>
        new(
            slot.Number,
            slot.Skill is { } skill ? Describe(skill) with { IsChosen = false } : null,
            slot.IsLocked ? Price(PlayerFacade.Instance!.Gems, slot.Price) : null,
            IsAwaiting: _held is not null && !slot.IsLocked && slot.Skill != _held
        );

    private static IEnumerable<StatChange> Compare(PlayerAbilityLevel now, PlayerAbilityLevel? next)
    {
        yield return new("sword", "stat_power", now.Power, next?.Power, "×");
        yield return new("search", "stat_reach", now.AbilityRange, next?.AbilityRange);
        yield return new("clock", "stat_rest", now.Cooldown, next?.Cooldown, IsLessBetter: true);
    }
}
