/*
 * Pins down when the hooks of components run: create, enable, start, step, frame, late, disable
 * and destroy. Recorders write "name.hook" into a shared Journal, and Take returns the text so far
 * and empties it, so each check covers what happened since the last one. Actor counts frames
 * instead and runs actions inside its hooks, to change the scene while it is being walked. Destroy
 * marks its target at once, but the last hooks wait for the end of the next frame.
 */
namespace Engine.Tests;

public sealed class LifeCycleTests : IDisposable
{
    /// <summary>
    /// A frame too short for a fixed step, so start, frame and late run without "step" in the
    /// journal.
    /// </summary>
    private const float NoStep = 0.001f;

    private readonly TestGame _game = new();
    private readonly Journal _journal = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ATreeLivesInTheOrderOfTheTable()
    {
        var tree = new GameObject("a")
        {
            _journal.Recorder(),
            new GameObject("b") { _journal.Recorder() },
            new GameObject("c", active: false) { _journal.Recorder() },
        };
        // Building a tree calls no hooks. They begin when it joins the scene.
        Assert.Equal("", _journal.Take());

        _game.Add(tree);
        // The whole tree is created before any of it is enabled, so an enable hook can rely on its
        // neighbours. The inactive c gets neither.
        Assert.Equal("a.create b.create a.enable b.enable", _journal.Take());

        _game.Step(0.02f);
        Assert.Equal("a.start b.start a.step b.step a.frame b.frame a.late b.late", _journal.Take());

        tree.Find("c")!.Active = true;
        Assert.Equal("c.create c.enable", _journal.Take());

        _game.Step(NoStep);
        Assert.Equal("c.start a.frame b.frame c.frame a.late b.late c.late", _journal.Take());

        // From here on Exists is false, yet the tree still gets its frame and late hooks before it
        // is disabled and destroyed.
        tree.Destroy();
        Assert.False(tree.Exists());
        Assert.Equal("", _journal.Take());

        _game.Step(NoStep);
        Assert.Equal(
            "a.frame b.frame c.frame a.late b.late c.late "
                + "a.disable b.disable c.disable a.destroy b.destroy c.destroy",
            _journal.Take()
        );
        Assert.Empty(_game.Game.Scenes.Active.Roots);
    }

    /// <summary>
    /// Some code often remembers a small part of a destroyed place. The whole place must not stay in memory because of
    /// that.
    /// </summary>
    [Fact]
    public void WhatIsDestroyedLetsGoOfTheTreeAboveIt()
    {
        var lamp = new GameObject("lamp");
        var cave = _game.Add(new GameObject("cave") { lamp });
        cave.Transform.Position = new Vector3(3, 0, 0);
        cave.Destroy();
        _game.Step(NoStep);

        // The lamp had no offset of its own, so its 3 came from the cave. It must keep that place
        // in the world when it loses its parent.
        Assert.Null(lamp.Parent);
        Assert.Equal(new Vector3(3, 0, 0), lamp.Transform.Position);
    }

    [Fact]
    public void HooksMaySwitchTheTreeThatIsBeingSwitched()
    {
        var child = new GameObject("child") { _journal.Recorder() };
        var recorder = _journal.Recorder();
        // Switches the child off after the root is created but before the child's turn comes, so
        // the child must not even be created.
        recorder.Creating = _ => child.Active = false;
        var root = _game.Add(new GameObject("root") { recorder, child });
        Assert.Equal("root.create root.enable", _journal.Take());

        child.Active = true;
        Assert.Equal("child.create child.enable", _journal.Take());

        root.Active = false;
        _journal.Take();
        // The root goes off again inside its own enable hook. The activation under way must notice
        // and not enable the child.
        recorder.Enabling = _ => root.Active = false;
        root.Active = true;
        Assert.Equal("root.enable root.disable", _journal.Take());
        Assert.False(root.IsActive);

        recorder.Enabling = self =>
        {
            // Cleared first, as switching the root on again calls this hook once more and would
            // otherwise never end.
            self.Enabling = null;
            root.Active = false;
            root.Active = true;
        };
        root.Active = true;
        // The inner switch has already enabled the child. The outer one, which goes on afterwards,
        // must not do so a second time.
        Assert.Equal("root.enable root.disable root.enable child.enable", _journal.Take());
    }

    [Fact]
    public void ADisabledComponentIsOnlyCreated()
    {
        var authoredOff = _journal.Recorder();
        authoredOff.Enabled = false;
        _game.Add(new GameObject("x") { authoredOff });
        _game.Step(NoStep);
        Assert.Equal("x.create", _journal.Take());

        // Enabling it later doesn't create it again, and start waits until the first frame in
        // which it is enabled.
        authoredOff.Enabled = true;
        _game.Step(NoStep);
        Assert.Equal("x.enable x.start x.frame x.late", _journal.Take());

        var switchesItselfOff = _journal.Recorder();
        // Switched off during create, so neither enable nor start follows. The frame and late
        // entries below come from x, which is still running.
        switchesItselfOff.Creating = self => self.Enabled = false;
        _game.Add(new GameObject("y") { switchesItselfOff });
        _game.Step(NoStep);
        Assert.Equal("y.create x.frame x.late", _journal.Take());
    }

    [Fact]
    public void AComponentEnabledOnAnInactiveObjectWaitsForIt()
    {
        var recorder = _journal.Recorder();
        recorder.Enabled = false;
        var thing = _game.Add(new GameObject("x", active: false) { recorder });

        // Hooks need both an enabled component and an active object, so nothing happens until the
        // object is active too.
        recorder.Enabled = true;
        _game.Step(NoStep);
        Assert.Equal("", _journal.Take());

        thing.Active = true;
        Assert.Equal("x.create x.enable", _journal.Take());
    }

    [Fact]
    public void LowerOrdersGoFirstAcrossTheWholeBatch()
    {
        var early = new EarlyRecorder { Journal = _journal };
        _game.Game.Scenes.Active.AddAll([
            new GameObject("a") { _journal.Recorder() },
            new GameObject("b")
            {
                _journal.Recorder(),
                new GameObject("c") { early },
            },
        ]);
        // The early recorder sits deepest in the last tree and still goes first in each phase.
        // Those of equal order keep the order of the trees.
        Assert.Equal("c.create a.create b.create c.enable a.enable b.enable", _journal.Take());

        _game.Step(NoStep);
        Assert.Equal("c.start a.start b.start c.frame a.frame b.frame c.late a.late b.late", _journal.Take());
    }

    [Fact]
    public void ChangesInsideAFrameTakeEffectByTheRules()
    {
        Actor second = null!;
        Actor third = null!;
        Actor? born = null;
        var first = _game.Add(
            new Actor
            {
                Act = () =>
                {
                    second.Enabled = false;
                    third.Destroy();
                    // Adds one newcomer in the first frame. Without ??= each frame would add
                    // another.
                    born ??= _game.Add(new Actor());
                },
            }
        );
        second = _game.Add(new Actor());
        third = _game.Add(new Actor());
        // Its exception must not keep the actors after it from their turn. It is collected as an
        // error once per frame.
        _game.Add(new Actor { Act = () => throw new InvalidOperationException("broken") });
        var last = _game.Add(new Actor());

        _game.Step();
        // Disabling works at once, so second gets no frame. Destroying waits for the end of the
        // frame, so third still gets its own. The newcomer has to wait for the next one.
        Assert.Equal([1, 0, 1, 0, 1], [first.Frames, second.Frames, third.Frames, born!.Frames, last.Frames]);

        _game.Step();
        Assert.Equal([2, 0, 1, 1, 2], [first.Frames, second.Frames, third.Frames, born.Frames, last.Frames]);
        Assert.Equal(["broken", "broken"], _game.TakeErrors().Select(error => error.Message));
    }

    [Fact]
    public void WhatLeavesADoomedTreeInTimeLivesOn()
    {
        var kept = new GameObject("kept") { _journal.Recorder() };
        var lost = new GameObject("lost") { _journal.Recorder() };
        var parent = _game.Add(new GameObject("parent") { kept, lost });
        _journal.Take();

        parent.Destroy();
        // Marked on its own as well as through its parent. Leaving the parent saves kept, but lost
        // takes its own mark along.
        lost.Destroy();
        Assert.False(kept.Exists());

        kept.Transform.SetParent(null);
        lost.Transform.SetParent(null);
        Assert.True(kept.Exists());
        Assert.True(kept.Get<Recorder>().Exists());
        Assert.False(lost.Exists());

        _game.Step(NoStep);
        Assert.Equal(
            "kept.start lost.start kept.frame lost.frame kept.late lost.late lost.disable lost.destroy",
            _journal.Take()
        );
        Assert.Equal([kept], _game.Game.Scenes.Active.Roots);
    }

    [Fact]
    public void ADestroyedComponentIsNoLongerFoundButItsDyingNeighboursAre()
    {
        var thing = _game.Add(new GameObject("thing") { new Actor(), new Actor() });
        var (first, second) = (thing.GetAll<Actor>()[0], thing.GetAll<Actor>()[1]);

        // A component destroyed by itself is no longer found from this moment, without waiting for
        // a step.
        first.Destroy();
        Assert.Equal(second, thing.Get<Actor>());
        Assert.Equal([second], thing.GetAllInChildren<Actor>());

        Actor? found = null;
        // While the whole object is dying its components can still find each other, so a last hook
        // may use its neighbours. A search of the scene no longer finds them.
        second.Disabling = () => found = thing.Get<Actor>();
        thing.Destroy();
        _game.Step();
        Assert.True(found is not null);
        Assert.Null(_game.Game.Scenes.Find<Actor>());
    }

    [Fact]
    public void WhatIsSwitchedOffIsNotCalledEvenIfManyHaveJustCome()
    {
        Actor last = null!;
        _game.Add(
            new Actor
            {
                Act = () =>
                {
                    // Many additions in the middle of a frame may make the engine's lists grow.
                    // Switching off last must still take effect before its turn.
                    for (int i = 0; i < 40; i++)
                        _game.Add(new Actor());
                    last.Enabled = false;
                },
            }
        );
        last = _game.Add(new Actor());

        _game.Step();

        Assert.Equal(0, last.Frames);
    }

    [Fact]
    public void SiblingsOfWhatLeavesADyingParentHaveTheirLastHooksToo()
    {
        var pool = _game.Add(new GameObject("pool"));
        var ended = new List<string>();
        var parent = new GameObject("parent");
        foreach (var name in (string[])["p", "q", "r", "s"])
            parent.Add(new GameObject(name) { new Actor { Destroying = self => End(self.GameObject) } });
        _game.Add(parent);

        parent.Destroy();
        _game.Step();

        Assert.Equal(["p", "q", "r", "s"], ended);

        void End(GameObject child)
        {
            ended.Add(child.Name);
            // Moving p and r away changes the parent's children while they are being destroyed. A
            // walk by index over the live list would then skip q and s.
            if (child.Name is "p" or "r")
                child.Transform.SetParent(pool.Transform);
        }
    }

    private sealed class Actor : Component
    {
        [Runtime]
        public int Frames;
        public Action? Act;
        public Action? Disabling;
        public Action<Actor>? Destroying;

        protected override void OnFrame()
        {
            // Counted before Act runs, so a frame whose action throws counts as well.
            Frames++;
            Act?.Invoke();
        }

        protected override void OnDisable() => Disabling?.Invoke();

        protected override void OnDestroy() => Destroying?.Invoke(this);
    }
}
