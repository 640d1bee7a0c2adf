/*
 * Tests how skills are learned, hung on the belt, cast and aimed, and what they do to enemies and
 * rocks. Tests of the rules place a lone player, while those of keys and buttons load the main
 * scene through EnterCave or BeginInCave. Learn writes a skill straight into the saved progress
 * and puts it on the first slot. From there a test casts it by Use or by a key, lets frames pass,
 * and reads the health of an enemy, the hits on a rock or the rest that the skill needs.
 */
using Torvik.Bosses;
using Torvik.Caves;
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Hero.Tests;
using Torvik.Content.Items.Tests;
using Torvik.Content.Town;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Hero.Healing;
using Torvik.Places;
using Torvik.Skills;
using Torvik.Travel;
using Torvik.Ui;
using Velmora;
using TestRock = Torvik.Content.Hero.Tests.TestRock;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Content.Skills.Tests;

public sealed class SkillTests
{
    [Fact]
    public void LessonsArePaidOnceAndHangThemselvesOnTheBelt()
    {
        using var game = new TestGame();
        var skills = PlayerWalkTests.Place(game).Skills;
        var (rain, lamps, popper) = (Lessons.KettleRain, Lessons.HornetLamps, Lessons.PartyPopper);

        Assert.False(skills.Upgrade(lamps));
        // While nothing is learned, the popper costs 0. After the first lesson it has a price, 25
        // gems, which APlayerWhoLacksGemsIsToldWhereThereAreMore relies on.
        Assert.Equal(0, popper.NextPrice);
        Assert.True(skills.Upgrade(rain));
        Assert.Equal(rain, skills.Slots[0].Skill);
        // The gems are lacking: the same step succeeds below with 80 of them.
        Assert.False(skills.Upgrade(rain));
        Assert.False(skills.Upgrade(popper));

        Currencies.Gems.Value = 80;
        Assert.True(skills.Upgrade(rain));
        Assert.True(skills.Upgrade(lamps));
        Assert.False(skills.Upgrade(lamps));
        // The 80 gems pay exactly for the second level of the rain and the first of the lamps.
        // That is why the second level of the lamps was refused.
        Assert.Equal((2, 1, 0), (rain.Level, lamps.Level, Currencies.Gems.Value));
        Assert.Equal(lamps, skills.Slots[1].Skill);

        // The place is taken by the lamps, so the two skills have to change places and neither may
        // fall off the belt.
        skills.Put(rain, skills.Slots[1]);
        Assert.Equal([lamps, rain], skills.Slots.Take(2).Select(static slot => slot.Skill));
    }

    [Fact]
    public void HabitsWorkAsSoonAsTheyAreLearned()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var usual = player.Tea.Cooldown;
        Currencies.Gems.Value = Habits.SecondCup.NextPrice!.Value;

        Assert.True(player.Skills.Upgrade(Habits.SecondCup));
        // The first level cuts the rest between two cups to 80 percent and the second to 65: a
        // rest of 10 seconds would become 8 and then 6.5.
        Assert.Equal(usual * .8f, player.Tea.Cooldown, .001f);
        // A habit works by itself and takes no place on the belt.
        Assert.All(player.Skills.Slots, static slot => Assert.Null(slot.Skill));

        // A level that was learned counts, whatever became of the upgrade.
        Currencies.Gems.Value = Habits.SecondCup.NextPrice!.Value;
        Assert.True(player.Skills.Upgrade(Habits.SecondCup));
        // The upgrade is emptied while the learned level stays. The next player who is placed must
        // get the shorter rest from that level.
        Habits.CupRest.Clear();
        player.GameObject.Destroy();
        // The old player has to be gone before another one is placed.
        game.Step();
        Assert.Equal(usual * .65f, PlayerWalkTests.Place(game).Tea.Cooldown, .001f);
    }

    [Fact]
    public void GiftsAskForNothingAndCanBeTakenBack()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var (skills, usual) = (player.Skills, player.Tea.Cooldown);

        skills.UpgradeForFree(Lessons.HornetLamps);
        skills.UpgradeForFree(Habits.SecondCup);
        Assert.Equal((1, Lessons.HornetLamps), (Lessons.HornetLamps.Level, skills.Slots[0].Skill));
        Assert.Equal(usual * .8f, player.Tea.Cooldown, .001f);

        skills.Downgrade(Lessons.HornetLamps);
        skills.Downgrade(Habits.SecondCup);
        // One time more than it was learned: the level must stop at 0 and the rest must not grow
        // beyond the usual one.
        skills.Downgrade(Habits.SecondCup);
        Assert.Equal((0, true), (Lessons.HornetLamps.Level, skills.Slots[0].IsFree));
        Assert.Equal(usual, player.Tea.Cooldown, .001f);
        Assert.Equal((false, 0), (Habits.SecondCup.IsUnlocked, Habits.SecondCup.Level));
    }

    [Fact]
    public void AnUnknownSkillKeepsItsPlace()
    {
        using var game = new TestGame();
        var saved = DataSaveManager.Instance.GetProperty("slot_1_Ability", "");
        // This is saved before the player is placed, so that his belt finds it. The saved names
        // count from 1, so slot_1 belongs to Slots[0].
        saved.Value = "tea_cannon";
        var skills = PlayerWalkTests.Place(game).Skills;

        Assert.Null(skills.Slots[0].Skill);
        Assert.False(skills.Use(skills.Slots[0]));
        // The first place looks empty but is taken. The new skill has to go to the second and
        // leave the saved name alone.
        Assert.True(skills.Upgrade(Lessons.KettleRain));
        Assert.Equal("tea_cannon", saved.Value);
        Assert.Equal(Lessons.KettleRain, skills.Slots[1].Skill);
    }

    [Fact]
    public void HornetLampsHumForAsLongAsTheyWait()
    {
        using var game = new TestGame();
        var log = new SoundLog();
        // The log takes the place of the real output before the skill is used, so that no sound is
        // missed.
        game.Game.Audio.Output = log;
        var skills = PlayerWalkTests.Place(game).Skills;
        skills.UpgradeForFree(Lessons.HornetLamps);

        Assert.True(skills.Use(skills.Slots[0]));
        game.Await(IsHummed);
        // One moment of humming isn't enough, so the sound has to be there three seconds later
        // too.
        game.RunFor(3);
        Assert.True(IsHummed());

        bool IsHummed() => log.Playing.Any(static name => name.StartsWith("hornet_hums"));
    }

    [Theory]
    [InlineData("kettle_rain", "scald")]
    [InlineData("hornet_lamps", "stings")]
    [InlineData("broom_storm", "bristles")]
    [InlineData("party_popper", "ringing_ears")]
    [InlineData("drill_dash", "")]
    public void EnemiesFeelIt(string id, string lasting)
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var enemy = AddEnemy(game, player);
        // Stays empty if no effect reaches the enemy, which is what the row of the drill dash
        // expects.
        var mark = "";
        // This has to listen before the skill is used. If several effects come, the last one
        // counts.
        enemy.Need<EffectsHandler>().EffectAdded += effect => mark = effect.ElementalType;
        Learn(player.Skills, id);

        Assert.True(player.Skills.Use(player.Skills.Slots[0]));
        // The same skill can't be used twice in a row, as it has to rest first.
        Assert.False(player.Skills.Use(player.Skills.Slots[0]));
        game.WaitFor(() => enemy.Need<LegacyHealth>().CurrentValue < 1000, limit: 5);
        game.RunFor(3);
        Assert.False(player.Control.IsLocked);
        Assert.Equal(lasting, mark);
        // Only the dash leaves something on the player himself, and it must still be there after
        // these three seconds.
        Assert.Equal(id == "drill_dash", player.EffectsHandler.HasEffect(Aftermath.WarmDrill(1)));
    }

    [Theory]
    [InlineData("party_popper")]
    [InlineData("echo_stomp")]
    public void TheRingShowsHowFarItReaches(string id)
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        Learn(player.Skills, id);
        var skill = (PlayerAbilitySkill)player.Skills.Collection.Find(id)!;
        var (middle, radius) = skill.FindArea(new SkillCast(player, skill.Current!));
        // Measures along the line on which the enemies stand. If the middle were 4 ahead with a
        // radius of 3, the edge would be at 7 and the enemies at 6.8 and 7.8.
        var edge = Vectors.FlatDistance(player.Transform.Position, middle) + radius;
        var inside = AddEnemy(game, player, edge - .2f).Need<LegacyHealth>();
        // An enemy is .6 thick on each side, so at .8 beyond the edge its near side is still .2
        // outside.
        var outside = AddEnemy(game, player, edge + .8f).Need<LegacyHealth>();

        Assert.True(player.Skills.Use(player.Skills.Slots[0]));
        game.RunFor(3);
        Assert.True(inside.CurrentValue < 1000);
        Assert.Equal(1000, outside.CurrentValue);
    }

    /// <summary>A rain can drop any other ability.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhateverRainsStrikesWhereItComesDown(bool flies)
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var health = AddEnemy(game, player, ahead: 7).Need<LegacyHealth>();
        var drops = Assets.Create<PoolData>("drops", pool => pool.Reference = Drop);
        var rain = game.Add(new MeteorRainAbility { MeteorPool = drops });

        rain.Begin(new SkillCast(player, new(0, Power: 1, AbilityRange: 2, Cooldown: 1)));
        game.RunFor(.1f);
        // Nothing has come down yet. An ability that strikes as soon as it is made would fail
        // here.
        Assert.Equal(1000, health.CurrentValue);
        game.RunFor(1);
        var after = health.CurrentValue;
        Assert.True(after < 1000);
        game.RunFor(3);
        // Each drop strikes once and the rain ends, so three more seconds must take no more
        // health.
        Assert.Equal(after, health.CurrentValue);

        // Makes one drop for the pool: either a projectile with its fire, or a blow on the spot.
        // The blow opens its hit box after .2 seconds, later than the first check at .1.
        GameObject Drop() =>
            flies
                ? new("Fireball")
                {
                    new GameObject("Fire", active: false).As(out var fire),
                    new AbilityFireballProjectile { Fireball = fire },
                }
                : new("Blow") { new GenericAbility { ActivateHitBoxDelay = .2f } };
    }

    [Fact]
    public void AnAbilityLastsAsLongAsItsEffect()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var burn = Assets.Create<EffectInfo>("burn", static burn => burn.EffectParams = new() { EffectTime = 2 });
        var clouds = Assets.Create<PoolData>("clouds");
        // The reference is set after the pool is made, because each cloud needs the pool itself to
        // go back to.
        clouds.Reference = () => new("Cloud") { new EffectAbility { Pool = clouds } };
        // In the second round the pool may hand out the cloud of the first, which then has to
        // count its time from the beginning again.
        for (var use = 0; use < 2; use++)
        {
            var cloud = Pools.Get<Ability>(clouds);
            cloud.Begin(new SkillCast(player, new(0, Power: 1, AbilityRange: 2, Cooldown: 1, Effect: burn)));

            // The effect takes 2 seconds, so the cloud must be active at 1.9 and over at 2.1.
            game.RunFor(1.9f);
            Assert.True(cloud.IsActive);
            game.RunFor(.2f);
            Assert.False(cloud.IsActive);
        }
    }

    [Fact]
    public void AHigherLevelMayAskForAnotherSkill()
    {
        using var game = new TestGame();
        var skills = PlayerWalkTests.Place(game).Skills;
        var (rain, popper) = (Lessons.KettleRain, Lessons.PartyPopper);
        // The second level of the rain now also asks for the popper at level 2, while the first
        // level stays as it was.
        rain.Levels = [rain.Levels[0], rain.Levels[1] with { Requirements = [new(popper, 2)] }];
        Currencies.Gems.Value = 1000;

        Assert.True(skills.Upgrade(rain));
        Assert.True(skills.Upgrade(popper));
        // There are gems enough, but the popper is only at level 1. Once it has reached 2, the
        // same call succeeds.
        Assert.False(skills.Upgrade(rain));
        Assert.True(skills.Upgrade(popper));
        Assert.True(skills.Upgrade(rain));
        Assert.True(rain.IsOpen);
    }

    [Fact]
    public void AnAbilityMayBeginLaterAndGoWithThePlayer()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        (Lessons.EchoStomp.CastDelay, Lessons.EchoStomp.InLocalSpace) = (.5f, true);
        Learn(player.Skills, "echo_stomp");

        Assert.True(player.Skills.Use(player.Skills.Slots[0]));
        // The delay is .5 seconds: at .4 there is no wave yet, and at .6 there is one.
        game.RunFor(.4f);
        Assert.Null(game.Game.Scenes.Find<AreaSpell>());
        game.RunFor(.2f);
        // The wave has already begun, so it has to come along when the player is suddenly
        // somewhere else.
        player.Warp(new(50, 0, 50));
        var wave = game.Game.Scenes.Find<AreaSpell>()!.Transform;
        Assert.Equal(0, Vectors.FlatDistance(player.Transform.Position, wave.Position), .01f);
    }

    [Fact]
    public void ADashWarmsTheDrill()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        game.RunFor(.5f);
        Learn(player.Skills, "drill_dash");
        var mining = player.Attack.Mining;
        var usual = mining.TotalMiningSpeed;

        Assert.True(player.Skills.Use(player.Skills.Slots[0]));
        // The bonus counts from the very moment of use, before any frame has passed.
        Assert.Equal(usual + .3f, mining.TotalMiningSpeed, .001f);
        // After 4.1 seconds it must be gone, and the speed exactly as it was before the dash.
        game.RunFor(4.1f);
        Assert.Equal(usual, mining.TotalMiningSpeed, .001f);
    }

    [Fact]
    public void ASkillThatIsNoLongerTaughtIsPaidForOnce()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        Learn(player.Skills, "party_popper");
        Lessons.All.Retired = [Lessons.PartyPopper];
        // Learn has filled the purse with 10,000 gems. It is emptied so that the 10 below can be
        // seen as the refund.
        Currencies.Gems.Value = 0;

        game.RunFor(6);
        Assert.Equal((10, false), (Currencies.Gems.Value, Lessons.PartyPopper.IsUnlocked));
        // A second component looks through the same progress again, as at another start of the
        // game, and must find nothing left to pay for.
        player.GameObject.Add(new RetiredSkills { Collection = Lessons.All, Gems = Currencies.Gems });
        game.RunFor(6);
        Assert.Equal(10, Currencies.Gems.Value);
    }

    [Fact]
    public void APlayerWhoIsPutElsewhereDashesNoFurther()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        Learn(player.Skills, "drill_dash");
        Assert.True(player.Skills.Use(player.Skills.Slots[0]));
        // The dash is still going on when the player is moved.
        game.RunFor(.1f);

        player.Warp(new(100, 0, 100));
        game.RunFor(1);
        // What is left of the dash may not carry him on from the new place, and it must give the
        // controls back.
        Assert.InRange(Vectors.FlatDistance(player.Transform.Position, new(100, 0, 100)), 0, .5f);
        Assert.False(player.Control.IsLocked);
    }

    [Theory]
    [InlineData("party_popper")]
    [InlineData("echo_stomp")]
    [InlineData("drill_dash")]
    [InlineData("broom_storm")]
    public void RocksBreak(string id)
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var place = player.Transform.Position + player.Transform.Forward * 3;
        var rock = game.Add(TestRock.At(place.X, place.Z)).Need<TestRock>();
        Learn(player.Skills, id);

        Assert.True(player.Skills.Use(player.Skills.Slots[0]));
        // The dash, the stomp and the others need different times to reach the rock, so the test
        // waits for the first hit and doesn't check at a fixed moment.
        game.WaitFor(() => rock.Hits.Count > 0, limit: 5);
    }

    [Theory]
    [InlineData(ToolType.Pickaxe)]
    [InlineData(ToolType.Weapon)]
    public void ASkillIsAsStrongAsItsToolWhicheverIsInTheHand(ToolType hand)
    {
        using var game = new TestGame();
        var player = Wardrobe.Place(game);
        player.Wear(game, "foreclosure", "last_word");
        // The hand holds one of the two tools, so in each row one of the two strikes below is made
        // with the tool that isn't in it.
        player.Inventory.HandSwitch.CurrentToolType = hand;
        var cast = new SkillCast(player, new PlayerAbilityLevel(0, Power: 2, 5, 1));
        var enemy = AddEnemy(game, player).Need<LegacyHealth>();
        var place = player.Transform.Position;
        var rock = game.Add(TestRock.At(place.X, place.Z + 3)).Need<TestRock>();
        game.Step();

        cast.StrikeEnemies(place, 5, power: 2);
        cast.StrikeRocks(place, 5);

        // The weapon strikes with 70 and the pickaxe with 12, each doubled by a power of 2: the
        // enemy keeps 860 of its 1000 and the rock takes 24, whatever the hand holds. Single also
        // proves that the rock is struck once.
        Assert.Equal((1000 - 2 * 70, 2 * 12), (enemy.CurrentValue, rock.Hits.Single()));
        Assert.Equal(70, EffectsHandler.Strength);
    }

    [Fact]
    public void KeysOfABeltRestWhileAScreenOrAnotherProgramHasTheKeys()
    {
        using var game = new TestGame();
        var skills = EnterCave(game);
        Learn(skills, "kettle_rain");
        game.RunFor(.5f);

        InputState.Current.IsChoosing = true;
        Assert.False(Casts());
        InputState.Current.IsChoosing = false;
        // The window is left between pressing and releasing. The key that comes up afterwards must
        // not cast.
        Assert.False(Casts(leavesWindow: true));
        game.Game.Focus(true);
        Assert.True(Casts());

        // Presses and releases the first key and tells whether the skill was cast, which shows in
        // the rest it then needs. That rest would make a later call true as well, so the call that
        // casts has to be the last.
        bool Casts(bool leavesWindow = false)
        {
            InputState.Current.Press(Key.Digit1);
            game.Step();
            if (leavesWindow)
                game.Game.Focus(false);
            InputState.Current.Release(Key.Digit1);
            game.RunFor(.2f);
            return skills.GetRest(Lessons.KettleRain) > 0;
        }
    }

    [Fact]
    public void KeysOfABeltMayOverlap()
    {
        using var game = new TestGame();
        var skills = EnterCave(game);
        Learn(skills, "hornet_lamps");
        skills.Put(Lessons.KettleRain, skills.Slots[1]);
        game.RunFor(.5f);

        InputState.Current.Press(Key.Digit1);
        game.Step();
        InputState.Current.Press(Key.Digit2);
        game.Step();
        // Letting go of the first key casts the lamps, although the second key is still down. The
        // rain waits for its own key.
        InputState.Current.Release(Key.Digit1);
        game.Step();
        Assert.True(skills.GetRest(Lessons.HornetLamps) > 0);
        Assert.True(skills.IsReady(Lessons.KettleRain));

        InputState.Current.Release(Key.Digit2);
        game.Step();
        Assert.True(skills.GetRest(Lessons.KettleRain) > 0);
    }

    [Fact]
    public void AKeyThatComesALittleTooEarlyCounts()
    {
        using var game = new TestGame();
        var player = BeginInCave(game);

        // The refused press has to come first, as the one that counts leaves a rest which both
        // calls would see.
        Assert.False(Asks(secondsTooEarly: 1));
        Assert.True(Asks(secondsTooEarly: .15f));

        // The key goes down and up while the player is stunned, and the stun ends the given time
        // later. A press is remembered for .15 seconds but forgotten after a whole one.
        bool Asks(float secondsTooEarly)
        {
            player.Control.Lock("stun");
            InputState.Current.Press(Key.Digit1);
            game.Step();
            InputState.Current.Release(Key.Digit1);
            game.RunFor(secondsTooEarly);
            player.Control.Unlock("stun");
            game.RunFor(.1f);
            return player.Skills.GetRest(Lessons.PartyPopper) > 0;
        }
    }

    [Fact]
    public void AHeldKeyShowsWhereItWillWork()
    {
        using var game = new TestGame();
        var player = BeginInCave(game);
        var aim = player.GetInChildren<SkillAim>()!;

        InputState.Current.Press(Key.Digit1);
        // However long the key is held, it only aims. The skill stays ready until the key is
        // released.
        game.RunFor(1);
        Assert.True(aim.IsShown);
        Assert.True(player.Skills.IsReady(Lessons.PartyPopper));

        InputState.Current.Release(Key.Digit1);
        game.WaitFor(() => !player.Skills.IsReady(Lessons.PartyPopper), limit: 1);
        var barrel = game.Game.Scenes.Find<DynamiteThrowAbility>()!;
        game.WaitFor(() => barrel.Mark.Active, limit: 3);
        // The barrel's mark has to lie where the aim was shown and be just as wide, or the player
        // would have been misled.
        Assert.Equal(0, Vectors.FlatDistance(aim.Area.Middle, barrel.Mark.Transform.Position), .1f);
        Assert.Equal(aim.Area.Radius, barrel.Mark.Transform.Scale.X, .01f);
        Assert.False(aim.IsShown);
    }

    [Fact]
    public void ThePointerMayLeaveTheButtonWhileItAims()
    {
        using var game = new TestGame();
        var player = BeginInCave(game);
        var aim = player.GetInChildren<SkillAim>()!;
        var input = InputState.Current;
        var button = UISkillSlotManager.Instance!.Buttons[0].Rect;

        input.MoveMouse(button.Middle);
        input.Press(MouseButton.Left);
        game.RunFor(.2f);
        // Two widths to the left, the pointer is well off the button, and the aim must stay.
        input.MoveMouse(button.Middle - new Vector2(button.Width * 2, 0));
        game.RunFor(.2f);
        Assert.True(aim.IsShown);

        // The player turns to another window.
        input.CancelTouch(InputState.MouseFinger);
        game.RunFor(.2f);
        // A touch that is cancelled gives up the skill and must not cast it.
        Assert.True(player.Skills.IsReady(Lessons.PartyPopper));
        input.Release(MouseButton.Left);

        input.MoveMouse(button.Middle);
        input.Press(MouseButton.Left);
        game.RunFor(.2f);
        input.MoveMouse(button.Middle - new Vector2(button.Width * 2, 0));
        game.RunFor(.2f);
        // Here the pointer is released outside the button, and unlike the cancelling above this
        // does cast.
        input.Release(MouseButton.Left);
        game.WaitFor(() => !player.Skills.IsReady(Lessons.PartyPopper), limit: 1);
    }

    [Fact]
    public void APlayerWhoLacksGemsIsToldWhereThereAreMore()
    {
        using var game = new TestGame();
        // The first lesson costs nothing. It is taken here so that the popper has its price of 25,
        // which the player can't pay.
        PlayerWalkTests.Place(game).Skills.Upgrade(Lessons.KettleRain);
        var window = game.Add(new Lender());
        // The screen isn't shown yet, so the tree has to be looked for among inactive objects too.
        var tree = game.Add(Lessons.Screen()).GetInChildren<SkillTree>(inactive: true)!;
        ScreenStates.Skills.ChangeAndRegister();
        game.RunFor(.6f);

        tree.Page.Wish(new SkillWish.Raise("party_popper"));
        Assert.Equal(25, window.Asked);
    }

    /// <summary>
    /// Stands where the game would show its window for missing gems and keeps the price it was last
    /// asked for.
    /// </summary>
    private sealed class Lender : Component, INoCurrencyPopup
    {
        public int Asked { get; private set; }

        public void Show(CurrencyNode currency, int price) => Asked = price;
    }

    [Fact]
    public void ASkillIsCarriedToItsPlaceOnTheBelt()
    {
        using var game = new TestGame();
        var skills = PlayerWalkTests.Place(game).Skills;
        Learn(skills, "kettle_rain");
        game.Add(Lessons.Screen());
        ScreenStates.Skills.ChangeAndRegister();
        game.RunFor(.6f);

        // Dropped beside the belt, the skill must stay where it hangs.
        Carry(place: null);
        Assert.Equal(Lessons.KettleRain, skills.Slots[0].Skill);
        Carry(place: 1);
        Assert.Null(skills.Slots[0].Skill);
        Assert.Equal(Lessons.KettleRain, skills.Slots[1].Skill);

        // Carries the skill by touch. The first move takes it into a corner, away from the belt,
        // so that the dragging has begun before the places are looked up. They are sorted from
        // left to right, and its own place isn't among them: with the skill on slot 0, place 1 is
        // therefore free[0].
        void Carry(int? place)
        {
            InputState.Current.BeginTouch(1, game.Game.Scenes.Find<DragSource>()!.Rect.Middle);
            game.Step();
            InputState.Current.MoveTouch(1, new Vector2(5, 5));
            game.RunFor(.2f);
            var free = game.Game.Scenes.FindAll<DropPlace>().OrderBy(static place => place.Rect.Middle.X).ToList();
            // A skill can't be dropped where it hangs already.
            if (place is { } number)
                InputState.Current.MoveTouch(1, free[number - 1].Rect.Middle);
            game.Step();
            InputState.Current.EndTouch(1);
            game.RunFor(.1f);
        }
    }

    /// <summary>
    /// Sets up an enemy straight ahead of the player, 3 away unless told otherwise. Its health of
    /// 1000 is the number that the tests compare with.
    /// </summary>
    private static GameObject AddEnemy(TestGame game, PlayerFacade player, float ahead = 3) =>
        game.Add(
            new GameObject("Enemy", layer: 15, at: player.Transform.Position + player.Transform.Forward * ahead)
            {
                new CapsuleCollider
                {
                    Radius = .6f,
                    Height = 2,
                    Centre = new(0, 1, 0),
                },
                new LegacyHealth { InitHealth = 1000 },
                new EffectsHandler(),
            }
        );

    /// <summary>
    /// Loading isn't enough: the keys of the belt rest while a screen has them. The second wait
    /// therefore lasts until nothing is being chosen and the game itself is on screen.
    /// </summary>
    private static PlayerSkillsManager EnterCave(TestGame game)
    {
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(static () => CaveTrigger.IsPlayerInCave && !CaveLoader.IsLoading);
        game.WaitFor(static () => !InputState.Current.IsChoosing && ScreenStates.Gameplay.IsActive);
        return PlayerFacade.Instance!.Skills;
    }

    [Fact]
    public void TheBeltStaysInTheCave()
    {
        using var game = new TestGame();
        BeginInCave(game);
        // The button is taken while the player is in the cave and kept, so that the same one can
        // be checked after he has left.
        var button = UISkillSlotManager.Instance!.Buttons[0].GameObject;
        Assert.True(button.IsActive);

        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(static () => !CaveTrigger.IsPlayerInCave);
        Assert.False(button.IsActive);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1280, 800)]
    [InlineData(960, 720)]
    public void AFullBeltDoesNotCoverAPlayerWhoFightsInFrontOfABoss(int width, int height)
    {
        using var game = new TestGame();
        // The size is set before the belt is built and measured.
        Display.Current.Pixels = new(width, height);
        game.Add(new UiAnimStateMachine { InitState = ScreenStates.Gameplay });
        game.Add(SkillButtons.Build(places: 4, out var buttons));
        buttons[0].GameObject.Parent!.Add(new UISkillSlotManager { Buttons = buttons });
        var player = PlayerWalkTests.Place(game);
        Currencies.Gems.Value = 10_000;
        // The last place has to be bought before all the skills are learned, so that the belt is
        // as full as it can be.
        player.Skills.Buy(player.Skills.Slots[^1]);
        SkillCheats.Learn();
        var camera = new Camera();
        game.Add(new GameObject("Camera") { camera, new CameraRig() });
        var view = new BossView(priority: 20, distance: 30, pitch: 47, middle: .38f);
        game.Add(new GameObject("Boss", at: player.Transform.Position + new Vector3(-4, 0, 34)) { view });

        view.Show(player.Transform);
        game.RunFor(3);

        // The viewport counts from the bottom and the belt from the top, so the height is turned
        // round: .4 on a screen of 720 becomes 432. The feet must lie below the middle of the
        // screen and above the head of the belt.
        var feet = (1 - camera.ToViewport(player.Transform.Position).Y) * height;
        Assert.InRange(feet, height / 2, UISkillSlotManager.Instance!.Head);
    }

    /// <summary>Begins in a cave, with a skill on the belt that has to be aimed.</summary>
    private static PlayerFacade BeginInCave(TestGame game)
    {
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(static () => CaveTrigger.IsPlayerInCave && !CaveLoader.IsLoading);
        game.WaitFor(static () => !InputState.Current.IsChoosing && ScreenStates.Gameplay.IsActive);
        var player = PlayerFacade.Instance!;
        Learn(player.Skills, "party_popper");
        game.RunFor(.5f);
        return player;
    }

    /// <summary>
    /// Teaches a skill without paying or asking for requirements, by writing level 1 into the saved
    /// progress. It also leaves 10,000 gems, so a test that counts gems has to set them afterwards.
    /// </summary>
    private static void Learn(PlayerSkillsManager skills, string id)
    {
        Currencies.Gems.Value = 10_000;
        var skill = skills.Collection.Find(id)!;
        // Goes back from the skill through each Requirement to the first one, so that no learned
        // skill lacks what it is built on.
        for (PlayerUpgradableSkill? before = skill; before is not null; before = before.Requirement)
        {
            var learned = before;
            DataSaveManager.Instance.GetProperty($"skills_{learned.Id}", new PlayerSkillData()).Value = new()
            {
                IsUnlocked = true,
                Level = 1,
            };
        }
        skills.Put(skill, skills.Slots[0]);
    }
}
