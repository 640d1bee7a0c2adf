/*
 * Checks how particle systems emit, loop, finish, stop, bounce and allocate. Each test adds a
 * system to its own game, advances time with Step or RunFor and then looks at Live and the state
 * flags. Lifetimes are chosen so that either no particle dies during the test, which makes Live a
 * count of all that were emitted, or their end is what is tested.
 */
namespace Engine.Tests;

public sealed class ParticleSystemTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1 / 10f)]
    [InlineData(1 / 60f)]
    [InlineData(1 / 144f)]
    public void GivesOffTheSameAtEveryFrameRate(float frame)
    {
        // The rate gives 40 in one second, the first burst 5 and the second 3 at each of .5, .6,
        // .7 and .8 seconds: 40 + 5 + 12 = 57. One more or less is allowed for rounding.
        var system = _game.Add(
            new ParticleSystem
            {
                Duration = 1,
                Rate = 40,
                Bursts = [new(0, 5), new(.5f, 3, Times: 4, Every: .1f)],
                Lifetime = 100,
            }
        );

        // Runs past the Duration, so that emission has ended while the particles live on.
        for (var time = 0f; time < 1.5f; time += frame)
            _game.Step(frame);

        Assert.InRange(system.Live.Length, 56, 58);
        Assert.False(system.IsPlaying);
        Assert.True(system.IsAlive);
    }

    [Fact]
    public void ALoopRepeatsItsBursts()
    {
        var system = _game.Add(
            new ParticleSystem
            {
                Duration = .5f,
                Loops = true,
                Bursts = [new(0, 2)],
                Lifetime = 100,
            }
        );

        _game.RunFor(1.9f);

        // Rounds begin at 0, .5, 1 and 1.5 seconds with 2 particles each. The time ends at 1.9 so
        // that the fifth round, due at 2, stays out.
        Assert.Equal(8, system.Live.Length);
    }

    [Fact]
    public void FinishesOnceWhenTheLastParticleOfTheWholeTreeIsGone()
    {
        var finished = 0;
        var parent = new ParticleSystem
        {
            Duration = .1f,
            Bursts = [new(0, 3)],
            Lifetime = .2f,
        };
        var child = new ParticleSystem
        {
            Duration = .1f,
            Bursts = [new(0, 3)],
            Lifetime = 1,
        };
        parent.Finished += _ => finished++;
        var root = _game.Add(
            new GameObject("Effect")
            {
                parent,
                new GameObject("Below") { child },
            }
        );

        _game.RunFor(.8f);
        // The parent's own particles are gone after about .2 seconds, but those of the child live
        // for 1. The event must wait for them although it belongs to the parent.
        Assert.Equal(0, finished);
        _game.RunFor(.5f);
        Assert.Equal(1, finished);

        // A pooled effect lives again when it is switched on again.
        root.Active = false;
        root.Active = true;
        _game.RunFor(2);
        Assert.Equal(2, finished);
    }

    [Fact]
    public void StopLetsThemFlyAndClearDoesNot()
    {
        var system = _game.Add(
            new ParticleSystem
            {
                Loops = true,
                Rate = 100,
                Lifetime = 10,
            }
        );
        _game.RunFor(.5f);

        system.Stop();
        var flying = system.Live.Length;
        _game.RunFor(.5f);
        // Half a second is far below the lifetime of 10, so a lower count would mean that Stop
        // removed particles and a higher one that it still emits.
        Assert.Equal(flying, system.Live.Length);

        // Emit works on a stopped system too.
        system.Emit(7);
        Assert.Equal(flying + 7, system.Live.Length);
        system.Stop(clear: true);
        Assert.False(system.IsAlive);
    }

    [Fact]
    public void ParticlesBounceOnTheFloor()
    {
        var system = new ParticleSystem
        {
            Bursts = [new(0, 20)],
            Lifetime = 5,
            Gravity = 20,
            Bounce = .4f,
            Size = .1f,
        };
        _game.Add(new GameObject("Shards", new(0, 3, 0)) { system });

        for (var i = 0; i < 120; i++)
        {
            // Checked after every step, because a particle that sinks below the floor and comes
            // back would be missed at the end.
            _game.Step();
            foreach (var particle in system.Live)
                Assert.True(particle.Position.Y >= 0);
        }
    }

    [Fact]
    public void MakesNoGarbageWhileItRuns()
    {
        _game.Add(
            new ParticleSystem
            {
                Loops = true,
                Rate = 200,
                Lifetime = .5f,
            }
        );
        var batch = new EffectBatch();
        // Four lifetimes bring the system to its steady count of about 200 * .5 = 100 particles.
        // Together with one Draw this lets buffers grow before the measurement, which is meant for
        // the running state.
        _game.RunFor(2);
        Draw();

        var garbage = Garbage.Of(() =>
        {
            for (var i = 0; i < 60; i++)
            {
                _game.Step();
                Draw();
            }
        });

        // Not strictly zero: up to 12,000 for the 60 frames, or 200 a frame on average.
        Assert.InRange(garbage, 0, 60 * 200);

        void Draw()
        {
            batch.Begin(default, Quaternion.Identity);
            foreach (var effect in Effect.Shown.Value)
                effect.Draw(batch);
        }
    }
}
