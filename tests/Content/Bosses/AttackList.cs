using Torvik.Bosses;
using Torvik.Enemies;
using Torvik.Enemies.Specials;
using Torvik.Enemies.Targets;

namespace Torvik.Content.Bosses.Tests;

/// <summary>All that a boss can do, and a way to make it do one of these things and nothing else.</summary>
internal sealed class AttackList
{
    private readonly List<(SpecialAttack Attack, HashSet<SpecialAttack> Before)> _all = [];
    private readonly List<SpecialAttack> _prelude = [];
    private readonly List<Action> _usual = [];

    public AttackList(Enemy boss)
    {
        Collect(boss.Need<TaskTree>().Root, []);
        _usual.AddRange(_all.Select(static entry => Remember(entry.Attack)));
    }

    public int Count => _all.Count;

    /// <summary>What it is doing.</summary>
    public SpecialAttack? Running => _all.Find(static entry => entry.Attack.Result == TaskResult.Running).Attack;

    public string NameOf(int attack) => $"{attack + 1} ({_all[attack].Attack.GetType().Name})";

    /// <summary>
    /// Whether the attack comes before the boss is introduced or right after that. Such attacks come once in a fight.
    /// </summary>
    public bool IsPrelude(int attack) => _prelude.Contains(_all[attack].Attack);

    public bool IsRunning(int attack) => _all[attack].Attack.Result == TaskResult.Running;

    /// <summary>Attacks that have to come before it in a sequence are allowed, too.</summary>
    public void Want(int wanted)
    {
        foreach (var (attack, _) in _all)
        {
            var isWanted = attack == _all[wanted].Attack || _all[wanted].Before.Contains(attack);
            attack.HealthBelow = isWanted ? 1 : -1;
            attack.Within = float.PositiveInfinity;
            attack.EndCooldown();
            attack.HealthAbove = attack.Cooldown = attack.WhenHurt = attack.WhenCrowded = 0;
        }
    }

    public void WantAll()
    {
        foreach (var restore in _usual)
            restore();
    }

    private static Action Remember(SpecialAttack attack)
    {
        var (below, above, within) = (attack.HealthBelow, attack.HealthAbove, attack.Within);
        var (cooldown, hurt, crowded) = (attack.Cooldown, attack.WhenHurt, attack.WhenCrowded);
        return () =>
        {
            (attack.HealthBelow, attack.HealthAbove, attack.Within) = (below, above, within);
            (attack.Cooldown, attack.WhenHurt, attack.WhenCrowded) = (cooldown, hurt, crowded);
        };
    }

    private void Collect(TreeTask task, HashSet<SpecialAttack> before)
    {
        // There is no building to besiege in a hall.
        if (task is SpecialAttack { Against: not AggressorType.Nexus } attack)
            _all.Add((attack, before));
        if (task is not ParentTask parent)
            return;

        if (parent.Children.Exists(static child => child is IntroTask))
            _prelude.AddRange(parent.Children.OfType<SpecialAttack>());
        foreach (var child in parent.Children)
        {
            var known = _all.Count;
            Collect(child, before);
            if (parent is SequenceTask)
                before = [.. before, .. _all.Skip(known).Select(static entry => entry.Attack)];
        }
    }
}
