namespace Velmora.Levels.LevelChunks;

/// <summary>The machine that sends the player into a level. It stands at the beginning of the chunk that is played.</summary>
public sealed class SlingshotReferencer : MonoSingleton<SlingshotReferencer>;
