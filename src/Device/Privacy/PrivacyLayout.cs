namespace Device;

/// <summary>How the questions lie over the game.</summary>
public enum PrivacyLayout
{
    /// <summary>Over all of it at the first start, in its middle when the player wants to change something.</summary>
    Default,

    /// <summary>It hangs on the lower edge.</summary>
    Sheet,
    BottomPopup,
    CenterPopup,
    Fullscreen,
}
