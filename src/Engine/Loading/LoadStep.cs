namespace Engine;

/// <summary>What a load yields after each piece of its work.</summary>
/// <param name="Progress">From 0 to 1.</param>
/// <param name="IsWaiting">True if there is nothing to do before the next frame.</param>
internal readonly record struct LoadStep(float Progress, bool IsWaiting = false);
