namespace Engine;

/// <summary>Neighbouring quads of one texture: one draw call. Null is the atlas.</summary>
public readonly record struct CanvasRun(ITexture? Texture, int First, int Count);
