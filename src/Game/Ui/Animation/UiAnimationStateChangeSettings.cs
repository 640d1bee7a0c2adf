namespace Torvik.Ui;

/// <summary>Says, together with a change of the game's state, how fast the interface follows; 0 is at once.</summary>
public sealed record UiAnimationStateChangeSettings(float ShowHideDurationMultipler = 1);
