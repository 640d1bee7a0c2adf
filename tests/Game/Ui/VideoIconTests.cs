/*
 * Checks that a label's icon set follows a remote value that arrives only after the label is in
 * the game. The test puts a LateConfig into the static RemoteConfig, adds a VideoIconTest beside
 * the label, then lets the value arrive and compares the icon set by reference.
 */
using Velmora;

namespace Torvik.Ui.Tests;

public sealed class VideoIconTests
{
    /// <summary>
    /// The value "1" selects Variant2, while "2" and an empty value keep Variant1, which is also
    /// the choice before any answer.
    /// </summary>
    [Theory]
    [InlineData("1", true)]
    [InlineData("2", false)]
    [InlineData("", false)]
    public void TheRemoteConfigurationChoosesTheIconsEvenWhenItComesLate(string remote, bool isSecond)
    {
        using var game = new TestGame();
        var config = new LateConfig();
        RemoteConfig.Config = config;
        var (first, second) = (new NoIcons(), new NoIcons());
        var text = new Label();
        game.Add(
            new GameObject("Caption")
            {
                text,
                new VideoIconTest { Variant1 = first, Variant2 = second },
            }
        );
        Assert.Same(first, text.Icons);

        config.Arrive(remote);

        Assert.Same(isSecond ? second : first, text.Icons);
    }

    private sealed class NoIcons : IIconSet
    {
        public Sprite? Find(string nameOrNumber) => null;
    }

    private sealed class LateConfig : IRemoteConfig
    {
        private string _text = "";

        public bool IsReady { get; private set; }

        public event Action? FetchSuccess;

        public string GetValueForKey(string key) => key == "continue_video_icon_variant" ? _text : "";

        public void Arrive(string text)
        {
            // Text and IsReady are set before the event, so a handler that reads them sees the new
            // state.
            _text = text;
            IsReady = true;
            FetchSuccess?.Invoke();
        }
    }
}
