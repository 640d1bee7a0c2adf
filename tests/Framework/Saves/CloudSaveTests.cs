/*
 * Checks that progress survives when several devices of one player share a cloud that may be slow,
 * silent, damaged or out of date. A Run is one launch of the game: its constructor sets the
 * device's own folder and the common cloud folder below _root, starts the services and gives the
 * cloud a second to be compared with the device. Disposing it quits properly, while Kill leaves
 * out the quitting. The order of the using blocks in a test is therefore the order in which the
 * devices write.
 */
using Device;
using Orlith;
using Orlith.CloudSave;
using Orlith.GameServices;
using Orlith.Serialization;

namespace Velmora.Tests;

/// <summary>Plays with several devices of one player on one cloud, with everything that can go wrong.</summary>
public sealed class CloudSaveTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so the random name keeps the files of one
    /// case out of the next.
    /// </summary>
    private readonly string _root = Path.Combine(Path.GetTempPath(), $"cloud-{Guid.NewGuid():N}");

    public void Dispose()
    {
        if (Directory.Exists(_root))
            Directory.Delete(_root, recursive: true);
    }

    /// <summary>A run of the game on one of the devices.</summary>
    private sealed class Run : IDisposable
    {
        private readonly Game _game = new() { LogErrors = false };

        public Run(
            CloudSaveTests tests,
            string device,
            CloudTrouble? trouble = null,
            SaveMergeSource? answer = null,
            bool countsLaunches = false
        )
        {
            ReflectionUtility.Register(typeof(DataSaveManager).Assembly);
            ReflectionUtility.Register(typeof(Hen).Assembly);
            _game.Log.Written += line => Lines.Add(line.Text);
            // Devices differ by folder only. The cloud folder below is common to them, which lets
            // one run find what another has written.
            Application.Folders = ApplicationFolders.Under(Path.Combine(tests._root, device));
            Handset.Current.SavedGames.Folder = Path.Combine(tests._root, "cloud");
            Handset.Current.SavedGames.Trouble = trouble ?? new CloudTrouble();
            Core.UseConfig(new Config());
            Core.UseServices(
                typeof(IMonoBehaviourHostService),
                typeof(AndroidGameServicesService),
                typeof(AndroidCloudSaveService)
            );
            Core.Initialize();
            // Set before the cloud is attached, so that a question raised by the comparison is
            // recorded and answered at once.
            Saves.MergeResolver = (context, resolve) =>
            {
                Questions.Add((context.ReadCloudInt("level", 0), context.ReadLocalInt("level", 0)));
                resolve(answer ?? SaveMergeSource.Cloud);
            };
            Assert.True(_game.RunUntil(() => Core.IsInitialized, 5));
            // What is written while IsStarting is set belongs to the start and not to the player's
            // progress. The launch counter is therefore raised before the flag is reset; otherwise
            // a mere launch would look like play and could lead to a question.
            Saves.CloudSave.IsStarting = true;
            if (countsLaunches)
                Saves.GetProperty("launches", 0).Value++;
            Saves.CloudSave.Use(Core.GetService<ICloudSaveService>()!);
            // The result is not checked, because a silent or slow cloud is not done within the
            // second and the run has to go on without it.
            _game.RunUntil(() => Saves.Reconciled.IsCompleted, 1);
            Saves.CloudSave.IsStarting = false;
        }

        public List<string> Lines { get; } = [];
        public List<(int Cloud, int Device)> Questions { get; } = [];
        public DataSaveManager Saves => DataSaveManager.Instance;
        public Game Game => _game;

        public int Level
        {
            get => Saves.GetProperty("level", 0).Value;
            set => Saves.GetProperty("level", 0).Value = value;
        }

        /// <summary>Ends the process at once. Only what is on the disk stays.</summary>
        public void Kill()
        {
            // Preferences reach the disk, but Quit is left out, so nothing that hangs on quitting
            // takes place.
            Preferences.Save();
            _game.Dispose();
        }

        public void Dispose()
        {
            _game.Quit();
            _game.Dispose();
        }
    }

    public sealed class Hen
    {
        public string Name { get; set; } = "";
        public List<int> Eggs { get; set; } = [];
    }

    [Fact]
    public void ANewDeviceGetsEverythingFromTheCloud()
    {
        using (var first = new Run(this, "phone"))
        {
            first.Level = 7;
            var hen = first.Saves.GetProperty("hen", new Hen());
            hen.Value = new Hen { Name = "Berta", Eggs = [3, 300, 70000] };
            first.Saves.GetProperty("names", new List<string>()).Value = ["Wilma"];
            first.Saves.GetDateTimeProperty("born").Value = new DateTime(2031, 3, 7, 14, 5, 9, DateTimeKind.Utc);
        }

        using var second = new Run(this, "tablet", countsLaunches: true);
        Assert.Equal(7, second.Level);
        Assert.Equal([3, 300, 70000], second.Saves.GetProperty("hen", new Hen()).Value.Eggs);
        Assert.Equal(["Wilma"], second.Saves.GetProperty("names", new List<string>()).Value);
        Assert.Equal(2031, second.Saves.GetDateTimeProperty("born").Value.Year);
        Assert.Empty(second.Questions);
    }

    [Theory]
    [InlineData(SaveMergeSource.Cloud, 20)]
    [InlineData(SaveMergeSource.Local, 5)]
    public void ThePlayerChoosesWhenBothSidesHaveGoneOn(SaveMergeSource answer, int expected)
    {
        using (var phone = new Run(this, "phone"))
            phone.Level = 3;
        // The 5 stays on the phone as its requests time out, while the tablet goes on from 3 to
        // 20. Both sides have then left the common 3, which is why a question is due.
        using (var offline = new Run(this, "phone", new CloudTrouble { Status = RequestStatus.TimeoutError }))
            offline.Level = 5;
        using (var tablet = new Run(this, "tablet"))
            tablet.Level = 20;

        using (var phone = new Run(this, "phone", answer: answer))
        {
            Assert.Equal((20, 5), Assert.Single(phone.Questions));
            Assert.Equal(expected, phone.Level);
        }
        // With Local the phone's 5 must have gone up to the cloud, so the tablet gives up its own
        // 20 without a question.
        using var next = new Run(this, "tablet");
        Assert.Equal(expected, next.Level);
        Assert.Empty(next.Questions);
    }

    /// <summary>
    /// The hat exists only on the phone and the boat only on the tablet. A merge key by key would
    /// end with both, but the expected pairs are 0 and 1 or 1 and 0.
    /// </summary>
    [Theory]
    [InlineData(SaveMergeSource.Cloud, false, 0, 1)]
    [InlineData(SaveMergeSource.Cloud, true, 0, 1)]
    [InlineData(SaveMergeSource.Local, false, 1, 0)]
    [InlineData(SaveMergeSource.Local, true, 1, 0)]
    public void TheChosenSideGoesOnWholeWithoutAnythingOfTheOther(
        SaveMergeSource answer,
        bool isKilled,
        int hats,
        int boats
    )
    {
        using (var phone = new Run(this, "phone"))
            phone.Level = 3;
        using (var offline = new Run(this, "phone", new CloudTrouble { Status = RequestStatus.TimeoutError }))
        {
            offline.Saves.GetProperty("hats", 0).Value = 1;
            if (isKilled)
                offline.Kill();
        }
        using (var tablet = new Run(this, "tablet"))
            tablet.Saves.GetProperty("boats", 0).Value = 1;

        using (var phone = new Run(this, "phone", answer: answer))
        {
            Assert.Single(phone.Questions);
            Assert.Equal(hats, phone.Saves.GetProperty("hats", 0).Value);
        }

        foreach (var device in (string[])["phone", "tablet"])
        {
            using var run = new Run(this, device);
            Assert.Empty(run.Questions);
            Assert.Equal(3, run.Level);
            Assert.Equal(hats, run.Saves.GetProperty("hats", 0).Value);
            Assert.Equal(boats, run.Saves.GetProperty("boats", 0).Value);
        }
    }

    [Fact]
    public void ACloudThatComesInAMatchWaitsForTheEndOfTheLastOne()
    {
        using (var tablet = new Run(this, "tablet"))
            tablet.Level = 20;
        // The cloud needs 2 seconds and the constructor waits for 1, so the level is set and the
        // match begun before the answer is there.
        using var phone = new Run(this, "phone", new CloudTrouble { Delay = 2 });
        phone.Level = 5;
        PlayedValues.Current.Begin(static key => false);
        phone.Game.RunFor(10);
        Assert.Empty(phone.Questions);

        var isNextNear = true;
        // The end of the match alone is not enough: the question also waits until IsGoodMoment
        // says yes.
        phone.Saves.CloudSave.IsGoodMoment = () => !isNextNear;
        PlayedValues.Current.End();
        phone.Game.RunFor(1);
        Assert.Empty(phone.Questions);

        isNextNear = false;
        phone.Game.RunFor(1);
        Assert.Equal((20, 5), Assert.Single(phone.Questions));
        Assert.Equal(20, phone.Level);
    }

    [Fact]
    public void WhatWasPlayedWithoutTheCloudOrKilledGoesOnWithoutAQuestion()
    {
        using (var first = new Run(this, "phone"))
            first.Level = 3;
        using (var offline = new Run(this, "phone", new CloudTrouble { IsSilent = true }))
            offline.Level = 4;
        // The cloud still holds the 3 that the phone itself put there, so only the phone has gone
        // on and its 4 stands.
        using (var online = new Run(this, "phone"))
        {
            Assert.Equal(4, online.Level);
            online.Level = 6;
            online.Kill();
        }

        using var last = new Run(this, "phone");
        Assert.Equal(6, last.Level);
        Assert.Empty(last.Questions);
    }

    [Fact]
    public void WhatTheStartItselfCountsGoesOnFromRunToRun()
    {
        // The counter is raised before the cloud is compared, so taking over the cloud's older
        // count would lose the launch.
        for (var launch = 1; launch <= 3; launch++)
        {
            using var run = new Run(this, "phone", countsLaunches: true);
            Assert.Equal(launch, run.Saves.GetProperty("launches", 0).Value);
            Assert.Empty(run.Questions);
        }
    }

    /// <summary>The second one is the beginning of a saved game.</summary>
    [Theory]
    [InlineData(new byte[] { 1, 2, 3, 250, 7, 7 })]
    [InlineData(new byte[] { 141, 216, 121, 52, 212, 253 })]
    public void RubbishInTheCloudTouchesNothing(byte[] rubbish)
    {
        using (var first = new Run(this, "phone"))
            first.Level = 3;

        // The device's own 3 is kept although the saves don't become ready. Play goes on, and the
        // 4 must still be there in the next run.
        using (var second = new Run(this, "phone", new CloudTrouble { Rubbish = rubbish }))
        {
            Assert.Equal(3, second.Level);
            Assert.False(second.Saves.IsReady);
            Assert.Contains(second.Lines, line => line.Contains("AndroidCloudSaveService"));
            second.Level = 4;
        }
        using var third = new Run(this, "phone");
        Assert.Equal(4, third.Level);
    }

    [Fact]
    public void ADamagedCloudTakesNothingAway()
    {
        foreach (var level in (ReadOnlySpan<int>)[7, 8])
        {
            using var run = new Run(this, "phone");
            run.Level = level;
        }
        // Empties the cloud's files but spares those ending in .previous. The phone has its own 8;
        // the tablet has nothing, so its 8 has to come through the cloud after the phone's run.
        foreach (var file in Directory.GetFiles(Path.Combine(_root, "cloud")))
            if (!file.EndsWith(".previous", StringComparison.Ordinal))
                File.WriteAllText(file, "");

        using (var phone = new Run(this, "phone"))
            Assert.Equal(8, phone.Level);
        using var tablet = new Run(this, "tablet");
        Assert.Equal(8, tablet.Level);
    }

    [Fact]
    public void AVersionThatNeverReachedTheServerGivesWay()
    {
        byte[] lost;
        using (var phone = new Run(this, "phone"))
        {
            phone.Level = 3;
            lost = CloudSaveUtility.CompressCloudCache(new() { ["level"] = BinarySerializer.Serialize(8) });
        }

        // The unsynced version says 8 and the one the phone saved says 3. The higher level does
        // not win here.
        using var tablet = new Run(this, "tablet", new CloudTrouble { UnsyncedVersion = lost });

        Assert.Equal(3, tablet.Level);
        Assert.Contains(tablet.Lines, line => line.Contains("Conflict resolved. Result: True"));
    }

    [Fact]
    public void APlayerWhoOnlyLooksInIsNotAskedAboutTheProgressOfAnotherDevice()
    {
        using (var phone = new Run(this, "phone", countsLaunches: true))
            phone.Level = 3;
        // Sets the same 3 again, counts a launch and saves something while quitting. None of this
        // may count as having gone on, or the tablet's 20 would lead to a question.
        using (var phone = new Run(this, "phone", countsLaunches: true))
        {
            phone.Level = 3;
            phone.Game.Quitting += () => phone.Saves.GetProperty("last words", "").Value = "Bye";
        }
        using (var tablet = new Run(this, "tablet"))
            tablet.Level = 20;

        using var last = new Run(this, "phone", countsLaunches: true);
        Assert.Equal(20, last.Level);
        Assert.Empty(last.Questions);
    }

    [Fact]
    public void ADeviceThatHasWrittenMeanwhileIsNotWrittenOver()
    {
        using (var phone = new Run(this, "phone"))
            phone.Level = 3;
        using (var tablet = new Run(this, "tablet"))
            tablet.Level = 20;

        // This run starts from 20 and stays open while the tablet writes 21. Its flush has to
        // finish, but must notice that the cloud has changed since and keep the 4 from replacing
        // the 21.
        using var late = new Run(this, "phone");
        late.Level = 4;
        using (var tablet = new Run(this, "tablet"))
            tablet.Level = 21;
        Assert.True(late.Game.Finish(late.Saves.FlushAsync(), 60));
        Assert.Contains(late.Lines, line => line.Contains("Another device has written"));
        using var last = new Run(this, "tablet");
        Assert.Equal(21, last.Level);
    }

    /// <summary>
    /// With TimeoutError the cloud can't be reached during the clearing, and the 3 from the first
    /// run must still not come back at the next start.
    /// </summary>
    [Theory]
    [InlineData(RequestStatus.Success)]
    [InlineData(RequestStatus.TimeoutError)]
    public void StartingOverLeavesNothingBehindNotEvenWhatTheSceneStillSaves(RequestStatus cloud)
    {
        using (var before = new Run(this, "phone"))
            before.Level = 3;
        using (var first = new Run(this, "phone", new CloudTrouble { Status = cloud }))
        {
            Assert.True(first.Game.Finish(first.Saves.ClearAllDataAndQuit(), 60));
            // Plays the part of a scene that saves once more after the clearing.
            first.Level = 3;
        }

        using var second = new Run(this, "phone");
        Assert.Equal(0, second.Level);
    }
}
