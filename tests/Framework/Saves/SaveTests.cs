/*
 * Checks what save properties leave in the preferences, both for values saved singly through
 * DataSaveManager and for those gathered in a container under one key. Restart runs two games on
 * the same folders, so the second knows only what the first has stored. Changes made between Begin
 * and End of PlayedValues are dropped again, except for keys named as real. Several container
 * tests read the stored JSON directly to see when and in what form it is written.
 */
namespace Velmora.Tests;

public sealed class SaveTests
{
    public sealed class Hen
    {
        public string Name { get; set; } = "Berta";
        public int Eggs { get; set; }
    }

    /// <summary>Ends a game and starts the next one on the same files.</summary>
    private static void Restart(Action first, Action second)
    {
        // The outer game only provides the folders. The inner games are given them once they are
        // made, and are disposed without a call to Quit.
        using var outer = new TestGame();
        var folders = Application.Folders;
        foreach (var run in (Action[])[first, second])
        {
            using var game = new Game();
            Application.Folders = folders;
            run();
            Assert.Empty(game.Errors);
        }
    }

    [Fact]
    public void EveryKindOfValueIsThereAfterARestart()
    {
        var time = new DateTime(2031, 3, 7, 14, 5, 9, DateTimeKind.Utc);
        Restart(
            () =>
            {
                var saves = DataSaveManager.Instance;
                saves.GetProperty("bool", false).Value = true;
                saves.GetProperty("int", 5).Value = 7;
                saves.GetProperty("float", 0f).Value = 1.5f;
                saves.GetProperty("text", "").Value = "täglich";
                saves.GetDateTimeProperty("time").Value = time;
                var hen = saves.GetProperty("hen", new Hen());
                // Changing the object inside does not go through the property's setter, so Save
                // has to be called.
                hen.Value.Eggs = 3;
                hen.Save();
            },
            () =>
            {
                var saves = DataSaveManager.Instance;
                Assert.True(saves.GetProperty("bool", false).Value);
                // The default 5 differs from the stored 7, so a lost value would show.
                Assert.Equal(7, saves.GetProperty("int", 5).Value);
                Assert.Equal(1.5f, saves.GetProperty("float", 0f).Value);
                Assert.Equal("täglich", saves.GetProperty("text", "").Value);
                Assert.Equal(time, saves.GetDateTimeProperty("time").Value);
                Assert.Equal(
                    ("Berta", 3),
                    (saves.GetProperty("hen", new Hen()).Value.Name, saves.GetProperty("hen", new Hen()).Value.Eggs)
                );
            }
        );
    }

    [Fact]
    public void WhatIsOnlyPlayedLeavesTheProgressAsItWas()
    {
        Restart(
            () =>
            {
                var saves = DataSaveManager.Instance;
                var (coins, tickets) = (saves.GetProperty("coins", 0), saves.GetProperty("tickets", 0));
                var hen = saves.GetProperty("hen", new Hen());
                (coins.Value, tickets.Value, hen.Value.Eggs) = (5, 2, 3);
                hen.Save();

                // Only tickets is named as real, so its 1 lasts, while the 900, the 700, the new
                // level and the deletion of the hen are gone after End.
                PlayedValues.Current.Begin(static key => key == "tickets");
                Assert.Equal((5, 3), (coins.Value, hen.Value.Eggs));
                (coins.Value, tickets.Value, hen.Value.Eggs) = (900, 1, 700);
                hen.Save();
                saves.GetProperty("level", 1).Value = 9;
                saves.DeleteProperty("hen");
                // InEarnest works on the real value: 5 + 10 is stored as 15, while the match goes
                // on seeing 900.
                saves.InEarnest(() => coins.Value += 10);
                Assert.Equal((900, 9), (coins.Value, saves.GetProperty("level", 1).Value));

                PlayedValues.Current.End();
                Assert.Equal((15, 1, 3), (coins.Value, tickets.Value, hen.Value.Eggs));
                // Things that stay at home read as if they had never been saved.
                PlayedValues.Current.Begin(static _ => false, static key => key == "hen");
                Assert.Equal((15, 0), (coins.Value, hen.Value.Eggs));
                // This 0 belongs to the match, so the next game must still find 15.
                coins.Value = 0;
                // The program is killed during the match.
            },
            () =>
            {
                var saves = DataSaveManager.Instance;
                Assert.Equal((15, 1), (saves.GetProperty("coins", 0).Value, saves.GetProperty("tickets", 0).Value));
                Assert.Equal(3, saves.GetProperty("hen", new Hen()).Value.Eggs);
                Assert.False(saves.HasProperty("level"));
            }
        );
    }

    [Fact]
    public void AnUnreadPropertyDoesNotWriteOverWhatIsSaved()
    {
        using var game = new TestGame();
        Preferences.SetInt("level", 8);

        // The value was not read before Save, so the default 1 must not replace the stored 8.
        DataSaveManager.Instance.GetProperty("level", 1).Save();

        Assert.Equal(8, Preferences.GetInt("level"));
    }

    /// <summary>
    /// Too few numbers, a thirteenth month and an empty text give the earliest date and no
    /// exception.
    /// </summary>
    [Theory]
    [InlineData("2025,3,7")]
    [InlineData("2025,13,7,0,0,0")]
    [InlineData("")]
    public void ATimeThatCantBeReadIsInTheYearOne(string stored)
    {
        using var game = new TestGame();
        Preferences.SetString("time", stored);

        Assert.Equal(DateTime.MinValue, DataSaveManager.Instance.GetDateTimeProperty("time").Value);
    }

    [Fact]
    public void ManySmallValuesAreSavedTogetherHoweverOftenTheyChange()
    {
        using var game = new TestGame();
        var context = new SaveContainerContext { DataKey = "cave" };
        var chest = new Marker();
        game.Add(
            new GameObject("Cave")
            {
                context,
                new GameObject("Chest") { chest },
            }
        );
        var isOpened = new BoolSaveContextProperty(chest, "opened");

        isOpened.Value = true;
        game.RunFor(3);
        Assert.DoesNotContain("opened", Preferences.GetString("cave"));
        // The first change has been held back for 3 seconds. Running 1.1 seconds more makes 4.1
        // since that change, but only 1.1 since this one.
        isOpened.Value = true;
        game.RunFor(1.1f);
        // No game time passes after Settle, so the prize has to be in the text at once.
        new IntSaveContextProperty(chest, "prizes").Settle(1);

        Assert.Equal(
            """{"bools":[{"k":"opened","v":true}],"ints":[{"k":"prizes","v":1}],"floats":[],"strings":[]}""",
            Preferences.GetString("cave")
        );
    }

    [Fact]
    public void AValueSavedByItselfMovesIntoTheContainerAndChangesSurviveTheScene()
    {
        using var game = new TestGame();
        var visit = new DateTime(2031, 3, 7, 14, 5, 9, DateTimeKind.Utc);
        DataSaveManager.Instance.GetProperty("opened", false).Value = true;
        DataSaveManager.Instance.GetDateTimeProperty("last_visit").Value = visit;
        var chest = new Marker();
        var cave = new GameObject("Cave")
        {
            new SaveContainerContext { DataKey = "cave" },
            chest,
        };
        game.Add(cave);

        // The container has no such value yet, so it is fetched from the single key, which is then
        // removed.
        Assert.True(new BoolSaveContextProperty(chest, "opened").Value);
        Assert.Equal(visit, new DateTimeSaveContextProperty(chest, "last_visit").Value);
        Assert.False(Preferences.Has("opened") || Preferences.Has("last_visit"));
        new IntSaveContextProperty(chest, "visits").Value = 2;
        // Only one step follows, so the visits can't wait for the delayed save; the end of the
        // container has to write them.
        cave.Destroy();
        game.Step();

        Assert.Contains("""{"k":"visits","v":2}""", Preferences.GetString("cave"));
    }

    [Fact]
    public void WhatLiesAmongThePreferencesInAnotherFormMovesToo()
    {
        using var game = new TestGame();
        // A stored 2 must come out as false. The time below is in ISO form, not a row of numbers
        // separated by commas.
        Preferences.SetInt("opened", 2);
        Preferences.SetString("last_visit", "2031-03-07T14:05:09Z");
        var cave = game.Add(new GlobalSaveContainerContext { DataKey = "cave" });

        Assert.False(new BoolSaveContextProperty(cave, "opened").Value);
        Assert.Equal(
            new DateTime(2031, 3, 7, 14, 5, 9, DateTimeKind.Utc),
            new DateTimeSaveContextProperty(cave, "last_visit").Value
        );
    }

    [Fact]
    public void ARecordThatLacksPartsKeepsTheRest()
    {
        using var game = new TestGame();
        // The null and the entry without a key are dropped, the null list takes new values like an
        // empty one, and the bridge is kept.
        Preferences.SetString("cave", """{"bools":[null,{"v":true},{"k":"bridge","v":true}],"ints":null}""");
        var cave = game.Add(new GlobalSaveContainerContext { DataKey = "cave" });

        Assert.True(new BoolSaveContextProperty(cave, "bridge").Value);
        _ = new IntSaveContextProperty(cave, "chests") { Value = 3 };
        cave.Save();

        Assert.Contains(
            """{"bools":[{"k":"bridge","v":true}],"ints":[{"k":"chests","v":3}]""",
            Preferences.GetString("cave")
        );
    }

    /// <summary>
    /// Has no behaviour of its own; it gives a property a place in the scene from which to reach
    /// the container.
    /// </summary>
    private sealed class Marker : Component;
}
