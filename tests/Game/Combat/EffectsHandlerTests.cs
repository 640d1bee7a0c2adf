using Velmora;

namespace Torvik.Combat.Tests;

public sealed class EffectsHandlerTests
{
    // The start, four times in between, the end. In the last case the effect ends before its damage would, so the
    // damage ends with it.
    [Theory]
    [InlineData(2, 3, "0:-5 0.5:-2 1:-2 1.5:-2 2:-2 2:-10")]
    [InlineData(0, 1, "0:-5 0:-2 0:-2 0:-2 0:-2 0:-10")]
    [InlineData(-1, 2, "0:-5 0.5:-2 1:-2 1.5:-2 2:-2 2:-10")]
    [InlineData(5, 2, "0:-5 0.5:-2 1:-2 1.5:-2 2:-2 2:-10")]
    public void DamageComesAtItsTimes(float damageTime, float time, string expected)
    {
        using var game = new TestGame();
        var (health, handler) = AddTarget(game);
        var began = Time.Now;
        List<string> heard = [];
        health.HealthChangedWithAmount += delta =>
            heard.Add(FormattableString.Invariant($"{Math.Floor((Time.Now - began) * 10 + .1) / 10}:{delta}"));

        var burn = Effect(
            "burn",
            new()
            {
                EffectTime = time,
                DmgDuringTime = damageTime,
                DmgCounts = 4,
                MultiplierDmgOnStart = 5,
                MultiplierDmgDuring = 1.2f,
                MultiplierDmgOnEnd = 10,
            }
        );
        handler.AddEffect(burn);
        Assert.False(handler.TryAddEffect(burn));
        game.RunFor(time + .1f);

        Assert.Equal(expected, string.Join(' ', heard));
        Assert.False(handler.HasEffect(burn));
    }

    [Fact]
    public void AnEndlessEffectEndsWithItsOwnerOrWhenItIsTaken()
    {
        using var game = new TestGame();
        var (health, handler) = AddTarget(game);
        List<string> removed = [];
        handler.EffectRemoved += effect => removed.Add(effect.Id);
        var (curse, blessing) = (Endless("curse"), Endless("blessing"));
        handler.AddEffect(curse);
        handler.AddEffect(blessing);

        game.RunFor(100);
        handler.TryRemoveEffect(blessing);
        game.Step();
        Assert.Equal(["blessing"], removed);

        health.Kill();
        game.Step();
        Assert.Equal(["blessing", "curse"], removed);
        Assert.False(handler.TryAddEffect(curse));

        static EffectInfo Endless(string id) => Effect(id, new() { EffectTime = EffectParamsStruct.Endless });
    }

    [Fact]
    public void APausedEffectGoesOnWhereItWas()
    {
        using var game = new TestGame();
        var (health, handler) = AddTarget(game);
        var burn = Effect(
            "burn",
            new()
            {
                EffectTime = 2,
                DmgCounts = 4,
                MultiplierDmgDuring = 1,
            }
        );
        handler.AddEffect(burn);
        game.RunFor(1.1f);

        handler.PauseEffect(burn);
        game.RunFor(10);
        Assert.Equal((98, true), (health.CurrentValue, handler.HasEffect(burn)));

        handler.ResumeEffect(burn);
        game.RunFor(1);
        Assert.Equal((96, false), (health.CurrentValue, handler.HasEffect(burn)));
    }

    [Fact]
    public void ABlowPutsItsEffectOnTheTargetThatItHits()
    {
        using var game = new TestGame();
        var (health, handler) = AddTarget(game);
        var box = new HitTrigger();
        game.Add(
            new GameObject("Blow")
            {
                new SphereCollider(),
                new Rigidbody { Kinematic = true },
                box,
            }
        );
        var poison = Effect("poison", new() { EffectTime = 1, MultiplierDmgOnEnd = 7 });

        box.SetEffect(poison);
        box.Activate(new HitInfo { Amount = 10 }, .1f);
        game.RunFor(.5f);
        Assert.Equal((90, true), (health.CurrentValue, handler.HasEffect(poison)));
        game.RunFor(1);
        Assert.Equal(83, health.CurrentValue);
    }

    private static EffectInfo Effect(string id, EffectParamsStruct parameters) =>
        Assets.Create<EffectInfo>(id, effect => (effect.Id, effect.EffectParams) = (id, parameters));

    [Fact]
    public void EachOfItsDamagesIsDoneWhateverTheTime()
    {
        using var game = new TestGame();
        var (health, handler) = AddTarget(game);

        handler.AddEffect(
            Effect(
                "itch",
                new()
                {
                    EffectTime = 3.3f,
                    DmgCounts = 3,
                    MultiplierDmgDuring = 1,
                }
            )
        );
        game.RunFor(4);

        Assert.Equal(97, health.CurrentValue);
    }

    [Fact]
    public void WhatIsTakenOffAndPutOnAgainIsSeenOnce()
    {
        using var game = new TestGame();
        var (health, handler) = AddTarget(game);
        health.GameObject.Add(new EffectRepresentation());
        var burn = Effect("burn", new() { EffectTime = EffectParamsStruct.Endless });
        burn.EffectPoolData = Assets.Create<PoolData>("flames", pool => pool.Reference = static () => new("Flame"));
        handler.AddEffect(burn);
        game.Step();

        handler.TryRemoveEffect(burn);
        handler.AddEffect(burn);
        game.Step();
        Assert.Equal(1, CountFlames());

        handler.TryRemoveEffect(burn);
        game.Step();
        Assert.Equal(0, CountFlames());

        int CountFlames() => health.Transform.Children.Count(child => child.GameObject.Active);
    }

    [Fact]
    public void AnEffectLooksLikeItsFamilyAndItsPartsKnowHowLongItLasts()
    {
        using var game = new TestGame();
        var (health, handler) = AddTarget(game);
        health.GameObject.Add(new EffectRepresentation());
        var wick = new Wick();
        var flames = Assets.Create<PoolData>("flames", pool => pool.Reference = () => new("Flame") { wick });
        ElementalsCollection.Instance.List = [new("fire") { PoolData = flames }];
        var burn = Effect("burn", new() { EffectTime = 3, MultiplierDmgOnStart = 5 });
        burn.ElementalType = "fire";

        handler.AddEffect(burn);

        Assert.Equal((3, 5), (wick.Length, wick.Multiplier));
    }

    private static (LegacyHealth Health, EffectsHandler Handler) AddTarget(TestGame game)
    {
        var (health, handler) = (new LegacyHealth(), new EffectsHandler { IsPlayer = true });
        game.Add(new GameObject("Target") { new SphereCollider(), health, handler });
        return (health, handler);
    }

    private sealed class Wick : Component, ISetDuration, ISetDamageMultiplier
    {
        [Runtime]
        public float Length { get; private set; }

        [Runtime]
        public float Multiplier { get; private set; }

        public void SetDuration(float seconds) => Length = seconds;

        public void SetDamageMultiplier(float multiplier) => Multiplier = multiplier;
    }
}
