using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.States;
using Torvik.Places;

namespace Torvik.Content.Bosses;

/// <summary>
/// What all bosses have in common: a body to hit, eyes, feet, a name on the screen, and the manners to arrive, to wait and
/// to faint. A boss adds what is seen of it and its mind.
/// </summary>
sealed class BossBody
{
    /// <summary>The key of its name.</summary>
    public required string Title { get; init; }

    /// <summary>World units.</summary>
    public required float Height { get; init; }

    /// <summary>Its radius.</summary>
    public float Girth { get; init; } = 1.1f;
    public float Speed { get; init; } = 5.5f;

    public void AddTo(GameObject boss)
    {
        boss.Layer = WorldLayers.Enemies;
        boss.Add(
            new CapsuleCollider
            {
                Radius = Girth,
                Height = Height,
                Centre = new(0, Height / 2, 0),
            }
        );
        boss.Add(new Rigidbody { Kinematic = true });
        boss.Add(new ContactShade { Radius = Girth * 1.55f });
        boss.Add(new NavAgent { Speed = Speed, Radius = 1 });
        boss.Add(new LegacyHealth { ShowBar = false, BarOffset = new(0, Height + .6f, 0) });
        boss.Add(new HealthGlobalPresenter { HealthBarPool = HealthBars.BossBars, BossName = Title });
        boss.Add(StaffBody.Eyes(34));
        boss.Add(new Enemy());
        boss.Add(new EnemySpawnState());
        boss.Add(new EnemyIdleState());
        boss.Add(new EnemyTreeAttackState());
        boss.Add(new EnemyDeadState());
        boss.Add(new EnemyHurtFeel { IsUnmoved = true });
        boss.Add(new Boss());
    }
}
