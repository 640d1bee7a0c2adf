/*
 * Checks what the engine learns from the machine it runs on: locale, id, battery, sharing,
 * folders, preferences and quality. xUnit makes a new instance for every test case, so each starts
 * with a TestGame that Dispose ends. Application, Machine and Preferences are static and answer
 * for the current game. Tests that need another game therefore open it in a using block, and set
 * its identity or folders before they read anything that depends on them.
 */
namespace Engine.Tests;

public sealed class MachineTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The encoding after the dot and the modifier after @ are dropped, and C, POSIX and null fall
    /// back to English. A script decides the kind of Chinese before the region does: zh_HK is
    /// traditional and zh-Hans-HK simplified, yet both give the code zh-HK.
    /// </summary>
    [Theory]
    [InlineData("de_AT.UTF-8", "de-AT", "German")]
    [InlineData("pt-BR", "pt-BR", "Portuguese")]
    [InlineData("zh-Hant-TW", "zh-TW", "ChineseTraditional")]
    [InlineData("zh_HK", "zh-HK", "ChineseTraditional")]
    [InlineData("zh-Hans-HK", "zh-HK", "ChineseSimplified")]
    [InlineData("zh_CN.GB18030", "zh-CN", "ChineseSimplified")]
    [InlineData("nb_NO@euro", "nb-NO", "Norwegian")]
    [InlineData("fil", "fil", "")]
    [InlineData("C.UTF-8", "en", "English")]
    [InlineData("POSIX", "en", "English")]
    [InlineData(null, "en", "English")]
    public void TheLocaleIsReadFromWhatSystemsWrite(string? text, string code, string language)
    {
        var locale = UserLocale.Parse(text);
        Assert.Equal((code, language), (locale.Code, locale.LanguageName));
    }

    [Fact]
    public void TheIdOutlivesTheGameAndItsPreferences()
    {
        var folders = Application.Folders;
        var id = Machine.Id;
        // The id must survive this, so it can't depend on an entry that DeleteAll removes.
        Preferences.DeleteAll();
        using (new TestGame())
        {
            Assert.NotEqual(id, Machine.Id);
        }
        using (new Game())
        {
            // The folders are handed over before the id is read. They are all this game shares
            // with the first, so the equal id must come from them.
            Application.Folders = folders;
            Assert.Equal(id, Machine.Id);
        }
        Assert.True(Guid.TryParse(id, out _));
    }

    [Theory]
    [InlineData("Discharging", "System", .4f)]
    [InlineData("Charging", "System", 1)]
    [InlineData("Discharging", "Device", 1)]
    public void OnlyItsOwnBatteryCanRunLow(string status, string scope, float expected)
    {
        var folder = Path.Combine(Application.Folders.Temporary, "power");
        // Nothing has created the folder yet, and a machine without one counts as full.
        Assert.Equal(1, Battery.OfLinux(folder));
        Add("AC", ("type", "Mains"));
        // The line break after 40 is part of the text and must not disturb the number: 40 percent
        // becomes .4. A battery that charges, or one whose scope is Device, gives 1 whatever its
        // capacity.
        Add("BAT0", ("type", "Battery"), ("status", status), ("scope", scope), ("capacity", "40\n"));

        Assert.Equal(expected, Battery.OfLinux(folder));

        void Add(string supply, params (string Name, string Text)[] facts)
        {
            var place = Directory.CreateDirectory(Path.Combine(folder, supply)).FullName;
            foreach (var (name, text) in facts)
                File.WriteAllText(Path.Combine(place, name), text);
        }
    }

    [Fact]
    public void AFileIsSharedByItsFolderAndATextByMail()
    {
        var shell = new RecordingShell();
        Application.Shell = shell;
        var file = Path.Combine(Application.Folders.Temporary, "log.txt");
        // The file doesn't exist yet. The refusal must also leave the shell alone, as the list
        // below holds just the two later targets.
        Assert.False(Sharing.ShareFile(file));
        File.WriteAllText(file, "");

        Assert.True(Sharing.ShareFile(file));
        Assert.True(Sharing.ShareText("Log & more", "a=b?"));
        // A file opens its folder, not itself. In the mail a space has to be %20, and the & of the
        // subject %26, or it would begin a new field.
        Assert.Equal([Path.GetDirectoryName(file)!, "mailto:?subject=Log%20%26%20more&body=a%3Db%3F"], shell.Opened);
    }

    [Fact]
    public void AVariableMovesAllFoldersOfTheProduct()
    {
        using var root = new TemporaryFolder();
        // The variable has a name of its own, so that other tests don't notice it.
        Environment.SetEnvironmentVariable("MOVED_DATA", root.Path);
        // The variable's name is the product in capitals followed by _DATA, so Moved reads
        // MOVED_DATA.
        var folders = ApplicationFolders.OfUser("Maker", "Moved");

        Assert.All(
            [folders.Persistent, folders.Cache, folders.Temporary],
            folder => Assert.True(folder.StartsWith(root.Path) && Directory.Exists(folder))
        );
    }

    [Fact]
    public void AGameWithFoldersOfItsOwnLeavesTheUsersAlone()
    {
        using var root = new TemporaryFolder();
        Environment.SetEnvironmentVariable("ELSEWHERE_DATA", root.Path);
        using var game = new Game();
        // From here on the user's folders of this product would lie under root. The listing stays
        // empty only if naming the product creates nothing before the folders are replaced.
        Application.Identity = new ApplicationIdentity("Maker", "Elsewhere", "1.0.0");
        Application.Folders = ApplicationFolders.Under(root.File("own"));

        Assert.Empty(Directory.GetFileSystemEntries(root.Path));
    }

    [Fact]
    public void TwoGamesAtOnceDontWriteOverEachOther()
    {
        using var root = new TemporaryFolder();
        Environment.SetEnvironmentVariable("TWICE_DATA", root.Path);
        var identity = new ApplicationIdentity("Maker", "Twice", "1.0.0");

        using (new Game())
        {
            Application.Identity = identity;
            Preferences.SetInt("gold", 1);
            using (new Game())
            {
                Application.Identity = identity;
                // The outer game still runs under the same identity, so the inner one must neither
                // see its value nor save over it.
                Assert.False(Preferences.Has("gold"));
                Preferences.SetInt("gold", 2);
            }
            Assert.Equal(1, Preferences.GetInt("gold"));
        }
        using (new Game())
        {
            Application.Identity = identity;
            // Both games are closed now. What a later one finds is the 1 of the first game, not
            // the 2 that was written last.
            Assert.Equal(1, Preferences.GetInt("gold"));
        }
    }

    [Fact]
    public void QualityTellsWhenItChanges()
    {
        var heard = new List<Quality>();
        Display.Current.QualityChanged += heard.Add;
        Display.Current.Quality = Quality.Low;
        // Setting the value it already has raises no event, so the list keeps a single entry.
        Display.Current.Quality = Quality.Low;
        Assert.Equal([Quality.Low], heard);
    }
}
