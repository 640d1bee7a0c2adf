namespace Device;

/// <summary>How the page with the questions lies over the game.</summary>
public enum PrivacyLayout
{
    /// <summary>
    /// It covers the game at the first start. When the player wants to change something, it is in the middle.
    /// </summary>
    Default,

    /// <summary>It is attached to the lower edge.</summary>
    Sheet,
    BottomPopup,
    CenterPopup,
    Fullscreen,
}
