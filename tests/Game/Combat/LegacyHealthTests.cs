namespace Torvik.Combat.Tests;

public sealed class LegacyHealthTests
{
    [Fact]
    public void EveryChangeIsToldAndMoreThanFullIsCutOff()
    {
        using var game = new TestGame();
        var health = game.Add(new LegacyHealth { InitHealth = 100 });
        List<string> heard = [];
        health.HealthChangedWithAmount += delta => heard.Add($"{delta:+0;-0}={health.CurrentValue}");
        health.Died += _ => heard.Add("died");
        health.Revived += () => heard.Add("revived");

        health.Add(-10);
        health.Add(50);
        health.Add(-120);
        health.Add(-5);
        health.Add(25);
        health.Add(5);

        Assert.Equal(
            ["-10=90", "+50=100", "-120=-20", "died", "-5=-25", "died", "+25=0", "died", "revived", "+5=5"],
            heard
        );
    }

    [Theory]
    [InlineData(10, 3, false, false, 10, 7)]
    [InlineData(4, 3, false, false, 4, 1)]
    [InlineData(10, 3, true, false, 15, 10)]
    [InlineData(10, 3, false, true, 0, 1)]
    public void AHitGoesThroughBlockArmourAndCriticalFactor(
        int amount,
        int armour,
        bool isCritical,
        bool isBlocked,
        int withoutReduction,
        int dealt
    )
    {
        using var game = new TestGame();
        var health = game.Add(new LegacyHealth { HitReduction = armour });
        health.SetBlockChance(isBlocked ? 1 : 0);

        var result = health.OnHit(new HitInfo { Amount = amount, IsCritical = isCritical });

        Assert.Equal((withoutReduction, dealt), (result.DamageWithoutReduction, result.DamageDealt));
        Assert.Equal((isBlocked, isCritical), (result.WasBlocked, result.WasCritical));
        Assert.Equal(100 - dealt, health.CurrentValue);
    }

    [Fact]
    public void WhatABeatenBossHasLeftInTheAirHurtsNobody()
    {
        using var game = new TestGame();
        var health = game.Add(new LegacyHealth());
        var boss = game.Add(new GameObject("Boss") { new LegacyHealth(), new Introduced() });
        var bottle = new HitInfo
        {
            Amount = 10,
            Source = game.Add(new GameObject("Bottle")),
            Thrower = boss,
        };

        health.OnHit(bottle);
        boss.Need<LegacyHealth>().Kill();
        health.OnHit(bottle);

        Assert.Equal(90, health.CurrentValue);
    }

    private sealed class Introduced : Component, IBossIntro
    {
        public bool IsCutsceneDone => true;
    }

    [Theory]
    [InlineData(.6f, .3f, 90)]
    [InlineData(.6f, .7f, 80)]
    [InlineData(0, .3f, 80)]
    public void OneMistakeIsPaidForOnceByBlowsWithMercy(float mercy, float seconds, int left)
    {
        using var game = new TestGame();
        var health = game.Add(new LegacyHealth());
        var blow = new HitInfo { Amount = 10, Mercy = mercy };

        health.OnHit(blow);
        game.RunFor(seconds);
        health.OnHit(blow);

        Assert.Equal(left, health.CurrentValue);
    }

    [Fact]
    public void TheInvincibleAreHitButLoseNothing()
    {
        using var game = new TestGame();
        var health = game.Add(new LegacyHealth());
        health.SetInvincibility(true);

        var result = health.OnHit(new HitInfo { Amount = 50 });

        Assert.Equal((true, 0, 100), (result.WasInvincible, result.DamageDealt, health.CurrentValue));
    }

    [Fact]
    public void HealingByPartsEndsWithTheFullHealth()
    {
        using var game = new TestGame();
        var health = game.Add(new LegacyHealth());
        var fullHeals = 0;
        health.FullyHealed += () => fullHeals++;

        health.SetPercent(.6f);
        health.HealPercent(10);
        Assert.Equal((70, 0), (health.CurrentValue, fullHeals));

        health.HealPercent(50);
        Assert.Equal((100, 1), (health.CurrentValue, fullHeals));

        health.SetMaxHealth(80);
        Assert.Equal("80/80", health.DisplayValue);
    }

    [Fact]
    public void WhoHidesIsFoundAgainLaterAndAtOnceWhenSwitchedOff()
    {
        using var game = new TestGame();
        var health = game.Add(new LegacyHealth());

        health.MakeUndetectableForWhile(2);
        game.RunFor(1.9f);
        Assert.False(health.IsDetectable);
        game.RunFor(.2f);
        Assert.True(health.IsDetectable);

        health.MakeUndetectableForWhile(2);
        health.GameObject.Active = false;
        Assert.True(health.IsDetectable);

        health.Kill();
        Assert.False(health.IsDetectable);
    }

    public static TheoryData<HitResult, string, float> Texts =>
        new()
        {
            {
                new HitResult { WasBlocked = true, WasInvincible = true },
                "Blocked!",
                1
            },
            {
                new HitResult { WasInvincible = true },
                "Invincible!",
                1
            },
            { new HitResult(), "0", 1.5f },
            {
                new HitResult { DamageDealt = 37, WasCritical = true },
                "-37!",
                2
            },
            {
                new HitResult { DamageDealt = -12 },
                "+12",
                2
            },
        };

    [Theory]
    [MemberData(nameof(Texts))]
    public void NumbersSayWhatAHitDid(HitResult result, string text, float scale)
    {
        using var game = new TestGame();

        var shown = DamageText.Of(result, new DamageTextLook());

        Assert.Equal((text, scale), (shown.Text, shown.Scale));
    }

    [Fact]
    public void ASpawnerCanSetUpACharacterBeforeItWakes()
    {
        using var game = new TestGame();
        var health = new LegacyHealth();
        var sleeper = game.Add(new GameObject("Sleeper", active: false) { health });

        health.Setup(300, 120, level: 4);
        sleeper.Active = true;

        Assert.Equal("120/300", health.DisplayValue);
    }
}
