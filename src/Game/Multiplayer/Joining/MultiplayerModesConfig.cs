namespace Torvik.Multiplayer;

/// <summary>All modes in which matches are played.</summary>
public sealed class MultiplayerModesConfig : ConfigAssetCollection<MultiplayerModesConfig, MultiplayerGameConfig>;
