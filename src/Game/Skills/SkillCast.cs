using Torvik.Combat;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Places;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Skills;

/// <summary>One use of a skill: its owner, its strength, and the enemies that it has already hit.</summary>
public sealed class SkillCast(PlayerFacade player, PlayerAbilityLevel level)
{
    private static readonly uint Rocks = Layers.Mask(WorldLayers.Rocks);
    private static readonly uint Walls = Layers.Mask(WorldLayers.Walls);

    private readonly PlayerCombat _combat = player.Need<PlayerCombat>();
    private readonly HashSet<GameObject> _met = [];
    private readonly List<Collider> _touched = [];
    private readonly List<IDetectable> _found = [];

    public PlayerFacade Player => player;

    public PlayerAbilityLevel Level => level;

    /// <summary>True for another player's skill: it is shown here, and does its damage in his own game.</summary>
    public bool IsForShow { get; } = player.IsOfFellow;

    private int RockDamage =>
        Math.Max(1, (int)MathF.Ceiling(player.StatHandler.DamageWith(ToolType.Pickaxe) * level.Power));

    /// <summary>The place at that distance in front of the player, or in front of a wall in between.</summary>
    public Vector3 FindPlaceAhead(float distance)
    {
        const float RoomBeforeWall = .5f;

        var from = player.Transform;
        var wall = Game.Current.Physics.Ray(from.Position + Vector3.UnitY, from.Forward, distance, Walls);
        return from.Position + from.Forward * ((wall?.Distance ?? distance) - RoomBeforeWall);
    }

    /// <summary>Shakes the picture, but only for this player's own skills.</summary>
    public void ShakeCamera(float strength, float seconds)
    {
        if (!IsForShow)
            CameraRig.Main?.Shake(strength, seconds);
    }

    /// <summary>Forgets who was hit, so that a new stroke can hit everybody again.</summary>
    public void ForgetWhomItMet() => _met.Clear();

    /// <summary>The enemies that can still be hit, the nearest first. The list is filled anew with each call.</summary>
    public IReadOnlyList<IDetectable> FindEnemies(Vector3 place, float radius)
    {
        _found.Clear();
        DetectorExtensions.Detect(place, radius, _combat.HitFilters, _combat.HitMask, _found);
        _found.RemoveAll(static enemy => !enemy.IsDetectable || enemy.GameObject.Get<IHealth>() is { IsDead: true });
        return _found;
    }

    /// <param name="power">A factor on the damage of the weapon.</param>
    /// <param name="push">The speed away from the player, in world units a second.</param>
    /// <returns>Whether an enemy was hit that had not been hit before.</returns>
    public bool StrikeEnemies(Vector3 place, float radius, float power, float push = 0)
    {
        if (IsForShow)
            return false;

        var hit = new HitInfo
        {
            Amount = Math.Max(1, (int)MathF.Ceiling(player.StatHandler.DamageWith(ToolType.Weapon) * power)),
            Source = player.GameObject,
            KnockBack = push,
        };
        var hasHit = false;
        Game.Current.Physics.Overlap(place, radius, _touched, _combat.HitMask);
        foreach (var collider in _touched)
        {
            var enemy = collider.GameObject;
            if (!_combat.HitFilters.ArePassing(enemy) || enemy.Get<IHittable>() is not { } target || !_met.Add(enemy))
                continue;
            target.OnHit(hit);
            if (level.Effect is not null)
                enemy.Get<LegacyHealth>()?.AddEffect(level.Effect, player.GameObject);
            hasHit = true;
        }
        return hasHit;
    }

    /// <summary>Hits each enemy round a place at the moment when a wave from there reaches him.</summary>
    /// <param name="speed">The speed of the wave, in world units a second.</param>
    public IEnumerator<Wait> StrikeEnemies(Vector3 place, float radius, float power, float push, float speed)
    {
        var start = Time.Now;
        for (var reached = 0f; reached < radius; )
        {
            yield return Wait.Frame;
            reached = Math.Min((float)(Time.Now - start) * speed, radius);
            StrikeEnemies(place, reached, power, push);
        }
    }

    /// <summary>Hits the rocks round a place, each at the moment when a wave from there reaches it.</summary>
    /// <param name="speed">The speed of the wave, in world units a second.</param>
    public IEnumerator<Wait> StrikeRocks(Vector3 place, float radius, float speed)
    {
        var rocks = FindRocks(place, radius);
        var start = Time.Now;
        foreach (var (rock, distance) in rocks)
        {
            while ((Time.Now - start) * speed < distance)
                yield return Wait.Frame;
            rock.Strike(player.GameObject, RockDamage);
        }
    }

    /// <summary>Hits all rocks at a place at once.</summary>
    public void StrikeRocks(Vector3 place, float radius)
    {
        foreach (var (rock, _) in FindRocks(place, radius))
            rock.Strike(player.GameObject, RockDamage);
    }

    private List<(IDestructableMineable Rock, float Distance)> FindRocks(Vector3 place, float radius)
    {
        var rocks = new List<(IDestructableMineable Rock, float Distance)>();
        if (IsForShow)
            return rocks;

        Game.Current.Physics.Overlap(place, radius, _touched, Rocks);
        foreach (var collider in _touched)
        {
            if (collider.GameObject.Get<IDestructableMineable>() is { } rock && _met.Add(collider.GameObject))
                rocks.Add((rock, Vectors.FlatDistance(place, collider.Transform.Position)));
        }
        rocks.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return rocks;
    }
}
