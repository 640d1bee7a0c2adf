/*
 * Turns the wishes raised by a page into changes to the player's skills and belt, and paints the
 * page anew from that state. Watch and Unwatch take and drop the skills manager of the player;
 * without one, wishes and redraws are ignored. Fulfil handles a wish and then calls Redraw, which
 * also runs when the skills or gems change, but paints only between Open and Close. The chosen
 * skill fills the details, while the held one waits for a place on the belt.
 */
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Shop;
using Torvik.Ui;

namespace Torvik.Skills;

/// <summary>Fills the screen of skills, and does what the player asks for there.</summary>
public sealed class SkillTree : Component
{
    /// <summary>Seconds between two purchases, so that a double click pays only once.</summary>
    private const float SecondsBetweenPurchases = .45f;

    private PlayerSkillsManager? _skills;
    private PlayerUpgradableSkill? _chosen;
    /// <summary>
    /// Set by a Hold wish; a second Hold, a Look, a placement or a reopened screen clears it.
    /// </summary>
    private PlayerAbilitySkill? _held;
    /// <summary>
    /// In seconds of Time.RealNow. Buy refuses before this moment, and moves it only after a
    /// success.
    /// </summary>
    private double _nextPurchase;
    private bool _isOpen;

    public required Page<SkillPage, SkillWish> Page { get; init; }

    /// <summary>The animation of the screen.</summary>
    public required UiAnimScalable Anim { get; init; }

    /// <summary>Raised when a skill was put on the belt, or a place for one was bought.</summary>
    public Signal OnHung { get; } = [];

    protected override void OnCreate()
    {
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

    /// <summary>Shows first the skills that can be learned now.</summary>
    private void Open()
    {
        (_isOpen, _held) = (true, null);
        // If no skill can be upgraded this is null, and Redraw falls back to the first entry of
        // Skills, which must therefore not be empty.
        _chosen = _skills?.Collection.Everything.FirstOrDefault(static skill => skill.CanBeUpgraded);
        Redraw();
    }

    private void Close() => _isOpen = false;

    private void Fulfil(SkillWish wish)
    {
        // Find and Choose use _skills without a check of their own and rely on this one.
        if (_skills is null)
            return;

        switch (wish)
        {
            case SkillWish.Look look:
                (_chosen, _held) = (Find(look.Skill), null);
                break;
            case SkillWish.Hold hold:
                // A second Hold lets go, whichever skill it names: holding A and then asking for B
                // leaves nothing held.
                _held = _held is null ? _skills.Collection.Find(hold.Skill) : null;
                if (_held is not null)
                    GetInChildren<ButtonFocus>()?.GoToWaiting();
                break;
            // An unknown id or a skill without a next price fails this pattern, so the wish ends
            // in a mere Redraw.
            case SkillWish.Raise raise when Find(raise.Skill) is { NextPrice: { } price } skill:
                // Read before Buy, since the upgrade changes the level and Celebrate compares
                // both.
                var before = skill.Level;
                if (Buy(skill.PriceCurrency, price, () => _skills.Upgrade(skill)))
                    Celebrate(skill, before);
                break;
            case SkillWish.Turn:
                BeltSide.IsLeft = !BeltSide.IsLeft;
                OnHung.Raise();
                break;
            case SkillWish.Choose choose:
                // Places count from 1 and Slots from 0, so place 1 is Slots[0].
                Choose(_skills.Slots[choose.Place - 1]);
                break;
        }
        Redraw();
    }

    /// <summary>
    /// The first match wins: a locked place leads to the purchase even while a skill is held, a
    /// held skill goes onto an open place even if another is there, an occupied place shows its
    /// skill, and an empty one takes the chosen skill if that is an unlocked ability.
    /// </summary>
    private void Choose(SkillSlot slot)
    {
        if (slot.IsLocked)
            AskFor(slot);
        else if (_held is { } held)
        {
            _skills!.Put(held, slot);
            _held = null;
            OnHung.Raise();
        }
        else if (slot.Skill is { } skill)
            _chosen = skill;
        else if (_chosen is PlayerAbilitySkill { IsUnlocked: true } chosen)
        {
            _skills!.Put(chosen, slot);
            OnHung.Raise();
        }
    }

    /// <summary>
    /// Asks before a place is bought: it is among places that cost nothing, so a single click must not pay.
    /// </summary>
    private void AskFor(SkillSlot slot)
    {
        var gems = PlayerFacade.Instance!.Gems;
        if (gems.CanAfford(slot.Price))
            ConfirmPurchasePopup.Instance!.Ask("belt_place", new("lock"), gems, slot.Price, Confirmed);
        else
            INoCurrencyPopup.Tell(gems, slot.Price);

        void Confirmed()
        {
            // The answer may come after Unwatch has cleared _skills; null then counts as no
            // purchase.
            if (_skills?.Buy(slot) == true)
                OnHung.Raise();
        }
    }

    /// <summary>
    /// Returns true only if the callback reports success. A purchase at second 10 silently blocks
    /// others until 10.45; a failed one starts no pause, so the player can try again at once.
    /// </summary>
    private bool Buy(CurrencyNode currency, int price, Func<bool> buy)
    {
        if (Time.RealNow < _nextPurchase)
            return false;

        if (!currency.CanAfford(price))
            INoCurrencyPopup.Tell(currency, price);
        else if (buy())
        {
            _nextPurchase = Time.RealNow + SecondsBetweenPurchases;
            return true;
        }
        return false;
    }

    private PlayerUpgradableSkill? Find(string id) =>
        _skills!.Collection.Everything.FirstOrDefault(skill => skill.Id == id);

    /// <summary>
    /// For an ability, going from level 0 to 1 shows only the numbers of level 1, while 2 to 3
    /// shows both sets.
    /// </summary>
    private static void Celebrate(PlayerUpgradableSkill skill, int before) =>
        TriumphView.Instance?.Show(
            new(skill.Id, skill.Id, skill.Level, From: 0, [.. Compare(skill, before, skill.Level)]),
            skill.Kind == SkillKind.Fight ? Rarity.Epic : Rarity.Rare
        );

    private void Redraw(CurrencyNode gems) => Redraw();

    private void Redraw()
    {
        if (_skills is null || !_isOpen)
            return;

        var skills = _skills.Collection;
        _chosen ??= skills.Skills[0];
        Page.Show(
            new SkillPage(
                [.. skills.GetSkills(SkillKind.Fight).Select(Describe)],
                [.. skills.GetSkills(SkillKind.Dig).Select(Describe)],
                [.. skills.Habits.Select(Describe)],
                [.. _skills.Slots.Select(Describe)],
                new(
                    Describe(_chosen),
                    [.. Compare(_chosen, _chosen.Level, Math.Min(_chosen.Level + 1, _chosen.MaxLevel))],
                    _skills.Slots.Any(slot => slot.Skill == _chosen)
                ),
                BeltSide.IsLeft
            )
        );
    }

    private SkillCard Describe(PlayerUpgradableSkill skill) =>
        new(
            skill.Id,
            skill.Kind,
            skill.Level,
            skill.NextPrice is { } price ? skill.PriceCurrency.CostOf(price) : null,
            skill.Requirement?.Id,
            skill.Missing is { } need ? (need.Skill.Id, need.Level) : null,
            skill == _chosen
        );

    /// <summary>
    /// While A is held, an open place awaits it if it is empty or has B, but not if it has A
    /// already. The chosen mark is taken off the card here, so it stays in the lists and details.
    /// </summary>
    private BeltPlace Describe(SkillSlot slot) =>
        new(
            slot.Number,
            slot.Skill is { } skill ? Describe(skill) with { IsChosen = false } : null,
            slot.IsLocked ? PlayerFacade.Instance!.Gems.CostOf(slot.Price) : null,
            IsAwaiting: _held is not null && !slot.IsLocked && slot.Skill != _held
        );

    /// <summary>Compares two levels of a skill. For an ability, level 0 has no numbers.</summary>
    private static IEnumerable<StatChange> Compare(PlayerUpgradableSkill skill, int from, int to) =>
        skill switch
        {
            PlayerAbilitySkill { Levels: var levels } => Compare(
                levels[Math.Max(1, from) - 1],
                from == 0 || from == to ? null : levels[to - 1],
                isMining: skill.Kind == SkillKind.Dig
            ),
            PlayerModifyUpgradeSkill habit =>
            [
                new(
                    habit.IsLessBetter ? "clock" : "bolt",
                    habit.Stat,
                    Percent(habit.GetValue(from)),
                    Percent(habit.GetValue(to)),
                    "%",
                    habit.IsLessBetter
                ),
            ],
            _ => [],
        };

    /// <summary>
    /// Gives whole percents: .256 becomes 26. An exact half goes to the even number, so .125
    /// becomes 12.
    /// </summary>
    private static float Percent(float part) => MathF.Round(part * 100);

    /// <param name="isMining">True if its power is that of the pickaxe, which enemies hardly feel.</param>
    private static IEnumerable<StatChange> Compare(PlayerAbilityLevel now, PlayerAbilityLevel? next, bool isMining)
    {
        yield return new(
            isMining ? "pickaxe" : "sword",
            isMining ? "pickaxe_effect" : "weapon_effect",
            now.Power,
            next?.Power,
            "×"
        );
        yield return new("search", "stat_reach", now.AbilityRange, next?.AbilityRange);
        yield return new("clock", "stat_rest", now.Cooldown, next?.Cooldown, IsLessBetter: true);
    }
}
