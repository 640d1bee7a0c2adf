namespace Torvik.Multiplayer;

/// <summary>Lets the rock on its object burst at once when it is called.</summary>
public sealed class MultiplayerRockExplosion : Component
{
    public required ParticleSystem Explosion { get; init; }

    public void Explode()
    {
        Explosion.Transform.SetParent(null, keepWorld: true);
        Need<MultiplayerRockDestruction>().ReleaseAllParts();
        GameObject.Active = false;
        Explosion.Play();
    }
}
