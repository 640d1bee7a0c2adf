namespace Orlith.Advertisements;

/// <summary>What a provider reports about its advertisement.</summary>
public enum AdState
{
    /// <summary>The provider has reported nothing yet.</summary>
    PreInitialization,
    Preparing,
    PrepareFailed,
    Ready,
    WillShow,
    Showing,
    ShowFailed,

    /// <summary>The player has clicked. This can come any number of times during a showing.</summary>
    Clicked,

    /// <summary>A banner was removed.</summary>
    Hidden,

    /// <summary>The player has closed the advertisement, and the result is complete.</summary>
    Finished,

    /// <summary>The unit has found no advertisement yet, or has shown its last one.</summary>
    Default,

    /// <summary>The player has seen the end of a film, which may still be on.</summary>
    Rewarded,
}
