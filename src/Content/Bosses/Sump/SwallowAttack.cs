using Torvik.Combat;
using Torvik.Content.Honours;
using Torvik.Content.Models;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Velmora.Achievements;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Content.Bosses;

/// <summary>
/// Breathes in everything that stands and lies in front of him, and then spits. Players who get as far as his mouth
/// spend two seconds in his living room, and come out on the sofa.
/// </summary>
public sealed class SwallowAttack : VolleyAttack
{
    private const float Mouth = 3.5f;
    private const float Reach = 15;
    private const float Opening = 56;
    private const float SecondsToOpen = 1.1f;
    private const float SecondsOfBreath = 2.8f;
    private const float SecondsBetweenThings = .45f;

    private const float SecondsToGulp = .2f;
    private const float SecondsOfVisit = 2;
    private const float SofaSpeed = 17;
    private const float SofaWay = 11;

    /// <summary>How much harder the hit is for a player whom the sofa has carried against a wall.</summary>
    private const float Crash = 1.5f;

    private readonly List<MovableByExternalForce> _things = [];
    private GameObject _room = null!;
    private Task _furnishing = Task.CompletedTask;

    public required PullingField Breath { get; init; }

    /// <summary>The part of the wind that players see.</summary>
    public required GameObject Wind { get; init; }

    /// <summary>The things that he has swallowed before and will swallow again.</summary>
    public required PoolData Things { get; init; }

    /// <summary>The sofa on which the player leaves him. Not a part of him.</summary>
    public required JunkLook Sofa { get; init; }

    /// <summary>World units a second at his mouth. Players who run get away.</summary>
    public float Force { get; init; } = 6;

    /// <summary>Seconds for which he hiccups afterwards; each blow counts double then.</summary>
    public float Hiccups { get; init; } = 3;

    /// <summary>Raised when he is about to breathe in. His later words are not seen from his living room.</summary>
    public Signal OnInvitation { get; } = [];
    public Signal OnSwallowed { get; } = [];
    public Signal OnSpat { get; } = [];

    protected override void OnWake()
    {
        base.OnWake();
        // Otherwise the sofa would be whole again in his next life, and go wherever he goes.
        Self.StatsApplied += () => Sofa.GameObject.Active = false;
        _room = SumpLivingRoom.LivingRoom();
        _room.Active = false;
        _room.Transform.LocalPosition = new(0, -60, 0);
        GameObject.Add(_room);
        // The player must not see the furniture arrive.
        _furnishing = Engine.Models.PrepareAsync(_room);
    }

    protected override bool NeedsPlayer => true;

    protected override IEnumerator<Wait> Perform()
    {
        var player = Target.GameObject.Need<PlayerFacade>();
        OnInvitation.Raise();
        var wind = Mark(AttackShape.Fan(Reach, Opening));
        yield return WindUp(SumpMoves.Inhale, SumpClips.InhaleBegins.Length, SecondsToOpen, wind);
        yield return Wait.For(Breathe(player, wind));
        var isSwallowed = IsAtMouth(player.Transform, wind);
        wind.Hide();
        if (isSwallowed)
            yield return Wait.For(Lodge(player));
        else
            yield return Wait.For(base.Perform());
    }

    /// <summary>The place where he hides a swallowed player.</summary>
    private Vector3 Inside => Transform.Position + new Vector3(0, 1, 0);

    private Vector3 BeforeMouth => Transform.Position + Transform.Forward * (Mouth + .2f);

    private bool IsAtMouth(Transform prey, AttackField wind) =>
        Vectors.FlatDistance(Transform.Position, prey.Position) < Mouth && wind.Covers(prey.Position);

    private IEnumerator<Wait> Breathe(PlayerFacade player, AttackField wind)
    {
        Breath.StartPulling(wind, Reach, Force);
        Breath.Add(player.ForceManager);
        Wind.Active = true;
        try
        {
            var next = Time.Now;
            for (var end = Time.Now + SecondsOfBreath; Time.Now < end && !IsAtMouth(player.Transform, wind); )
            {
                Flow();
                if (Time.Now >= next)
                {
                    DropThing();
                    next += SecondsBetweenThings;
                }
                SwallowThings();
                yield return Wait.Frame;
            }
        }
        finally
        {
            Wind.Active = false;
            Breath.StopPulling();
            _things.Clear();
        }
    }

    /// <summary>Drops a thing at the far end of the wind, where the player sees it coming.</summary>
    private void DropThing()
    {
        const float Height = 7;

        var way = Vector3.Transform(
            Transform.Forward,
            Angles.About(Vector3.UnitY, Dice.Range(-Opening / 2, Opening / 2) * .8f)
        );
        Game.Current.Navigation.Walk(Transform.Position, Transform.Position + way * (Reach - 1), out var place);
        var thing = Pools.Get<MovableByExternalForce>(Things, at: place + new Vector3(0, Height, 0));
        thing.Drop(place.Y, Hit with { Amount = Hit.Amount / 2 });
        _things.Add(thing);
        Breath.Add(thing);
    }

    private void SwallowThings()
    {
        for (var i = _things.Count - 1; i >= 0; i--)
        {
            var thing = _things[i];
            if (thing.IsWhole && Vectors.FlatDistance(Transform.Position, thing.Transform.Position) > Mouth)
                continue;

            Breath.Remove(thing);
            _things.RemoveAt(i);
            if (thing.IsWhole)
                thing.Vanish(SecondsToGulp);
        }
    }

    private IEnumerator<Wait> Lodge(PlayerFacade player)
    {
        var hold = Film(player);
        var isWayFree = true;
        OnSwallowed.Raise();
        try
        {
            yield return Wait.For(Gulp(player.Transform));
            yield return Wait.Until(() => _furnishing.IsCompleted);
            yield return Wait.For(Visit(player));
            yield return WindUp(SumpMoves.Spit, _ => player.Transform.Position = Inside, SumpClips.SpitLetsGo);
            OnSpat.Raise();
            isWayFree = Game.Current.Navigation.Walk(
                BeforeMouth,
                BeforeMouth + Transform.Forward * SofaWay,
                out var end
            );
            yield return Wait.For(Ride(player.Transform, end));
        }
        finally
        {
            Sofa.Break();
            // A player who has gone home meanwhile stays there.
            if (Vectors.FlatDistance(player.Transform.Position, Transform.Position) < Mouth)
                player.Transform.Position = BeforeMouth;
            hold.Dispose();
        }
        player.GameObject.Hit(isWayFree ? Hit : HarderHit());
        AchievementsManager.Instance.ReportProgress(Deeds.SofaIncluded);
        yield return Wait.For(Hiccup());
    }

    private IEnumerator<Wait> Gulp(Transform player)
    {
        var start = player.Position;
        for (var part = 0f; part < 1; part += Time.Delta / SecondsToGulp)
        {
            player.Position = Vector3.Lerp(start, Inside, part);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> Visit(PlayerFacade player)
    {
        var visitor = Portray(player);
        _room.Find(SumpLivingRoom.Seat)!.Add(visitor);
        _room.Transform.Rotation = Quaternion.Identity;
        _room.Active = true;
        ScreenStates.Cutscene.ChangeAndRegister();
        try
        {
            yield return Wait.Seconds(SecondsOfVisit);
        }
        finally
        {
            ScreenStates.Gameplay.ResetToState();
            visitor.Destroy();
            _room.Active = false;
            CameraRig.Main?.Settle();
        }
    }

    /// <summary>
    /// The figure of the digger, with everything that it wears. The player puts his weapon down on a visit.
    /// </summary>
    private static GameObject Portray(PlayerFacade player)
    {
        var hand = player.Inventory.HandSwitch;
        hand.ForceToolForTime(ToolType.None, SecondsOfVisit);
        var figure = new GameObject("Visitor")
        {
            new Animator
            {
                Rig = Digger.Rig,
                Controller = new() { ["Sit"] = new(SumpClips.Visit) },
            },
        };
        var body = player.Need<Animator>();
        var worn = player
            .GetAllInChildren<SkinnedRenderer>()
            .FindAll(part => part.IsActive && ReferenceEquals(part.Animator, body));
        SkinnedMeshCombiner.CombineMeshes([.. worn.Select(SkinnedMeshInstance.Of)], figure.Add<SkinnedRenderer>());
        hand.DisableForcedTool();
        return figure;
    }

    /// <summary>The player rides on the sofa, standing, since nobody has said how he gets off.</summary>
    private IEnumerator<Wait> Ride(Transform player, Vector3 end)
    {
        const float Seat = .9f;

        Sofa.Transform.Rotation = Angles.Look(-Transform.Forward);
        Sofa.GameObject.Active = false;
        Sofa.GameObject.Active = true;
        for (var place = BeforeMouth; Vectors.FlatDistance(place, end) > .1f; )
        {
            place = place.MoveTowards(end, SofaSpeed * Time.Delta);
            player.Position = place + new Vector3(0, Seat, 0);
            Sofa.Transform.Position = place;
            yield return Wait.Frame;
        }
        player.Position = end;
        Sofa.Break();
    }

    private HitInfo HarderHit()
    {
        CameraRig.Main?.Shake(3, .4f);
        return Hit with { Amount = (int)(Hit.Amount * Crash), PercentAmount = Hit.PercentAmount * Crash };
    }

    private IEnumerator<Wait> Hiccup()
    {
        Self.Health.IsExposed = true;
        try
        {
            Self.Animator.Play(SumpMoves.Hurt, fade: .1f);
            yield return Wait.Seconds(Hiccups);
        }
        finally
        {
            Self.Health.IsExposed = false;
        }
    }
}
