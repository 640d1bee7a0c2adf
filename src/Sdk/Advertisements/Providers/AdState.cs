namespace Orlith.Advertisements;

/// <summary>What a provider reports about its advertisement.</summary>
public enum AdState
{
    /// <summary>Nothing yet.</summary>
    PreInitialization,
    Preparing,
    PrepareFailed,
    Ready,
    WillShow,
    Showing,
    ShowFailed,

    /// <summary>Any number of times during a showing.</summary>
    Clicked,

    /// <summary>A banner was taken away.</summary>
    Hidden,

    /// <summary>Closed by the player; the result is complete.</summary>
    Finished,

    /// <summary>Of a unit that has found none yet, or has shown its last one.</summary>
    Default,

    /// <summary>The player has seen the end of a film, which may still be on.</summary>
    Rewarded,
}
